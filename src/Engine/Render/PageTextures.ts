import { BufferImageSource, ImageSource, type TextureSource } from 'pixi.js';
import type { TexturePage } from '../Draw/SpriteFrame';
import { holdsOpacity } from './Batch';

interface Upload {
  readonly source: TextureSource;
  version: number;
}

/** The pages' places in the video memory. The drawing library drops what was not drawn for a while. */
export class PageTextures {
  private readonly uploads = new WeakMap<TexturePage, Upload>();

  /** The page's texture, with the latest changes of its source. */
  get(page: TexturePage): TextureSource {
    const upload = this.uploads.get(page);
    if (!upload) {
      const source = createSource(page);
      this.uploads.set(page, { source, version: page.version });
      return source;
    }
    if (upload.version !== page.version) {
      upload.version = page.version;
      upload.source.update();
    }
    return upload.source;
  }
}

function createSource(page: TexturePage): TextureSource {
  const { source, width, height } = page;
  if (source instanceof Uint8Array) {
    const format = holdsOpacity(page) ? 'r8unorm' : 'rgba8unorm';
    return new BufferImageSource({ resource: source, width, height, format });
  }
  // Models are drawn at a fraction of their pictures' size, and would flicker without smaller copies.
  return new ImageSource({ resource: source as ImageBitmap, width, height, autoGenerateMipmaps: true });
}
