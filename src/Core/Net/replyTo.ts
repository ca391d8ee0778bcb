import type { Command } from './Command';
import { formatCmdName } from './Event/NetPacketData';
import type { Replies } from './Protocol';

/** The event of a command's replies, as a type that differs from command to command. */
type ReplyEvent<C extends Command> = `reply:${C}`;

type ReplyEvents = { [C in keyof Replies as ReplyEvent<C>]: [body: Replies[C], stamp: number] };

/** The event that `GameClient` emits for the replies and pushes of a command, to be used with `follow`. */
export function replyTo<C extends keyof Replies>(cmd: C): ReplyEvent<C> {
  return formatCmdName(cmd) as string as ReplyEvent<C>;
}

declare module '../Base/AbsObject' {
  interface ObjectEvents extends ReplyEvents {}
}
