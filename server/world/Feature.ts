import type { Command } from '#core/Net/Command';
import type { ReplyTo, Requests } from '#core/Net/Protocol';
import type { ItemData } from '#game/Config/Item/ItemData';
import type { NetItemExt } from '#game/Protocol/Bag';
import type { LoginRespData } from '#game/Protocol/Login';
import type { Call } from './Call';
import type { Deed } from './Deed';
import type { Letter } from './Letter';
import type { Role } from './Role';
import type { Common, World } from './World';

/** Answers a request. What it returns is the reply under the request's id; nothing returned sends none. */
export type Handler<C extends keyof Requests = any> = (call: Call, body: Body<C>) => ReplyTo<C> | undefined;

/** A request's body, not yet trusted; `read` takes values out of it. */
export type Body<C extends keyof Requests = any> = { readonly [Field in keyof Requests[C]]?: unknown };

/** A share of a map to which many add. */
type Share<T> = T extends readonly unknown[] ? T : { [Field in keyof T]?: Share<T[Field]> };

/** What belongs to one feature of the game, in one place. */
export interface Feature {
  /** The parts of a role that the feature keeps, as a new role has them. Older roles get what they lack. */
  parts?: { [K in keyof Role]?: (role: Role, world: World) => Role[K] };
  /** The parts that it keeps for all players together. */
  common?: { [K in keyof Common]?: (world: World) => Common[K] };
  commands?: { [C in keyof Requests]?: Handler<C> };
  /** Messages that are only passed on. They come many times a second and change no role. */
  relays?: { [C in Command]?: (role: Role, body: Body, world: World) => void };
  /** Those of its commands that others hear of: nobody may send them in a row without end. */
  speech?: readonly Command[];
  /** The feature's share of the login reply. */
  login?(role: Role, world: World): Share<LoginRespData>;
  /** The privileges that a role has by this feature, as ids of the table. */
  privileges?(role: Role, world: World): readonly number[];
  /** Its share of what makes a new piece of equipment its own, as entries. */
  forge?(piece: ItemData, role: Role, world: World): NetItemExt;
  /** Refuses an order for one of its products that cannot be had now. `choice` tells what was chosen with it. */
  checkOrder?(role: Role, payId: number, choice: string, world: World): void;
  /** Hands over one of its products, which was paid. */
  handOver?(call: Call, payId: number, choice: string): void;
  /** Runs when the server starts, for what the records alone don't hold. */
  load?(world: World): void;
  /** Runs once for each calendar day, at midnight or at the next login. */
  newDay?(role: Role, world: World): void;
  /** What must be told to a player who is online when the day changes. */
  tellNewDay?(call: Call): void;
  /** Hears of what the player has done; `of` tells which kind where the deed has kinds. */
  onDeed?(call: Call, deed: Deed, count: number, of: number): void;
  /** Runs after every request and event that went well, for what follows from the role's whole state. */
  settle?(call: Call): void;
  /** Puts a letter into the role's mailbox. */
  deliver?(role: Role, letter: Letter, world: World): void;
  /** Runs every second. */
  tick?(world: World): void;
  /** The player has logged in and knows what a login tells; `isNew` for the first time of all. */
  enter?(role: Role, world: World, isNew: boolean): void;
  /** The player's client has given a sign of life, and so has heard what it was told before. */
  hear?(role: Role, world: World): void;
  /** The player's connection has ended. */
  leave?(role: Role, world: World): void;
  /** Orders for trying things out, by their first word; see `features/test.ts`. */
  orders?: Record<string, (call: Call, words: string[]) => void>;
}
