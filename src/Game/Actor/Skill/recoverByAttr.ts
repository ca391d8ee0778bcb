import { ActorType } from '#core/Actor/ActorType';
import type { SkillData } from '../../Config/Item/SkillData';
import { isForCaster } from '../../Config/Item/skillTarget';
import type { BattleActor } from '../BattleActor';

/** Heals the caster, or the first hurt units of its camp, by a share of its attack. */
export function recoverByAttr(caster: BattleActor, row: SkillData): void {
  const amount = Math.ceil(caster.attr.atk * row.skillRate);
  const friends = isForCaster(row) ? [caster] : friendsOf(caster);
  const hurt = friends.filter(unit => !unit.isFallen && unit.hp < unit.hpMax);
  for (const unit of hurt.slice(0, row.targetNum)) {
    unit.heal(Math.ceil(amount * (1 + unit.attr.recoverHpRate)));
  }
}

function friendsOf({ camp, scene }: BattleActor): BattleActor[] {
  return scene?.actors.filter(unit => unit.type !== ActorType.Pet && unit.camp === camp) ?? [];
}
