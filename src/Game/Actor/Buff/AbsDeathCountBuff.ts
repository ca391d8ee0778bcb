import type { AbsActor } from '#core/Actor/AbsActor';
import { ActorType } from '#core/Actor/ActorType';
import { BattleUtils } from '../../Utils/BattleUtils';
import { AbsBABuff } from './AbsBABuff';

/**
 * Counts the monsters that die in the battle. Values: chance, deaths in a round, gain, most deaths that count in a
 * round.
 */
export abstract class AbsDeathCountBuff extends AbsBABuff {
  private deaths = 0;

  /** Deaths of the current round. */
  protected get count(): number {
    return this.deaths % this.param[1];
  }

  protected abstract onCounted(): void;

  override onActorDie(dead: AbsActor): void {
    const [chance, , , most] = this.param;
    if (dead.type !== ActorType.Monster || this.count >= most || !BattleUtils.isDrawn(chance)) return;
    this.deaths++;
    this.onCounted();
  }
}
