import { ChatChannel, Command } from '#core/Net/Command';
import type { ChatMessage } from '#game/Protocol/Chat';
import { pick } from '../../world/chance';
import type { Feature } from '../../world/Feature';
import type { World } from '../../world/World';
import { presentOf, wordsOf } from './chat';
import { listenersTo } from './friends';
import type { Guild } from './guilds';
import { isInhabitant, namedInhabitants } from './inhabitants';
import { isOnline } from './people';
import { CHATTER, GUILD_TALK } from './smallTalk';

/** The average number of seconds between two messages. */
const CHATTER_EACH = 40;
const GUILD_TALK_EACH = 90;
/** How many messages are remembered. New players get them, and they are not repeated. */
const REMEMBERED = 6;
/** Milliseconds after which messages are forgotten. */
const OLD = 2 * REMEMBERED * CHATTER_EACH * 1000;

/** The last small talk among all servers and in each guild, the oldest first. */
const talks = new WeakMap<World | Guild, ChatMessage[]>();

/** The small talk of the inhabitants, so that the channels are never empty. */
export const chatter: Feature = {
  tick(world) {
    if (world.present.length === 0) return;
    if (world.random() < 1 / CHATTER_EACH) chat(world);
    if (world.random() < 1 / GUILD_TALK_EACH) chatInGuilds(world);
  },

  /** Later, the device has stored earlier messages. */
  enter(role, world, isNew) {
    if (!isNew) return;
    for (const message of recall(world)) world.tell([role], Command.ChatSendResp, message);
  },
};

/** Adds a message to all servers, as of a number of milliseconds ago. */
export function chat(world: World, ago = 0): void {
  const message = newMessage(world, ago);
  remember(world, [...talkOf(world), message]);
  world.announce(listenersTo(message.send!.rid, world.present), Command.ChatSendResp, message);
}

/** The same in guilds with a player online. */
export function chatInGuilds(world: World, ago = 0): void {
  const ids = new Set(world.present.map(({ role }) => role.guild.gid));
  for (const guild of world.common.guilds.filter(({ gid }) => ids.has(gid))) {
    const awake = guild.members.filter(({ rid }) => isInhabitant(rid) && isOnline(rid, world));
    if (awake.length === 0) continue;
    const line = newLine(GUILD_TALK, guild, world);
    const { rid } = pick(awake, world);
    const message = wordsOf(rid, ChatChannel.Gang, line, world, ago);
    remember(guild, [...talkOf(guild), message]);
    world.announce(listenersTo(rid, presentOf(guild.members, world)), Command.ChatSendResp, message);
  }
}

/** The recent messages. If there are too few, more are made up. */
function recall(world: World): readonly ChatMessage[] {
  const now = world.clock.now();
  remember(
    world,
    talkOf(world).filter(({ time }) => now - time < OLD),
  );
  while (talkOf(world).length < REMEMBERED) {
    const talk = talkOf(world);
    const ago = now - (talk[0]?.time ?? now) + CHATTER_EACH * 1000;
    remember(world, [newMessage(world, ago), ...talk]);
  }
  return talkOf(world);
}

function newMessage(world: World, ago: number): ChatMessage {
  const awake = namedInhabitants().filter(({ rid }) => isOnline(rid, world));
  const line = newLine(CHATTER, world, world);
  return wordsOf(pick(awake, world).rid, ChatChannel.CrossServer, line, world, ago);
}

function newLine(lines: readonly string[], place: World | Guild, world: World): string {
  const said = talkOf(place).map(({ msg }) => msg);
  return pick(
    lines.filter(line => !said.includes(line)),
    world,
  );
}

function talkOf(place: World | Guild): readonly ChatMessage[] {
  return talks.get(place) ?? [];
}

function remember(place: World | Guild, talk: ChatMessage[]): void {
  talks.set(place, talk.slice(-REMEMBERED));
}
