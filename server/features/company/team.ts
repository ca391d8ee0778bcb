import { Command } from '#core/Net/Command';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import type { RoleBrief } from '#game/Protocol/Friend';
import { RecruitType, type TeamTokenState } from '#game/Protocol/Team';
import { MINUTE } from '../../world/Clock';
import { pick, shuffled } from '../../world/chance';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import type { World } from '../../world/World';
import { isOpen } from '../battle/progress';
import { presentOf } from './chat';
import { listenersTo } from './friends';
import { isInhabitant } from './inhabitants';
import { awaySince, everybodyOnline, findPerson, isOnline } from './people';
import {
  endTeam,
  enterTeam,
  findTeam,
  leaveTeam,
  MOST_MEMBERS,
  newTeam,
  noticeOf,
  stateOf,
  type Team,
  teamOf,
  tellTeam,
} from './teams';

declare module '../../world/Role' {
  interface Role {
    /** The tokens taken today, and when the next can be. */
    teamToken: TeamTokenState;
  }
}

const SUGGESTIONS = 10;
/**
 * Milliseconds after which an inhabitant accepts an invitation, or a public notice, which waits longer for other
 * players.
 */
const FOLLOW = 2000;
const FOLLOW_NOTICE = 5000;
const FOLLOW_PLAYERS = 20_000;
/** The average number of seconds between two inhabitants who look for a partner, and how long each waits. */
const RECRUIT_EACH = 400;
const PATIENCE = 5 * MINUTE;
/** Milliseconds within which a player has to come back after a lost connection. */
const RETURN = 30_000;

/** The room of a co-op team, before its battle. */
export const team: Feature = {
  parts: {
    teamToken: () => ({ c: 0, nt: 0 }),
  },

  speech: [Command.TeamRecruitReq],

  login: ({ teamToken }) => ({ data: { teamToken } }),

  newDay(role) {
    role.teamToken = { c: 0, nt: 0 };
  },

  tellNewDay: call => call.push(Command.TeamTokenDailyGiveResp, { teamToken: call.role.teamToken }),

  /** After a login, client and server must agree on the team. */
  enter({ rid }, world) {
    const team = teamOf(rid, world);
    if (team) world.presenceOf(rid)?.send(Command.TeamChangeResp, stateOf(team));
    else world.presenceOf(rid)?.send(Command.TeamDisbandResp, { why: '队伍已经解散' });
  },

  /** A short loss of the connection does not break up a team that is still in its room. */
  leave({ rid }, world) {
    if (teamOf(rid, world)?.scene) leaveTeam(rid, world);
    else {
      world.after(RETURN, () => {
        // The line may have come back, and been lost again since.
        const since = awaySince(rid, world);
        if (since > 0 && since <= world.clock.now() - RETURN) leaveTeam(rid, world);
      });
    }
  },

  tick(world) {
    if (world.random() < 1 / RECRUIT_EACH) recruitByInhabitant(RecruitType.Public, world);
  },

  commands: {
    [Command.TeamTokenDailyGiveReq]({ role, purse, now }) {
      const [item, count, wait, most] = ConstantCfg.ins.getValues(Constant.CoopTokens)!;
      const { c, nt } = role.teamToken;
      if (c >= most || now < nt) refuse('现在不能领取');
      purse.grant([[item, count]]);
      role.teamToken = { c: c + 1, nt: now + wait * MINUTE };
      return { teamToken: role.teamToken };
    },

    [Command.TeamCreateReq]({ role, world }, body) {
      const sid = read.int(body, 'sid');
      checkChapter(role, sid);
      leaveTeam(role.rid, world);
      tellTeam(newTeam(role.rid, sid, world), world);
      return undefined;
    },

    [Command.TeamRandRoleListReq]({ role, world }) {
      const { sid } = teamOf(role.rid, world) ?? { sid: ChapterCfg.ins.teams[0].id };
      const partners = partnersFor(sid, world).filter(({ rid }) => rid !== role.rid);
      const players = partners.filter(({ rid }) => !isInhabitant(rid));
      const inhabitants = partners.filter(({ rid }) => isInhabitant(rid));
      const chosen = [...shuffled(players, world), ...shuffled(inhabitants, world)].slice(0, SUGGESTIONS);
      return { l: chosen.map(({ fashion: _skin, ...person }) => ({ ...person, on: 1, off: 0 })) };
    },

    [Command.TeamRecruitReq]({ role, world }, body) {
      const team = ledTeam(role, world);
      if (read.int(body, 't', RecruitType.Public, RecruitType.Invitation) === RecruitType.Public) {
        const others = listenersTo(role.rid, world.present).filter(other => other.role !== role);
        world.announce(others, Command.TeamRecruitResp, noticeOf(team, RecruitType.Public, world));
        const mayCome = others.some(
          other => !teamOf(other.role.rid, world) && canFight(other.role, team.sid),
        );
        world.after(mayCome ? FOLLOW_PLAYERS : FOLLOW_NOTICE, () => followNotice(team, world));
      } else {
        const asked = [...new Set(read.ints(body, 'rids', 100))].flatMap(rid => findPerson(rid, world) ?? []);
        const ready = asked.filter(person => isReady(person, team.sid, world));
        if (ready.length === 0) refuse('对方还没有解锁该副本');
        for (const { rid } of ready) inviteTo(team, rid, world);
      }
      return undefined;
    },

    [Command.TeamJoinReq]({ role, world }, body) {
      const team = findTeam(read.int(body, 'id'), world) ?? refuse('队伍已经解散');
      checkChapter(role, team.sid);
      if (team.members.length >= MOST_MEMBERS || team.scene) refuse('队伍已满');
      leaveTeam(role.rid, world);
      enterTeam(team, role.rid, world);
      return undefined;
    },

    [Command.TeamKickOutReq]({ role, world }, body) {
      const team = ledTeam(role, world);
      const rid = read.int(body, 'kid');
      if (rid === role.rid || !team.members.some(member => member.rid === rid)) refuse('对方不在队伍中');
      team.members = team.members.filter(member => member.rid !== rid);
      world.presenceOf(rid)?.send(Command.TeamKickedResp, {});
      tellTeam(team, world);
      return undefined;
    },

    [Command.TeamLeaveReq]({ role, world }) {
      leaveTeam(role.rid, world);
      return undefined;
    },
  },

  orders: {
    /** An inhabitant invites the player, or looks for anybody. */
    invite: ({ world }) => recruitByInhabitant(RecruitType.Invitation, world),
    recruit: ({ world }) => recruitByInhabitant(RecruitType.Public, world),
  },
};

/** The team that the player leads, unless its battle has begun. */
export function ledTeam({ rid }: Role, world: World): Team {
  const team = teamOf(rid, world) ?? refuse('队伍已经解散');
  return team.leader === rid && !team.scene ? team : refuse('您不是队长');
}

function canFight(role: Role, sid: number): boolean {
  const chapter = ChapterCfg.ins.teams.find(({ id }) => id === sid);
  return chapter !== undefined && isOpen(role, chapter);
}

function checkChapter(role: Role, sid: number): void {
  if (!canFight(role, sid)) refuse('该副本还没有解锁');
}

function hasRoom(team: Team, world: World): boolean {
  return findTeam(team.id, world) === team && !team.scene && team.members.length < MOST_MEMBERS;
}

function inviteTo(team: Team, rid: number, world: World): void {
  const [invited] = listenersTo(team.leader, presentOf([{ rid }], world));
  invited?.send(Command.TeamRecruitResp, noticeOf(team, RecruitType.Invitation, world));
  if (!isInhabitant(rid) || !isOnline(rid, world)) return;
  world.after(FOLLOW, () => {
    if (hasRoom(team, world) && !teamOf(rid, world)) enterTeam(team, rid, world);
  });
}

/** If no player has joined, an inhabitant does. */
function followNotice(team: Team, world: World): void {
  const [partner] = awakeInhabitants(world, team.sid);
  if (hasRoom(team, world) && partner) enterTeam(team, partner, world);
}

/** An inhabitant looks for a partner, for a chapter that is open to a player who is online. */
function recruitByInhabitant(t: RecruitType, world: World): void {
  const free = world.present.filter(({ role }) => !teamOf(role.rid, world));
  const open = ChapterCfg.ins.teams.filter(({ id }) => free.some(({ role }) => canFight(role, id)));
  if (open.length === 0) return;
  const { id: sid } = pick(open, world);
  const [leader] = awakeInhabitants(world, sid);
  if (!leader) return;
  const players = listenersTo(leader, free).filter(({ role }) => canFight(role, sid));
  const team = newTeam(leader, sid, world);
  world.announce(players, Command.TeamRecruitResp, noticeOf(team, t, world));
  world.after(PATIENCE, () => {
    if (isInhabitant(team.leader)) endTeam(team, world);
  });
}

/** Inhabitants without a team who have opened a chapter, in random order. */
function awakeInhabitants(world: World, sid: number): number[] {
  const free = partnersFor(sid, world).filter(({ rid }) => isInhabitant(rid));
  return shuffled(free, world).map(({ rid }) => rid);
}

function partnersFor(sid: number, world: World) {
  return everybodyOnline(world).filter(person => isReady(person, sid, world) && !teamOf(person.rid, world));
}

/** If one falls, both lose the battle, so partners must have opened the chapter. */
function isReady({ rid, chapter }: RoleBrief, sid: number, world: World): boolean {
  const role = world.findRole(rid);
  return role ? canFight(role, sid) : chapter > ChapterCfg.ins.getData(sid)!.chapterLimit;
}
