import { isMap } from '../world/maps';
import type { World } from '../world/World';

/** What clients tell each other in a co-op battle, as far as a partner without a client needs it. */
enum Sync {
  InitBattle = 0,
  RoundTime = 2,
  Hurt = 14,
  AddMonster = 22,
  Ready = 28,
}

interface SyncRecord {
  type: Sync;
  rid: number;
  data: unknown;
}

/** The partner's half of the board. */
const OWN_TEAM = 1;
/** Milliseconds in which the partner builds, and in which a monster reaches its heroes and falls. */
const BUILDING = 4000;
const FIGHTING = 7000;
/** Of the monsters that only pass through, so many fall. */
const HELP = 1 / 3;

/**
 * An inhabitant as the partner of a player who leads. It tells what the player's client waits for, and beats the
 * monsters of its own half.
 */
export function fightAlong(
  rid: number,
  { msg }: { msg?: unknown },
  world: World,
  tell: (records: SyncRecord[]) => void,
): void {
  const say = (type: Sync, data: object = {}) => tell([{ type, rid, data }]);
  for (const { type, data } of readRecords(msg)) {
    if (type === Sync.InitBattle) say(Sync.InitBattle);
    if (type === Sync.RoundTime) world.after(BUILDING, () => say(Sync.Ready));
    if (type === Sync.AddMonster && Array.isArray(data)) {
      const beaten = data.filter(isMap).filter(({ team }) => team === OWN_TEAM || world.random() < HELP);
      for (const { aid } of beaten)
        world.after(FIGHTING, () => say(Sync.Hurt, { aid, hp: 1, ohp: 1, chp: 0 }));
    }
  }
}

function readRecords(msg: unknown): SyncRecord[] {
  return Array.isArray(msg) ? msg.filter(isMap).map(record => record as SyncRecord) : [];
}
