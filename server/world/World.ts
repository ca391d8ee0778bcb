import { randomInt } from 'node:crypto';
import type { Command } from '../../src/Core/Net/Command';
import { Call } from './Call';
import { Clock } from './Clock';
import type { Feature } from './Feature';
import type { Role } from './Role';
import type { Store } from './Store';

/** A player's open connection, as the world sees it. */
export interface Presence {
  readonly role: Role;
  send(cmd: Command, body: object): void;
}

/** What all players share. Features declare their parts of it in their own files. */
export interface Common {
  nextRoleId: number;
}

const COMMON = 'common';
const FIRST_ROLE_ID = 10_001;

/** The state of the game: every role, who is online, the time, and what all players share. */
export class World {
  readonly clock = new Clock();
  readonly common: Common;
  private readonly roles = new Map<string, Role>();
  private readonly online = new Map<number, Presence>();

  constructor(
    private readonly store: Store,
    readonly features: readonly Feature[],
  ) {
    this.common = (store.read(COMMON) as Common | null) ?? { nextRoleId: FIRST_ROLE_ID };
    for (const name of store.names()) {
      if (name.startsWith('role ')) this.roles.set(name, this.complete(store.read(name) as Role));
    }
  }

  // Roles

  /** The role of an account on a server; `isNew` tells that it was made just now. */
  enter(account: string, serverId: number, channel: string): { role: Role; isNew: boolean } {
    const known = this.roles.get(keyOf(account, serverId));
    if (known) return { role: known, isNew: false };
    const now = this.clock.now();
    const day = this.clock.day(now);
    const role = { rid: this.common.nextRoleId++, account, serverId, channel, createdAt: now, day } as Role;
    this.complete(role);
    this.roles.set(keyOf(account, serverId), role);
    this.saveCommon();
    this.save(role);
    return { role, isNew: true };
  }

  get allRoles(): Role[] {
    return [...this.roles.values()];
  }

  findRole(rid: number): Role | null {
    return this.allRoles.find(role => role.rid === rid) ?? null;
  }

  /** Writes a role down. Whoever changes one outside a call says so. */
  save(role: Role): void {
    this.store.write(keyOf(role.account, role.serverId), role);
  }

  saveCommon(): void {
    this.store.write(COMMON, this.common);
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

  /** Lets something happen to a player, online or not, and tells them if they are. */
  happen(role: Role, event: (call: Call) => void): void {
    const call = new Call(this, role);
    event(call);
    this.save(role);
    const presence = this.presenceOf(role.rid);
    if (presence) call.finish((cmd, body) => presence.send(cmd, body));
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

  tick(): void {
    for (const { role } of this.present) {
      if (!this.refresh(role)) continue;
      this.happen(role, call => {
        for (const feature of this.features) feature.tellNewDay?.(call);
      });
    }
    for (const feature of this.features) feature.tick?.(this);
  }

  /** Uniform in [0, 1). */
  random(): number {
    return randomInt(2 ** 32) / 2 ** 32;
  }

  private complete(role: Role): Role {
    for (const feature of this.features) {
      for (const [part, make] of Object.entries(feature.parts ?? {})) {
        const parts = role as unknown as Record<string, unknown>;
        parts[part] ??= make(role, this);
      }
    }
    return role;
  }
}

function keyOf(account: string, serverId: number): string {
  return `role ${serverId} ${account}`;
}
