import { Command } from '#core/Net/Command';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { type FriendEntry, type FriendGifts, FriendType } from '#game/Protocol/Friend';
import type { Call } from '../../world/Call';
import { pick, shuffled } from '../../world/chance';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import { inAllTongues } from '../../world/tongues';
import type { Presence, World } from '../../world/World';
import { AWAY_FOR_GOOD, isInhabitant, namedInhabitants } from './inhabitants';
import { awaySince, everybody, everybodyOnline, findPerson } from './people';

/** A player's relation to somebody. */
interface Tie extends FriendGifts {
  t: FriendType;
}

interface Friends {
  /** By role id. */
  ties: Record<number, Tie>;
  /** Gifts collected today. */
  collected: number;
}

declare module '../../world/Role' {
  interface Role {
    friends: Friends;
  }
}

const EVERYBODY = 0;

const SUGGESTIONS = 8;
const FOUND = 20;
/** Milliseconds after which inhabitants answer an application. */
const THINKING = 3000;
/** The maximum number of open applications from inhabitants. */
const MOST_SUITORS = 3;

export const friends: Feature = {
  parts: {
    // The former king is everybody's friend from the start, and the first neighbour applies.
    friends: () => ({
      ties: {
        [AWAY_FOR_GOOD]: { ...newTie(FriendType.Friend), gc: 1 },
        [AWAY_FOR_GOOD + 1]: newTie(FriendType.OtherApply),
      },
      collected: 0,
    }),
  },

  load(world) {
    for (const role of world.allRoles) {
      for (const [rid] of tiesOf(role, FriendType.MyApply)) if (isInhabitant(rid)) consider(role, rid, world);
    }
  },

  newDay(role, world) {
    role.friends.collected = 0;
    for (const [rid, tie] of tiesOf(role, FriendType.Friend)) {
      tie.sgc = 0;
      if (isInhabitant(rid)) receiveGift(tie);
    }
    if (tiesOf(role, FriendType.OtherApply).length < MOST_SUITORS) addSuitor(role, world);
  },

  tellNewDay(call) {
    call.push(Command.FriendGiveGiftResp, { rgc: call.role.friends.collected });
    tellGifts(call, tiesOf(call.role, FriendType.Friend));
  },

  commands: {
    [Command.FriendListReq]: ({ role, world }) => listOf(role, world),

    [Command.FriendFindListReq]({ role, world }, body) {
      const name = read.text(body, 'name').trim();
      const others = (name ? everybody(world) : everybodyOnline(world)).filter(({ rid }) => rid !== role.rid);
      const found = name
        ? others.filter(person => isCalled(person.name, name) || String(person.rid) === name).slice(0, FOUND)
        : shuffled(
            others.filter(({ rid }) => !role.friends.ties[rid]),
            world,
          ).slice(0, SUGGESTIONS);
      return {
        l: found.map(({ rid }) => {
          const entry = entryOf(rid, newTie(FriendType.MyApply), world);
          return { ...entry, on: entry.off === 0 ? 1 : 0 };
        }),
      };
    },

    [Command.FriendApplyReq](call, body) {
      const { role, world } = call;
      const rid = read.int(body, 'rid');
      const tie = role.friends.ties[rid];
      if (rid === role.rid || !findPerson(rid, world)) refuse('查无此人');
      if (tie?.t === FriendType.Friend) refuse('你们已经是好友了');
      if (tie?.t === FriendType.MyApply) refuse('好友申请已发出');
      if (tie?.t === FriendType.Black) refuse('请先将对方移出黑名单');
      if (tie) {
        befriend(call, rid);
        return {};
      }
      setTie(call, rid, FriendType.MyApply);
      if (isInhabitant(rid)) consider(role, rid, world);
      else askPlayer(role, rid, world);
      return {};
    },

    [Command.FriendApplyAnswerReq](call, body) {
      const rid = read.int(body, 'rid');
      const { ties } = call.role.friends;
      if (ties[rid]?.t !== FriendType.OtherApply) refuse('申请已失效');
      if (read.int(body, 'asw', 0, 1) === 1) {
        befriend(call, rid);
      } else {
        delete ties[rid];
        tellList(call);
        forget(rid, call.role.rid, call.world);
      }
      return undefined;
    },

    [Command.FriendDelReq]({ role, world }, body) {
      const rid = friendIn(role, read.int(body, 'rid'));
      delete role.friends.ties[rid];
      forget(rid, role.rid, world);
      return { rid };
    },

    [Command.FriendBlockReq](call, body) {
      setTie(call, friendIn(call.role, read.int(body, 'rid')), FriendType.Black);
      return undefined;
    },

    [Command.FriendUnBlockReq](call, body) {
      const rid = read.int(body, 'rid');
      if (!isBlocked(call.role, rid)) refuse('对方不在黑名单中');
      takeBack(call, rid);
      return undefined;
    },

    [Command.FriendSendGiftReq](call, body) {
      const chosen = chosenFriends(call.role, body).filter(([, tie]) => tie.sgc === 0);
      if (chosen.length === 0) refuse('今日已赠送');
      for (const [rid, tie] of chosen) {
        tie.sgc++;
        tie.favor++;
        givePlayer(rid, call.role.rid, call.world);
      }
      tellGifts(call, chosen);
      return undefined;
    },

    [Command.FriendGiveGiftReq](call, body) {
      const { friends } = call.role;
      const chosen = chosenFriends(call.role, body).filter(([, tie]) => tie.gc > 0);
      if (chosen.length === 0) refuse('没有可领取的礼物');
      const before = friends.collected;
      for (const [, tie] of chosen) {
        const count = Math.min(tie.gc, ConstantCfg.ins.getValue(Constant.FriendGifts) - friends.collected);
        tie.gc -= count;
        tie.rgc += count;
        friends.collected += count;
      }
      if (friends.collected === before) refuse('今日收满礼物了');
      call.purse.grant([ConstantCfg.ins.getValues(Constant.FriendGift)!], {
        times: friends.collected - before,
      });
      tellGifts(call, chosen);
      return { rgc: friends.collected };
    },
  },
};

/** Whether the name of a player or guild contains a text, in any language. */
export function isCalled(name: string, search: string): boolean {
  return inAllTongues(name).some(own => own.toLowerCase().includes(search.toLowerCase()));
}

export function isFriend({ friends }: Role, rid: number): boolean {
  return friends.ties[rid]?.t === FriendType.Friend;
}

export function friendsOf(role: Role): number[] {
  return tiesOf(role, FriendType.Friend).map(([rid]) => rid);
}

/** Whether a role has blocked somebody. */
export function isBlocked({ friends }: Role, rid: number): boolean {
  return friends.ties[rid]?.t === FriendType.Black;
}

/** Those of these players who have not blocked somebody. */
export function listenersTo(rid: number, present: readonly Presence[]): Presence[] {
  return present.filter(({ role }) => !isBlocked(role, rid));
}

function newTie(t: FriendType): Tie {
  return { t, favor: 0, gc: 0, rgc: 0, sgc: 0 };
}

function tiesOf({ friends }: Role, type: FriendType): [rid: number, tie: Tie][] {
  return Object.entries(friends.ties)
    .filter(([, { t }]) => t === type)
    .map(([rid, tie]) => [Number(rid), tie]);
}

function friendIn(role: Role, rid: number): number {
  return isFriend(role, rid) ? rid : refuse('对方不是您的好友');
}

function chosenFriends(role: Role, body: Readonly<Record<string, unknown>>): [rid: number, tie: Tie][] {
  const chosen = read.int(body, 'rid');
  return tiesOf(role, FriendType.Friend).filter(([rid]) => chosen === EVERYBODY || rid === chosen);
}

function isFull(role: Role): boolean {
  return tiesOf(role, FriendType.Friend).length >= ConstantCfg.ins.getValue(Constant.MostFriends);
}

// --- Becoming friends, and the other side of it ----------------------------------------------------------------

/** Changes the kind of a relation, which moves the role to another list on the client. */
export function setTie(call: Call, rid: number, t: FriendType): void {
  const { ties } = call.role.friends;
  const tie = { ...(ties[rid] ?? newTie(t)), t };
  ties[rid] = tie;
  call.push(Command.FriendChangeResp, { l: [entryOf(rid, tie, call.world)] });
}

function befriend(call: Call, rid: number): void {
  const { role, world } = call;
  const other = world.findRole(rid);
  if (isFull(role)) refuse('您的好友已满');
  if (other && isFull(other)) refuse('对方的好友已满');
  if (other) world.happen(other, theirs => setTie(theirs, role.rid, FriendType.Friend));
  setTie(call, rid, FriendType.Friend);
}

/** Unblocks somebody, who may have ended the friendship meanwhile, or applied again. */
function takeBack(call: Call, rid: number): void {
  const { role, world } = call;
  const { ties } = role.friends;
  const other = world.findRole(rid);
  const theirs = other ? other.friends.ties[role.rid]?.t : FriendType.Friend;
  if (theirs === FriendType.Friend || theirs === FriendType.Black) {
    setTie(call, rid, FriendType.Friend);
    return;
  }
  if (theirs === FriendType.MyApply) ties[rid] = newTie(FriendType.OtherApply);
  else delete ties[rid];
  tellList(call);
}

/** An inhabitant accepts everybody whose application is still open. */
function consider(role: Role, rid: number, world: World): void {
  world.after(THINKING, () => {
    if (role.friends.ties[rid]?.t !== FriendType.MyApply || isFull(role)) return;
    world.happen(role, call => setTie(call, rid, FriendType.Friend));
  });
}

function askPlayer(role: Role, rid: number, world: World): void {
  const other = world.findRole(rid)!;
  if (other.friends.ties[role.rid]) return;
  world.happen(other, call => setTie(call, role.rid, FriendType.OtherApply));
}

/** Removes a role from another player's relations. */
function forget(rid: number, forgotten: number, world: World): void {
  const other = world.findRole(rid);
  const tie = other?.friends.ties[forgotten];
  if (!other || !tie || tie.t === FriendType.Black) return;
  world.happen(other, call => {
    delete other.friends.ties[forgotten];
    if (tie.t === FriendType.Friend) call.push(Command.FriendDelResp, { rid: forgotten });
    else tellList(call);
  });
}

function addSuitor(role: Role, world: World): void {
  const strangers = namedInhabitants().filter(({ rid }) => !role.friends.ties[rid]);
  if (strangers.length === 0) return;
  const { rid } = pick(strangers, world);
  const tie = newTie(FriendType.OtherApply);
  role.friends.ties[rid] = tie;
  world.presenceOf(role.rid)?.send(Command.FriendChangeResp, { l: [entryOf(rid, tie, world)] });
}

// --- Gifts ---------------------------------------------------------------------------------------------------

function receiveGift(tie: Tie): void {
  tie.gc++;
  tie.favor++;
}

function givePlayer(rid: number, giver: number, world: World): void {
  const other = world.findRole(rid);
  if (!other || !isFriend(other, giver)) return;
  world.happen(other, call => {
    const tie = other.friends.ties[giver];
    receiveGift(tie);
    tellGifts(call, [[giver, tie]]);
  });
}

function tellGifts(call: Call, ties: [rid: number, tie: Tie][]): void {
  const l = ties.map(([rid, { favor, gc, rgc, sgc }]) => ({ rid, favor, gc, rgc, sgc }));
  call.push(Command.FriendGiftChangeResp, { l });
}

// --- What the player is told ---------------------------------------------------------------------------------

/** Sends the whole list, since there is no message that removes an application. */
function tellList(call: Call): void {
  call.push(Command.FriendListResp, listOf(call.role, call.world));
}

function listOf(role: Role, world: World) {
  const { ties, collected } = role.friends;
  const known = Object.entries(ties).filter(([rid]) => findPerson(Number(rid), world));
  return { rgc: collected, l: known.map(([rid, tie]) => entryOf(Number(rid), tie, world)) };
}

function entryOf(rid: number, tie: Tie, world: World): FriendEntry {
  const { fashion: _skin, ...person } = findPerson(rid, world)!;
  return { ...person, ...tie, off: awaySince(rid, world) };
}
