import { Command } from '#core/Net/Command';
import { SILENT_ERROR } from '#core/Net/Protocol';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { ItemType } from '#game/Config/Ids/ItemType';
import type { ChapterData } from '#game/Config/Item/ChapterData';
import { ItemCfg } from '#game/Config/ItemCfg';
import type { ItemAmount } from '#game/Info/ItemAmount';
import type { BattleEnd, ChapterCorrectionState, FbTypeState } from '#game/Protocol/Battle';
import type { Call } from '../../world/Call';
import { pick, pickByWeight } from '../../world/chance';
import type { Feature } from '../../world/Feature';
import { mainChapter } from '../../world/mainChapter';
import { privilegeOf } from '../../world/privileges';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import type { World } from '../../world/World';
import { endHunt } from '../company/guildBoss';
import { spendPower } from '../power';
import { endMatch } from './arena';
import { payEntry, tellType, typeOf } from './entries';

interface Progress {
  /** The progress in each type of chapter, and the entries used today. */
  types: FbTypeState[];
  /** The furthest wave of the main story, and the waves whose box was taken. */
  maxRound: number;
  boxes: number[];
  /** The chapter whose entry has been paid and whose battle has not ended; 0 for none. */
  entered: number;
  /** Whether the player has heard that it was. */
  news: EntryNews;
  lastEnd: BattleEnd | null;
  /** Whether its rewards were given a second time. */
  isDoubled: boolean;
}

enum EntryNews {
  Sent,
  Heard,
  /** The connection was lost before. */
  Lost,
}

declare module '../../world/Role' {
  interface Role {
    progress: Progress;
  }
}

declare module '../../world/World' {
  interface Common {
    corrections: ChapterCorrectionState[];
  }
}

const NO_SWEEPS_LEFT = 1016;
/** Of one hero, by the number of the chapter. */
const SHARDS_OF_CHAPTER = 10;

/** Chapters of all kinds: entries, battles, their rewards, sweeps, and the boxes of the main story. */
export const progress: Feature = {
  parts: {
    progress: () => ({
      types: firstChapters().map(({ type, id }) => ({ t: type, sid: id, pid: 0, sweep: 0, times: 0 })),
      maxRound: 0,
      boxes: [],
      entered: 0,
      news: EntryNews.Heard,
      lastEnd: null,
      isDoubled: false,
    }),
  },

  common: {
    corrections: () => [],
  },

  login: ({ progress }, world) => ({
    fb: { tl: progress.types, maxRound: progress.maxRound, raws: progress.boxes },
    chapterC: world.common.corrections,
  }),

  hear(role, world) {
    if (role.progress.news === EntryNews.Sent) changeNews(role, EntryNews.Heard, world);
  },

  /** Decided at the next login, not when the connection ends: a battle may go on without one, and be left later. */
  enter(role, world) {
    changeNews(role, role.progress.news === EntryNews.Sent ? EntryNews.Lost : EntryNews.Heard, world);
  },

  newDay({ progress }) {
    for (const state of progress.types) {
      state.sweep = 0;
      state.times = 0;
    }
  },

  tellNewDay(call) {
    for (const { t } of call.role.progress.types) if (ChapterCfg.ins.isDungeonType(t)) tellType(call, t);
  },

  commands: {
    [Command.FbStartReq](call, body) {
      const chapter = chapterOf(read.int(body, 'sid'));
      if (chapter.roleCount > 1) refuse('请先组队');
      if (!isOpen(call.role, chapter)) refuse('尚未解锁');
      if (chapter.type === ChapterType.Arena && !call.role.arena.rival) refuse('请先选择对手');
      if (chapter.type === ChapterType.GuildBoss && !call.role.guild.gid) refuse('请先加入公会');
      if (!isOwed(call.role, chapter)) payEntry(call, chapter);
      enterBattle(call.role, chapter);
      return {};
    },

    [Command.FbEndReq](call, body) {
      const chapter = chapterOf(read.int(body, 'sid'));
      const { progress } = call.role;
      if (progress.entered !== chapter.id) return repeatEnd(progress, chapter);
      progress.lastEnd =
        chapter.type === ChapterType.GuildBoss
          ? endHuntBattle(call, chapter, read.int(body, 'round', 1), read.amount(body, 'harm'))
          : endBattle(call, chapter, read.int(body, 'win', 0, 1) === 1, read.int(body, 'round'));
      progress.entered = 0;
      progress.isDoubled = false;
      return progress.lastEnd;
    },

    [Command.FbAwardReq](call, body) {
      const { lastEnd, isDoubled } = call.role.progress;
      const chapter = chapterOf(read.int(body, 'sid'));
      const isAllowed =
        [ChapterType.Main, ChapterType.Coop].includes(chapter.type) &&
        privilegeOf(call.role, 'fbDouble', call.world) === 1;
      if (lastEnd?.sid !== chapter.id || isDoubled || !isAllowed) return refuse(SILENT_ERROR);
      call.role.progress.isDoubled = true;
      call.purse.grant(lastEnd.list.map(({ sid, c }) => [sid, c]));
      return undefined;
    },

    [Command.FbSweepReq](call, body) {
      const chapter = chapterOf(read.int(body, 'sid'));
      const state = typeOf(call.role, chapter.type);
      if (chapter.type === ChapterType.GuildBoss || state?.pid !== chapter.id)
        return refuse('通关后才能快速领取');
      spendSweep(call, chapter);
      spendPower(call, chapter.vit);
      call.purse.grant(chapter.reward1);
      call.note('sweep', 1, chapter.type);
      return undefined;
    },

    [Command.FbMaxRoundReq]({ role }, body) {
      const round = ChapterRoundCfg.ins.getData(read.int(body, 'maxRound'));
      if (round && isReached(role, round.chapterId)) reachRound(role, round.id);
      return undefined;
    },

    [Command.RoundBoxReq]({ role, purse }, body) {
      const id = read.int(body, 'id');
      const due = ChapterRoundCfg.ins.list.filter(
        round => (id === 0 || round.id === id) && hasBox(role, round.id),
      );
      if (due.length === 0) refuse('没有可领取的奖励');
      role.progress.boxes.push(...due.map(round => round.id));
      purse.grant(due.flatMap(round => round.box));
      return { raws: role.progress.boxes };
    },

    [Command.FbKillMonsterReq](call, body) {
      call.note('kill', read.int(body, 'mc', 1, 10_000));
      return undefined;
    },
  },

  orders: {
    chapter(call, [id]) {
      const chapter = ChapterCfg.ins.getData(Number(id));
      const state = chapter && typeOf(call.role, chapter.type);
      if (!state) return refuse('没有这个章节');
      state.sid = chapter.id;
      state.pid = ChapterCfg.ins.getLastChapter(chapter)?.id ?? 0;
      tellType(call, chapter.type);
    },

    correct({ world }, [id, chapter]) {
      world.common.corrections = id ? [{ id: read.word(id), cid: read.word(chapter) }] : [];
      for (const presence of world.present) {
        presence.send(Command.FbCorrectionResp, { chapterC: world.common.corrections });
      }
    },
  },
};

/** Records that the entry has been paid, so that there are rewards at the end of the battle. */
export function enterBattle({ progress }: Role, { id }: ChapterData): void {
  progress.entered = id;
  progress.news = EntryNews.Sent;
}

/** The entry was paid, but the player never got into the battle. */
function isOwed({ progress }: Role, { id }: ChapterData): boolean {
  return progress.entered === id && progress.news === EntryNews.Lost;
}

function changeNews(role: Role, news: EntryNews, world: World): void {
  role.progress.news = news;
  world.save(role);
}

/** Uses a free sweep of today or, when there is none, a ticket. */
function spendSweep(call: Call, { type, sweep, cost1 }: ChapterData): void {
  const state = typeOf(call.role, type)!;
  if (state.sweep < sweep) state.sweep++;
  else if (cost1.length > 0 && call.purse.covers([[cost1[0][0], 1]])) call.purse.spend([[cost1[0][0], 1]]);
  else refuse(NO_SWEEPS_LEFT);
  tellType(call, type);
}

// --- Entries -------------------------------------------------------------------------------------------------

/** The first chapter of the main story, of co-op and of each dungeon. */
function firstChapters(): ChapterData[] {
  const { list, teams, dungeons } = ChapterCfg.ins;
  return [
    list.find(({ type }) => type === ChapterType.Main)!,
    ...teams.slice(0, 1),
    ...[...dungeons.values()].map(rows => rows[0]),
  ];
}

function chapterOf(id: number): ChapterData {
  return ChapterCfg.ins.getData(id) ?? refuse('没有这个副本');
}

function isReached(role: Role, chapterId: number): boolean {
  return ChapterCfg.ins.getData(chapterId)?.type === ChapterType.Main && chapterId <= mainChapter(role);
}

export function isOpen(role: Role, { id, type, chapterLimit }: ChapterData): boolean {
  if (type === ChapterType.Arena) return true;
  const state = typeOf(role, type);
  if (!state || id > state.sid) return false;
  return type === ChapterType.Main || mainChapter(role) > chapterLimit;
}

// --- Ends ----------------------------------------------------------------------------------------------------

function endBattle(call: Call, chapter: ChapterData, isWon: boolean, round: number): BattleEnd {
  const ap = chapter.type === ChapterType.Arena ? endMatch(call, isWon) : 0;
  const rewards = isWon
    ? [...rewardOfWin(call.role, chapter), ...drop(chapter, call.world)]
    : rewardOfDefeat(call.role, chapter, round);
  const end = reward(call, chapter, isWon, rewards);
  if (isWon) {
    call.note('win', 1, chapter.type);
    advance(call, chapter);
  }
  return { ...end, ap };
}

/** Another win brings the usual items of a main chapter, or what a sweep of the dungeon's floor does. */
function rewardOfWin(role: Role, chapter: ChapterData): ItemAmount {
  const isFirst = chapter.id > (typeOf(role, chapter.type)?.pid ?? 0);
  if (isFirst) return chapter.reward;
  if (chapter.type === ChapterType.Main) return usualGoods(chapter);
  return ChapterCfg.ins.isDungeonType(chapter.type) ? chapter.reward1 : chapter.reward;
}

/**
 * A defeat in the main story is rewarded, too, in proportion to the cleared waves. The hero with the lowest level gets
 * shards, so that those who only fight also make progress.
 */
function rewardOfDefeat({ cards }: Role, chapter: ChapterData, round: number): ItemAmount {
  if (chapter.type !== ChapterType.Main) return [];
  const rounds = ChapterRoundCfg.ins.getDataByChapter(chapter.id).length;
  const share = Math.min(Math.max(round - 1, 0) / rounds, 1);
  const [learner] = cards.filter(({ slot }) => slot > 0).sort((one, other) => one.lv - other.lv);
  // All may have been withdrawn just before the battle.
  const shards: ItemAmount = learner ? [[learner.id, SHARDS_OF_CHAPTER * chapter.id]] : [];
  return [...usualGoods(chapter), ...shards]
    .map(([item, count]): [number, number] => [item, Math.floor(count * share)])
    .filter(([, count]) => count > 0);
}

function usualGoods({ reward, preview }: ChapterData): ItemAmount {
  return reward.filter(([item]) => preview.includes(item));
}

/** The guild's boss is never defeated: only the damage counts. */
function endHuntBattle(call: Call, chapter: ChapterData, round: number, harm: number): BattleEnd {
  return reward(call, chapter, true, endHunt(call, round, harm));
}

/** The result screen shows the rewards. */
function reward(call: Call, chapter: ChapterData, isWon: boolean, rewards: ItemAmount): BattleEnd {
  call.purse.grant(rewards, { quiet: true });
  call.note('battle', 1, chapter.type);
  return { sid: chapter.id, win: isWon ? 1 : 0, list: rewards.map(([sid, c]) => ({ sid, c })), ap: 0 };
}

/**
 * A client that has lost the answer asks again, and a client may report a battle that was never entered here. Both must
 * be able to leave the battle, and neither gets a reward.
 */
function repeatEnd({ lastEnd }: Progress, { id }: ChapterData): BattleEnd {
  return lastEnd?.sid === id ? lastEnd : { sid: id, win: 0, list: [], ap: 0 };
}

/** Opens the chapters after a cleared one. */
function advance(call: Call, chapter: ChapterData): void {
  const state = typeOf(call.role, chapter.type);
  if (chapter.type === ChapterType.Main) {
    reachRound(call.role, ChapterRoundCfg.ins.getDataByChapter(chapter.id).at(-1)?.id ?? 0);
  }
  if (!state || chapter.id <= state.pid) return;
  state.pid = chapter.id;
  const next = ChapterCfg.ins.getNextChapter(chapter);
  if (next?.type === chapter.type) state.sid = Math.max(state.sid, next.id);
  tellType(call, chapter.type);
}

function reachRound({ progress }: Role, round: number): void {
  progress.maxRound = Math.max(progress.maxRound, round);
}

function hasBox({ progress }: Role, id: number): boolean {
  const { chapterId, box } = ChapterRoundCfg.ins.getData(id)!;
  const isMain = ChapterCfg.ins.getData(chapterId)?.type === ChapterType.Main;
  return isMain && id <= progress.maxRound && box.length > 0 && !progress.boxes.includes(id);
}

/** Draws the piece of equipment for a victory in co-op: first the quality by its chance, then any piece of it. */
function drop({ type, proportion }: ChapterData, world: World): ItemAmount {
  if (type !== ChapterType.Coop || proportion.length === 0) return [];
  const [quality] = pickByWeight(proportion, ([, share]) => Number(share), world)!;
  const pieces = ItemCfg.ins.list.filter(
    item => item.type === ItemType.Fabao && item.quality === Number(quality),
  );
  return pieces.length > 0 ? [[pick(pieces, world).id, 1]] : [];
}
