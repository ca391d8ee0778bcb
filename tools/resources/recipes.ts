import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { NodeData } from '#engine/Scene/Prefab';
import type { PictureRecipe, Recipes, SoundRecipe } from '../../resources/kit/build.ts';
import type { ViewNode } from '../../resources/kit/node.ts';
import { RESOURCES } from './folder.ts';
import { digest } from './Store.ts';

/** Everything that has to be built for the recipe files and views, by the paths of the assets. */
export interface Plan {
  pictures: Map<string, PictureRecipe>;
  views: Map<string, ViewNode>;
  prefabs: Map<string, NodeData>;
  skeletons: Map<string, object>;
  clips: Map<string, object>;
  sounds: Map<string, SoundRecipe & { source: string }>;
  /** The faults of single files. The others are built anyway. */
  faults: string[];
}

export function emptyPlan(): Plan {
  return {
    pictures: new Map(),
    views: new Map(),
    prefabs: new Map(),
    skeletons: new Map(),
    clips: new Map(),
    sounds: new Map(),
    faults: [],
  };
}

/** Reads the game's recipe files and views. */
export async function readPlan(): Promise<Plan> {
  const plan = emptyPlan();
  const soundFiles = filesIn('Sound');
  const soundSource = digest(soundFiles.map(file => readFileSync(join(RESOURCES, file), 'utf8')).join());

  for (const file of [...filesIn('Art'), ...filesIn('Model'), ...soundFiles]) {
    await take(plan, file, recipes => recipes && addRecipes(plan, recipes as Recipes, soundSource));
  }
  // Other files beside the views hold pieces that several of them share.
  for (const file of filesIn('View').filter(name => name.endsWith('View.tsx'))) {
    await take(plan, file, view => plan.views.set(file.replace(/\.tsx$/, ''), viewOf(view)));
  }
  return plan;
}

/** The source files beneath a folder, relative to the resources, in the same order everywhere. */
function filesIn(folder: string): string[] {
  const names = readdirSync(join(RESOURCES, folder), { recursive: true, encoding: 'utf8' });
  return names
    .filter(name => /\.tsx?$/.test(name))
    .map(name => `${folder}/${name.replaceAll('\\', '/')}`)
    .sort();
}

async function take(plan: Plan, file: string, use: (content: unknown) => void): Promise<void> {
  try {
    use((await import(pathToFileURL(join(RESOURCES, file)).href)).default);
  } catch (error) {
    plan.faults.push(`${file}: ${(error as Error).message}`);
  }
}

function viewOf(content: unknown): ViewNode {
  if (!content || typeof content !== 'object') throw new Error('the file has no view as its default export');
  return content as ViewNode;
}

function addRecipes(plan: Plan, recipes: Recipes, soundSource: string): void {
  for (const picture of recipes.pictures ?? []) add(plan.pictures, picture.path, picture);
  for (const kind of ['prefabs', 'skeletons', 'clips'] as const) {
    for (const [path, data] of Object.entries(recipes[kind] ?? {})) add<object>(plan[kind], path, data);
  }
  for (const [path, sound] of Object.entries(recipes.sounds ?? {})) {
    add(plan.sounds, path, { ...sound, source: soundSource });
  }
}

function add<T>(map: Map<string, T>, path: string, item: T): void {
  if (map.has(path)) throw new Error(`"${path}" is made twice`);
  map.set(path, item);
}
