import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { MANIFEST_FILE, type Manifest, type ManifestAsset } from '#engine/Update/Manifest';
import { readWords, refuse } from './words.mjs';

const USAGE = 'npx tsx tools/manifest.ts <folder of the release> <version> <address of the folder>';
const VERSION_FILE = 'version.manifest';

/**
 * Describes a release for the resource update of installed applications: writes its two manifests into its
 * folder, which then goes to the server at `address` and into new applications. ZIP archives are unpacked on
 * arrival; an application that is delivered with the release holds them unpacked from the beginning.
 */
export function writeManifests(folder: string, version: string, address: string): void {
  const packageUrl = address.replace(/\/*$/, '/');
  const addresses = {
    packageUrl,
    manifestUrl: packageUrl + MANIFEST_FILE,
    versionUrl: packageUrl + VERSION_FILE,
  };
  const assets = Object.fromEntries(filesOf(folder).map(name => [name, describe(join(folder, name))]));
  const manifest: Manifest = { version, ...addresses, searchPaths: [''], assets };
  writeFileSync(join(folder, MANIFEST_FILE), JSON.stringify(manifest));
  writeFileSync(join(folder, VERSION_FILE), JSON.stringify({ version, ...addresses }));
}

function filesOf(folder: string): string[] {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(name => statSync(join(folder, name)).isFile())
    .map(name => name.replaceAll('\\', '/'))
    .filter(name => name !== MANIFEST_FILE && name !== VERSION_FILE)
    .sort();
}

function describe(file: string): ManifestAsset {
  const bytes = readFileSync(file);
  const md5 = createHash('md5').update(bytes).digest('hex');
  return { size: bytes.length, md5, ...(file.endsWith('.zip') && { compressed: true }) };
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  const [folder, version, address] = readWords(USAGE, 3);
  if (!existsSync(folder)) refuse(`There is no folder "${folder}".\n\n${USAGE}`);
  writeManifests(folder, version, address);
}
