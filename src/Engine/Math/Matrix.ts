import { Rect } from './Rect';
import type { Vec2 } from './Vec2';

/** A 2-D affine transform: x' = a·x + c·y + tx, y' = b·x + d·y + ty. */
export class Matrix {
  a = 1;
  b = 0;
  c = 0;
  d = 1;
  tx = 0;
  ty = 0;

  /** Places this transform's space inside the parent's: this := parent × this. */
  within(parent: Matrix): this {
    const { a, b, c, d, tx, ty } = this;
    this.a = parent.a * a + parent.c * b;
    this.b = parent.b * a + parent.d * b;
    this.c = parent.a * c + parent.c * d;
    this.d = parent.b * c + parent.d * d;
    this.tx = parent.a * tx + parent.c * ty + parent.tx;
    this.ty = parent.b * tx + parent.d * ty + parent.ty;
    return this;
  }

  apply(x: number, y: number): Vec2 {
    return { x: this.a * x + this.c * y + this.tx, y: this.b * x + this.d * y + this.ty };
  }

  /** The point that this transform maps to (x, y). A flattened space (scale 0) has none: NaN. */
  applyInverse(x: number, y: number, out: Vec2 = { x: 0, y: 0 }): Vec2 {
    const det = this.a * this.d - this.b * this.c;
    const dx = x - this.tx;
    const dy = y - this.ty;
    out.x = det === 0 ? Number.NaN : (this.d * dx - this.c * dy) / det;
    out.y = det === 0 ? Number.NaN : (this.a * dy - this.b * dx) / det;
    return out;
  }

  /** The box around the transformed rectangle. */
  bounds(x: number, y: number, width: number, height: number): Rect {
    const p = this.apply(x, y);
    const acrossX = this.a * width;
    const acrossY = this.b * width;
    const upX = this.c * height;
    const upY = this.d * height;
    return new Rect(
      p.x + Math.min(0, acrossX) + Math.min(0, upX),
      p.y + Math.min(0, acrossY) + Math.min(0, upY),
      Math.abs(acrossX) + Math.abs(upX),
      Math.abs(acrossY) + Math.abs(upY),
    );
  }
}
