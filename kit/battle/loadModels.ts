import { assets } from '#engine/Assets/assets';

const FOLDERS = ['Monster', 'Tower', 'Skill', 'Hit', 'Buff', 'Effect', 'Pet'];

/** Asks for everything that battles show, so that no model comes late. Tells whether all of it is there. */
export function loadModels(): () => boolean {
  let missing = FOLDERS.length;
  for (const folder of FOLDERS) assets.loadFolder(`Prefab/${folder}`, () => missing--);
  return () => missing === 0;
}
