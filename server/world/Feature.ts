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

/** Answers a request. It returns the reply, or nothing if there is none. */
export type Handler<C extends keyof Requests = any> = (call: Call, body: Body<C>) => ReplyTo<C> | undefined;

/** A request's body, not yet trusted; `read` takes values out of it. */
export type Body<C extends keyof Requests = any> = { readonly [Field in keyof Requests[C]]?: unknown };

/** A feature's part of a map that is put together from all features. */
type Share<T> = T extends readonly unknown[] ? T : { [Field in keyof T]?: Share<T[Field]> };

/** Everything that belongs to one feature of the game. */
export interface Feature {
  /** The feature's parts of a role, with the values for a new role. Older roles get missing parts. */
  parts?: { [K in keyof Role]?: (role: Role, world: World) => Role[K] };
  /** The feature's parts of the records that all players share. */
  common?: { [K in keyof Common]?: (world: World) => Common[K] };
  commands?: { [C in keyof Requests]?: Handler<C> };
  /** Messages that are only relayed. They arrive many times a second and do not change the role. */
  relays?: { [C in Command]?: (role: Role, body: Body, world: World) => void };
  /** Its commands that send something to other players, and are therefore limited in frequency. */
  speech?: readonly Command[];
  /** The feature's share of the login reply. */
  login?(role: Role, world: World): Share<LoginRespData>;
  /** The privileges that a role has through this feature, as ids of the table. */
  privileges?(role: Role, world: World): readonly number[];
  /** Its part of the individual properties of a new piece of equipment, such as entries. */
  forge?(piece: ItemData, role: Role, world: World): NetItemExt;
  /**
   * Refuses an order for one of its products if it is not available now. `choice` is what the player has chosen with
   * it.
   */
  checkOrder?(role: Role, payId: number, choice: string, world: World): void;
  /** Delivers one of its products after the payment. */
  handOver?(call: Call, payId: number, choice: string): void;
  /** Runs when the server starts, for state that is not in the records. */
  load?(world: World): void;
  /** Runs once for each calendar day, at midnight or at the next login. */
  newDay?(role: Role, world: World): void;
  /** Sends what a player needs who is online when the day changes. */
  tellNewDay?(call: Call): void;
  /** Called after an action of the player. `of` is its kind, if there are several. */
  onDeed?(call: Call, deed: Deed, count: number, of: number): void;
  /** Runs after every successful request and event, for consequences of the role's whole state. */
  settle?(call: Call): void;
  /** Puts a letter into the role's mailbox. */
  deliver?(role: Role, letter: Letter, world: World): void;
  /** Runs every second. */
  tick?(world: World): void;
  /** Called after a login, when the player has got the login reply. `isNew` is true for the very first login. */
  enter?(role: Role, world: World, isNew: boolean): void;
  /** Called for each sign of life of the player's client, which has then received all earlier messages. */
  hear?(role: Role, world: World): void;
  /** The player's connection has ended. */
  leave?(role: Role, world: World): void;
  /** Test commands by their first word; see `features/test.ts`. */
  orders?: Record<string, (call: Call, words: string[]) => void>;
}
