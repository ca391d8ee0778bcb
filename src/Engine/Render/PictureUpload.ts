import { Texture, TextureSource, type WebGLRenderer } from 'pixi.js';
import type { TexturePage } from '../Draw/SpriteFrame';

/** A page on its way to the video memory. It goes there in parts, since a whole one takes longer than a frame. */
export class PictureUpload {
  readonly source: TextureSource;
  private sentRows = 0;

  constructor(
    private readonly page: TexturePage,
    private readonly pixi: WebGLRenderer,
  ) {
    const { width, height } = page;
    // Models are drawn at a fraction of their pictures' size, and would flicker without smaller copies.
    this.source = new TextureSource({ width, height, autoGenerateMipmaps: true });
  }

  get isDone(): boolean {
    return this.sentRows === this.page.height;
  }

  send(mostRows = Number.POSITIVE_INFINITY): void {
    if (this.isDone) return;
    const { page, pixi, source, sentRows } = this;
    const { gl, texture } = pixi;
    const rows = Math.min(mostRows, page.height - sentRows);
    // Only a texture that is bound anew is sure to be the one that is written to.
    texture.bind(Texture.EMPTY);
    texture.bindSource(source);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, sentRows);
    const picture = page.source as TexImageSource;
    gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, sentRows, page.width, rows, gl.RGBA, gl.UNSIGNED_BYTE, picture);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    this.sentRows += rows;
    if (this.isDone) source.updateMipmaps();
  }
}
