import { EntryCfg } from '#game/Config/EntryCfg';
import type { RefineData } from '#game/Config/Item/RefineData';
import { pick } from '../../world/chance';
import type { World } from '../../world/World';

/** The ids of the entries in a pool follow the id of the pool. */
const POOL = 100;

/**
 * Draws the entries of a piece of equipment, ordinary and special ones. The row determines their number, and the chance
 * for each special one. No two are alike, and locked ones stay in their places.
 */
export function drawEntries(
  row: RefineData | null,
  locked: readonly number[],
  world: World,
): [ordinary: number[], special: number[]] {
  const ordinary: number[] = [];
  const special = [...locked];
  const { quota = 0, weight = 0, group = 0, attGroup = 0 } = row ?? {};
  for (let left = quota - locked.length; left > 0; left--) {
    const isSpecial = world.random() * 100 < weight;
    const drawn = isSpecial ? special : ordinary;
    const rest = poolAfter(isSpecial ? attGroup : group).filter(id => !drawn.includes(id));
    if (rest.length > 0) drawn.push(pick(rest, world));
  }
  return [ordinary, special];
}

function poolAfter(first: number): number[] {
  return EntryCfg.ins.list.map(({ id }) => id).filter(id => id > first && id < first + POOL);
}
