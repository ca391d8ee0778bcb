/*
 * Makes the pictures under Atlas/Item: six quality tiles, the items of the bag, and the shards of
 * heroes, pets, skins and treasures. Items come from the table of things, models from the card
 * recipes, and treasures from a sheet that is read when the module is loaded. thing() and shard()
 * produce recipes of the same size. All groups share one folder, so a name may occur only once
 * across them.
 */
import { readSheet } from '../../tools/tables/readSheet.ts';
import type { PictureRecipe, Recipes } from '../kit/build.ts';
import { heroes, pets, skins } from './Card.ts';
import { fitted } from './draw/figure.ts';
import { emblem } from './draw/icon.ts';
import { shardMark, tile } from './draw/tile.ts';
import { rankTone, type ToneName, tones } from './style.ts';

/** The items in the bag. To add one, add a line: its name in the table, an icon of the collection and a colour. */
const things: Record<string, [icon: string, tone: ToneName]> = {
  // Money
  gold: ['two-coins', 'gold'],
  diamond: ['cut-diamond', 'blue'],
  jade: ['emerald', 'green'],
  guildCoin: ['wax-seal', 'red'],
  exchangeCoin: ['crown-coin', 'orange'],
  stamina: ['lightning-trio', 'green'],
  exp: ['upgrade', 'blue'],
  activity: ['star-medal', 'orange'],

  // Tickets
  arenaTicket: ['ticket', 'red'],
  coopToken: ['rune-stone', 'teal'],
  recruitTicket: ['scroll-unfurled', 'blue'],
  goldenTicket: ['scroll-unfurled', 'gold'],
  sweepTicket: ['broom', 'wood'],
  horn: ['hunting-horn', 'gold'],

  // Materials
  kingScroll: ['tied-scroll', 'red'],
  forgeStone: ['stone-block', 'stone'],
  whetstone: ['stone-stack', 'stone'],
  stardust: ['powder', 'purple'],
  starCore: ['star-swirl', 'purple'],
  silk: ['rolled-cloth', 'pink'],
  petCookie: ['cookie', 'wood'],
  petContract: ['paw-print', 'teal'],
  refineStone: ['crystal-cluster', 'blue'],
  hammer: ['claw-hammer', 'wood'],
  wood: ['log', 'wood'],
  ore: ['ore', 'stone'],
  ingot: ['gold-bar', 'gold'],
  feather: ['feather', 'teal'],
  crystal: ['floating-crystal', 'blue'],
  book: ['spell-book', 'purple'],
  guildWood: ['wood-pile', 'wood'],
  guildStone: ['stone-pile', 'stone'],

  // To open
  bossBox: ['mimic-chest', 'orange'],
  gift: ['present', 'red'],
  key: ['skeleton-key', 'gold'],
};

const SIZE = 84;

function thing(name: string, icon: string, tone: ToneName): PictureRecipe {
  // The icon is 80 wide and starts at 2, which leaves a margin of 2 on every side.
  const svg = emblem(icon, tones[tone], { x: 2, y: 2, size: SIZE - 4, outline: 4 });
  return { path: `Atlas/Item/${name}`, width: SIZE, height: SIZE, svg };
}

/** The shards of a hero, pet, skin or treasure, named after the whole. */
function shard(name: string, drawing: string): PictureRecipe {
  // The mark is appended after the drawing so that it lies on top.
  const svg = drawing + shardMark(SIZE, tones.gold);
  return { path: `Atlas/Item/${name}`, width: SIZE, height: SIZE, svg };
}

/**
 * The type argument is a promise to the compiler, not a check of the sheet's contents. Each row's
 * icon also becomes the file name, so two treasures with the same icon would claim the same path.
 */
const treasures = readSheet<{ kind: string; icon: string }>('battle/source/treasures');

/**
 * Figures and treasure icons arrive at shard() as finished SVG, which is why it needs no knowledge
 * of their kind. Any treasure that is not a weapon is drawn in purple.
 */
export default {
  pictures: [
    ...[1, 2, 3, 4, 5, 6].map(rank => ({
      path: `Atlas/Item/quality${rank}`,
      width: 104,
      height: 104,
      svg: tile(rankTone(rank), 104),
    })),
    ...Object.entries(things).map(([name, [icon, tone]]) => thing(name, icon, tone)),
    ...[...heroes.map(({ model }) => model), ...pets, ...skins].map(model =>
      shard(model, fitted(model, { x: 4, y: 2, width: SIZE - 8, height: SIZE - 6 })),
    ),
    ...treasures.map(({ kind, icon }) =>
      shard(
        icon,
        emblem(icon, kind === 'weapon' ? tones.orange : tones.purple, { x: 2, y: 2, size: SIZE - 4 }),
      ),
    ),
  ],
} satisfies Recipes;
