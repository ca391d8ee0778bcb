/**
 * What the renderer uploads: a packed picture file, an image, a canvas, or raw pixels in rows from the top. These have four bytes
 * (red, green, blue, alpha; the colours are not multiplied by alpha), or one, which says how opaque white is.
 * Null where nothing is drawn.
 */
export type PageSource = Blob | TexImageSource | Uint8Array | null;

/** A picture as large as the video memory takes it; sprites show parts of pages. */
export interface TexturePage {
  readonly id: number;
  readonly width: number;
  readonly height: number;
  readonly source: PageSource;
  /** Counts the changes of the source, so that the renderer uploads it again. */
  version: number;
  /** Whether its pictures may be shown at a fraction of their size, as most are. */
  isShownSmaller: boolean;
}

/** Distances from the frame's edges that keep their size when the frame is stretched. */
export interface Borders {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

let pages = 0;

export function createPage(width: number, height: number, source: PageSource = null): TexturePage {
  return { id: ++pages, width, height, source, version: 0, isShownSmaller: true };
}

/** A page that is white all over, for shapes without a picture. Any place on it will do. */
export const whitePage = createPage(1, 1, new Uint8Array([255]));

export interface SpriteFrameOptions {
  name?: string;
  /** The part of the page, in the page's pixels from its upper left corner. */
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  /** The picture's size in design pixels, where it was packed at another scale. */
  drawnWidth?: number;
  drawnHeight?: number;
  borders?: Borders | null;
}

/** One picture, cut out of a page. */
export class SpriteFrame {
  readonly name: string;
  /** The picture's size in design pixels. */
  readonly width: number;
  readonly height: number;
  readonly borders: Borders | null;
  /** The part of the page: left, upper, right and lower edge as fractions of its size. */
  readonly u0: number;
  readonly v0: number;
  readonly u1: number;
  readonly v1: number;

  constructor(
    readonly page: TexturePage,
    options: SpriteFrameOptions = {},
  ) {
    const { x = 0, y = 0, width = page.width, height = page.height } = options;
    this.name = options.name ?? '';
    this.width = options.drawnWidth ?? width;
    this.height = options.drawnHeight ?? height;
    this.borders = options.borders ?? null;
    this.u0 = x / page.width;
    this.v0 = y / page.height;
    this.u1 = (x + width) / page.width;
    this.v1 = (y + height) / page.height;
  }
}
