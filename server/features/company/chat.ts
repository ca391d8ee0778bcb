import { MaskWordCfg } from '#core/Config/MaskWordCfg';
import { ChatChannel, Command } from '#core/Net/Command';
import type { ChatMessage } from '#game/Protocol/Chat';
import { pick } from '../../world/chance';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import type { Presence, World } from '../../world/World';
import { isBlocked, isFriend } from './friends';
import { guildOf } from './guilds';
import { isInhabitant, namedInhabitants } from './inhabitants';
import { awaySince, findPerson, isOnline } from './people';
import { ANSWERS, CHATTER, GUILD_TALK, REPLIES } from './smallTalk';
import { teamOf } from './teams';

const LONGEST = 200;
/** Somebody says something every so many seconds, on average. */
const CHATTER_EACH = 90;
const GUILD_TALK_EACH = 240;
/** Milliseconds in which an inhabitant types an answer. */
const TYPING = 2500;

/** The channels, private words, and the inhabitants who talk now and then. */
export const chat: Feature = {
  commands: {
    [Command.ChatSendReq]({ role, world, now }, body) {
      const channel = read.int(body, 'ch') as ChatChannel;
      const msg = read.text(body, 'msg', LONGEST).trim();
      if (!msg) refuse('不能发送空消息');
      if (MaskWordCfg.ins.isExistMaskWord(msg)) refuse('输入的内容包含敏感词，请重新输入。');
      const message = { time: now, ch: channel, send: speakerOf(role.rid, world), msg };
      if (channel === ChatChannel.Private) whisper(role, read.int(body, 'rrid', 1), message, world);
      else say(message, listenersOf(channel, role, world));
      return undefined;
    },
  },

  tick(world) {
    if (world.present.length === 0) return;
    if (world.random() < 1 / CHATTER_EACH) chatter(world);
    if (world.random() < 1 / GUILD_TALK_EACH) talkInGuilds(world);
  },

  orders: {
    chatter({ world }) {
      chatter(world);
      talkInGuilds(world);
    },
  },
};

function speakerOf(rid: number, world: World) {
  const { name, head, si } = findPerson(rid, world)!;
  return { rid, name, head, si };
}

function say(message: ChatMessage, listeners: readonly Presence[]): void {
  for (const listener of listeners) listener.send(Command.ChatSendResp, message);
}

function listenersOf(channel: ChatChannel, role: Role, world: World): Presence[] {
  switch (channel) {
    case ChatChannel.CrossServer:
      return world.present;
    case ChatChannel.World:
      return world.present.filter(other => other.role.serverId === role.serverId);
    case ChatChannel.Gang:
      return presentOf(guildOf(role, world)?.members ?? refuse('您还没有加入公会'), world);
    case ChatChannel.Team:
      return presentOf(teamOf(role.rid, world)?.members ?? refuse('您还没有队伍'), world);
    default:
      return refuse('ch?');
  }
}

function presentOf(members: readonly { rid: number }[], world: World): Presence[] {
  return members.flatMap(({ rid }) => world.presenceOf(rid) ?? []);
}

// --- In private ----------------------------------------------------------------------------------------------

/** The speaker hears it too, and learns whether it has reached anybody. */
function whisper(role: Role, rid: number, message: ChatMessage, world: World): void {
  if (!isFriend(role, rid)) refuse('只能和好友私聊');
  const other = world.findRole(rid);
  if (other && isBlocked(other, role.rid)) refuse('对方拒收了您的消息');
  const on = isOnline(rid, world) ? 1 : 0;
  const whispered = { ...message, rec: { ...speakerOf(rid, world), on } };
  say(whispered, presentOf([role, { rid }], world));
  if (on && isInhabitant(rid)) world.after(TYPING, () => answer(role, rid, message.msg, world));
}

function answer(role: Role, rid: number, question: string, world: World): void {
  const fitting = ANSWERS.find(([word]) => question.includes(word))?.[1];
  const message = {
    time: world.clock.now(),
    ch: ChatChannel.Private,
    send: speakerOf(rid, world),
    rec: { ...speakerOf(role.rid, world), on: 1 },
    msg: fitting ?? pick(REPLIES, world),
  };
  say(message, presentOf([role], world));
}

// --- Small talk ----------------------------------------------------------------------------------------------

function chatter(world: World): void {
  const awake = namedInhabitants().filter(({ rid }) => awaySince(rid, world) === 0);
  sayAs(pick(awake, world).rid, ChatChannel.CrossServer, pick(CHATTER, world), world.present, world);
}

/** In those guilds where a player listens. */
function talkInGuilds(world: World): void {
  for (const guild of new Set(world.present.map(({ role }) => guildOf(role, world)))) {
    const awake = guild?.members.filter(({ rid }) => isInhabitant(rid) && isOnline(rid, world)) ?? [];
    if (!guild || awake.length === 0) continue;
    const listeners = presentOf(guild.members, world);
    sayAs(pick(awake, world).rid, ChatChannel.Gang, pick(GUILD_TALK, world), listeners, world);
  }
}

function sayAs(
  rid: number,
  ch: ChatChannel,
  msg: string,
  listeners: readonly Presence[],
  world: World,
): void {
  say({ time: world.clock.now(), ch, send: speakerOf(rid, world), msg }, listeners);
}
