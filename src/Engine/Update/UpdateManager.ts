import { frameQueue } from '../Base/FrameQueue';
import { device } from '../Device/Device';
import { type Manifest, type ManifestAsset, parseManifest, parseVersion } from './Manifest';
import { type FileCheck, ReleaseFolder } from './ReleaseFolder';

export type UpdateCode =
  | 'upToDate'
  | 'newVersion'
  | 'progress'
  | 'fileUpdated'
  | 'finished'
  | 'noLocalManifest'
  | 'manifestNotLoaded'
  | 'manifestDamaged'
  /** A file could not be loaded, or is not the one that the manifest describes. */
  | 'fileFailed'
  | 'unpackFailed'
  | 'storageFailed';

/** What has been downloaded, of what the update takes in all. */
export interface UpdateProgress {
  downloadedFiles: number;
  totalFiles: number;
  downloadedBytes: number;
  totalBytes: number;
}

export interface UpdateEvent extends UpdateProgress {
  code: UpdateCode;
  /** What went wrong, where something did. */
  message: string;
}

export interface UpdateOptions {
  /** The manifest of the resources in use. */
  manifestPath: string;
  /** Where newer releases are kept, each in a folder of its own. */
  folder: string;
  /** Negative if the remote version is the newer one. */
  compare: (local: string, remote: string) => number;
  checkFile: FileCheck;
  onEvent: (event: UpdateEvent) => void;
}

/** How many files are under way at once. */
const DOWNLOADS = 6;

/**
 * Brings the resources of an installed application up to date with its server: `check` looks for a newer
 * version, `update` fetches what it has of new files. Everything is told to `onEvent`, from the frame queue.
 * An error is the last event; what had arrived by then is there for the next start.
 */
export class UpdateManager {
  private local: Manifest | null = null;
  private remote!: Manifest;
  private release!: ReleaseFolder;
  private waiting: [name: string, asset: ManifestAsset][] = [];
  private readonly progress: UpdateProgress = {
    downloadedFiles: 0,
    totalFiles: 0,
    downloadedBytes: 0,
    totalBytes: 0,
  };
  /** Whether anything more is to happen, and to be told. */
  private ended = false;
  private silent = false;

  constructor(private readonly options: UpdateOptions) {}

  /** The manifest of the resources in use; once an update has finished, the new one. */
  get localManifest(): Manifest | null {
    return this.local;
  }

  /** The folders in which the files of the local manifest lie. */
  get searchPaths(): string[] {
    const folder = this.local === this.remote ? this.release.path : folderOf(this.options.manifestPath);
    return (this.local?.searchPaths ?? []).map(path => (path ? `${folder}/${path}` : folder));
  }

  check(): void {
    const bytes = device.files!.read(this.options.manifestPath);
    if (!bytes) this.fail('noLocalManifest', this.options.manifestPath);
    else this.attempt('manifestDamaged', () => this.checkVersion(parseManifest(bytes)));
  }

  update(): void {
    for (let i = 0; i < DOWNLOADS; i++) this.downloadNext();
    if (this.progress.totalFiles === 0) this.finish();
  }

  /** Nothing more is told, not even what has happened already. */
  stop(): void {
    this.ended = true;
    this.silent = true;
  }

  private checkVersion(local: Manifest): void {
    this.local = local;
    this.fetchManifest(local.versionUrl, bytes => {
      const version = parseVersion(bytes);
      if (this.options.compare(local.version, version) >= 0) this.tell('upToDate');
      else this.fetchManifest(local.manifestUrl, manifest => this.prepare(parseManifest(manifest), version));
    });
  }

  private fetchManifest(url: string, use: (bytes: Uint8Array) => void): void {
    device.http.request({ method: 'GET', url }, ({ status, bytes }) => {
      if (status === 200) this.attempt('manifestDamaged', () => use(bytes));
      else this.fail('manifestNotLoaded', `${url}: ${status}`);
    });
  }

  /** Finds out what is missing of the new version. */
  private prepare(remote: Manifest, version: string): void {
    if (remote.version !== version) throw new Error(`${remote.version} in place of ${version}`);
    this.remote = remote;
    this.release = new ReleaseFolder(`${this.options.folder}/${version}`, this.options.checkFile);
    this.attempt('storageFailed', () => {
      const isMissing = this.missingTest();
      this.waiting = Object.entries(remote.assets).filter(([name, asset]) => isMissing(name, asset));
      this.progress.totalFiles = this.waiting.length;
      this.progress.totalBytes = this.waiting.reduce((sum, [, asset]) => sum + asset.size, 0);
      this.tell('newVersion');
    });
  }

  /** Files need no download that came with the application, with a broken-off try or with the last update. */
  private missingTest(): (name: string, asset: ManifestAsset) => boolean {
    const { manifestPath } = this.options;
    const installed = device.files!.searchPaths.at(-1)!;
    const bytes = device.files!.read(`${installed}/${nameOf(manifestPath)}`);
    const known = bytes ? parseManifest(bytes).assets : {};
    return (name, asset) =>
      known[name]?.md5 !== asset.md5 &&
      !this.release.has(name, asset) &&
      !this.release.takeOver(name, asset, folderOf(manifestPath));
  }

  private downloadNext(): void {
    const next = this.waiting.shift();
    if (!next) return;
    const [name, asset] = next;
    const url = this.remote.packageUrl + name.split('/').map(encodeURIComponent).join('/');
    let received = 0;
    const onProgress = (bytes: number) => {
      this.progress.downloadedBytes += bytes - received;
      received = bytes;
      this.tell('progress');
    };
    const onReply = ({ status, bytes }: { status: number; bytes: Uint8Array }) => {
      if (this.ended) return;
      if (status !== 200) this.fail('fileFailed', `${url}: ${status}`);
      else this.attempt('storageFailed', () => this.keep(name, asset, bytes));
    };
    device.http.request({ method: 'GET', url }, onReply, onProgress);
  }

  private keep(name: string, asset: ManifestAsset, bytes: Uint8Array): void {
    if (!this.release.put(name, asset, bytes)) {
      this.fail('fileFailed', `${name} is damaged`);
      return;
    }
    this.progress.downloadedFiles++;
    this.tell('fileUpdated');
    if (this.progress.downloadedFiles === this.progress.totalFiles) this.finish();
    else this.downloadNext();
  }

  private finish(): void {
    const archives = Object.entries(this.remote.assets).filter(([, asset]) => asset.compressed);
    this.attempt('unpackFailed', () => {
      for (const [name] of archives) this.release.unpack(name);
    });
    this.attempt('storageFailed', () => {
      this.release.complete(nameOf(this.options.manifestPath), this.remote);
      this.local = this.remote;
      this.tell('finished');
    });
  }

  private attempt(code: UpdateCode, step: () => void): void {
    if (this.ended) return;
    try {
      step();
    } catch (error) {
      this.fail(code, (error as Error).message);
    }
  }

  private fail(code: UpdateCode, message: string): void {
    this.tell(code, message);
    this.ended = true;
  }

  private tell(code: UpdateCode, message = ''): void {
    if (this.ended) return;
    const event = { code, ...this.progress, message };
    frameQueue.post(() => {
      if (!this.silent) this.options.onEvent(event);
    });
  }
}

function folderOf(path: string): string {
  return path.replace(/[\\/][^\\/]*$/, '');
}

function nameOf(path: string): string {
  return path.replace(/^.*[\\/]/, '');
}
