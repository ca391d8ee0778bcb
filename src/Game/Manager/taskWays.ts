import type { PanelName } from '#core/Manager/UIMrg';
import { ChapterType } from '../Config/Ids/ChapterType';
import { FeatureId } from '../Config/Ids/FeatureId';
import { TaskKind } from '../Config/Ids/TaskKind';
import type { TaskInfo } from '../Info/TaskInfo';
import { ActionOpenMrg } from './ActionOpenMrg';
import { GangMrg } from './GangMrg';

/** Where a task's button leads. */
export interface TaskWay {
  /** The feature that must be open. */
  feature?: FeatureId;
  /** The part of the store to begin with, as the store's method for it. */
  store?: 'scrollToTop' | 'scrollToDay' | 'scrollToGold';
  /** The panels to open one after the other, some with the number of their tab. */
  panels: readonly (PanelName | readonly [name: 'FabaoPanel', tab: number])[];
}

const NOWHERE: TaskWay = { panels: [] };
const PATROL: TaskWay = { panels: ['PatrolPanel'] };
const CHAPTER: TaskWay = { panels: ['ChapterPanel'] };
const DUNGEONS: TaskWay = { panels: ['DungeonsPanel'] };
const ARENA: TaskWay = { feature: FeatureId.Arena, panels: ['ArenaPanel'] };
const RECRUIT: TaskWay = { feature: FeatureId.Store, store: 'scrollToTop', panels: ['StorePanel'] };
const DAILY_GOODS: TaskWay = { feature: FeatureId.Store, store: 'scrollToDay', panels: ['StorePanel'] };
const GOLD: TaskWay = { feature: FeatureId.Store, store: 'scrollToGold', panels: ['StorePanel'] };
const EQUIPMENT: TaskWay = { feature: FeatureId.Equipment, panels: ['HeroPanel', ['FabaoPanel', 0]] };
const INTENSIFY: TaskWay = { feature: FeatureId.Equipment, panels: ['HeroPanel', ['FabaoPanel', 1]] };
const REFINE: TaskWay = { feature: FeatureId.Equipment, panels: ['HeroPanel', ['FabaoPanel', 2]] };
const BARGAIN: TaskWay = { feature: FeatureId.Guild, panels: ['ChapterPanel', 'GangBargainPanel'] };
/** For players who are not in a guild yet. */
const JOIN_GUILD: TaskWay = { feature: FeatureId.Guild, panels: ['ChapterPanel', 'GangListPanel'] };

/** By the kind of task. Kinds that are not here lead nowhere. */
const WAYS: Readonly<Record<number, TaskWay>> = {
  [TaskKind.Patrol]: PATROL,
  [TaskKind.KingLevel]: { panels: ['HeroPanel'] },
  [TaskKind.Recruit]: RECRUIT,
  [TaskKind.GoldenRecruit]: RECRUIT,
  [TaskKind.WinChapter]: CHAPTER,
  [TaskKind.QuickPatrol]: PATROL,
  [TaskKind.BuyGoods]: DAILY_GOODS,
  [TaskKind.Kill]: CHAPTER,
  [TaskKind.RaiseCard]: { panels: ['CardPanel'] },
  [TaskKind.RaiseWeapon]: { feature: FeatureId.Weapons, panels: ['HeroPanel', 'ShenBingPanel'] },
  [TaskKind.RaiseChart]: { feature: FeatureId.StarCharts, panels: ['HeroPanel', 'ZhenFaPanel'] },
  [TaskKind.RaisePet]: { feature: FeatureId.Pets, panels: ['PetPanel'] },
  [TaskKind.Intensify]: INTENSIFY,
  [TaskKind.Refine]: REFINE,
  [TaskKind.Contribute]: { feature: FeatureId.Guild, panels: ['ChapterPanel', 'GangContributePanel'] },
  [TaskKind.Bargain]: BARGAIN,
  [TaskKind.BuyGuildGoods]: {
    feature: FeatureId.Guild,
    panels: ['ChapterPanel', 'GangPanel', 'GangShopPanel'],
  },
  [TaskKind.BuyPower]: { panels: ['BuyVitPanel'] },
  [TaskKind.BreakUp]: EQUIPMENT,
  [TaskKind.SpendPower]: { panels: ['MainPanel', 'ChapterPanel'] },
  [TaskKind.CardsOwned]: { panels: ['MainPanel', 'CardPanel'] },
  [TaskKind.SlotLevel]: INTENSIFY,
  [TaskKind.WornQuality]: EQUIPMENT,
  [TaskKind.ArenaGrade]: ARENA,
  // Kinds that no task has yet.
  19: BARGAIN,
  21: GOLD,
  23: DAILY_GOODS,
};

/** Battles, by the type of the chapter that a task names. */
const BATTLE_WAYS: Readonly<Record<number, TaskWay>> = {
  [ChapterType.Coop]: { feature: FeatureId.Coop, panels: ['JointPanel'] },
  // It stands for all dungeons.
  [ChapterType.Vault]: { feature: FeatureId.Dungeons, ...DUNGEONS },
  [ChapterType.Arena]: ARENA,
  [ChapterType.GuildBoss]: { feature: FeatureId.Guild, panels: ['ChapterPanel', 'GangBossPanel'] },
};

/** Chapters of the main story have lower ids. */
const FIRST_DUNGEON = 100;

export function findTaskWay(task: TaskInfo): TaskWay {
  const way = wayTo(task);
  return way.feature === FeatureId.Guild && GangMrg.ins.id === 0 ? JOIN_GUILD : way;
}

/** Whether the player can go and do it. */
export function isWithinReach(task: TaskInfo): boolean {
  const { feature } = wayTo(task);
  return feature === undefined || ActionOpenMrg.ins.isOpen(feature);
}

function wayTo({ taskType, param }: TaskInfo): TaskWay {
  if (taskType === TaskKind.Battle) return BATTLE_WAYS[param[0]] ?? NOWHERE;
  if (taskType === TaskKind.PassChapter) return param[0] < FIRST_DUNGEON ? CHAPTER : DUNGEONS;
  return WAYS[taskType] ?? NOWHERE;
}
