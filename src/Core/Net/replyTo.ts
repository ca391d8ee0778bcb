import type { Command } from './Command';
import { formatCmdName } from './Event/NetPacketData';
import type { Replies } from './Protocol';

/** The event of a command's replies, to the compiler: it keeps the commands apart. */
type ReplyEvent<C extends Command> = `reply:${C}`;

type ReplyEvents = { [C in keyof Replies as ReplyEvent<C>]: [body: Replies[C], stamp: number] };

/** The event by which `GameClient` tells a command's replies and pushes, for `follow`. */
export function replyTo<C extends keyof Replies>(cmd: C): ReplyEvent<C> {
  return formatCmdName(cmd) as string as ReplyEvent<C>;
}

declare module '../Base/AbsObject' {
  interface ObjectEvents extends ReplyEvents {}
}
