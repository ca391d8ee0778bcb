import { ChapterType } from '#game/Config/Ids/ChapterType';
import { ItemId } from '#game/Config/Ids/ItemId';
import { readSheet } from '../../../tools/tables/readSheet';
import { chapterGold, floorChapter, MONSTER_HIT, power, round2, waveGrowth } from './battleCurves';
import { groundOf } from './battleGrounds';
import { highlight, text } from './battleTexts';
import { levels } from './levels';

interface Place {
  id: number;
  type: number;
  map: string;
  waves: string;
  ground: string;
  /** The main chapter that must be cleared. */
  open: number;
  /** Floors of a dungeon. */
  parts: number;
  /** The strength of its monsters, relative to the curves. */
  strength: number;
  /** Additional dodge of its monsters, in per cent. */
  dodge: number;
  land: number;
  heroes: number;
  flowers: number;
  tags: number[];
  buffs: number[];
  feature: string;
  tips: string;
}

interface Wave {
  place: string;
  round: number;
  rushes: string;
  boss: string;
  bossTime: number;
  side: string;
}

interface Monster {
  id: number;
  name: string;
  kind: number;
  /** Added to the accuracy of all monsters. */
  hit: number;
  resist: string;
  [column: string]: unknown;
}

type Items = [id: number, count: number][];

/** Battle money at the start of a wave: two offers, as the tutorial plays its first. */
const WAVE_REWARD = 20;
/** Dungeons are short. They start with more sunlight, and all their waves are as strong as this wave of a chapter. */
const DUNGEON_MONEY = 40;
const DUNGEON_WAVE = 5;
/** How much harder higher floors are than the corresponding chapters, for each chapter. */
const DUNGEON_STEP = 1.05;

/**
 * The victory that opens a feature also brings the first item for it: a weapon, a pet, a star chart, or a hero for a
 * new slot, since no battle can be entered while a slot is empty.
 */
const FIRST_OF_ITS_KIND: Readonly<Record<number, Items>> = {
  2: [
    [107, 30],
    [30001, 20],
  ],
  3: [[20305, 10]],
  4: [
    [115, 30],
    [40001, 20],
  ],
  6: [[110, 30]],
};

const places = readSheet<Place>('battle/source/chapters');
const waves = readSheet<Wave>('battle/source/waves');
const monsters = readSheet<Monster>('battle/source/monsters');
const monsterIds = new Map(monsters.map(({ name, id }) => [name, id]));

export function tables() {
  const floors = places.flatMap(place =>
    levels(1, place.parts).map(part => ({ place, part, id: place.id + part - 1 })),
  );
  return {
    monster: monsters.map(monsterRow),
    chapter: floors.map(chapterRow),
    chapterRound: floors.flatMap(waveRows),
  };
}

interface Floor {
  place: Place;
  part: number;
  id: number;
}

function monsterRow({ resist, hit, ...row }: Monster) {
  const resists = resist
    .split(',')
    .filter(Boolean)
    .map(entry => entry.split(':'));
  return {
    ...row,
    hit: MONSTER_HIT + hit,
    ...Object.fromEntries(resists.map(([element, amount]) => [`def${element}`, Number(amount)])),
  };
}

// --- Chapters ------------------------------------------------------------------------------------------------

function chapterRow({ place, part, id }: Floor) {
  const { type, parts, tips } = place;
  const nameId = 330000 + place.id;
  const name = parts > 1 ? `${text(nameId)} ${part}层` : text(nameId);
  return {
    id,
    type,
    part,
    name,
    langNameId: nameId,
    langChapterId: type === ChapterType.Main ? 320000 + id : nameId,
    chapter: numberOf(place, id),
    roleCount: type === ChapterType.Coop ? 2 : 1,
    chapterLimit: place.open,
    readyTime: type === ChapterType.Coop || type === ChapterType.Arena ? 45 : 0,
    res: groundOf(place),
    base: place.ground,
    map: `map/${place.map}`,
    stage: place.waves,
    monsters: monstersOf(place),
    itemTypeRate: [place.land, place.heroes, place.flowers],
    tag: place.tags,
    monsterBuffs: place.buffs,
    feature: highlight(place.feature),
    title: text(nameId),
    tips,
    ...entry(type),
    ...rewards(place, part),
  };
}

/** Co-op chapters have their own numbers, and so do dungeons, whose floors share one. */
function numberOf({ type }: Place, id: number): number {
  if (type === ChapterType.Main || type === ChapterType.Coop) return id % 1000;
  return Math.max(Object.keys(dungeonRewards).indexOf(String(type)), 0) + 1;
}

/** What an entry takes: stamina, tokens, tries a day. */
function entry(type: number) {
  if (type === ChapterType.Main) return { vit: 5 };
  if (type === ChapterType.Coop) return { vit: 5, cost: [[ItemId.CoopToken, 1]] };
  if (type === ChapterType.Arena) return { cost: [[ItemId.ArenaTicket, 1]] };
  if (type === ChapterType.GuildBoss) {
    return { times: 2, timesCost: [[ItemId.Horn, 1]], sweep: 1, cost1: [[ItemId.Horn, 1]] };
  }
  return { vit: 5, times: 1, sweep: 2, cost1: [[ItemId.SweepTicket, 1]] };
}

/** The main reward of dungeons, by type: item, count on the first floor, growth from floor to floor. */
const dungeonRewards: Record<number, [id: number, first: number, growth: number][]> = {
  [ChapterType.Vault]: [[ItemId.Gold, 1500, 1.25]],
  [ChapterType.Forge]: [
    [ItemId.ForgeStone, 30, 1.2],
    [ItemId.Whetstone, 15, 1.15],
    [ItemId.Ingot, 1, 1.15],
  ],
  [ChapterType.Starfall]: [
    [ItemId.Stardust, 20, 1.15],
    [ItemId.StarCore, 2, 1.15],
  ],
  [ChapterType.Garden]: [
    [ItemId.PetCookie, 25, 1.15],
    [ItemId.PetContract, 2, 1.15],
  ],
};

/** Shares of the equipment that co-op drops, by quality. */
const drops = [
  [2, 55],
  [3, 30],
  [4, 12],
  [5, 3],
];

function rewards({ id, type, open }: Place, part: number) {
  if (type === ChapterType.Main) {
    const gold = chapterGold(id);
    return {
      reward: [
        [ItemId.Gold, gold],
        [ItemId.KingScroll, 10 + 5 * id],
        [ItemId.Whetstone, 4 + id],
        ...(FIRST_OF_ITS_KIND[id] ?? []),
      ] satisfies Items,
      reward0: [
        [60, ItemId.Gold, round2(gold / 60)],
        [600, ItemId.KingScroll, 1 + Math.floor(id / 3)],
        [3600, ItemId.Whetstone, 1],
      ],
      preview: [ItemId.Gold, ItemId.KingScroll, ItemId.Whetstone],
    };
  }
  if (type === ChapterType.Coop) {
    return {
      reward: [
        [ItemId.Gold, chapterGold(open)],
        [ItemId.ForgeStone, 10 + 2 * open],
      ] satisfies Items,
      preview: [1, 2, 3, 4, 5, 6].map(kind => 60000 + kind * 10 + 4),
      proportion: drops.map(([quality, share]) => [quality, share, `${share}%`]),
    };
  }
  const items = dungeonRewards[type];
  if (!items) return {};
  const amounts = (share: number): Items =>
    items.map(([item, first, growth]) => [item, round2(Math.max(first * growth ** (part - 1) * share, 1))]);
  // Each floor can only be won once, except the last, but swept every day.
  return {
    reward: [...amounts(3), [ItemId.RecruitTicket, 2]] satisfies Items,
    reward1: amounts(0.8),
    preview: items.map(([item]) => item),
  };
}

function monstersOf({ waves: name }: Place): number[] {
  const list = waves.filter(({ place }) => place === name);
  const bosses = list
    .map(({ boss }) => boss)
    .filter(Boolean)
    .map(idOf);
  const others = list.flatMap(({ rushes }) => readRushes(rushes).flatMap(rush => rush.monsters));
  return [...new Set([...bosses, ...others])];
}

// --- Waves ---------------------------------------------------------------------------------------------------

function waveRows({ place, part, id }: Floor) {
  const list = waves.filter(wave => wave.place === place.waves);
  return list.map(({ round, rushes, boss, bossTime, side }) => {
    const main = readRushes(rushes);
    const lanes = side ? readRushes(side) : [];
    return {
      id: id * 100 + round,
      chapterId: id,
      round,
      roundReward: round === 1 && place.type in dungeonRewards ? DUNGEON_MONEY : WAVE_REWARD,
      box: place.type === ChapterType.Main ? box(id, round, list.length) : [],
      monsters: main.map(rush => rush.monsters),
      nums: main.map(rush => rush.nums),
      rushTimes: main.map(rush => rush.seconds),
      sideMonsters: lanes.map(rush => rush.monsters),
      sideNums: lanes.map(rush => rush.nums),
      bossId: boss ? idOf(boss) : 0,
      bossTime,
      roundsDodge: place.dodge,
      monsterGrowth: Number((place.strength * growth(place, part, round)).toFixed(3)),
    };
  });
}

function growth({ id, type, open }: Place, part: number, round: number): number {
  if (type === ChapterType.Main) return waveGrowth(id, round);
  if (type === ChapterType.Coop) return waveGrowth(open + 1, round);
  // Taken from the main chapter that the players have reached; the first ones have fewer waves.
  if (type === ChapterType.Arena) return waveGrowth(2, round);
  if (type === ChapterType.GuildBoss) return power(4);
  const chapter = floorChapter(open, part);
  return waveGrowth(chapter, DUNGEON_WAVE) * DUNGEON_STEP ** (chapter - open - 1);
}

/** Three boxes a chapter: about a third in, two thirds in, and at the end. */
function box(chapter: number, round: number, rounds: number): Items {
  const third = [Math.ceil(rounds / 3), Math.ceil((rounds * 2) / 3), rounds].indexOf(round);
  if (third < 0) return [];
  return [
    [ItemId.Diamond, [20, 30, 50][third]],
    [ItemId.Gold, round2((chapterGold(chapter) * (third + 1)) / 2)],
  ];
}

interface Rush {
  monsters: number[];
  nums: number[];
  seconds: number;
}

/** Reads `狼*8 野猪*2 /12, 棕熊*1 /4`. */
function readRushes(rushes: string): Rush[] {
  return rushes.split(',').map(rush => {
    const [groups, seconds] = rush.split('/');
    const parts = groups
      .trim()
      .split(/\s+/)
      .map(group => group.split('*'));
    return {
      monsters: parts.map(([name]) => idOf(name)),
      nums: parts.map(([, count]) => Number(count)),
      seconds: Number(seconds ?? 0),
    };
  });
}

function idOf(monster: string): number {
  const id = monsterIds.get(monster);
  if (!id) throw new Error(`battle/source/waves.tsv names the unknown monster "${monster}"`);
  return id;
}
