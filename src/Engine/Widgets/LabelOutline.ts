import { Color } from '../Math/Color';
import { Component } from '../Scene/Component';
import type { OutlineStyle } from '../Text/TextStyle';

/** Gives the Label on the same node a line around every character. */
export class LabelOutline extends Component {
  static override readonly type = 'LabelOutline';
  static override readonly fields = { color: 'color', width: 'value' } as const;

  private _style: OutlineStyle = { color: Color.BLACK, width: 2 };

  /** Another object after every change. */
  get style(): OutlineStyle {
    return this._style;
  }

  get color(): Color {
    return this._style.color;
  }

  set color(value: Color) {
    this._style = { ...this._style, color: value };
    this.changed();
  }

  get width(): number {
    return this._style.width;
  }

  set width(value: number) {
    this._style = { ...this._style, width: value };
    this.changed();
  }
}
