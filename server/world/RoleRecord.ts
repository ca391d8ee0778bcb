import type { RoleRecord } from '#game/Protocol/Battle';
import { mainChapter } from './mainChapter';
import type { Role } from './Role';
import type { World } from './World';

export function recordOf(role: Role, world: World): RoleRecord {
  const { rid, name, head, si, rsi, lv, card, pet, fabao, data } = world.describe(role);
  const { artifact, formation, fashion } = data;
  const deployed = <T extends { slot: number }>(list: T[]) =>
    list.filter(({ slot }) => slot > 0).sort((a, b) => a.slot - b.slot);
  return {
    robot: 0,
    rid,
    name,
    head,
    si,
    rsi,
    lv,
    chapter: mainChapter(role),
    card: deployed(card),
    pet: deployed(pet),
    fabao,
    artifact,
    formation,
    fashion,
  };
}
