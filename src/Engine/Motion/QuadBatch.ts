import type { Pen } from '../Draw/Pen';
import type { SpriteFrame, TexturePage } from '../Draw/SpriteFrame';

/** Gathers turned and scaled pictures, so that the pen takes those of one page at once. */
export class QuadBatch {
  private xy = new Float32Array(0);
  private uv = new Float32Array(0);
  private colors = new Uint32Array(0);
  private indices = new Uint16Array(0);
  private pen: Pen | null = null;
  private page: TexturePage | null = null;
  private count = 0;

  begin(pen: Pen): void {
    this.pen = pen;
  }

  /**
   * Adds a picture whose centre lies at (x, y). (a, b) and (c, d) say where one unit to the right and one unit
   * up in the picture lead to. The colour is 0xRRGGBB, alpha 0 to 1.
   */
  add(
    frame: SpriteFrame,
    x: number,
    y: number,
    a: number,
    b: number,
    c: number,
    d: number,
    color: number,
    alpha: number,
  ): void {
    if (frame.page !== this.page) this.flush();
    this.page = frame.page;
    if (this.count * 4 === this.colors.length) this.grow();
    const { xy, uv, colors } = this;
    const acrossX = (a * frame.width) / 2;
    const acrossY = (b * frame.width) / 2;
    const upX = (c * frame.height) / 2;
    const upY = (d * frame.height) / 2;
    const at = this.count * 8;
    xy[at] = x - acrossX - upX;
    xy[at + 1] = y - acrossY - upY;
    xy[at + 2] = x + acrossX - upX;
    xy[at + 3] = y + acrossY - upY;
    xy[at + 4] = x + acrossX + upX;
    xy[at + 5] = y + acrossY + upY;
    xy[at + 6] = x - acrossX + upX;
    xy[at + 7] = y - acrossY + upY;
    uv[at] = uv[at + 6] = frame.u0;
    uv[at + 2] = uv[at + 4] = frame.u1;
    uv[at + 1] = uv[at + 3] = frame.v1;
    uv[at + 5] = uv[at + 7] = frame.v0;
    colors.fill(((Math.round(alpha * 255) << 24) | color) >>> 0, this.count * 4, this.count * 4 + 4);
    this.count++;
  }

  end(): void {
    this.flush();
    this.pen = null;
  }

  private flush(): void {
    const { count } = this;
    if (count > 0 && this.page) {
      this.pen?.triangles(
        this.page,
        this.xy.subarray(0, count * 8),
        this.uv.subarray(0, count * 8),
        this.indices.subarray(0, count * 6),
        this.colors.subarray(0, count * 4),
      );
    }
    this.count = 0;
    this.page = null;
  }

  private grow(): void {
    const size = Math.max(16, this.count * 2);
    const larger = <T extends Float32Array | Uint32Array>(old: T, next: T): T => {
      next.set(old);
      return next;
    };
    this.xy = larger(this.xy, new Float32Array(size * 8));
    this.uv = larger(this.uv, new Float32Array(size * 8));
    this.colors = larger(this.colors, new Uint32Array(size * 4));
    this.indices = new Uint16Array(size * 6);
    for (let quad = 0; quad < size; quad++) {
      const first = quad * 4;
      this.indices.set([first, first + 1, first + 2, first, first + 2, first + 3], quad * 6);
    }
  }
}

/** Drawing is not nested, so all components share one batch. */
export const quads = new QuadBatch();
