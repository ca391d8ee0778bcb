import { BufferImageSource } from 'pixi.js';
import { type Places, ROW_WORDS } from './Places';

/** Pixels side by side; a pixel holds four words of a row. */
export const PLACES_WIDTH = 512;
export const PIXELS_PER_ROW = ROW_WORDS / 4;

/** The table of places as the shader reads it. */
export class PlacesTexture {
  private source: BufferImageSource | null = null;

  /** The texture with the present rows. */
  update({ table }: Places): BufferImageSource {
    if (this.source?.resource === table) {
      // The source's own `update` looks for a picture's size in the table, which takes longer than the rest.
      this.source.emit('update', this.source);
      return this.source;
    }
    this.source?.destroy();
    this.source = new BufferImageSource({
      resource: table,
      width: PLACES_WIDTH,
      height: (table.length / ROW_WORDS) * (PIXELS_PER_ROW / PLACES_WIDTH),
      format: 'rgba32float',
      alphaMode: 'no-premultiply-alpha',
      scaleMode: 'nearest',
    });
    return this.source;
  }
}
