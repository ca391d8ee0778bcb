/*
 * Maps the name of each feature to an icon and a tone, and turns the whole table into square
 * pictures of the same size. A new line in the table is enough for a new icon. The tone is checked
 * by its type, but the icon is a plain string, so the compiler does not notice a misspelt one.
 */
import type { Recipes } from '../kit/build.ts';
import { emblem } from './draw/icon.ts';
import { type ToneName, tones } from './style.ts';

/** The icons of features, for the buttons that open them. */
const features: Record<string, [icon: string, tone: ToneName]> = {
  // The five tabs
  store: ['shop', 'red'],
  hero: ['imperial-crown', 'gold'],
  battle: ['crossed-swords', 'blue'],
  cards: ['card-pick', 'purple'],
  pets: ['paw', 'orange'],

  // Places of battle
  arena: ['trophy-cup', 'gold'],
  coop: ['shaking-hands', 'teal'],
  dungeons: ['dungeon-gate', 'stone'],
  patrol: ['binoculars', 'green'],
  guild: ['knight-banner', 'red'],

  // Around the home screen
  mail: ['envelope', 'parchment'],
  tasks: ['checklist', 'green'],
  friends: ['three-friends', 'pink'],
  chat: ['chat-bubble', 'blue'],
  settings: ['gears', 'stone'],
  welfare: ['present', 'red'],
  discount: ['price-tag', 'orange'],
  firstRecharge: ['cut-diamond', 'blue'],
  packs: ['backpack', 'purple'],
  signIn: ['calendar', 'teal'],
  online: ['alarm-clock', 'orange'],
  sevenDays: ['star-medal', 'gold'],
  carnival: ['party-popper', 'pink'],
  battlePass: ['ticket', 'purple'],
  sidebar: ['swipe-card', 'blue'],
  ranking: ['podium', 'gold'],

  // Growth
  weapon: ['broadsword', 'blue'],
  chart: ['star-formation', 'purple'],
  equipment: ['breastplate', 'orange'],
  skin: ['cape', 'red'],
  upgrade: ['upgrade', 'green'],
  info: ['info', 'blue'],

  // Guild
  cheer: ['drum', 'red'],
  bossChest: ['mimic-chest', 'orange'],

  // Battle
  pause: ['pause-button', 'parchment'],
  exit: ['exit-door', 'wood'],
  record: ['histogram', 'gold'],
  describe: ['monster-grasp', 'red'],
  summon: ['card-draw', 'blue'],
  speed: ['fast-forward-button', 'gold'],
  video: ['film-projector', 'parchment'],
  refresh: ['cycle', 'green'],
  music: ['musical-notes', 'blue'],
  sound: ['speaker', 'blue'],
  rename: ['quill', 'parchment'],
  copy: ['files', 'parchment'],
};

/**
 * The key becomes the last part of the path, so renaming a key also renames its picture. The
 * emblem is 90 wide and starts at 3, which leaves a margin of 3 on each side of the 96. All icons
 * share these numbers and therefore look equally large beside each other.
 */
export default {
  pictures: Object.entries(features).map(([name, [icon, tone]]) => ({
    path: `Atlas/Feature/${name}`,
    width: 96,
    height: 96,
    svg: emblem(icon, tones[tone], { x: 3, y: 3, size: 90, outline: 4.5 }),
  })),
} satisfies Recipes;
