import type { Node } from '../Scene/Node';
import type { TexturePage } from './SpriteFrame';

export type BlendMode = 'normal' | 'add';

/**
 * Receives the picture of the scene as textured triangles. The renderer's pen fills the batches, a test's pen writes
 * down what it is given. Callers may reuse arrays after the call.
 *
 * `paint` leads the pen through the tree; components only draw, in their node's own space. Colours are
 * 0xRRGGBB, corners run from the lower left to the upper right, v grows downwards.
 */
export interface Pen {
  /** What follows is drawn in the node's space and with its opacity, until `leave`. */
  enter(node: Node): void;
  leave(): void;
  /** How everything up to the next call is coloured. */
  look(gray: boolean, blend: BlendMode): void;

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

  /**
   * Triangles in one colour, or with one colour (0xAARRGGBB) for each corner. Two triangles in a row that
   * share a side, (a, b, c) and (a, c, d), cost no more than a rectangle.
   */
  triangles(
    page: TexturePage,
    xy: ArrayLike<number>,
    uv: ArrayLike<number>,
    indices: ArrayLike<number>,
    color: number | ArrayLike<number>,
    alpha?: number,
  ): void;

  /** Shows what follows only inside the given triangles or, inverted, only outside of them. Masks nest. */
  pushMask(xy: ArrayLike<number>, indices: ArrayLike<number>, inverted: boolean): void;
  popMask(): void;
}
