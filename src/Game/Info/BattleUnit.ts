import type { ActorType } from '#core/Actor/ActorType';
import type { Attr } from './Attr';
import type { BattleInfo } from './BattleInfo';

/** What records need to know of an actor in a battle. */
export interface BattleUnit {
  readonly type: ActorType;
  /** Its owner; 0 for towers of the player on this device. */
  readonly rid: number;
  readonly info: BattleInfo;
  /** Its totals. */
  readonly attr: Attr;
  /** Sums the totals anew. */
  buildAttr(): void;
  changeHp(amount: number): void;
}
