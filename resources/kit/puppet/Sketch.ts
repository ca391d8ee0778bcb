import { INK, type Tone } from '../../Art/style.ts';
import { extent, type Outline } from './outlines.ts';

/** The direction of the light. Shadows are on the opposite side. */
const LIGHT = { x: -0.45, y: -0.9 };

export interface SolidOptions {
  /** The width of the shadow within the shape; 0 means none. */
  shade?: number;
  /** The width of the outline, relative to that of the drawing. */
  line?: number;
}

/**
 * A drawing in the game's style: flat colours with dark outlines and hard shadows. Later shapes are on top. The origin
 * is the joint that attaches the part to its model; y grows downwards.
 */
export class Sketch {
  private readonly content: string[] = [];
  private left = Number.POSITIVE_INFINITY;
  private top = Number.POSITIVE_INFINITY;
  private right = Number.NEGATIVE_INFINITY;
  private bottom = Number.NEGATIVE_INFINITY;
  private clips = 0;

  /** `line` is the width of outlines. */
  constructor(readonly line = 3) {}

  /** A shape with outline and shadow. */
  solid(outline: Outline, tone: Tone, { shade = 4, line = 1 }: SolidOptions = {}): this {
    const width = this.line * line;
    this.cover(outline, width / 2);
    if (shade > 0) {
      const clip = this.clip(outline);
      const lit = `translate(${LIGHT.x * shade} ${LIGHT.y * shade})`;
      this.content.push(
        `<path d="${outline}" fill="${tone.dark}"/>`,
        `<g clip-path="url(#${clip})"><path d="${outline}" fill="${tone.base}" transform="${lit}"/></g>`,
      );
    } else {
      this.content.push(`<path d="${outline}" fill="${tone.base}"/>`);
    }
    if (width > 0) this.content.push(stroke(outline, INK, width));
    return this;
  }

  /** A coloured area without outline, such as markings, highlights and cheeks. */
  flat(outline: Outline, color: string, opacity = 1): this {
    this.cover(outline, 0);
    const faint = opacity < 1 ? ` fill-opacity="${opacity}"` : '';
    this.content.push(`<path d="${outline}" fill="${color}"${faint}/>`);
    return this;
  }

  /** A coloured area that is cut off at the outline of another shape. */
  within(limit: Outline, outline: Outline, color: string): this {
    const clip = this.clip(limit);
    this.content.push(`<path d="${outline}" fill="${color}" clip-path="url(#${clip})"/>`);
    return this;
  }

  /** A line along an open or closed outline. */
  trace(outline: Outline, color: string = INK, width = 0.7): this {
    this.cover(outline, (this.line * width) / 2);
    this.content.push(stroke(outline, color, this.line * width));
    return this;
  }

  /** A thick line with an outline of its own: staffs, ropes, horns. */
  rod(outline: Outline, tone: Tone, width: number): this {
    this.cover(outline, width / 2 + this.line);
    this.content.push(
      stroke(outline, INK, width + this.line * 2),
      stroke(outline, tone.dark, width),
      stroke(outline, tone.base, width * 0.55),
    );
    return this;
  }

  /**
   * Draws the shapes of another part here, moved and turned. Scaled-down parts have thinner lines, but not in
   * proportion.
   */
  place(
    draw: (sketch: Sketch) => unknown,
    x: number,
    y: number,
    turn = 0,
    scaleX = 1,
    scaleY = scaleX,
  ): this {
    const inner = new Sketch(this.line / Math.sqrt(Math.abs(scaleX)));
    draw(inner);
    const angle = (turn * Math.PI) / 180;
    for (const [px, py] of [
      [inner.left, inner.top],
      [inner.right, inner.top],
      [inner.left, inner.bottom],
      [inner.right, inner.bottom],
    ]) {
      const sx = px * scaleX;
      const sy = py * scaleY;
      this.include(
        x + sx * Math.cos(angle) - sy * Math.sin(angle),
        y + sx * Math.sin(angle) + sy * Math.cos(angle),
      );
    }
    // The inner drawing's clips need names that its surroundings do not use.
    const names = `${this.clips++}-`;
    const content = inner.svg.replaceAll(/(id="|url\(#)/g, `$1${names}`);
    const transform = `translate(${x} ${y}) rotate(${turn}) scale(${scaleX} ${scaleY})`;
    this.content.push(`<g transform="${transform}">${content}</g>`);
    return this;
  }

  get svg(): string {
    return this.content.join('');
  }

  get box(): { left: number; top: number; right: number; bottom: number } {
    return { left: this.left, top: this.top, right: this.right, bottom: this.bottom };
  }

  private clip(outline: Outline): string {
    const id = `c${this.clips++}`;
    this.content.push(`<clipPath id="${id}"><path d="${outline}"/></clipPath>`);
    return id;
  }

  private cover(outline: Outline, margin: number): void {
    const { left, top, right, bottom } = extent(outline);
    this.include(left - margin, top - margin);
    this.include(right + margin, bottom + margin);
  }

  private include(x: number, y: number): void {
    this.left = Math.min(this.left, x);
    this.right = Math.max(this.right, x);
    this.top = Math.min(this.top, y);
    this.bottom = Math.max(this.bottom, y);
  }
}

function stroke(outline: Outline, color: string, width: number): string {
  return `<path d="${outline}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"/>`;
}
