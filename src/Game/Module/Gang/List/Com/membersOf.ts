import { GangCfg } from '../../../../Config/GangCfg';
import type { GangInfo } from '../../../../Protocol/Gang';

/** How many members a guild has, and how many it can have. */
export function membersOf({ mc, lv }: GangInfo): string {
  const most = GangCfg.ins.getDataByLevel(lv)?.member;
  return most ? `${mc}/${most}` : String(mc);
}
