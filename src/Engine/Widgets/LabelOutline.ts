import { Color } from '../Math/Color';
import { Component } from '../Scene/Component';
import { withSettings } from '../Scene/withSettings';
import type { OutlineStyle } from '../Text/TextStyle';

/** Gives the Label on the same node a line around every character. */
export class LabelOutline extends withSettings(Component, { color: Color.BLACK, width: 2 }) {
  static override readonly type = 'LabelOutline';
  static override readonly fields = { color: 'color', width: 'value' } as const;

  private _style: OutlineStyle | null = null;

  /** Another object after every change. */
  get style(): OutlineStyle {
    this._style ??= { color: this.color, width: this.width };
    return this._style;
  }

  protected override refresh(): void {
    this._style = null;
    this.changed();
  }
}
