import type { Command } from './Command';

/** A body with nothing in it, or nothing that anybody reads. */
export type Nothing = Record<string, never>;

/** The `errCode` of a request that came to nothing, which the player need not know. */
export const SILENT_ERROR = 3;

/** What the client sends under each command. The game's features add theirs in `src/Game/Protocol`. */
export interface Requests {
  [Command.HeartbeatReq]: Nothing;
  /** A video was watched to its end. */
  [Command.AdVideoFinishReq]: Nothing;
}

/** What the server answers, or tells by itself. A refusal carries `errCode` instead and reaches no handler. */
export interface Replies {
  /** The server's time. */
  [Command.HeartbeatResp]: { ms: number };
  /** The reason, as the id of a text or written out. */
  [Command.ForceCloseResp]: { langId: number; msg: string };
  [Command.ServerCloseResp]: Nothing;
}

/** What answers a request; never anything where the answer comes as another message. */
export type ReplyTo<C extends keyof Requests> = C extends keyof Replies ? Replies[C] : never;

/** The arguments that bring a request's body: none are needed when there is nothing in it. */
export type BodyArguments<C extends keyof Requests> = Requests[C] extends Nothing
  ? [body?: Requests[C]]
  : [body: Requests[C]];
