import { Component } from '../Scene/Component';
import type { Node } from '../Scene/Node';
import { withSettings } from '../Scene/withSettings';
import { Sprite } from './Sprite';

/** Shows a share from 0 to 1 as the length of a bar. */
export class ProgressBar extends withSettings(Component, {
  /** Path of the bar's node. */
  bar: 'bar',
  /** 'width' makes the bar's node shorter, 'filled' shows less of its picture. */
  mode: 'width' as 'width' | 'filled',
  /** The full bar's width; 0 for the width that the bar has in the view. */
  length: 0,
}) {
  static override readonly type = 'ProgressBar';
  static override readonly fields = {
    bar: 'value',
    mode: 'value',
    length: 'value',
    progress: 'value',
  } as const;

  private _progress = 1;

  get progress(): number {
    return this._progress;
  }

  /** Anything above 1 is a full bar, and what is no number an empty one. */
  set progress(value: number) {
    this._progress = Math.min(1, Math.max(0, value || 0));
    this.settingChanged();
  }

  override onAttach(): void {
    this.length ||= this.barNode?.width ?? 0;
    this.refresh();
  }

  private get barNode(): Node | null {
    return this.node.find(this.bar);
  }

  protected override refresh(): void {
    const bar = this.barNode;
    if (!bar || !this.length) return;
    const sprite = bar.getComponent(Sprite);
    if (this.mode === 'width') bar.width = this.length * this._progress;
    else if (sprite) sprite.fillRange = this._progress;
  }
}
