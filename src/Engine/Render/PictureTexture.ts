import { Texture, TextureSource, type WebGLRenderer } from 'pixi.js';
import { reportError } from '../Base/reportError';
import type { TexturePage } from '../Draw/SpriteFrame';
import type { PageTexture } from './PageTexture';

/** Rows that are sent in one step. */
const ROWS = 128;

/**
 * A picture. It is unpacked when it is first wanted, beside the page's other work, and sent in parts, since a whole
 * one takes longer than a frame. Only the packed form is kept, from which it can come again.
 */
export class PictureTexture implements PageTexture {
  readonly source: TextureSource;
  private image: TexImageSource | null = null;
  private sentRows = 0;

  constructor(
    private readonly page: TexturePage,
    private readonly pixi: WebGLRenderer,
  ) {
    const { width, height, source, isShownSmaller } = page;
    // Models are drawn at a fraction of their pictures' size, and would flicker without smaller copies.
    this.source = new TextureSource({ width, height, autoGenerateMipmaps: isShownSmaller });
    if (source instanceof Blob) this.unpack(source);
    else this.image = source as TexImageSource;
  }

  get isReady(): boolean {
    return this.sentRows === this.page.height;
  }

  advance(): boolean {
    if (!this.image) return false;
    this.send(this.image);
    if (this.isReady) this.finish(this.image);
    return true;
  }

  /** Colours arrive multiplied by alpha, as they are drawn. */
  private unpack(packed: Blob): void {
    createImageBitmap(packed, { premultiplyAlpha: 'premultiply' }).then(
      image => {
        if (this.source.destroyed) image.close();
        else this.image = image;
      },
      error => {
        reportError(error);
        // It stays empty: nobody shall wait for it.
        this.sentRows = this.page.height;
      },
    );
  }

  private send(image: TexImageSource): void {
    const { page, pixi, source, sentRows } = this;
    const { gl, texture } = pixi;
    const rows = Math.min(ROWS, page.height - sentRows);
    // Only a texture that is bound anew is sure to be the one that is written to.
    texture.bind(Texture.EMPTY);
    texture.bindSource(source);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, sentRows);
    gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, sentRows, page.width, rows, gl.RGBA, gl.UNSIGNED_BYTE, image);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    this.sentRows += rows;
  }

  private finish(image: TexImageSource): void {
    this.source.updateMipmaps();
    if (image instanceof ImageBitmap) image.close();
    this.image = null;
  }
}
