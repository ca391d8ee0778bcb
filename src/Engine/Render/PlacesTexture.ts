import { BufferImageSource } from 'pixi.js';
import { type Places, ROW_WORDS } from './Places';

/** Pixels side by side; a pixel holds four words of a row. */
export const PLACES_WIDTH = 512;
export const PIXELS_PER_ROW = ROW_WORDS / 4;

/** The table of places as the shader reads it. */
export class PlacesTexture {
  private source: BufferImageSource | null = null;

  /** The texture with the present rows. */
  update({ table, changedFrom, changedTo }: Places): BufferImageSource {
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
    // Whole lines go up in one piece.
    const from = Math.floor((changedFrom * PIXELS_PER_ROW) / PLACES_WIDTH);
    const to = Math.ceil((changedTo * PIXELS_PER_ROW) / PLACES_WIDTH);
    this.source.update(from * PLACES_WIDTH, to * PLACES_WIDTH);
    return this.source;
  }
}
