import type { CardInfo } from '../../../Info/CardInfo';
import { BagMrg } from '../../../Manager/BagMrg';

/** The card's own shards towards its next level. */
export function shardsOf({ levelUp }: CardInfo): { held: number; needed: number } {
  const [shard, needed] = levelUp[0] ?? [0, 0];
  return { held: BagMrg.ins.getCount(shard), needed };
}
