/** The name of the manifest within a release. */
export const MANIFEST_FILE = 'project.manifest';

/** A release as its server describes it. Written by `tools/manifest.ts`. */
export interface Manifest {
  version: string;
  /** The address of the folder with the files, with a "/" at its end. */
  packageUrl: string;
  manifestUrl: string;
  versionUrl: string;
  /** The folders of the release in which the game looks for resources; "" is the release itself. */
  searchPaths: string[];
  /** Every file, by its name within the release. */
  assets: Record<string, ManifestAsset>;
}

export interface ManifestAsset {
  size: number;
  /** Hexadecimal, of the file as it is downloaded. */
  md5: string;
  /** A ZIP archive, which is unpacked beside itself. */
  compressed?: boolean;
}

/**
 * Reads a manifest and throws at what must not be trusted: the files will be written and run, so they may not
 * leave their folder, and must come from where nobody on the way can change them.
 */
export function parseManifest(bytes: Uint8Array): Manifest {
  const manifest: Manifest = JSON.parse(new TextDecoder().decode(bytes));
  checkVersion(manifest.version);
  for (const url of [manifest.packageUrl, manifest.manifestUrl, manifest.versionUrl]) checkAddress(url);
  for (const path of manifest.searchPaths) if (path) checkName(path);
  for (const [name, { size, md5 }] of Object.entries(manifest.assets)) {
    checkName(name);
    if (!Number.isSafeInteger(size) || typeof md5 !== 'string')
      throw new Error(`"${name}" has no size or digest`);
  }
  return manifest;
}

/** Reads the version alone, which servers give in a small file of its own. */
export function parseVersion(bytes: Uint8Array): string {
  const { version } = JSON.parse(new TextDecoder().decode(bytes));
  checkVersion(version);
  return version;
}

/** Refuses the name of a file that would not lie beneath the folder it is meant for. */
export function checkName(name: string): void {
  const isInner = name.split('/').every(part => part !== '' && part !== '.' && part !== '..');
  if (!isInner || /[\\:\0]/.test(name)) throw new Error(`"${name}" is no name for a file of a release`);
}

/** The version names the folder that the release is kept in. */
function checkVersion(version: unknown): void {
  if (typeof version !== 'string' || !/^\w[\w.-]*$/.test(version))
    throw new Error(`"${version}" is no version`);
}

function checkAddress(url: string): void {
  const { protocol, hostname } = new URL(url);
  const isLocal = ['localhost', '127.0.0.1', '[::1]'].includes(hostname);
  if (protocol !== 'https:' && !(protocol === 'http:' && isLocal)) throw new Error(`${url} is not secure`);
}
