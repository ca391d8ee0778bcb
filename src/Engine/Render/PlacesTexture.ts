import { BufferImageSource } from 'pixi.js';
import { type Places, ROW_WORDS } from './Places';

/** Pixels side by side; a pixel holds four words of a row. */
export const PLACES_WIDTH = 512;

/** The table of places as the shader reads it. */
export class PlacesTexture {
  private source: BufferImageSource | null = null;

  /** The texture with the present rows. */
  update({ table, count }: Places): BufferImageSource {
    if (this.source?.resource !== table) {
      this.source?.destroy();
      this.source = new BufferImageSource({
        resource: table,
        width: PLACES_WIDTH,
        height: table.length / 4 / PLACES_WIDTH,
        format: 'rgba32float',
        alphaMode: 'no-premultiply-alpha',
        scaleMode: 'nearest',
      });
    }
    const lines = Math.ceil((count * ROW_WORDS) / 4 / PLACES_WIDTH);
    this.source.update(0, lines * PLACES_WIDTH);
    return this.source;
  }
}
