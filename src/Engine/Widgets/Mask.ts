import earcut from 'earcut';
import type { Pen } from '../Draw/Pen';
import type { Limiting } from '../Draw/paint';
import { isInside } from '../Math/isInside';
import { Component, type Fields } from '../Scene/Component';

const ELLIPSE_CORNERS = 64;

/** Shows its node's children only inside a shape, or only outside of it. Touches are limited alike. */
export class Mask extends Component implements Limiting {
  static override readonly type = 'Mask';
  static override readonly fields: Fields = { shape: 'value', inverted: 'value', points: 'value' };

  readonly limits = true;

  private _shape: 'rect' | 'ellipse' | 'polygon' = 'rect';
  private _inverted = false;
  private _points: readonly number[] = [];

  /** A rectangle or an ellipse fills the node's box. */
  get shape(): 'rect' | 'ellipse' | 'polygon' {
    return this._shape;
  }

  set shape(value: 'rect' | 'ellipse' | 'polygon') {
    this._shape = value;
    this.changed();
  }

  get inverted(): boolean {
    return this._inverted;
  }

  set inverted(value: boolean) {
    this._inverted = value;
    this.changed();
  }

  /** x, y of one corner of the polygon after the other, in the node's space. */
  get points(): readonly number[] {
    return this._points;
  }

  set points(value: readonly number[]) {
    this._points = value;
    this.changed();
  }

  pushMask(pen: Pen): void {
    const outline = this.outline();
    pen.pushMask(outline, earcut(outline as number[]), this._inverted);
  }

  admits(worldX: number, worldY: number): boolean {
    const point = this.node.toLocal({ x: worldX, y: worldY });
    return isInside(this.outline(), point) !== this._inverted;
  }

  private outline(): readonly number[] {
    if (this._shape === 'polygon') return this._points;
    const { width, height, anchorX, anchorY } = this.node;
    const left = -anchorX * width;
    const bottom = -anchorY * height;
    const right = left + width;
    const top = bottom + height;
    if (this._shape === 'rect') return [left, bottom, right, bottom, right, top, left, top];
    return Array.from({ length: ELLIPSE_CORNERS }, (_, corner) => {
      const angle = (corner * Math.PI * 2) / ELLIPSE_CORNERS;
      return [((1 + Math.cos(angle)) / 2) * width + left, ((1 + Math.sin(angle)) / 2) * height + bottom];
    }).flat();
  }
}
