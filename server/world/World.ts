import { randomInt } from 'node:crypto';
import { LanguageEnum } from '#core/LanguageEnum';
import type { Replies } from '#core/Net/Protocol';
import type { LoginRespData } from '#game/Protocol/Login';
import { guarded } from '../guarded';
import { writePacket } from '../net/frame';
import { Call, type Send } from './Call';
import { Clock } from './Clock';
import type { Feature } from './Feature';
import type { Letter } from './Letter';
import { isMap, merge } from './maps';
import type { Role } from './Role';
import type { Store } from './Store';
import { Switches } from './Switches';
import { inTongue } from './tongues';

/** A player's open connection, as the world sees it. */
export interface Presence {
  readonly role: Role;
  readonly send: Send;
  /** Seconds since the game itself has said something; a page in the background leaves that to its browser. */
  silence: number;
  /** Hands over a packet that was written for many, at once or with whatever comes next within a moment. */
  deliver(packet: Buffer): void;
  deliverSoon(packet: Buffer): void;
  /** Ends the connection the hard way, as a lost network does. */
  drop(): void;
}

/** What all players share. Features declare their parts of it in their own files. */
export interface Common {
  nextRoleId: number;
}

const COMMON = 'common';
const ROLE = 'role ';
const FIRST_ROLE_ID = 10_001;

/** The state of the game: every role, who is online, the time, and what all players share. */
export class World {
  readonly clock = new Clock();
  readonly switches = new Switches();
  readonly common: Common;
  private readonly roles = new Map<string, Role>();
  private readonly rolesById = new Map<number, Role>();
  private readonly online = new Map<number, Presence>();
  /** Roles that have changed since the last writing. */
  private unsaved: Record<string, object> = {};
  /** What all players share, as it was written last. */
  private writtenCommon = '';
  private plans: { at: number; run: () => void }[] = [];

  constructor(
    private readonly store: Store,
    readonly features: readonly Feature[],
  ) {
    this.common = (store.read(COMMON) ?? { nextRoleId: FIRST_ROLE_ID }) as Common;
    for (const feature of features) addMissing(this.common, feature.common ?? {}, make => make(this));
    for (const name of store.names()) if (name.startsWith(ROLE)) this.load(name);
    for (const feature of features) feature.load?.(this);
  }

  /** One damaged record must not keep everybody out. */
  private load(name: string): void {
    const role = this.readRole(name);
    if (role) this.keepRole(name, role);
    else console.error(`"${name}" is damaged. It was set aside as ${this.store.setAside(name)}`);
  }

  private readRole(name: string): Role | null {
    try {
      const role = this.store.read(name);
      const isWhole = isMap(role) && role.rid > 0 && keyOf(role.account, role.serverId) === name;
      return isWhole ? (role as Role) : null;
    } catch (error) {
      if (error instanceof SyntaxError) return null;
      throw error;
    }
  }

  // Roles

  /** The role of an account on a server; `isNew` tells that it was made just now. */
  enter(
    account: string,
    serverId: number,
    channel: string,
    language = LanguageEnum.Chinese,
  ): { role: Role; isNew: boolean } {
    const known = this.roles.get(keyOf(account, serverId));
    if (known) {
      known.language = language;
      return { role: known, isNew: false };
    }
    const now = this.clock.now();
    const day = this.clock.day(now);
    const rid = this.common.nextRoleId++;
    const role = { rid, account, serverId, channel, language, createdAt: now, day } as Role;
    this.keepRole(keyOf(account, serverId), role);
    this.save(role);
    return { role, isNew: true };
  }

  private keepRole(name: string, role: Role): void {
    for (const feature of this.features) addMissing(role, feature.parts ?? {}, make => make(role, this));
    this.roles.set(name, role);
    this.rolesById.set(role.rid, role);
  }

  get allRoles(): Role[] {
    return [...this.roles.values()];
  }

  findRole(rid: number): Role | null {
    return this.rolesById.get(rid) ?? null;
  }

  /** Everything that the player is told of a role at login, from all features. */
  describe(role: Role): LoginRespData {
    const all = {};
    for (const feature of this.features) merge(all, feature.login?.(role, this) ?? {});
    return all as LoginRespData;
  }

  // Saving

  /** Has a role written down. Whoever changes one outside a call says so. */
  save(role: Role): void {
    this.unsaved[keyOf(role.account, role.serverId)] = role;
    // What belongs together is changed at once, and written together a moment later.
    queueMicrotask(() => guarded(() => this.writeDown()));
  }

  /** Writes down what has changed, for those who can't wait for it. Changes of what all share are found by comparison. */
  writeDown(): void {
    const common = JSON.stringify(this.common);
    if (common !== this.writtenCommon) this.unsaved[COMMON] = this.common;
    if (Object.keys(this.unsaved).length === 0) return;
    this.store.write(this.unsaved);
    this.unsaved = {};
    this.writtenCommon = common;
  }

  // Players online

  join(presence: Presence): void {
    this.online.set(presence.role.rid, presence);
  }

  leave(presence: Presence): void {
    if (this.online.get(presence.role.rid) !== presence) return;
    this.online.delete(presence.role.rid);
    for (const feature of this.features) feature.leave?.(presence.role, this);
    this.save(presence.role);
  }

  presenceOf(rid: number): Presence | null {
    return this.online.get(rid) ?? null;
  }

  get present(): Presence[] {
    return [...this.online.values()];
  }

  /** Tells the same to those of some roles who are online; one can be left out. */
  tell<C extends keyof Replies>(
    roles: readonly { rid: number }[],
    cmd: C,
    body: Replies[C],
    except = 0,
  ): void {
    const listeners = roles.flatMap(({ rid }) => (rid !== except && this.presenceOf(rid)) || []);
    if (listeners.length === 0) return;
    const packetFor = packetsOf(cmd, body);
    for (const listener of listeners) listener.deliver(packetFor(listener.role));
  }

  /**
   * Tells a crowd what may come a moment later. Most of its cost is the way out to each player, which several such
   * news then share.
   */
  announce<C extends keyof Replies>(listeners: readonly Presence[], cmd: C, body: Replies[C]): void {
    const packetFor = packetsOf(cmd, body);
    for (const listener of listeners) listener.deliverSoon(packetFor(listener.role));
  }

  /** Lets something happen to a player, online or not, and tells them if they are. */
  happen(role: Role, event: (call: Call) => void): void {
    const call = new Call(this, role);
    event(call);
    call.settle();
    this.save(role);
    const presence = this.presenceOf(role.rid);
    if (presence) call.finish((cmd, body) => presence.send(cmd, body));
  }

  /** Sends a mail. */
  write(role: Role, letter: Letter): void {
    for (const feature of this.features) feature.deliver?.(role, letter, this);
  }

  // Time

  /** Brings a role to the current day. */
  refresh(role: Role): boolean {
    const day = this.clock.day();
    if (role.day === day) return false;
    for (const feature of this.features) feature.newDay?.(role, this);
    role.day = day;
    return true;
  }

  /** The same for a role whose player is online and is told of it. */
  renew(role: Role): void {
    if (!this.refresh(role)) return;
    this.happen(role, call => {
      for (const feature of this.features) feature.tellNewDay?.(call);
    });
  }

  tick(): void {
    for (const presence of this.present) {
      presence.silence++;
      this.renew(presence.role);
    }
    for (const feature of this.features) feature.tick?.(this);
    this.runPlans();
    this.writeDown();
  }

  /** Lets something happen in so many milliseconds. It is forgotten when the server stops. */
  after(time: number, run: () => void): void {
    this.plans.push({ at: this.clock.now() + time, run });
  }

  private runPlans(): void {
    const now = this.clock.now();
    const due = this.plans.filter(({ at }) => at <= now);
    this.plans = this.plans.filter(({ at }) => at > now);
    for (const { run } of due) run();
  }

  /** Uniform in [0, 1). */
  random(): number {
    return randomInt(2 ** 32) / 2 ** 32;
  }
}

/** One packet for all who read the same language. */
function packetsOf<C extends keyof Replies>(cmd: C, body: Replies[C]): (role: Role) => Buffer {
  const written = new Map<LanguageEnum | undefined, Buffer>();
  return ({ language }) => {
    const packet = written.get(language) ?? writePacket({ cmd, stamp: 0, body: inTongue(language, body) });
    written.set(language, packet);
    return packet;
  };
}

function addMissing<Make>(whole: object, parts: Record<string, Make>, run: (make: Make) => unknown): void {
  const known = whole as Record<string, unknown>;
  for (const [part, make] of Object.entries(parts)) known[part] ??= run(make);
}

function keyOf(account: string, serverId: number): string {
  return `${ROLE}${serverId} ${account}`;
}
