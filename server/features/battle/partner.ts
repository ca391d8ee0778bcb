import { type SyncRecord, SyncType } from '#game/Protocol/BattleSync';
import { isMap } from '../../world/maps';
import type { World } from '../../world/World';

/** The partner's half of the board. */
const OWN_TEAM = 1;
/** Milliseconds that the partner needs for building, and that a monster needs to reach the heroes and fall. */
const BUILDING = 4000;
const FIGHTING = 4000;
/** The share of passing monsters that fall. */
const HELP = 1 / 3;

/**
 * A computer partner for a player who leads a team. It sends what the player's client waits for, and beats the monsters
 * in its own half.
 */
export function fightAlong(
  rid: number,
  heard: readonly SyncRecord[],
  world: World,
  tell: (records: SyncRecord[]) => void,
): void {
  const say = (type: SyncType, data: object = {}) => tell([{ type, rid, data }]);
  for (const { type, data } of heard) {
    if (type === SyncType.InitBattle) say(SyncType.InitBattle);
    if (type === SyncType.RoundTime) world.after(BUILDING, () => say(SyncType.Ready));
    if (type === SyncType.AddMonster && Array.isArray(data)) {
      const beaten = data.filter(isMap).filter(({ team }) => team === OWN_TEAM || world.random() < HELP);
      for (const { aid } of beaten)
        world.after(FIGHTING, () => say(SyncType.Hurt, { aid, hp: 1, ohp: 1, chp: 0 }));
    }
  }
}
