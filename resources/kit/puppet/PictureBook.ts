import type { PictureRecipe } from '../build.ts';
import type { Sketch } from './Sketch.ts';

/** The position of a drawing in design pixels from its joint; y grows downwards. */
export interface Placed {
  frame: string;
  /** The picture's centre. */
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The pictures of one atlas. Equal drawings are stored only once. */
export class PictureBook {
  private readonly bySvg = new Map<string, PictureRecipe>();

  /** `density` is the number of pixels per design pixel, if it differs from the default. */
  constructor(
    readonly atlas: string,
    private readonly density?: number,
  ) {}

  get pictures(): PictureRecipe[] {
    return [...this.bySvg.values()];
  }

  /** Adds alternative drawings for one joint, with `size` design pixels per unit of the drawing. */
  add(name: string, sketches: Record<string, Sketch>, size: number): Record<string, Placed> {
    const boxes = Object.values(sketches).map(sketch => sketch.box);
    const left = Math.floor(Math.min(...boxes.map(box => box.left)) * size) - 1;
    const top = Math.floor(Math.min(...boxes.map(box => box.top)) * size) - 1;
    const width = Math.ceil(Math.max(...boxes.map(box => box.right)) * size) + 1 - left;
    const height = Math.ceil(Math.max(...boxes.map(box => box.bottom)) * size) + 1 - top;
    const placed = { x: left + width / 2, y: top + height / 2, width, height };
    return Object.fromEntries(
      Object.entries(sketches).map(([look, sketch]) => {
        const svg = `<g transform="translate(${-left} ${-top}) scale(${size})">${sketch.svg}</g>`;
        const key = `${width} ${height} ${svg}`;
        const path = `${this.atlas}/${name}${look === '' ? '' : `-${look}`}`;
        const known = this.bySvg.get(key) ?? { path, width, height, svg, scale: this.density };
        this.bySvg.set(key, known);
        return [look, { ...placed, frame: known.path.slice(this.atlas.length + 1) }];
      }),
    );
  }
}
