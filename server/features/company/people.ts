import { Command } from '#core/Net/Command';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import type { RoleRecord } from '#game/Protocol/Battle';
import type { Feature } from '../../world/Feature';
import { mainChapter } from '../../world/mainChapter';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { recordOf } from '../../world/RoleRecord';
import { read } from '../../world/read';
import type { World } from '../../world/World';
import {
  fighterOf,
  findInhabitant,
  type Inhabitant,
  inhabitantAwaySince,
  isInhabitant,
  namedInhabitants,
} from './inhabitants';

declare module '../../world/Role' {
  interface Role {
    /** When the player's connection ended last. */
    leftAt: number;
  }
}

/** The data that lists show, with the king's skin. */
type Person = Inhabitant;

/** Everybody a player can meet: other players, inhabitants, and the crowd of the arena. */
export const people: Feature = {
  parts: {
    leftAt: (_role, { clock }) => clock.now(),
  },

  leave(role, { clock }) {
    role.leftAt = clock.now();
  },

  commands: {
    [Command.RoleInfoReq]({ world }, body) {
      const record = findFighter(read.int(body, 'rid'), world);
      return record ? profileOf(record) : refuse('查无此人');
    },
  },
};

/** A player or an inhabitant. */
export function findPerson(rid: number, world: World): Person | null {
  const role = world.findRole(rid);
  return role ? personOf(role) : findInhabitant(rid);
}

function personOf(role: Role): Person {
  const { rid, serverId, profile, king } = role;
  const { name, head } = profile;
  return { rid, si: serverId, head, name, chapter: mainChapter(role), fashion: king.skin };
}

/** Players, and inhabitants with a name of their own. */
export function everybody(world: World): Person[] {
  return [...world.allRoles.map(personOf), ...namedInhabitants()];
}

/** Those of them who are online. */
export function everybodyOnline(world: World): Person[] {
  const inhabitants = namedInhabitants().filter(({ rid }) => isOnline(rid, world));
  return [...world.present.map(({ role }) => personOf(role)), ...inhabitants];
}

/** When somebody went offline; 0 while online. */
export function awaySince(rid: number, world: World): number {
  if (isInhabitant(rid)) return inhabitantAwaySince(rid, world.clock);
  return world.presenceOf(rid) ? 0 : (world.findRole(rid)?.leftAt ?? 1);
}

export function isOnline(rid: number, world: World): boolean {
  return awaySince(rid, world) === 0;
}

/** Somebody as other players see them in a battle. */
export function findFighter(rid: number, world: World): RoleRecord | null {
  const role = world.findRole(rid);
  if (role) return recordOf(role, world);
  const inhabitant = findInhabitant(rid);
  return inhabitant && fighterOf(inhabitant);
}

/** What the player's card shows. */
function profileOf({ rid, si, name, head, lv, chapter, ...record }: RoleRecord) {
  const slots = ConstantCfg.ins.getValues(Constant.CardSlots)!.map((_, index) => index + 1);
  const cards = slots.map(slot => record.card.find(card => card.slot === slot));
  return {
    rid,
    si,
    name,
    head,
    lv,
    chapter,
    fashion: record.fashion.id,
    card: cards.map(card => ({ id: card?.id ?? 0, lv: card?.lv ?? 0 })),
    pet: record.pet.map(({ pid, lv }) => ({ id: pid, lv })),
    artifact: record.artifact.map(({ aid, lv }) => ({ id: aid, lv })),
    formation: record.formation.map(({ fid, lv, stage }) => ({ id: fid, lv, slv: stage })),
    fabao: record.fabao.map(({ slv, item }) => ({ id: item?.sid ?? 0, lv: item?.ext?.lv ?? 1, slv })),
  };
}
