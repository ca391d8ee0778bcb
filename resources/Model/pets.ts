/*
 * Makes the pet figures under Prefab/Pet from two tables of looks, one for walking pets built by
 * beast and one for flying pets built by flyer. Both tables pass through add, which puts the rigs
 * into one folder whose recipes are exported at the end.
 */
import { type BeastLook, beast } from '../kit/puppet/beast.ts';
import { type FlyerLook, flyer } from '../kit/puppet/flyer.ts';
import { ModelFolder } from '../kit/puppet/ModelFolder.ts';
import type { Rig, RigOptions } from '../kit/puppet/Rig.ts';

const walkers: Record<string, BeastLook> = {
  EmberFox: { color: 'orange', ears: 'pointed', tail: 'bushy', mood: 'sweet' },
  MoonCat: { color: 'night', light: 'purple', ears: 'pointed', tail: 'thin', mood: 'sweet', eyes: '#ffd84d' },
  StoneTurtle: {
    color: 'green',
    light: 'gold',
    ears: 'none',
    muzzle: 'wide',
    extras: ['shell'],
    extraColor: 'stone',
    mood: 'sweet',
  },
};

const flyers: Record<string, FlyerLook> = {
  SnowOwl: {
    color: 'parchment',
    light: 'gray',
    body: 'bird',
    wings: 'feather',
    mood: 'sweet',
    eyes: '#f98b1f',
  },
  BabyDragon: {
    color: 'green',
    light: 'gold',
    body: 'dragon',
    wings: 'skin',
    wingColor: 'teal',
    mood: 'sweet',
  },
  HoneyBee: { color: 'gold', light: 'wood', body: 'bee', wings: 'clear', mood: 'sweet' },
  ThunderChick: {
    color: 'gold',
    light: 'parchment',
    body: 'bird',
    wings: 'feather',
    wingColor: 'blue',
    mood: 'sweet',
  },
  CloudWhale: { color: 'blue', light: 'parchment', body: 'whale', wings: 'fin', mood: 'sweet' },
};

/** Pets are small on the board but large in their popup, so their pictures have a high resolution. */
const folder = new ModelFolder('Pet', 3.5);

function add<Look>(looks: Record<string, Look>, build: (options: RigOptions, look: Look) => Rig): void {
  for (const [name, look] of Object.entries(looks)) {
    // All pets draw into the folder's one shared book, unlike the monsters, which get a book each.
    // A name must therefore be unique over both tables, as it identifies the rig and ends its
    // prefab path.
    const rig = build({ name, book: folder.book, size: 1.05 }, look);
    folder.addFigure(`Prefab/Pet/${name}`, rig, { moves: ['stand', 'run', 'attack'] });
  }
}
add(walkers, beast);
add(flyers, flyer);

export default folder.recipes;
