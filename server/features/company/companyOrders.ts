import { ChatChannel, Command } from '#core/Net/Command';
import { GangCfg } from '#game/Config/GangCfg';
import { FriendType } from '#game/Protocol/Friend';
import { GangJob } from '#game/Protocol/Gang';
import type { Call } from '../../world/Call';
import { MINUTE } from '../../world/Clock';
import { pick } from '../../world/chance';
import type { Feature } from '../../world/Feature';
import { refuse, refuseValue } from '../../world/Refusal';
import { read } from '../../world/read';
import type { World } from '../../world/World';
import { CROWD_RID, RANKS } from '../battle/ladder';
import { whisperOf, wordsOf } from './chat';
import { chat, chatInGuilds } from './chatter';
import { friendsOf, setTie } from './friends';
import { officeOf } from './guild';
import { apply, join, takeOut } from './guildMembers';
import { giveOffice } from './guildOffices';
import { type Guild, guildOf, hasGuild, infoOf, isFull, memberState } from './guilds';
import { namedInhabitants, ODD_RID } from './inhabitants';
import { ODD_PEOPLE } from './oddPeople';
import { isOnline } from './people';
import { REPLIES } from './smallTalk';

const MOST_LINES = 200;
const MOST_FRIENDS = 100;
/** One of this many lines is the player's own. */
const OWN_LINE = 4;

const TIES: Readonly<Record<string, FriendType>> = {
  friend: FriendType.Friend,
  asking: FriendType.OtherApply,
  asked: FriendType.MyApply,
  blocked: FriendType.Black,
};

/** Test commands that give the player friends, a guild and messages, to fill the screens about them. */
export const companyOrders: Feature = {
  orders: {
    /** "friends 20", and of other kinds: "friends 5 asking", "asked" and "blocked". */
    friends(call, [count = '5', kind = 'friend']) {
      const most = read.word(count, 1, MOST_FRIENDS);
      const type = TIES[kind] ?? refuseValue(kind);
      const strangers = [...namedInhabitants().map(({ rid }) => rid), ...crowd()];
      const chosen = strangers.filter(rid => !call.role.friends.ties[rid]).slice(0, most);
      for (const [index, rid] of chosen.entries()) {
        // Every other one has sent a gift.
        call.role.friends.ties[rid] = { t: type, favor: index, gc: index % 2, rgc: 0, sgc: 0 };
        setTie(call, rid, type);
      }
    },

    /**
     * Puts the player into a guild with a rank from 0 to 3: "guild 3" makes the player its chairman, "guild none"
     * leaves it.
     */
    guild(call, [office = '0']) {
      const { role, world } = call;
      const isMember = guildOf(role, world) !== null;
      if (office === 'none') {
        if (isMember) takeOut(call);
        return;
      }
      const job = read.word(office, GangJob.Member, GangJob.Chairman);
      const open = world.common.guilds.find(guild => !isFull(guild));
      if (!isMember) join(open ?? refuse('公会人数已满'), role.rid, world, call);
      const { guild, member } = officeOf(call);
      giveOffice(guild, member, job, world);
      showGuild(call, guild);
    },

    /** Fills the player's guild, as far as the highest level has room: "members" or "members 40". */
    members(call, [count]) {
      const { guild } = officeOf(call);
      const highest = GangCfg.ins.list.at(-1)!;
      const wanted = count ? read.word(count, 1, highest.member) : highest.member;
      guild.lv = GangCfg.ins.list.find(({ level, member }) => level >= guild.lv && member >= wanted)!.level;
      const free = crowd().filter(rid => !hasGuild(rid, call.world));
      const missing = Math.max(wanted - guild.members.length, 0);
      guild.members.push(...free.slice(0, missing).map(rid => ({ rid, job: GangJob.Member, wcb: 0 })));
      showGuild(call, guild);
    },

    /** Adds applicants to the player's guild: "applicants 10". */
    applicants(call, [count = '5']) {
      const { guild } = officeOf(call);
      const free = crowd().filter(rid => !hasGuild(rid, call.world) && !guild.applicants.includes(rid));
      for (const rid of free.slice(0, read.word(count, 1, 50))) apply(guild, rid, call.world);
    },

    /** Adds messages to the public channels: "chatter 30". */
    chatter({ world, role }, [count = '1']) {
      for (const [line, ago] of linesOf(count)) {
        if (line % OWN_LINE === 1) {
          say(role.rid, pick(REPLIES, world), role, world, ago);
        } else {
          chat(world, ago);
          chatInGuilds(world, ago);
        }
      }
    },

    /** Adds private messages with each friend who is online: "whispers 12". */
    whispers({ world, role }, [count = '1']) {
      for (const rid of friendsOf(role).filter(rid => isOnline(rid, world))) {
        for (const [line, ago] of linesOf(count)) {
          const [from, to] = line % 2 === 0 ? [rid, role.rid] : [role.rid, rid];
          world.tell([role], Command.ChatSendResp, whisperOf(from, to, pick(REPLIES, world), world, ago));
        }
      }
    },

    /**
     * Adds people with difficult names and messages everywhere: markup, long texts, emoji and right-to-left scripts.
     */
    odd(call) {
      const { role, world } = call;
      const guild = guildOf(role, world);
      for (const [index, [name, words]] of ODD_PEOPLE.entries()) {
        const rid = ODD_RID + index;
        setTie(call, rid, FriendType.Friend);
        if (guild && !hasGuild(rid, world)) guild.members.push({ rid, job: GangJob.Member, wcb: 0 });
        say(rid, words, role, world);
        world.tell([role], Command.ChatSendResp, whisperOf(rid, role.rid, words, world));
        world.write(role, { title: name, text: words });
      }
      if (guild) showGuild(call, guild);
    },
  },
};

/** The crowd of the arena, who have no other relations. */
function crowd(): number[] {
  return Array.from({ length: 1000 }, (_, index) => CROWD_RID + RANKS - index);
}

/** Messages to send, the earliest first, each with its age in milliseconds. */
function linesOf(count: string): [line: number, ago: number][] {
  const lines = read.word(count, 1, MOST_LINES);
  return Array.from({ length: lines }, (_, index) => [lines - 1 - index, (lines - 1 - index) * MINUTE]);
}

/** Sends it only to the player, on every public channel. */
function say(rid: number, words: string, role: Call['role'], world: World, ago = 0): void {
  const channels = [ChatChannel.CrossServer, ...(role.guild.gid > 0 ? [ChatChannel.Gang] : [])];
  for (const ch of channels) world.tell([role], Command.ChatSendResp, wordsOf(rid, ch, words, world, ago));
}

/** Screens show it at once. */
function showGuild(call: Call, guild: Guild): void {
  const { world } = call;
  call.push(Command.GangInfoResp, { gang: infoOf(guild, world) });
  call.push(Command.GangMemberResp, { members: guild.members.map(member => memberState(member, world)) });
}
