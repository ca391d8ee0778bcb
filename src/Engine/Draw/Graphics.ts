/*
 * Turns paths into coloured triangles when they are painted, not when they are drawn. Path calls
 * only collect points; painting adds finished shapes, and drawing replays these in the order they
 * were added. Shapes pile up until they are cleared, so a later one covers an earlier one.
 */
import earcut from 'earcut';
import { Color } from '../Math/Color';
import type { Vec2 } from '../Math/Vec2';
import { Drawable } from './Drawable';
import type { Pen } from './Pen';
import { whitePage } from './SpriteFrame';
import { type Mesh, strokeLine } from './strokeLine';

/** Corners of a circle. */
const ROUND = 64;

interface Path {
  readonly points: Vec2[];
  closed: boolean;
}

interface Shape extends Mesh {
  readonly color: Color;
}

/**
 * Draws lines and areas in its node's space. `fill` and `stroke` paint the current paths in the current colours and
 * width; the next `moveTo` then starts new paths.
 */
export class Graphics extends Drawable {
  static override readonly type = 'Graphics';
  static override readonly fields = { lineWidth: 'value', strokeColor: 'color', fillColor: 'color' } as const;

  lineWidth = 1;
  strokeColor = Color.BLACK;
  fillColor = Color.WHITE;

  private paths: Path[] = [];
  private shapes: Shape[] = [];
  private isPainted = false;

  clear(): void {
    this.paths = [];
    this.shapes = [];
    this.changed();
  }

  moveTo(x: number, y: number): void {
    // Paths outlive the painting, so that a fill and a stroke can share them; only the next path
    // drops them.
    if (this.isPainted) this.paths = [];
    this.isPainted = false;
    this.paths.push({ points: [{ x, y }], closed: false });
  }

  lineTo(x: number, y: number): void {
    this.paths.at(-1)?.points.push({ x, y });
  }

  /** Joins the end of the path to its beginning. */
  close(): void {
    const path = this.paths.at(-1);
    if (path) path.closed = true;
  }

  circle(x: number, y: number, radius: number): void {
    this.moveTo(x + radius, y);
    // Starts at 1 because moveTo has set corner 0; closing adds the last side, from corner 63 back
    // to it.
    for (let corner = 1; corner < ROUND; corner++) {
      const angle = (corner * Math.PI * 2) / ROUND;
      this.lineTo(x + radius * Math.cos(angle), y + radius * Math.sin(angle));
    }
    this.close();
  }

  fill(): void {
    for (const { points } of this.paths) {
      const xy = points.flatMap(({ x, y }) => [x, y]);
      // Each path is triangulated alone, so a path inside another does not cut a hole. The colour
      // is kept with the shape, and setting another later leaves it as it is.
      this.shapes.push({ xy, indices: earcut(xy), color: this.fillColor });
    }
    this.painted();
  }

  stroke(): void {
    for (const { points, closed } of this.paths) {
      this.shapes.push({ ...strokeLine(points, closed, this.lineWidth), color: this.strokeColor });
    }
    this.painted();
  }

  draw(pen: Pen): void {
    for (const { xy, indices, color } of this.shapes) {
      // The corners serve as texture places too, since the page is white everywhere.
      pen.triangles(whitePage, xy, xy, indices, color.toNumber(), color.a / 255);
    }
  }

  private painted(): void {
    this.isPainted = true;
    this.changed();
  }
}
