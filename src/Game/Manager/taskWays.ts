import { ChapterType } from '../Config/Item/ChapterType';
import type { TaskInfo } from '../Info/TaskInfo';

/** Where a task's button leads. */
export interface TaskWay {
  /** The feature that must be open. */
  feature?: number;
  /** The part of the store to begin with, as the store's method for it. */
  store?: 'scrollToTop' | 'scrollToDay' | 'scrollToGold';
  /** The panels to open one after the other, some with the number of their tab. */
  panels: readonly (string | readonly [name: string, tab: number])[];
}

const Feature = { CoOp: 6, Arena: 7, Dungeons: 8, Store: 24 } as const;

const NOWHERE: TaskWay = { panels: [] };
const PATROL: TaskWay = { panels: ['PatrolPanel'] };
const CHAPTER: TaskWay = { panels: ['ChapterPanel'] };
const DUNGEONS: TaskWay = { panels: ['DungeonsPanel'] };
const ARENA: TaskWay = { feature: Feature.Arena, panels: ['ArenaPanel'] };
const RECRUIT: TaskWay = { feature: Feature.Store, store: 'scrollToTop', panels: ['StorePanel'] };
const DAILY_GOODS: TaskWay = { feature: Feature.Store, store: 'scrollToDay', panels: ['StorePanel'] };
const GOLD: TaskWay = { feature: Feature.Store, store: 'scrollToGold', panels: ['StorePanel'] };
const EQUIPMENT: TaskWay = { panels: ['HeroPanel', ['FabaoPanel', 0]] };
const INTENSIFY: TaskWay = { panels: ['HeroPanel', ['FabaoPanel', 1]] };
const REFINE: TaskWay = { panels: ['HeroPanel', ['FabaoPanel', 2]] };
const BARGAIN: TaskWay = { panels: ['ChapterPanel', 'GangBargainPanel'] };

/** By the kind of task. Kinds that are not here lead nowhere. */
const WAYS: Readonly<Record<number, TaskWay>> = {
  1: PATROL,
  3: { panels: ['HeroPanel'] },
  4: RECRUIT,
  5: RECRUIT,
  6: CHAPTER,
  7: PATROL,
  8: DAILY_GOODS,
  9: CHAPTER,
  11: { panels: ['CardPanel'] },
  12: { panels: ['HeroPanel', 'ShenBingPanel'] },
  13: { panels: ['HeroPanel', 'ZhenFaPanel'] },
  14: { panels: ['PetPanel'] },
  15: INTENSIFY,
  16: REFINE,
  17: { panels: ['ChapterPanel', 'GangContributePanel'] },
  18: BARGAIN,
  19: BARGAIN,
  20: { panels: ['ChapterPanel', 'GangPanel', 'GangShopPanel'] },
  21: GOLD,
  22: { panels: ['BuyVitPanel'] },
  23: DAILY_GOODS,
  24: EQUIPMENT,
  26: { panels: ['MainPanel', 'ChapterPanel'] },
  27: { panels: ['MainPanel', 'CardPanel'] },
  28: INTENSIFY,
  30: EQUIPMENT,
  31: ARENA,
};

/** Battles, by the type of the chapter that a task names. */
const BATTLE = 10;
const BATTLE_WAYS: Readonly<Record<number, TaskWay>> = {
  [ChapterType.Coop]: { feature: Feature.CoOp, panels: ['JointPanel'] },
  // It stands for all dungeons.
  [ChapterType.Vault]: { feature: Feature.Dungeons, ...DUNGEONS },
  [ChapterType.Arena]: ARENA,
  [ChapterType.GuildBoss]: { panels: ['ChapterPanel', 'GangBossPanel'] },
};

/** Chapters to clear: those of the main story have the low ids. */
const CLEAR = 29;
const FIRST_DUNGEON = 100;

export function findTaskWay({ taskType, param }: TaskInfo): TaskWay {
  if (taskType === BATTLE) return BATTLE_WAYS[param[0]] ?? NOWHERE;
  if (taskType === CLEAR) return param[0] < FIRST_DUNGEON ? CHAPTER : DUNGEONS;
  return WAYS[taskType] ?? NOWHERE;
}
