import { BufferImageSource, type TextureSource } from 'pixi.js';
import type { TexturePage } from '../Draw/SpriteFrame';
import { holdsOpacity } from './Batch';
import type { PageTexture } from './PageTexture';

/** Raw pixels, which change now and then, as the characters of texts. */
export class PixelTexture implements PageTexture {
  readonly source: TextureSource;
  private version: number;

  constructor(
    private readonly page: TexturePage,
    resource: Uint8Array,
  ) {
    const { width, height, version } = page;
    // One byte a pixel has no colours to multiply, and browsers take a hundred times as long if told to.
    const kind = holdsOpacity(page)
      ? ({ format: 'r8unorm', alphaMode: 'no-premultiply-alpha' } as const)
      : ({ format: 'rgba8unorm' } as const);
    this.source = new BufferImageSource({ resource, width, height, ...kind });
    this.version = version;
  }

  get isReady(): boolean {
    return this.version === this.page.version;
  }

  advance(): boolean {
    this.version = this.page.version;
    this.source.update();
    return true;
  }
}
