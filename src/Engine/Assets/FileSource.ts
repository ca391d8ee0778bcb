import { device } from '../Device/Device';
import type { AssetSource } from './AssetSource';
import type { AssetAnswer } from './AssetTypes';

/** The resources of an installed application, from the first of its search paths that has the file. */
export class FileSource implements AssetSource {
  read(file: string, answer: AssetAnswer<Uint8Array>): void {
    const path = device.files!.find(file);
    const bytes = path && device.files!.read(path);
    if (bytes) answer(null, bytes);
    else answer(new Error(`cannot load ${file}: it is on none of the search paths`), null);
  }
}
