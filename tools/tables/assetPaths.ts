import { readPlan } from '../resources/recipes';

/** The paths of the pictures, models and sounds that the build makes. */
export interface AssetPaths {
  frame: ReadonlySet<string>;
  prefab: ReadonlySet<string>;
  sound: ReadonlySet<string>;
}

export async function readAssetPaths(): Promise<AssetPaths> {
  const { pictures, prefabs, sounds } = await readPlan();
  return { frame: new Set(pictures.keys()), prefab: new Set(prefabs.keys()), sound: new Set(sounds.keys()) };
}
