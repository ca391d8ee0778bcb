import { Drawable } from '../Draw/Drawable';
import type { BlendMode, Pen } from '../Draw/Pen';
import type { SpriteFrame } from '../Draw/SpriteFrame';
import { withSettings } from '../Scene/withSettings';
import { drawFilled, drawSimple, drawSliced, drawTiled } from './spriteModes';

/** Fills its node with a picture, tinted by the node's colour. */
export class Sprite extends withSettings(Drawable, {
  /** With 'raw' the node takes the size of every picture that is set. */
  size: 'custom' as 'raw' | 'custom',
  frame: null as SpriteFrame | null,
  mode: 'simple' as 'simple' | 'sliced' | 'tiled' | 'filled',
  blend: 'normal' as BlendMode,
  fillType: 'horizontal' as 'horizontal' | 'vertical' | 'radial',
  /** Where a filled picture begins, as a share of the whole; radially counter-clockwise from the right. */
  fillStart: 0,
  /** The share of the picture that a filled sprite shows, from -1 to 1; below 0 it fills the other way. */
  fillRange: 1,
  /** The centre of a radial fill, as a share of the box. */
  fillCenterX: 0.5,
  fillCenterY: 0.5,
  /** How many times a tiled picture stands side by side in the box, and above each other. */
  tilingX: 1,
  tilingY: 1,
  /** How far a tiled picture is moved to the left, and upwards, in pictures. */
  offsetX: 0,
  offsetY: 0,
}) {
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

  override onAttach(): void {
    this.takeSize();
  }

  protected override refresh(setting?: string): void {
    if (setting === 'frame' || setting === 'size') this.takeSize();
    super.refresh();
  }

  draw(pen: Pen): void {
    const { frame, mode } = this.settings;
    if (!frame || this.node.width === 0 || this.node.height === 0) return;
    if (mode === 'sliced') drawSliced(pen, this, frame);
    else if (mode === 'tiled') drawTiled(pen, this, frame);
    else if (mode === 'filled') drawFilled(pen, this, frame);
    else drawSimple(pen, this, frame);
  }

  private takeSize(): void {
    if (this.size === 'raw' && this.frame) this.node.setSize(this.frame.width, this.frame.height);
  }
}
