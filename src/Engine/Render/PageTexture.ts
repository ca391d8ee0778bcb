import type { TextureSource } from 'pixi.js';

/** A page's place in the video memory. */
export interface PageTexture {
  readonly source: TextureSource;
  /** Whether the page can be seen as it is. */
  readonly isReady: boolean;
  /** Brings it closer to that, as far as one step can. Returns false while there is nothing to do but wait. */
  advance(): boolean;
}
