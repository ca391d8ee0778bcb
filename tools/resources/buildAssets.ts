import { type AssetEntry, type AssetIndex, assetKey } from '#engine/Assets/AssetIndex';
import type { AssetType } from '#engine/Assets/AssetTypes';
import type { NodeData } from '#engine/Scene/Prefab';
import { arrange, type PictureSize } from '../../resources/kit/arrange.ts';
import type { PictureRecipe } from '../../resources/kit/build.ts';
import type { PackedFile } from '../tables/pack.ts';
import { buildAtlas, frameName } from './atlas.ts';
import { prefabFaults } from './prefabFaults.ts';
import type { Plan } from './recipes.ts';
import type { Store, Write } from './Store.ts';
import { encodeSound } from './sound.ts';

/** Builds all assets of a plan, and the index with which the game finds them. */
export async function buildAssets(plan: Plan, tables: PackedFile[], store: Store): Promise<AssetIndex> {
  const assets: Record<string, AssetEntry> = {};
  const enter = (type: AssetType, path: string, entry: AssetEntry) => {
    assets[assetKey(type, path)] = entry;
  };

  const prefabs = new Map<string, NodeData>([...plan.prefabs, ...arrangedViews(plan)]);
  await Promise.all([
    ...[...atlases(plan.pictures)].map(([path, pictures]) => enterAtlas(path, pictures, store, enter)),
    ...documents('prefab', prefabs, store, enter),
    ...documents('skeleton', plan.skeletons, store, enter),
    ...documents('clip', plan.clips, store, enter),
    ...[...plan.sounds].map(async ([path, sound]) => {
      const write = async (write: Write) => entryOf(write, await encodeSound(sound), 'mp3');
      enter('sound', path, await store.make([path, sound.source], write));
    }),
    ...tables.map(async ({ type, path, bytes }) => {
      const ending = type === 'text' ? 'txt' : 'bin';
      const content = Buffer.from(bytes).toString('base64');
      enter(type, path, await store.make([path, content], write => entryOf(write, bytes, ending)));
    }),
  ]);
  for (const [path, data] of prefabs) {
    plan.faults.push(...prefabFaults(data, assets).map(fault => `${path}: ${fault}`));
  }
  const sorted = Object.entries(assets).sort(([a], [b]) => (a < b ? -1 : 1));
  return { version: 1, assets: Object.fromEntries(sorted) };
}

type Enter = (type: AssetType, path: string, entry: AssetEntry) => void;

function entryOf(write: Write, bytes: Uint8Array, ending: string): AssetEntry {
  return { file: write(bytes, ending), bytes: bytes.length };
}

/** A function that returns the size of a picture in the plan. */
function pictureSize(plan: Plan): PictureSize {
  return path => {
    const picture = plan.pictures.get(path);
    if (!picture) throw new Error(`there is no picture "${path}"`);
    return picture;
  };
}

/** Views with their pictures' sizes and places filled in. A faulty one is left out and reported. */
function arrangedViews(plan: Plan): Map<string, NodeData> {
  const views = new Map<string, NodeData>();
  for (const [path, view] of plan.views) {
    try {
      views.set(path, arrange(view, pictureSize(plan)));
    } catch (error) {
      plan.faults.push(`${path}: ${(error as Error).message}`);
    }
  }
  return views;
}

/** Pictures by the atlas that holds them: their folder's, or one of their own for the large ones. */
function atlases(pictures: Map<string, PictureRecipe>): Map<string, PictureRecipe[]> {
  const groups = new Map<string, PictureRecipe[]>();
  for (const [path, picture] of pictures) {
    const group = path.startsWith('Texture/') ? path : path.slice(0, path.lastIndexOf('/'));
    groups.set(group, [...(groups.get(group) ?? []), picture]);
  }
  return groups;
}

async function enterAtlas(
  path: string,
  pictures: PictureRecipe[],
  store: Store,
  enter: Enter,
): Promise<void> {
  const entry = await store.make(['atlas', pictures], async write => {
    const atlas = await buildAtlas(pictures, write);
    return entryOf(write, Buffer.from(JSON.stringify(atlas)), 'json');
  });
  for (const picture of pictures) enter('frame', picture.path, { ...entry, key: frameName(picture.path) });
  if (path.startsWith('Texture/')) return;
  enter('atlas', path, entry);
  // The game's own code asks for the atlas of a folder under this name.
  if (path.startsWith('Atlas/')) enter('atlas', `${path}/AutoAtlas`, entry);
}

/** Small data, which is put in one file for each folder. */
function documents(type: AssetType, list: Map<string, object>, store: Store, enter: Enter): Promise<void>[] {
  const folders = new Map<string, [string, object][]>();
  for (const [path, data] of list) {
    const folder = path.slice(0, path.lastIndexOf('/'));
    folders.set(folder, [...(folders.get(folder) ?? []), [path, data]]);
  }
  return [...folders].map(async ([folder, items]) => {
    const entry = await store.make([type, folder, items], write =>
      entryOf(write, Buffer.from(JSON.stringify(Object.fromEntries(items))), 'json'),
    );
    for (const [path] of items) enter(type, path, { ...entry, key: path });
  });
}
