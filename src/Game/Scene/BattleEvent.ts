import type { BattleActor } from '../Actor/BattleActor';
import type { BattleInfo } from '../Info/BattleInfo';
import type { HurtType } from '../Utils/HurtType';

/** The events by which a battle's scene tells the screen what to show. */
export const BattleEvent = {
  /** A number floats up from a unit. */
  HurtValue: 'BattleEvent_HurtValue',
  /** A unit of the player on this device has dealt damage. */
  Harm: 'BattleEvent_Harm',
} as const;

declare module '#core/Base/AbsObject' {
  interface ObjectEvents {
    [BattleEvent.HurtValue]: [unit: BattleActor, value: number, type: HurtType];
    [BattleEvent.Harm]: [dealer: BattleInfo, damage: number];
  }
}
