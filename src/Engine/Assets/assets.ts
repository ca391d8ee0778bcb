import { frameQueue } from '../Base/FrameQueue';
import { runSafely } from '../Base/reportError';
import { device } from '../Device/Device';
import type { TexturePage } from '../Draw/SpriteFrame';
import { INDEX_FILE } from './AssetIndex';
import type { AssetSource } from './AssetSource';
import type { AssetAnswer, AssetType, AssetTypes } from './AssetTypes';
import { mapped } from './answers';
import { PackedAssets } from './PackedAssets';

/**
 * The game's resources by type and path; "/X", "X" and "X.mp3" name the same one. What was loaded stays.
 *
 * Answers always come from the frame queue, those that are ready together in the order of asking.
 */
export class Assets {
  private packed: PackedAssets | null = null;
  private requests = 0;
  private ready: { request: number; answer: () => void }[] = [];

  /** Takes the resources from that source from now on. Nothing can be loaded before this has answered. */
  open(source: AssetSource, answer: (error: Error | null) => void): void {
    const opened = this.inTurn<PackedAssets>((error, packed) => {
      this.packed = packed;
      answer(error);
    });
    const read = (bytes: Uint8Array) => new PackedAssets(JSON.parse(new TextDecoder().decode(bytes)), source);
    source.read(INDEX_FILE, mapped(opened, read));
  }

  load<T extends AssetType>(type: T, path: string, answer: AssetAnswer<AssetTypes[T]> = () => {}): void {
    this.resources.load(type, path, this.inTurn(answer));
  }

  /** Loads everything beneath a folder; an error tells of the first asset that failed. */
  loadFolder(path: string, answer: (error: Error | null) => void = () => {}): void {
    this.resources.loadFolder(path, this.inTurn(answer));
  }

  /** What was loaded before, at once. */
  get<T extends AssetType>(type: T, path: string): AssetTypes[T] | null {
    return this.resources.get(type, path);
  }

  /** Reads the asset anew the next time, since its content has proved to be damaged. */
  forget(type: AssetType, path: string): void {
    this.resources.forget(type, path);
  }

  /** Loads a picture from anywhere. */
  loadRemoteImage(url: string, answer: AssetAnswer<TexturePage>): void {
    const reply = this.inTurn(answer);
    device.http.request({ method: 'GET', url }, ({ status, bytes }) => {
      if (status === 200) device.images.read(bytes, reply);
      else reply(new Error(`cannot load the picture ${url}: ${status}`), null);
    });
  }

  private get resources(): PackedAssets {
    if (!this.packed) throw new Error('no resources have been opened');
    return this.packed;
  }

  private inTurn<T>(answer: AssetAnswer<T>): AssetAnswer<T> {
    const request = ++this.requests;
    return (error, asset) => {
      if (this.ready.length === 0) frameQueue.post(() => this.deliver());
      this.ready.push({ request, answer: () => answer(error, asset) });
    };
  }

  private deliver(): void {
    const ready = this.ready.sort((a, b) => a.request - b.request);
    this.ready = [];
    for (const { answer } of ready) runSafely(answer);
  }
}

export const assets = new Assets();
