import { assets } from '#engine/Assets/assets';

const FOLDERS = ['Monster', 'Tower', 'Skill', 'Hit', 'Buff', 'Effect', 'Pet'];

/** Loads everything that battles show, so that no model appears late. The result tells whether loading is complete. */
export function loadModels(): () => boolean {
  let missing = FOLDERS.length;
  for (const folder of FOLDERS) assets.loadFolder(`Prefab/${folder}`, () => missing--);
  return () => missing === 0;
}
