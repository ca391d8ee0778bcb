import type { Matrix } from '../Math/Matrix';
import type { TexturePage } from './SpriteFrame';

export type BlendMode = 'normal' | 'add';

/** How everything drawn until the next call is placed and coloured. */
export interface Look {
  /** From the drawing component's space to the world. */
  readonly matrix: Matrix;
  /** 0 to 1. */
  readonly alpha: number;
  readonly gray: boolean;
  readonly blend: BlendMode;
}

/**
 * Takes the picture of the scene as textured triangles. Components draw in their node's own space; the
 * renderer's pen fills the batches, a test's pen writes down what it is given.
 *
 * Colours are 0xRRGGBB, corners run from the lower left to the upper right, v grows downwards.
 */
export interface Pen {
  look(look: Look): void;

  /** A rectangle that shows a part of a page. */
  quad(
    page: TexturePage,
    x0: number,
    y0: number,
    x1: number,
    y1: number,
    u0: number,
    v0: number,
    u1: number,
    v1: number,
    color: number,
    alpha?: number,
  ): void;

  /** Triangles in one colour, or with one colour (0xAARRGGBB) for each corner. */
  triangles(
    page: TexturePage,
    xy: ArrayLike<number>,
    uv: ArrayLike<number>,
    indices: ArrayLike<number>,
    color: number | ArrayLike<number>,
    alpha?: number,
  ): void;

  /** What is drawn up to `maskReady` is a shape that limits the picture, not a part of it. */
  pushMask(inverted: boolean): void;
  maskReady(): void;
  popMask(): void;
}
