import { ActorType } from '#core/Actor/ActorType';
import { MathUtils } from '#core/Utils/MathUtils';
import { BattleUtils } from '../../Utils/BattleUtils';
import type { HurtType } from '../../Utils/HurtType';
import type { BattleActor } from '../BattleActor';
import { AbsBABuff } from './AbsBABuff';
import { AbsDotHarmBuff } from './AbsDotHarmBuff';

const REACHED: readonly ActorType[] = [ActorType.Monster, ActorType.Card, ActorType.Soldier];

/**
 * Lets what still burns, poisons or bleeds the holder take effect at once. Values: chance, more harm in per cent, and
 * for those that reach the neighbours how far and how many; the others are each kind's own.
 *
 * The harm can kill the holder. All buffs of a monster end with it, this one too, and `actor` is gone.
 */
export abstract class AbsDetonateDotHarmBuff extends AbsBABuff {
  constructor(
    id: number,
    /** What the harm that it sets off counts as. */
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
