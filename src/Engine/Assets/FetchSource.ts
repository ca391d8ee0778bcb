import { INDEX_FILE } from './AssetIndex';
import type { AssetSource } from './AssetSource';
import type { AssetAnswer } from './AssetTypes';

/** The resources as they lie on the server of the page. */
export class FetchSource implements AssetSource {
  /** `folder` is the address of the index's folder, with a "/" at its end. */
  constructor(private readonly folder: string) {}

  read(file: string, answer: AssetAnswer<Uint8Array>): void {
    this.fetch(file).then(
      bytes => answer(null, bytes),
      error => answer(new Error(`cannot load ${file}: ${error.message}`), null),
    );
  }

  private async fetch(file: string): Promise<Uint8Array> {
    const address = this.folder + file.split('/').map(encodeURIComponent).join('/');
    // The other names change with their content; an old index would ask for files that are gone.
    const reply = await fetch(address, { cache: file === INDEX_FILE ? 'no-cache' : 'default' });
    if (!reply.ok) throw new Error(String(reply.status));
    return new Uint8Array(await reply.arrayBuffer());
  }
}
