import type { TextureSource, WebGLRenderer } from 'pixi.js';
import { picture } from '../Draw/picture';
import type { TexturePage } from '../Draw/SpriteFrame';
import type { PageTexture } from './PageTexture';
import { PictureTexture } from './PictureTexture';
import { PixelTexture } from './PixelTexture';

/** Milliseconds of a frame in which pages are sent that it wants to show, and those that others may. */
const SENDING = 8;
const SENDING_AHEAD = 2;
/** Milliseconds after which a page that is not seen is given up, and between two looks for such pages. */
const LONGEST_UNUSED = 30_000;
const SWEEP = 5_000;

interface Kept {
  readonly texture: PageTexture;
  lastUse: number;
}

/** The pages in the video memory: those that are shown, held or were shown a short while ago. */
export class PageTextures {
  private readonly kept = new Map<TexturePage, Kept>();
  private nextSweep = 0;

  constructor(private readonly pixi: WebGLRenderer) {}

  /** The page's texture. */
  get(page: TexturePage): TextureSource {
    return this.use(page, performance.now()).source;
  }

  /** Brings the pages of a picture, as far as a frame has time for it. Returns whether all can be seen. */
  prepare(pages: Iterable<TexturePage>): boolean {
    const now = performance.now();
    let isComplete = true;
    // All of them, so that those that have to be unpacked are so together.
    for (const page of pages) {
      const texture = this.use(page, now);
      if (!texture.isReady && !finish(texture, now + SENDING)) isComplete = false;
    }
    if (isComplete) this.prepareHeld(now);
    this.sweep(now);
    return isComplete;
  }

  /** The video memory is empty again. */
  reset(): void {
    for (const { texture } of this.kept.values()) texture.source.destroy();
    this.kept.clear();
  }

  /** Those that lack come one after the other: unpacked pictures are large. */
  private prepareHeld(now: number): void {
    let isComplete = true;
    for (const group of picture.held) {
      for (const page of group) {
        if (!isComplete && !this.kept.has(page)) continue;
        const texture = this.use(page, now);
        isComplete &&= texture.isReady || finish(texture, now + SENDING_AHEAD);
      }
    }
  }

  private use(page: TexturePage, now: number): PageTexture {
    let kept = this.kept.get(page);
    if (!kept) {
      kept = { texture: this.create(page), lastUse: now };
      this.kept.set(page, kept);
    }
    kept.lastUse = now;
    return kept.texture;
  }

  private create(page: TexturePage): PageTexture {
    const { source } = page;
    return source instanceof Uint8Array
      ? new PixelTexture(page, source)
      : new PictureTexture(page, this.pixi);
  }

  private sweep(now: number): void {
    if (now < this.nextSweep) return;
    this.nextSweep = now + SWEEP;
    for (const [page, { texture, lastUse }] of this.kept) {
      if (now - lastUse < LONGEST_UNUSED) continue;
      texture.source.destroy();
      this.kept.delete(page);
    }
  }
}

/** Goes on with a texture until then, or until it has to wait. Returns whether it is ready. */
function finish(texture: PageTexture, end: number): boolean {
  while (!texture.isReady && performance.now() < end && texture.advance());
  return texture.isReady;
}
