import { BufferImageSource, type TextureSource, type WebGLRenderer } from 'pixi.js';
import { picture } from '../Draw/picture';
import type { TexturePage } from '../Draw/SpriteFrame';
import { holdsOpacity } from './Batch';
import { PictureUpload } from './PictureUpload';

/** Raw pixels, which change now and then. */
interface PixelUpload {
  readonly source: TextureSource;
  version: number;
}

/** Rows of a page that are sent ahead at once. */
const ROWS_AHEAD = 128;
/** Share of the time between two frames that goes into that. */
const SHARE_AHEAD = 0.15;
/** Milliseconds between two frames; a longer pause earns no more. */
const LONGEST_PAUSE = 100;

/** The pages' places in the video memory. The drawing library drops what was not drawn for a while. */
export class PageTextures {
  private pixels = new WeakMap<TexturePage, PixelUpload>();
  private pictures = new WeakMap<TexturePage, PictureUpload>();
  private lastFrame = 0;

  constructor(private readonly pixi: WebGLRenderer) {}

  /** The page's texture, with the latest changes of its source. */
  get(page: TexturePage): TextureSource {
    if (page.source instanceof Uint8Array) return this.getPixels(page, page.source);
    const upload = this.pictureOf(page);
    upload.send();
    return upload.source;
  }

  /** Sends some of what will be drawn all of a sudden, and lets it stay. Slow devices have few frames for it. */
  sendAhead(): void {
    const now = performance.now();
    const end = now + SHARE_AHEAD * Math.min(now - this.lastFrame, LONGEST_PAUSE);
    this.lastFrame = now;
    do this.sendNext();
    while (performance.now() < end && picture.expected.size > 0);
  }

  private sendNext(): void {
    const [page] = picture.expected;
    if (!page) return;
    const upload = this.pictureOf(page);
    upload.source.autoGarbageCollect = false;
    upload.send(ROWS_AHEAD);
    if (upload.isDone) picture.expected.delete(page);
  }

  /** The video memory is empty again. */
  reset(): void {
    this.pixels = new WeakMap();
    this.pictures = new WeakMap();
  }

  private getPixels(page: TexturePage, resource: Uint8Array): TextureSource {
    const { width, height, version } = page;
    const upload = this.pixels.get(page);
    if (!upload) {
      // One byte a pixel has no colours to multiply, and browsers take a hundred times as long if told to.
      const kind = holdsOpacity(page)
        ? ({ format: 'r8unorm', alphaMode: 'no-premultiply-alpha' } as const)
        : ({ format: 'rgba8unorm' } as const);
      const source = new BufferImageSource({ resource, width, height, ...kind });
      this.pixels.set(page, { source, version });
      return source;
    }
    if (upload.version !== version) {
      upload.version = version;
      upload.source.update();
    }
    return upload.source;
  }

  private pictureOf(page: TexturePage): PictureUpload {
    let upload = this.pictures.get(page);
    if (!upload) {
      upload = new PictureUpload(page, this.pixi);
      upload.source.once('unload', () => this.pictures.delete(page));
      this.pictures.set(page, upload);
    }
    return upload;
  }
}
