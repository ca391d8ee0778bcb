import { Command } from '#core/Net/Command';
import { ArenaCfg } from '#game/Config/ArenaCfg';
import { ArenaRankCfg } from '#game/Config/ArenaRankCfg';
import { ArenaTaskCfg } from '#game/Config/ArenaTaskCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { ItemId } from '#game/Config/Ids/ItemId';
import type { ArenaTaskData } from '#game/Config/Item/ArenaTaskData';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { ArenaTask, JADE_WINDOW, LADDER_PLACES, TaskState } from '#game/Protocol/Arena';
import type { RoleRecord } from '#game/Protocol/Battle';
import { BattleUtils } from '#game/Utils/BattleUtils';
import type { Call } from '../../world/Call';
import { HOUR } from '../../world/Clock';
import { pick } from '../../world/chance';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { recordOf } from '../../world/RoleRecord';
import { read } from '../../world/read';
import type { World } from '../../world/World';
import { crowdAbove, gradeAt, memberAt, pointsAt, RANKS, rankOfMember } from './ladder';

interface ArenaRecord {
  points: number;
  /** Fought in this season. */
  matches: number;
  /** The highest grade reached so far, and the grades whose award was taken. */
  best: number;
  awards: number[];
  /** Since when jade has been accumulating; 0 for a role that has never fought and has no place on the ladder. */
  since: number;
  /** Stamina spent today, tokens bought today, tasks whose award was taken. */
  spent: number;
  bought: number;
  tasks: number[];
  /** The role ids of the proposed rivals, and of the chosen one. */
  candidates: number[];
  rival: number;
}

declare module '../../world/Role' {
  interface Role {
    arena: ArenaRecord;
  }
}

declare module '../../world/World' {
  interface Common {
    seasonEnds: number;
  }
}

const NONE_LEFT = 1007;

const SEASON_DAYS = 14;
const RANKING_PLACES = 50;

/** The ranks of the proposed rivals, as fractions of the player's own rank. */
const RIVALS = [0.8, 1, 1.25];
/** Another player is proposed in the middle place if the ranks are this close. */
const CLOSE = 200;
/** Other players are controlled by the computer as well. */
const PLAYED_BY_ROBOT = 1;

/** The mails that bring the rewards for ranks. */
const LETTER = { award: 2, seasonAward: 3 };

export const arena: Feature = {
  parts: {
    arena: () => ({
      points: 0,
      matches: 0,
      best: 1,
      awards: [],
      since: 0,
      spent: 0,
      bought: 0,
      tasks: [],
      candidates: [],
      rival: 0,
    }),
  },

  common: {
    seasonEnds: endOfSeason,
  },

  onDeed({ role }, deed, count) {
    if (deed === 'spendPower') role.arena.spent += count;
  },

  newDay(role, world) {
    role.arena.spent = 0;
    role.arena.bought = 0;
    forgetTasks(role, ArenaTask.Token);
    reward(role, world, 'award');
  },

  tellNewDay: tellState,

  tick(world) {
    ladders.delete(world);
    if (world.clock.now() >= world.common.seasonEnds) startSeason(world);
  },

  commands: {
    [Command.ArenaInfoReq]: ({ role, world }) => stateOf(role, world),

    [Command.ArenaRankReq]: ({ role, world }) => ({ l: topOf(RANKING_PLACES, role.serverId, world) }),

    [Command.ArenaMatchReq]({ role, world }) {
      const rivals = findRivals(role, world);
      role.arena.candidates = rivals.map(({ rid }) => rid);
      return { l: rivals };
    },

    [Command.ArenaSelectRivalReq]({ role, world }, body) {
      const rid = role.arena.candidates[read.int(body, 'idx')];
      if (!rid) refuse('请重新匹配对手');
      role.arena.rival = rid;
      return { role: fighterOf(rid, role.serverId, world) };
    },

    [Command.ArenaTaskAwardReq]({ role, purse }, body) {
      const task = ArenaTaskCfg.ins.getData(read.int(body, 'id'));
      if (!task || taskState(role, task).st !== TaskState.Done) return refuse('没有可领取的奖励');
      role.arena.tasks.push(task.id);
      purse.grant(task.award);
      return { id: task.id };
    },

    [Command.ArenaBuyTokenReq]({ role, purse }) {
      const price = ConstantCfg.ins.getValues(Constant.ArenaTokenPrices)![role.arena.bought];
      if (price === undefined) refuse(NONE_LEFT);
      purse.spend([[ItemId.Diamond, price]]);
      purse.grant([ConstantCfg.ins.getValues(Constant.ArenaToken)!]);
      role.arena.bought++;
      return { btc: role.arena.bought };
    },

    [Command.ArenaJadeReq]({ role, purse, now, world }) {
      const jade = gatheredJade(role, world);
      if (jade === 0) refuse('没有可领取的奖励');
      purse.grant([[ItemId.Jade, jade]]);
      role.arena.since = now;
      return { jade: 0 };
    },

    [Command.ArenaGradeAwardReq]({ role, purse }, body) {
      const row = ArenaCfg.ins.getDataByGrade(read.int(body, 'grade', 1));
      const { best, awards } = role.arena;
      if (!row || row.grade > best || awards.includes(row.grade)) return refuse('没有可领取的奖励');
      awards.push(row.grade);
      purse.grant(row.achieve);
      return { gaw: awards };
    },
  },

  orders: {
    season: ({ world }) => startSeason(world),
  },
};

/** Applies the result of a match, and returns the change in points. */
export function endMatch(call: Call, isWon: boolean): number {
  const { role, world, now } = call;
  const { arena } = role;
  const before = arena.points;
  const own = ArenaCfg.ins.getDataByGrade(gradeAt(before))!;
  const change = isWon
    ? own.winPoints(gradeAt(pointsOf(arena.rival, world)))
    : -(own.lostAp || Math.floor(own.winAp / 2));
  arena.since ||= now;
  arena.matches++;
  arena.rival = 0;
  arena.candidates = [];
  arena.points = Math.max(before + change, 0);
  arena.best = Math.max(arena.best, gradeAt(arena.points));
  ladders.delete(world);
  const { ap, grade, jnc, jnt } = stateOf(role, world);
  call.push(Command.ArenaApChangeResp, { ap, grade, jnc, jnt });
  return arena.points - before;
}

// --- What the player is told ---------------------------------------------------------------------------------

function stateOf(role: Role, world: World) {
  const { points, best, awards, since, bought } = role.arena;
  return {
    grade: gradeAt(points),
    ap: points,
    rank: rankOf(role, world),
    jnc: outputOf(role, world),
    jnt: since,
    jade: gatheredJade(role, world),
    et: world.common.seasonEnds,
    l: topOf(LADDER_PLACES, role.serverId, world),
    tasks: ArenaTaskCfg.ins.list.map(task => taskState(role, task)),
    gac: ArenaCfg.ins.list.map(({ grade }) => grade).filter(grade => grade <= best),
    gaw: awards,
    btc: bought,
  };
}

function tellState(call: Call): void {
  call.push(Command.ArenaInfoResp, stateOf(call.role, call.world));
}

function taskState({ arena }: Role, { id, type, count }: ArenaTaskData) {
  const done = type === ArenaTask.Token ? arena.spent : arena.matches;
  const isTaken = arena.tasks.includes(id);
  return {
    id,
    c: Math.min(done, count),
    st: isTaken ? TaskState.Taken : done >= count ? TaskState.Done : TaskState.Running,
  };
}

// --- The ladder: the crowd, and the players among it ---------------------------------------------------------

interface Standing {
  points: number;
  fighter: RoleRecord;
}

function playersOf(world: World): Role[] {
  return world.allRoles.filter(({ arena }) => arena.since > 0);
}

interface Ladder {
  /** How many players are above each of them, in order. */
  players: ReadonlyMap<Role, number>;
  /** The last replies about its top, by server and number of places. */
  tops: Map<string, ReturnType<typeof entryOf>[]>;
}

const ladders = new WeakMap<World, Ladder>();

/** Kept for a second, or until a match ends, since everybody asks for it at midnight. */
function ladderOf(world: World): Ladder {
  const known = ladders.get(world);
  if (known) return known;
  const players = playersOf(world).sort((a, b) => b.arena.points - a.arena.points || a.rid - b.rid);
  const ladder = { players: new Map(players.map((role, index) => [role, index])), tops: new Map() };
  ladders.set(world, ladder);
  return ladder;
}

/** 0 for no place. */
function rankOf(role: Role, world: World): number {
  const ahead = ladderOf(world).players.get(role);
  return ahead === undefined ? 0 : 1 + crowdAbove(role.arena.points) + ahead;
}

function topOf(places: number, serverId: number, world: World) {
  const { tops } = ladderOf(world);
  const key = `${serverId} ${places}`;
  const top = tops.get(key) ?? rankTop(places, serverId, world);
  tops.set(key, top);
  return top;
}

function rankTop(places: number, serverId: number, world: World) {
  const crowd = Array.from(
    { length: places },
    (_, index): Standing => ({
      points: pointsAt(index + 1),
      fighter: memberAt(index + 1, serverId),
    }),
  );
  const players = [...ladderOf(world).players.keys()]
    .slice(0, places)
    .filter(({ arena }) => arena.points > pointsAt(places))
    .map((role): Standing => ({ points: role.arena.points, fighter: recordOf(role, world) }));
  return [...crowd, ...players]
    .sort((a, b) => b.points - a.points)
    .slice(0, places)
    .map((standing, index) => entryOf(standing, index + 1));
}

function entryOf({ points, fighter }: Standing, rank: number) {
  const { rid, si, head, name, chapter, card, fashion, pet } = fighter;
  // The first hero is shown. Neighbours on the ladder own the same heroes, but should not all look alike.
  const front = rank % card.length;
  return {
    rank,
    rid,
    si,
    head,
    name,
    chapter,
    grade: gradeAt(points),
    ap: points,
    cards: [...card.slice(front), ...card.slice(0, front)].map(({ id }) => id),
    fashion: fashion.id,
    pets: pet.map(({ pid }) => pid),
  };
}

function findRivals(role: Role, world: World) {
  const { points } = role.arena;
  const own = 1 + crowdAbove(points);
  const last = RANKS - RIVALS.length + 1;
  const ranks = RIVALS.map((share, place) => {
    const near = Math.round(own * share * (0.95 + world.random() / 10));
    return Math.min(near, last) + place;
  });
  const rivals = ranks.map(rank => {
    const standing = { points: pointsAt(rank), fighter: memberAt(rank, role.serverId) };
    return entryOf(standing, rank);
  });
  const players = playersOf(world).filter(
    other => other !== role && Math.abs(other.arena.points - points) <= CLOSE,
  );
  if (players.length > 0) {
    const player = pick(players, world);
    const standing = { points: player.arena.points, fighter: recordOf(player, world) };
    rivals[1] = entryOf(standing, rankOf(player, world));
  }
  return rivals;
}

function fighterOf(rid: number, serverId: number, world: World): RoleRecord {
  const rank = rankOfMember(rid);
  if (rank) return memberAt(rank, serverId);
  const role = world.findRole(rid) ?? refuse('请重新匹配对手');
  return { ...recordOf(role, world), robot: PLAYED_BY_ROBOT };
}

function pointsOf(rid: number, world: World): number {
  const rank = rankOfMember(rid);
  return rank ? pointsAt(rank) : (world.findRole(rid)?.arena.points ?? 0);
}

// --- Jade ----------------------------------------------------------------------------------------------------

/** Jade an hour; nothing without a place on the ladder. */
function outputOf(role: Role, world: World): number {
  const rank = rankOf(role, world);
  if (rank === 0) return 0;
  const bonus = ArenaCfg.ins.getDataByGrade(gradeAt(role.arena.points))!.incomePer;
  return BattleUtils.calcArenaOutput(rank, bonus);
}

function gatheredJade(role: Role, world: World): number {
  const time = Math.min(world.clock.now() - role.arena.since, JADE_WINDOW);
  return Math.floor((outputOf(role, world) * time) / HOUR);
}

// --- Seasons -------------------------------------------------------------------------------------------------

function endOfSeason({ clock }: World): number {
  const date = new Date(clock.now());
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + SEASON_DAYS).getTime();
}

/** Ends the season and sends its rewards. Half of the points are kept for the next one. */
function startSeason(world: World): void {
  for (const role of playersOf(world)) reward(role, world, 'seasonAward');
  for (const role of playersOf(world)) {
    role.arena.points = Math.floor(role.arena.points / 2);
    role.arena.matches = 0;
    forgetTasks(role, ArenaTask.Season);
    world.save(role);
  }
  ladders.delete(world);
  for (const { role } of world.present) if (role.arena.since > 0) world.happen(role, tellState);
  world.common.seasonEnds = endOfSeason(world);
}

function reward(role: Role, world: World, kind: keyof typeof LETTER): void {
  const rank = rankOf(role, world);
  const band = ArenaRankCfg.ins.list.find(({ rank: [first, last] }) => first <= rank && rank <= last);
  const items: ItemAmount = band?.[kind] ?? [];
  if (items.length > 0) world.write(role, { mailId: LETTER[kind], params: { rank }, items });
}

function forgetTasks({ arena }: Role, type: ArenaTask): void {
  arena.tasks = arena.tasks.filter(id => ArenaTaskCfg.ins.getData(id)?.type !== type);
}
