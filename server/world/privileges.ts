import { PrivilegeCfg } from '#game/Config/PrivilegeCfg';
import type { Role } from './Role';
import type { World } from './World';

/**
 * The value of a privilege that a role has from any feature, or 0. If several features give it, the last one counts.
 */
export function privilegeOf(role: Role, script: string, world: World): number {
  const ids = world.features.flatMap(feature => feature.privileges?.(role, world) ?? []);
  const rows = ids.map(id => PrivilegeCfg.ins.getData(id));
  return rows.findLast(row => row?.script === script)?.param ?? 0;
}
