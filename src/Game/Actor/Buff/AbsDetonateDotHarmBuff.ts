import { ActorType } from '#core/Actor/ActorType';
import { MathUtils } from '#core/Utils/MathUtils';
import { BattleUtils } from '../../Utils/BattleUtils';
import type { BattleActor } from '../BattleActor';
import { AbsBABuff } from './AbsBABuff';
import { AbsDotHarmBuff, dotHurtTypes } from './AbsDotHarmBuff';

const REACHED: readonly ActorType[] = [ActorType.Monster, ActorType.Card, ActorType.Soldier];

/**
 * Lets what still burns, poisons or bleeds the holder take effect at once. Values: chance, more harm in per cent, and
 * for those that reach the neighbours how far and how many; the others are each kind's own.
 *
 * The harm can kill the holder. All buffs of a monster end with it, this one too, and `actor` is gone.
 */
export abstract class AbsDetonateDotHarmBuff extends AbsBABuff {
  /** The mode of the buffs that it sets off. */
  protected abstract readonly dotMode: number;

  protected abstract detonate(holder: BattleActor, harm: number): void;

  protected override onStart(): void {
    super.onStart();
    const holder = this.actor!;
    if (BattleUtils.isDrawn(this.param[0])) this.detonate(holder, this.buildRemainHarm(holder));
  }

  private buildRemainHarm(holder: BattleActor): number {
    let harm = 0;
    for (const buff of holder.buffCtrl.getBuffsByMode(this.dotMode)) {
      if (buff instanceof AbsDotHarmBuff) harm += buff.getRemainHarm();
    }
    return Math.floor(harm * (1 + 0.01 * this.param[1]));
  }

  protected deal(unit: BattleActor, harm: number): void {
    unit.changeHp(-Math.floor(harm * (1 + 0.01 * unit.dotDmgPer)), dotHurtTypes[this.dotMode]);
  }

  /** Some of those who stand near the holder on his side. */
  protected findMyCampActors(holder: BattleActor): BattleActor[] {
    const [, , range, count] = this.param;
    if (count <= 0 || !holder.scene) return [];
    const near = holder.scene.actors.filter(
      unit =>
        unit !== holder &&
        !unit.isDie &&
        unit.camp === holder.camp &&
        REACHED.includes(unit.type) &&
        holder.isNear(unit, range),
    );
    return MathUtils.getRandomList(near, count);
  }
}
