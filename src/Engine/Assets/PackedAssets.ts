import { reportError } from '../Base/reportError';
import { device } from '../Device/Device';
import { ClipSet } from '../Motion/ClipSet';
import { SkeletonData, type SkeletonFile } from '../Motion/SkeletonData';
import { assetsOf, type NodeData, Prefab } from '../Scene/Prefab';
import { AssetFiles } from './AssetFiles';
import { type AssetEntry, type AssetIndex, assetKey, normalisePath } from './AssetIndex';
import type { AssetSource } from './AssetSource';
import type { AssetAnswer, AssetType, AssetTypes } from './AssetTypes';
import type { Atlas } from './Atlas';
import { attempt, followed, forAll, mapped } from './answers';
import { SharedLoads } from './SharedLoads';

type AnyAsset = AssetTypes[AssetType];
type Maker<T extends AssetType> = (
  path: string,
  entry: AssetEntry,
  answer: AssetAnswer<AssetTypes[T]>,
) => void;

/** The assets of one index. Each is made once, after the others that it is made of, and kept. */
export class PackedAssets {
  private readonly files: AssetFiles;
  private readonly made = new SharedLoads<AnyAsset>(error => this.report(error));
  private readonly reported = new Set<string>();

  constructor(
    private readonly index: AssetIndex,
    source: AssetSource,
  ) {
    this.files = new AssetFiles(source);
  }

  load<T extends AssetType>(type: T, path: string, answer: AssetAnswer<AssetTypes[T]>): void {
    const make = (done: AssetAnswer<AnyAsset>) => {
      const entry = this.index.assets[assetKey(type, path)];
      if (!entry) throw new Error(`there is no ${type} "${path}"`);
      this.makers[type](normalisePath(path), entry, done as AssetAnswer<AssetTypes[T]>);
    };
    this.made.load(assetKey(type, path), make, answer as AssetAnswer<AnyAsset>);
  }

  loadFolder(path: string, answer: AssetAnswer<unknown>): void {
    const start = `${normalisePath(path).replace(/\/$/, '')}/`;
    const list = Object.keys(this.index.assets)
      .map(key => key.split(/ (.*)/s) as [AssetType, string])
      .filter(([, asset]) => asset.startsWith(start));
    if (list.length === 0) answer(new Error(`there is no folder "${path}"`), null);
    else forAll(list, ([type, asset], next) => this.load(type, asset, next), answer);
  }

  get<T extends AssetType>(type: T, path: string): AssetTypes[T] | null {
    return this.made.get(assetKey(type, path)) as AssetTypes[T] | null;
  }

  forget(type: AssetType, path: string): void {
    this.made.forget(assetKey(type, path));
  }

  private readonly makers: { readonly [T in AssetType]: Maker<T> } = {
    bytes: (_path, { file }, answer) => this.files.loadBytes(file, answer),

    text: (_path, { file }, answer) => this.files.loadText(file, answer),

    texture: (_path, { file }, answer) => this.files.loadPage(file, answer),

    atlas: (_path, { file }, answer) => this.files.loadAtlas(file, answer),

    frame: (path, { file, key }, answer) => {
      const pick = (atlas: Atlas) => atlas.getFrame(key!) ?? fail(`there is no frame "${path}"`);
      this.files.loadAtlas(file, mapped(answer, pick));
    },

    sound: (path, { file }, answer) => {
      const decode = (bytes: Uint8Array) => device.audio.decode(path, bytes, answer);
      this.files.loadBytes(file, followed(answer, decode));
    },

    clip: (path, entry, answer) => {
      this.loadData(
        entry,
        mapped(answer, data => new ClipSet(path, data)),
      );
    },

    skeleton: (path, entry, answer) => {
      const make = (data: SkeletonFile) => {
        // A model without its pictures still moves, and battles go on.
        this.load('atlas', data.atlas, (_error, atlas) =>
          attempt(answer, () => answer(null, new SkeletonData(path, data, atlas))),
        );
      };
      this.loadData(entry, followed(answer, make));
    },

    prefab: (path, entry, answer) => {
      const make = (data: NodeData) => {
        const prefab = new Prefab(path, data, (type, part) => this.get(type, part));
        // A view without one of its pictures is better than none.
        forAll(
          assetsOf(data),
          (part, next) => this.load(part.type, part.path, next),
          () => answer(null, prefab),
        );
      };
      this.loadData(entry, followed(answer, make));
    },
  };

  private loadData({ file, key }: AssetEntry, answer: AssetAnswer<any>): void {
    const pick = (document: any) =>
      (key === undefined ? document : document[key]) ?? fail(`${file} lacks "${key}"`);
    this.files.loadDocument(file, mapped(answer, pick));
  }

  private report(error: Error): void {
    if (this.reported.has(error.message)) return;
    this.reported.add(error.message);
    reportError(error);
  }
}

function fail(message: string): never {
  throw new Error(message);
}
