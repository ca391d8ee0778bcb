import { randomInt } from 'node:crypto';
import { LanguageEnum } from '#core/LanguageEnum';
import type { Replies } from '#core/Net/Protocol';
import type { LoginRespData } from '#game/Protocol/Login';
import { guarded, runAll } from '../guarded';
import { writePacket } from '../net/frame';
import { Call, type Send } from './Call';
import { Clock } from './Clock';
import { changedRecords, readCommon } from './commonRecords';
import type { Feature } from './Feature';
import type { Letter } from './Letter';
import { isMap, merge } from './maps';
import type { Role } from './Role';
import type { Store } from './Store';
import { Switches } from './Switches';
import { inTongue } from './tongues';
import { Watched } from './Watched';

/** A player's open connection, as the world sees it. */
export interface Presence {
  readonly role: Role;
  readonly send: Send;
  /** Seconds since the last message of the game itself. In the background, only the browser answers pings. */
  silence: number;
  /** Sends a packet that goes to many players, at once or together with the next ones a moment later. */
  deliver(packet: Buffer): void;
  deliverSoon(packet: Buffer): void;
  /** Breaks the connection without a notice, like a lost network. */
  drop(): void;
}

/**
 * The records that all players share. Features declare their parts in their own files. Changes are saved automatically,
 * see `Watched`.
 */
export interface Common {
  nextRoleId: number;
}

const ROLE = 'role ';
const FIRST_ROLE_ID = 10_001;
/** How many players are told about a new day in one second. Others are told before their next request. */
const MOST_RENEWED = 50;

/** The state of the game: every role, who is online, the time, and what all players share. */
export class World {
  readonly clock = new Clock();
  readonly switches = new Switches();
  readonly common: Common;
  private readonly watchedCommon = new Watched({} as Common);
  private readonly roles = new Map<string, Role>();
  private readonly rolesById = new Map<number, Role>();
  private readonly online = new Map<number, Presence>();
  /** Roles that have changed since the last writing. */
  private unsaved: Record<string, object> = {};
  private plans: { at: number; run: () => void }[] = [];

  constructor(
    private readonly store: Store,
    readonly features: readonly Feature[],
  ) {
    this.common = this.watchedCommon.record;
    // Lists may have lost members, so everything counts as changed.
    Object.assign(this.common, readCommon(name => this.read(name)) ?? { nextRoleId: FIRST_ROLE_ID });
    for (const feature of features) addMissing(this.common, feature.common ?? {}, make => make(this));
    for (const name of store.names()) if (name.startsWith(ROLE)) this.load(name);
    for (const feature of features) feature.load?.(this);
  }

  private load(name: string): void {
    const role = this.read<Role>(
      name,
      ({ rid, account, serverId }) => rid > 0 && keyOf(account, serverId) === name,
    );
    if (!role) return;
    this.keepRole(name, role);
    // Without the shared records, their ids would be used again.
    this.common.nextRoleId = Math.max(this.common.nextRoleId, role.rid + 1);
  }

  /** Null for a missing or damaged record. Damaged ones are moved away, since they must not stop the server. */
  private read<T>(name: string, isWhole: (record: T) => boolean = () => true): T | null {
    let record: unknown;
    try {
      record = this.store.read(name);
    } catch (error) {
      if (!(error instanceof SyntaxError)) throw error;
    }
    if (record === null) return null;
    if (isMap(record) && isWhole(record as T)) return record as T;
    console.error(`"${name}" is damaged. It was set aside as ${this.store.setAside(name)}`);
    return null;
  }

  // Roles

  /** The role of an account on a server; `isNew` if it has just been created. */
  enter(
    account: string,
    serverId: number,
    channel: string,
    language = LanguageEnum.Chinese,
  ): { role: Role; isNew: boolean } {
    const known = this.roleOf(account, serverId);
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

  roleOf(account: string, serverId: number): Role | null {
    return this.roles.get(keyOf(account, serverId)) ?? null;
  }

  get allRoles(): Role[] {
    return [...this.roles.values()];
  }

  findRole(rid: number): Role | null {
    return this.rolesById.get(rid) ?? null;
  }

  /** The login reply for a role, from all features. */
  describe(role: Role): LoginRespData {
    const all = {};
    for (const feature of this.features) merge(all, feature.login?.(role, this) ?? {});
    return all as LoginRespData;
  }

  // Saving

  /** Marks a role as changed, so that it is saved. Needed for changes outside a call. */
  save(role: Role): void {
    this.unsaved[keyOf(role.account, role.serverId)] = role;
    // Related changes are made at once, and saved together a moment later.
    queueMicrotask(() => guarded(() => this.writeDown()));
  }

  /** Saves all changes now. */
  writeDown(): void {
    const { hasChanged } = this.watchedCommon;
    if (!hasChanged && Object.keys(this.unsaved).length === 0) return;
    this.store.write({ ...this.unsaved, ...(hasChanged && changedRecords(this.watchedCommon)) });
    this.unsaved = {};
    this.watchedCommon.keep();
  }

  /** Runs an action of a player. Its changes are saved; if it fails, nothing is changed. */
  attempt<T>(role: Role, act: () => T): T {
    // Saves first what could not be saved on a full disk.
    this.writeDown();
    const before = JSON.stringify(role);
    try {
      const result = act();
      if (JSON.stringify(role) !== before) this.save(role);
      this.writeDown();
      return result;
    } catch (error) {
      this.takeBack();
      Object.assign(role, JSON.parse(before));
      throw error;
    }
  }

  private takeBack(): void {
    this.watchedCommon.takeBack();
    for (const name of Object.keys(this.unsaved)) Object.assign(this.roles.get(name)!, this.store.read(name));
    this.unsaved = {};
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

  /** Sends the same message to those of some roles who are online; one can be left out. */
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
   * Sends many players a message that may arrive a moment later. Most of the cost is sending to each player, which
   * several messages then share.
   */
  announce<C extends keyof Replies>(listeners: readonly Presence[], cmd: C, body: Replies[C]): void {
    const packetFor = packetsOf(cmd, body);
    for (const listener of listeners) listener.deliverSoon(packetFor(listener.role));
  }

  /** Runs something for a player, online or not, and sends the messages if they are online. */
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
  renew(role: Role): boolean {
    if (!this.refresh(role)) return false;
    this.happen(role, call => {
      for (const feature of this.features) feature.tellNewDay?.(call);
    });
    return true;
  }

  /** What happens every second. */
  tick(): void {
    let renewed = 0;
    const attend = (presence: Presence) => {
      presence.silence++;
      if (renewed < MOST_RENEWED && this.renew(presence.role)) renewed++;
    };
    runAll([
      ...this.present.map(presence => () => attend(presence)),
      ...this.features.map(feature => () => feature.tick?.(this)),
      ...this.takeDuePlans(),
      () => this.writeDown(),
    ]);
  }

  /** Runs something after a number of milliseconds, unless the server stops before. */
  after(time: number, run: () => void): void {
    this.plans.push({ at: this.clock.now() + time, run });
  }

  private takeDuePlans(): (() => void)[] {
    const now = this.clock.now();
    const due = this.plans.filter(({ at }) => at <= now);
    this.plans = this.plans.filter(({ at }) => at > now);
    return due.map(({ run }) => run);
  }

  /** Uniform in [0, 1). */
  random(): number {
    return randomInt(2 ** 32) / 2 ** 32;
  }
}

/** One packet for each language. */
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
