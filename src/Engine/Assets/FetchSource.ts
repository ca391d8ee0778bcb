import { exchange } from '../Device/FetchHttp';
import { INDEX_FILE } from './AssetIndex';
import type { AssetSource } from './AssetSource';
import type { AssetAnswer } from './AssetTypes';

/** How often a file is requested that gets lost on the way, and the milliseconds between two requests. */
const TRIES = 30;
const PAUSE = 1000;
/** Seconds of silence after which a request counts as lost. */
const LONGEST_SILENCE = 15;

/** The resources as they lie on the server of the page. */
export class FetchSource implements AssetSource {
  /** `folder` is the address of the index's folder, with a "/" at its end. */
  constructor(private readonly folder: string) {}

  read(file: string, answer: AssetAnswer<Uint8Array>): void {
    this.fetch(file).then(
      bytes => answer(null, bytes),
      error => answer(error, null),
    );
  }

  /** On a phone the line is often gone for some seconds, and a picture that was given up would stay away. */
  private async fetch(file: string): Promise<Uint8Array> {
    const address = this.folder + file.split('/').map(encodeURIComponent).join('/');
    // The other names change with their content; an old index would ask for files that are gone.
    const cache = file === INDEX_FILE ? 'no-cache' : 'default';
    for (let tries = 1; ; tries++) {
      const { status, bytes } = await exchange(address, { cache }, LONGEST_SILENCE);
      if (status === 200) return bytes;
      // From 500 on, only a proxy may have answered.
      const isLost = status === 0 || status >= 500;
      if (!isLost || tries === TRIES) throw new Error(`cannot load ${file}: ${status}`);
      await new Promise(done => setTimeout(done, PAUSE));
    }
  }
}
