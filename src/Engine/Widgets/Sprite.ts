import { Drawable } from '../Draw/Drawable';
import type { BlendMode, Pen } from '../Draw/Pen';
import type { SpriteFrame } from '../Draw/SpriteFrame';
import { drawFilled, drawSimple, drawSliced, drawTiled } from './spriteModes';

/** Fills its node with a picture, tinted by the node's colour. */
export class Sprite extends Drawable {
  static override readonly type = 'Sprite';
  static override readonly fields = {
    size: 'value',
    frame: 'frame',
    mode: 'value',
    blend: 'value',
    fillType: 'value',
    fillStart: 'value',
    fillRange: 'value',
    fillCenterX: 'value',
    fillCenterY: 'value',
    tilingX: 'value',
    tilingY: 'value',
    offsetX: 'value',
    offsetY: 'value',
  } as const;

  /** With 'raw' the node takes the size of every picture that is set. */
  size: 'raw' | 'custom' = 'custom';
  mode: 'simple' | 'sliced' | 'tiled' | 'filled' = 'simple';
  fillType: 'horizontal' | 'vertical' | 'radial' = 'horizontal';
  /** Where a filled picture begins, as a share of the whole; radially counter-clockwise from the right. */
  fillStart = 0;
  /** The centre of a radial fill, as a share of the box. */
  fillCenterX = 0.5;
  fillCenterY = 0.5;

  private _frame: SpriteFrame | null = null;
  private _blend: BlendMode = 'normal';
  private _fillRange = 1;
  private _tilingX = 1;
  private _tilingY = 1;
  private _offsetX = 0;
  private _offsetY = 0;

  get frame(): SpriteFrame | null {
    return this._frame;
  }

  set frame(value: SpriteFrame | null) {
    this._frame = value;
    if (value && this.size === 'raw') this.node.setSize(value.width, value.height);
    this.changed();
  }

  /** The share of the picture that a filled sprite shows, from -1 to 1; below 0 it fills the other way. */
  get fillRange(): number {
    return this._fillRange;
  }

  set fillRange(value: number) {
    this._fillRange = value;
    this.changed();
  }

  /** How many times a tiled picture stands side by side in the box. */
  get tilingX(): number {
    return this._tilingX;
  }

  set tilingX(value: number) {
    this._tilingX = value;
    this.changed();
  }

  get tilingY(): number {
    return this._tilingY;
  }

  set tilingY(value: number) {
    this._tilingY = value;
    this.changed();
  }

  /** How far a tiled picture is moved to the left, in pictures. */
  get offsetX(): number {
    return this._offsetX;
  }

  set offsetX(value: number) {
    this._offsetX = value;
    this.changed();
  }

  /** How far a tiled picture is moved upwards, in pictures. */
  get offsetY(): number {
    return this._offsetY;
  }

  set offsetY(value: number) {
    this._offsetY = value;
    this.changed();
  }

  override get blend(): BlendMode {
    return this._blend;
  }

  override set blend(value: BlendMode) {
    this._blend = value;
    this.changed();
  }

  draw(pen: Pen): void {
    if (!this._frame || this.node.width === 0 || this.node.height === 0) return;
    if (this.mode === 'sliced') drawSliced(pen, this, this._frame);
    else if (this.mode === 'tiled') drawTiled(pen, this, this._frame);
    else if (this.mode === 'filled') drawFilled(pen, this, this._frame);
    else drawSimple(pen, this, this._frame);
  }
}
