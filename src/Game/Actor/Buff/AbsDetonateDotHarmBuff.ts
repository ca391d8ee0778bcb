import { ActorType } from '#core/Actor/ActorType';
import { MathUtils } from '#core/Utils/MathUtils';
import { BattleUtils } from '../../Utils/BattleUtils';
import type { HurtType } from '../../Utils/HurtType';
import type { BattleActor } from '../BattleActor';
import { AbsBABuff } from './AbsBABuff';
import { AbsDotHarmBuff } from './AbsDotHarmBuff';

const REACHED: readonly ActorType[] = [ActorType.Monster, ActorType.Card, ActorType.Soldier];

/**
 * Deals all the remaining damage of the holder's burns, poisons or wounds at once. Values: chance, extra damage in per
 * cent and, for those that reach the neighbours, how far and how many; the other values depend on the mode.
 *
 * The damage can kill the holder. That ends all buffs of a monster, including this one, and `actor` is gone.
 */
export abstract class AbsDetonateDotHarmBuff extends AbsBABuff {
  constructor(
    id: number,
    /** The type of damage that it sets off. */
    private readonly hurtType: HurtType,
  ) {
    super(id);
  }

  protected abstract detonate(holder: BattleActor, harm: number): void;

  protected override onStart(): void {
    super.onStart();
    const holder = this.actor!;
    if (BattleUtils.isDrawn(this.param[0])) this.detonate(holder, this.buildRemainHarm(holder));
  }

  private buildRemainHarm(holder: BattleActor): number {
    const harm = this.dotsOf(holder).reduce((sum, dot) => sum + dot.getRemainHarm(), 0);
    return Math.floor(harm * (1 + 0.01 * this.param[1]));
  }

  protected dotsOf(holder: BattleActor): AbsDotHarmBuff[] {
    const dots = holder.buffCtrl.buffs.filter(buff => buff instanceof AbsDotHarmBuff);
    return dots.filter(({ hurtType }) => hurtType === this.hurtType);
  }

  protected deal(unit: BattleActor, harm: number): void {
    unit.changeHp(-Math.floor(harm * (1 + 0.01 * unit.dotDmgPer)), this.hurtType);
  }

  /** Random units near the holder and in the same camp. */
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
