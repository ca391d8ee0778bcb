/*
 * Defines the palettes and plants of the landscapes as plain data, one entry for each theme.
 * Colours are written out as hex values where they belong to the scenery, while walls and
 * landmarks refer to shared tones by name, so a change to those tones reaches them too. In every
 * theme the sky gets brighter towards the horizon, and the land and ground colours go from light
 * to dark. A new theme should keep these directions, because the entries are told apart by
 * position alone.
 */
import type { TreeColors } from './draw/nature.ts';
import type { ToneName } from './style.ts';

/**
 * The kinds of plants and rocks that a theme can list. The name fir here is a shape and is
 * independent of the leaf colours with the same name below: night grows firs but has leaf colours
 * of its own.
 */
export type Growth = 'oak' | 'fir' | 'bush' | 'rock';

/** The colours and plants of a type of landscape, for battle grounds and backgrounds. */
export interface Theme {
  /** From the zenith to the horizon. */
  sky: [string, string, string];
  /**
   * One colour for any time of day, so night uses a pale violet here.
   */
  sun: string;
  /**
   * The first colour is the darker one in every theme. Swapping them would still satisfy the type.
   */
  mountains: [string, string];
  /** Far hills, near hills, and the shadows on the near ground. */
  land: [string, string, string];
  /** The ground of battles: base colour, patches, small details. */
  ground: [string, string, string];
  /** The player's city: its floor, and the wall around it. Both are darker than open land. */
  city: [floor: string, wall: ToneName];
  /** The landmarks to the left and right of the king: an icon and its colour. */
  landmarks: [icon: string, tone: ToneName][];
  /** The colours of small details on the ground, such as pebbles, flowers or embers. */
  specks: string[];
  /**
   * A kind may occur more than once: farm lists oak twice, and lava has nothing but rocks. Unlike
   * the tuples above, the type does not fix the length, and woods has four entries where the
   * others have three, so code that picks from the list should use its length.
   */
  growth: Growth[];
  /**
   * One set of colours for the whole theme, not one for each kind of plant. It is required even
   * where only rocks grow, as in lava.
   */
  leaves: TreeColors;
}

/**
 * Shared by farm, river and arena, so an adjustment for one of them changes all three. A theme
 * that needs its own shade should get its own object, as swamp does.
 */
const green: TreeColors = { dark: '#2d7a4b', base: '#4bab57', light: '#a5e06a' };
/**
 * Used by woods only, where the leaf colours are given for a mixture of firs, a bush and an oak.
 */
const fir: TreeColors = { dark: '#1f6657', base: '#2f8f6b', light: '#79cf8a' };

/**
 * The satisfies check reports missing fields and unknown tones or plants, yet keeps the exact keys
 * for the type of theme names. There is no as const here, unlike in the table of tones: it would
 * make the lists readonly, and they would no longer fit the mutable arrays and tuples of Theme.
 */
export const themes = {
  farm: {
    sky: ['#4aa8ee', '#8fd6ff', '#e2f7ff'],
    sun: '#fff6c4',
    mountains: ['#8fb6dd', '#abcdea'],
    land: ['#9fd86a', '#7cc455', '#57a34a'],
    ground: ['#93cf63', '#86c258', '#6fae4b'],
    city: ['#a87a4c', 'wood'],
    landmarks: [
      ['windmill', 'orange'],
      ['barn', 'red'],
    ],
    specks: ['#ffffff', '#ffd84d', '#ff9fca'],
    growth: ['oak', 'bush', 'oak'],
    leaves: green,
  },
  woods: {
    sky: ['#2f8f9a', '#7fd0b4', '#e9f7c2'],
    sun: '#fffbd0',
    mountains: ['#4f9a94', '#6cb5a4'],
    land: ['#6bb565', '#4c9a58', '#357a4c'],
    ground: ['#74b35c', '#69a754', '#528f47'],
    city: ['#7c6c48', 'wood'],
    landmarks: [
      ['mushroom-house', 'red'],
      ['wood-cabin', 'wood'],
    ],
    specks: ['#e8d9a8', '#ff8474', '#ffffff'],
    growth: ['fir', 'fir', 'bush', 'oak'],
    leaves: fir,
  },
  river: {
    sky: ['#3f9bee', '#9fe0ff', '#f3fdff'],
    sun: '#ffffff',
    mountains: ['#7fb0d8', '#a5cdea'],
    land: ['#8fd39a', '#63ba86', '#3f9673'],
    ground: ['#8ccb86', '#80bf7d', '#67a76c'],
    city: ['#8c8a68', 'stone'],
    landmarks: [
      ['water-mill', 'wood'],
      ['fishing-boat', 'blue'],
    ],
    specks: ['#d5e2fb', '#b3b9d1', '#ffd84d'],
    growth: ['rock', 'oak', 'bush'],
    leaves: green,
  },
  night: {
    sky: ['#1b1440', '#43397a', '#8a6cb8'],
    sun: '#f0eaff',
    mountains: ['#3b3070', '#50448c'],
    land: ['#4d4a86', '#3b3a70', '#2a2a56'],
    ground: ['#6a6a98', '#60608e', '#4d4d78'],
    city: ['#4b4674', 'stone'],
    landmarks: [
      ['crypt-entrance', 'stone'],
      ['tombstone', 'gray'],
    ],
    specks: ['#a5e06a', '#cfc4f2', '#8489a8'],
    growth: ['rock', 'fir', 'rock'],
    leaves: { dark: '#25264e', base: '#3b4272', light: '#6f77aa' },
  },
  swamp: {
    sky: ['#4a6a4a', '#93a95c', '#e0dd94'],
    sun: '#f4f3b8',
    mountains: ['#5d7a58', '#74906a'],
    land: ['#7d9a4f', '#617f42', '#465f38'],
    ground: ['#8b9c5c', '#7f9053', '#687844'],
    city: ['#66603e', 'wood'],
    landmarks: [
      ['carnivorous-plant', 'purple'],
      ['frog', 'green'],
    ],
    specks: ['#b6e33f', '#c9b3e8', '#5a6b3a'],
    growth: ['bush', 'oak', 'bush'],
    leaves: { dark: '#46622f', base: '#6c8a3c', light: '#b4c85a' },
  },
  works: {
    sky: ['#6a5a78', '#c48f7c', '#ffd9a0'],
    sun: '#ffe9b8',
    mountains: ['#7d6a80', '#957f90'],
    land: ['#a38a72', '#8a725f', '#6a564b'],
    ground: ['#b59b80', '#a98f75', '#8f775f'],
    city: ['#7d6962', 'orange'],
    landmarks: [
      ['factory', 'stone'],
      ['big-gear', 'orange'],
    ],
    specks: ['#fbbd2a', '#8489a8', '#6a564b'],
    growth: ['rock', 'rock', 'bush'],
    leaves: { dark: '#6a564b', base: '#95806d', light: '#c9b59c' },
  },
  snow: {
    sky: ['#5a9fe0', '#b4e2ff', '#ffffff'],
    sun: '#ffffff',
    mountains: ['#9bbce0', '#c9def2'],
    land: ['#eef7ff', '#d3e6f8', '#a9c8e6'],
    ground: ['#dcebf9', '#cfe1f3', '#b2cbe4'],
    city: ['#7f9cc0', 'blue'],
    landmarks: [
      ['igloo', 'blue'],
      ['snowman', 'gray'],
    ],
    specks: ['#ffffff', '#9fc0e2', '#ffffff'],
    growth: ['fir', 'rock', 'fir'],
    leaves: { dark: '#4f8fa8', base: '#8cc4d4', light: '#f4fdff' },
  },
  shore: {
    sky: ['#26a4dc', '#8fe6ee', '#fffbe0'],
    sun: '#fffde6',
    mountains: ['#5cc0cc', '#86d8dc'],
    land: ['#ffe6a6', '#f6cf85', '#dba85e'],
    ground: ['#d6a878', '#cb9a69', '#ae7d52'],
    city: ['#a9784e', 'teal'],
    landmarks: [
      ['lighthouse', 'red'],
      ['palm-tree', 'green'],
    ],
    specks: ['#ffffff', '#ff9fca', '#74c9ff'],
    growth: ['rock', 'bush', 'oak'],
    leaves: { dark: '#1f8a62', base: '#3fba74', light: '#b4ee8a' },
  },
  lava: {
    sky: ['#3a1630', '#a8323f', '#ffac4a'],
    sun: '#ffe58a',
    mountains: ['#5a2440', '#75304c'],
    land: ['#7a3a48', '#5e2a3e', '#431d33'],
    ground: ['#8a5560', '#7f4c58', '#693c4a'],
    city: ['#54303e', 'red'],
    landmarks: [
      ['crystal-shrine', 'orange'],
      ['dragon-head', 'red'],
    ],
    specks: ['#ffb13c', '#ff6a3c', '#4a2638'],
    growth: ['rock', 'rock', 'rock'],
    leaves: { dark: '#3a1c30', base: '#61344a', light: '#a85a5c' },
  },
  throne: {
    sky: ['#26123f', '#6a2a78', '#e0609c'],
    sun: '#ffd0e8',
    mountains: ['#4a2464', '#643480'],
    land: ['#6a4a92', '#52387a', '#3a265c'],
    ground: ['#8a76aa', '#7f6ba0', '#695689'],
    city: ['#584680', 'purple'],
    landmarks: [
      ['evil-tower', 'purple'],
      ['throne-king', 'gold'],
    ],
    specks: ['#ff9fca', '#c995ff', '#4f3f70'],
    growth: ['rock', 'fir', 'rock'],
    leaves: { dark: '#3a265c', base: '#5c4088', light: '#a888d8' },
  },
  vault: {
    sky: ['#2b2350', '#6a4f9a', '#fbc867'],
    sun: '#fff1b0',
    mountains: ['#54407c', '#6c5694'],
    land: ['#c99a54', '#a87a44', '#7e5836'],
    ground: ['#cfae78', '#c4a26d', '#a98858'],
    city: ['#8c6a48', 'gold'],
    landmarks: [
      ['gold-mine', 'gold'],
      ['open-treasure-chest', 'orange'],
    ],
    specks: ['#ffe067', '#fbbd2a', '#ffffff'],
    growth: ['rock', 'bush', 'rock'],
    leaves: { dark: '#8a5f24', base: '#d0943a', light: '#ffe067' },
  },
  arena: {
    sky: ['#3a6fd0', '#9fc8ff', '#fff0d0'],
    sun: '#fff8dc',
    mountains: ['#8a94c8', '#a8b2dc'],
    land: ['#e2bf8c', '#cda272', '#a87e56'],
    ground: ['#dcbd90', '#d2b286', '#b99870'],
    city: ['#a37c56', 'red'],
    landmarks: [
      ['trophy-cup', 'gold'],
      ['fountain', 'blue'],
    ],
    specks: ['#f3e2c0', '#a88660', '#ffffff'],
    growth: ['bush', 'rock', 'oak'],
    leaves: green,
  },
} satisfies Record<string, Theme>;

/**
 * Follows the keys above, so a new theme needs no change here. The name night is also the name of
 * a tone, so the type checker cannot tell the two apart if that one is passed in the wrong place.
 */
export type ThemeName = keyof typeof themes;
