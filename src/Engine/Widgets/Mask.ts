import earcut from 'earcut';
import type { Pen } from '../Draw/Pen';
import type { Limiting } from '../Draw/paint';
import { isInside } from '../Math/isInside';
import { Component, type Fields } from '../Scene/Component';
import { withSettings } from '../Scene/withSettings';

const ELLIPSE_CORNERS = 64;
/** Of each rounded corner of a rectangle. */
const ROUND_CORNERS = 6;

/** Shows its node's children only inside a shape, or only outside of it. Touches are limited alike. */
export class Mask
  extends withSettings(Component, {
    /** A rectangle or an ellipse fills the node's box. */
    shape: 'rect' as 'rect' | 'ellipse' | 'polygon',
    inverted: false,
    /** Of the corners of a rectangle. */
    radius: 0,
    /** x, y of one corner of the polygon after the other, in the node's space. */
    points: [] as readonly number[],
  })
  implements Limiting
{
  static override readonly type = 'Mask';
  static override readonly fields: Fields = {
    shape: 'value',
    inverted: 'value',
    radius: 'value',
    points: 'value',
  };

  override get limits(): true {
    return true;
  }

  pushMask(pen: Pen): void {
    const outline = this.outline();
    pen.pushMask(outline, earcut(outline as number[]), this.inverted);
  }

  admits(worldX: number, worldY: number): boolean {
    const point = this.node.toLocal({ x: worldX, y: worldY });
    return isInside(this.outline(), point) !== this.inverted;
  }

  private outline(): readonly number[] {
    if (this.shape === 'polygon') return this.points;
    const { width, height, anchorX, anchorY } = this.node;
    const left = -anchorX * width;
    const bottom = -anchorY * height;
    const right = left + width;
    const top = bottom + height;
    if (this.shape === 'rect' && this.radius > 0) return this.rounded(left, bottom, right, top);
    if (this.shape === 'rect') return [left, bottom, right, bottom, right, top, left, top];
    return Array.from({ length: ELLIPSE_CORNERS }, (_, corner) => {
      const angle = (corner * Math.PI * 2) / ELLIPSE_CORNERS;
      return [((1 + Math.cos(angle)) / 2) * width + left, ((1 + Math.sin(angle)) / 2) * height + bottom];
    }).flat();
  }

  /** Counter-clockwise from the upper right corner. */
  private rounded(left: number, bottom: number, right: number, top: number): readonly number[] {
    const radius = Math.min(this.radius, (right - left) / 2, (top - bottom) / 2);
    const centres = [
      [right - radius, top - radius],
      [left + radius, top - radius],
      [left + radius, bottom + radius],
      [right - radius, bottom + radius],
    ];
    return centres.flatMap(([x, y], quarter) =>
      Array.from({ length: ROUND_CORNERS + 1 }, (_, step) => {
        const angle = ((quarter + step / ROUND_CORNERS) * Math.PI) / 2;
        return [x + radius * Math.cos(angle), y + radius * Math.sin(angle)];
      }).flat(),
    );
  }
}
