import { type AssetIndex, type AtlasFile, assetKey, INDEX_FILE } from '#engine/Assets/AssetIndex';
import type { AssetSource } from '#engine/Assets/AssetSource';
import type { AssetAnswer, AssetType } from '#engine/Assets/AssetTypes';
import type { NodeData } from '#engine/Scene/Prefab';

type Size = [width: number, height: number];

/** Assets by their paths, in a short form for tests. */
export interface TestAssets {
  prefab?: Record<string, NodeData>;
  skeleton?: Record<string, object>;
  clip?: Record<string, object>;
  text?: Record<string, string>;
  bytes?: Record<string, Uint8Array>;
  texture?: Record<string, Size>;
  /** The sizes of the frames by their names. "A/sword" is the frame "sword" of the atlas "A". */
  atlas?: Record<string, Record<string, Size>>;
  /** Lengths in seconds. */
  sound?: Record<string, number>;
}

/**
 * Resources in memory. Files are named after their assets: "View/Tips.prefab", "A.atlas" and its picture "A.png". A
 * test can delay them, deliver them in any order, and damage them.
 */
export class TestSource implements AssetSource {
  /** The files that have been read, in order. */
  readonly reads: string[] = [];
  private readonly files = new Map<string, Uint8Array>();
  private readonly held = new Map<string, (() => void)[]>();
  /** Replacements for files: other content, or nothing. */
  private readonly broken = new Map<string, Uint8Array | undefined>();

  constructor(assets: TestAssets) {
    const index: AssetIndex = { version: 1, assets: {} };
    const add = (type: AssetType, path: string, bytes: Uint8Array) => {
      const file = `${path}.${type}`;
      this.files.set(file, bytes);
      index.assets[assetKey(type, path)] = { file, bytes: bytes.length };
    };
    const addAll = <T>(
      type: AssetType,
      contents: Record<string, T> = {},
      toBytes: (content: T) => Uint8Array,
    ) => {
      for (const [path, content] of Object.entries(contents)) add(type, path, toBytes(content));
    };
    addAll('prefab', assets.prefab, json);
    addAll('skeleton', assets.skeleton, json);
    addAll('clip', assets.clip, json);
    addAll('text', assets.text, utf8);
    addAll('bytes', assets.bytes, bytes => bytes);
    addAll('texture', assets.texture, png);
    addAll('sound', assets.sound, mp3);
    for (const [path, frames] of Object.entries(assets.atlas ?? {})) {
      const { atlas, page } = pack(path, frames);
      add('atlas', path, json(atlas));
      this.files.set(`${path}.png`, page);
      for (const name of Object.keys(frames)) {
        index.assets[assetKey('frame', `${path}/${name}`)] = { file: `${path}.atlas`, key: name, bytes: 0 };
      }
    }
    this.files.set(INDEX_FILE, json(index));
  }

  read(file: string, answer: AssetAnswer<Uint8Array>): void {
    this.reads.push(file);
    const reply = () => {
      const bytes = (this.broken.has(file) ? this.broken : this.files).get(file);
      if (bytes) answer(null, bytes);
      else answer(new Error(`cannot load ${file}`), null);
    };
    const waiting = this.held.get(file);
    if (waiting) waiting.push(reply);
    else reply();
  }

  /** Delays reading this file until it is released. */
  hold(file: string): void {
    this.held.set(file, []);
  }

  release(file: string): void {
    const waiting = this.held.get(file) ?? [];
    this.held.delete(file);
    for (const reply of waiting) reply();
  }

  /** Makes a file unreadable, or replaces its content. */
  break(file: string, content?: string): void {
    this.broken.set(file, content === undefined ? undefined : utf8(content));
  }

  mend(file: string): void {
    this.broken.delete(file);
  }
}

function utf8(text: string): Uint8Array {
  return new TextEncoder().encode(text);
}

function json(data: object): Uint8Array {
  return utf8(JSON.stringify(data));
}

/** Frames side by side on one page. */
function pack(path: string, sizes: Record<string, Size>): { atlas: AtlasFile; page: Uint8Array } {
  const frames: AtlasFile['frames'] = {};
  let width = 0;
  let height = 1;
  for (const [name, [frameWidth, frameHeight]] of Object.entries(sizes)) {
    frames[name] = { page: 0, at: [width, 0, frameWidth, frameHeight] };
    width += frameWidth;
    height = Math.max(height, frameHeight);
  }
  return { atlas: { pages: [{ file: `${path}.png`, width, height }], frames }, page: png([width, height]) };
}

/** The header of a PNG file, which contains its size. */
function png([width, height]: Size): Uint8Array {
  const bytes = new Uint8Array(24);
  bytes.set([0x89, 0x50, 0x4e, 0x47]);
  const view = new DataView(bytes.buffer);
  view.setUint32(16, width);
  view.setUint32(20, height);
  return bytes;
}

/** Silent MP3 frames, of 26 ms each. */
function mp3(seconds: number): Uint8Array {
  const frame = new Uint8Array(417);
  frame.set([0xff, 0xfb, 0x90, 0x00]);
  const count = Math.max(1, Math.round((seconds * 44100) / 1152));
  const bytes = new Uint8Array(count * frame.length);
  for (let i = 0; i < count; i++) bytes.set(frame, i * frame.length);
  return bytes;
}
