import type { Command } from './Command';

/** A body that is empty, or that nobody reads. */
export type Nothing = Record<string, never>;

/** The `errCode` of a failure that the player need not know about. */
export const SILENT_ERROR = 3;

/** The body of each request. The game's features add theirs in `src/Game/Protocol`. */
export interface Requests {
  [Command.HeartbeatReq]: Nothing;
  /** A video was watched to its end. */
  [Command.AdVideoFinishReq]: Nothing;
}

/** The body of each reply or push. A refusal carries `errCode` instead, and reaches no handler. */
export interface Replies {
  /** The server's time. */
  [Command.HeartbeatResp]: { ms: number };
  /** The reason, as the id of a text or written out. */
  [Command.ForceCloseResp]: { langId: number; msg: string };
  [Command.ServerCloseResp]: Nothing;
}

/** The reply to a request; `never` if the answer comes as another message. */
export type ReplyTo<C extends keyof Requests> = C extends keyof Replies ? Replies[C] : never;

/** The argument for the body of a request, optional if the body is empty. */
export type BodyArguments<C extends keyof Requests> = Requests[C] extends Nothing
  ? [body?: Requests[C]]
  : [body: Requests[C]];
