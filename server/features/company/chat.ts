import { MaskWordCfg } from '#core/Config/MaskWordCfg';
import { ChatChannel, Command } from '#core/Net/Command';
import type { ChatMessage } from '#game/Protocol/Chat';
import { pick } from '../../world/chance';
import type { Feature } from '../../world/Feature';
import { refuse, refuseValue } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import type { Presence, World } from '../../world/World';
import { isBlocked, isFriend, listenersTo } from './friends';
import { guildOf } from './guilds';
import { isInhabitant } from './inhabitants';
import { findPerson, isOnline } from './people';
import { ANSWERS, REPLIES } from './smallTalk';
import { teamOf } from './teams';

const LONGEST = 200;
/** Milliseconds after which an inhabitant answers. */
const TYPING = 2500;

/** What players say on the channels and in private. */
export const chat: Feature = {
  speech: [Command.ChatSendReq],

  commands: {
    [Command.ChatSendReq]({ role, world }, body) {
      const channel = read.int(body, 'ch') as ChatChannel;
      const msg = read.line(body, 'msg', LONGEST);
      if (!msg) refuse('不能发送空消息');
      if (MaskWordCfg.ins.isExistMaskWord(msg)) refuse('输入的内容包含敏感词，请重新输入。');
      if (channel === ChatChannel.Private) whisper(role, read.int(body, 'rrid', 1), msg, world);
      else {
        const listeners = listenersTo(role.rid, listenersOf(channel, role, world));
        world.announce(listeners, Command.ChatSendResp, wordsOf(role.rid, channel, msg, world));
      }
      return undefined;
    },
  },
};

function speakerOf(rid: number, world: World) {
  const { name, head, si } = findPerson(rid, world)!;
  return { rid, name, head, si };
}

/** A public message that was sent a number of milliseconds ago. */
export function wordsOf(rid: number, ch: ChatChannel, msg: string, world: World, ago = 0): ChatMessage {
  return { time: world.clock.now() - ago, ch, send: speakerOf(rid, world), msg };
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
      return refuseValue('ch');
  }
}

export function presentOf(members: readonly { rid: number }[], world: World): Presence[] {
  return members.flatMap(({ rid }) => world.presenceOf(rid) ?? []);
}

// --- In private ----------------------------------------------------------------------------------------------

/** The same in private. */
export function whisperOf(rid: number, to: number, msg: string, world: World, ago = 0): ChatMessage {
  const rec = { ...speakerOf(to, world), on: isOnline(to, world) ? 1 : 0 };
  return { ...wordsOf(rid, ChatChannel.Private, msg, world, ago), rec };
}

/** The message is also sent to the speaker, and shows whether the receiver is online. */
function whisper(role: Role, rid: number, msg: string, world: World): void {
  if (!isFriend(role, rid)) refuse('只能和好友私聊');
  const other = world.findRole(rid);
  if (other && isBlocked(other, role.rid)) refuse('对方拒收了您的消息');
  world.tell([role, { rid }], Command.ChatSendResp, whisperOf(role.rid, rid, msg, world));
  if (isInhabitant(rid) && isOnline(rid, world)) world.after(TYPING, () => answer(role, rid, msg, world));
}

function answer(role: Role, rid: number, question: string, world: World): void {
  const fitting = ANSWERS.find(([word]) => word.test(question))?.[1];
  const msg = fitting ?? pick(REPLIES, world);
  world.tell([role], Command.ChatSendResp, whisperOf(rid, role.rid, msg, world));
}
