import type { AbsActor } from '#core/Actor/AbsActor';
import { ActorType } from '#core/Actor/ActorType';
import { BattleUtils } from '../../Utils/BattleUtils';
import { AbsBABuff } from './AbsBABuff';

/** Counts the monsters that fall in the battle. Values: chance, length of a round, gain, most that counts of a round. */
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
