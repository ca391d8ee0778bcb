import { reportError } from '../Base/reportError';
import { device } from '../Device/Device';
import { compareVersions } from './compareVersions';
import { MANIFEST_FILE, parseManifest } from './Manifest';

/** The key under which the search paths of the last update are stored, as a JSON list. */
const STORED = 'HotUpdateSearchPaths';

/** Where updates are kept: each release in a folder that bears its version. */
export function updateFolder(): string {
  return `${device.files!.writableFolder}/remote-asset`;
}

/** Lets the game use an update, now and at every later start. False if the device refuses to remember it. */
export function storeSearchPaths(paths: readonly string[]): boolean {
  const isStored = device.storage.set(STORED, JSON.stringify(paths));
  if (isStored) device.files!.searchPaths = paths;
  return isStored;
}

/**
 * At the start, before anything is read: takes up the last update, unless the application itself has been
 * replaced by a newer one, and removes the releases that are no longer in use.
 */
export function restoreSearchPaths(): void {
  const files = device.files!;
  const folder = updateFolder();
  const installed = files.searchPaths;
  const installedVersion = versionIn(installed.at(-1)!);

  const stored = storedPaths().filter(path => path.startsWith(`${folder}/`));
  const release = stored[0]?.slice(folder.length + 1).split('/')[0] ?? '';
  const isNewer = release !== '' && compareVersions(installedVersion, versionIn(`${folder}/${release}`)) < 0;
  if (isNewer) {
    const current = stored.filter(path => `${path}/`.startsWith(`${folder}/${release}/`));
    files.searchPaths = [...current, ...installed];
  }

  const version = isNewer ? release : installedVersion;
  for (const name of files.folders(folder)) {
    // What is newer than the version in use is an update that was broken off, and will go on.
    const isOld = compareVersions(version, name) >= 0;
    if (isOld && !(isNewer && name === release)) files.removeFolder(`${folder}/${name}`);
  }
}

function storedPaths(): string[] {
  try {
    const paths = JSON.parse(device.storage.get(STORED) ?? '');
    return Array.isArray(paths) ? paths.map(String) : [];
  } catch {
    return [];
  }
}

/** The version of a complete release; an empty text, older than all others, where there is none. */
function versionIn(folder: string): string {
  const bytes = device.files!.read(`${folder}/${MANIFEST_FILE}`);
  try {
    return bytes ? parseManifest(bytes).version : '';
  } catch (error) {
    reportError(error);
    return '';
  }
}
