import type { BattleActor } from '../Actor/BattleActor';
import type { BirthType } from './BirthType';

/**
 * A cell of the board as the fight sees it. The widget on the screen is one (`GridItemCom`); rules, walkers and the
 * path search know no more of it than this.
 */
export interface BoardCell {
  /** Unique; cells that were made earlier have lower numbers. */
  readonly objId: number;
  /** From the top. */
  readonly row: number;
  /** From the left. */
  readonly col: number;
  /** Its centre in the scene. */
  readonly x: number;
  readonly y: number;
  birthType: BirthType;
  /** 1 is the city, 2 and 3 the ground before it, 4 where monsters appear. */
  landType: number;
  camp: number;
  team: number;
  /** The unit on it. A tower that fills several cells stands on each of them. */
  tower: BattleActor | null;
  /** What it costs a path to go through. */
  readonly weight: number;
}
