import { unzipSync } from 'fflate';
import { device } from '../Device/Device';
import { checkName, type Manifest, type ManifestAsset } from './Manifest';

/** Whether a file is what its manifest says. */
export type FileCheck = (bytes: Uint8Array, asset: ManifestAsset) => boolean;

/**
 * The folder in which a release is put together, file by file. Nobody reads from it before the search paths
 * name it, so the running version stays whole whatever happens here, and a later try finds what is done.
 */
export class ReleaseFolder {
  constructor(
    readonly path: string,
    private readonly check: FileCheck,
  ) {}

  has(name: string, asset: ManifestAsset): boolean {
    const bytes = device.files!.read(`${this.path}/${name}`);
    return bytes !== null && this.isSound(bytes, asset);
  }

  /** Takes a file over from an earlier release, if that has the same one. */
  takeOver(name: string, asset: ManifestAsset, from: string): boolean {
    const bytes = device.files!.read(`${from}/${name}`);
    return bytes !== null && this.put(name, asset, bytes);
  }

  /** Keeps a file if it is what it should be. */
  put(name: string, asset: ManifestAsset, bytes: Uint8Array): boolean {
    const isSound = this.isSound(bytes, asset);
    if (isSound) device.files!.write(`${this.path}/${name}`, bytes);
    return isSound;
  }

  /** Unpacks an archive. It stays beside its content, for later releases to take it over. */
  unpack(name: string): void {
    const archive = device.files!.read(`${this.path}/${name}`);
    // Without the archive, its content has come with the application.
    if (!archive) return;
    const folder = `${this.path}/${name}`.replace(/[^/]*$/, '');
    for (const [inner, bytes] of Object.entries(unzipSync(archive))) {
      if (inner.endsWith('/')) continue;
      checkName(inner);
      device.files!.write(folder + inner, bytes);
    }
  }

  /** The manifest comes last: a folder that has it is complete. */
  complete(manifestName: string, manifest: Manifest): void {
    device.files!.write(`${this.path}/${manifestName}`, new TextEncoder().encode(JSON.stringify(manifest)));
  }

  private isSound(bytes: Uint8Array, asset: ManifestAsset): boolean {
    return bytes.length === asset.size && this.check(bytes, asset);
  }
}
