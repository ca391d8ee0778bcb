import type { Command } from '../../src/Core/Net/Command';
import type { Call } from './Call';
import type { Role } from './Role';
import type { World } from './World';

/** Answers a request. What it returns is the reply under the request's id; nothing returned sends none. */
export type Handler = (call: Call, body: Body) => object | undefined;

/** A request's body, not yet trusted; `read` takes values out of it. */
export type Body = Readonly<Record<string, unknown>>;

/** What belongs to one feature of the game, in one place. */
export interface Feature {
  /** The parts of a role that the feature keeps, as a new role has them. Older roles get what they lack. */
  parts?: { [K in keyof Role]?: (role: Role, world: World) => Role[K] };
  commands?: { [K in Command]?: Handler };
  /** The feature's share of the login reply. */
  login?(role: Role, world: World): object;
  /** Runs once for each calendar day, at midnight or at the next login. */
  newDay?(role: Role, world: World): void;
  /** What must be told to a player who is online when the day changes. */
  tellNewDay?(call: Call): void;
  /** Runs every second. */
  tick?(world: World): void;
  /** The player's connection has ended. */
  leave?(role: Role, world: World): void;
  /** Orders for trying things out, by their first word; see `features/test.ts`. */
  orders?: Record<string, (call: Call, words: string[]) => void>;
}
