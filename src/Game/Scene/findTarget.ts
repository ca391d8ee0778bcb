import { ActorType } from '#core/Actor/ActorType';
import { MathUtils } from '#core/Utils/MathUtils';
import type { BattleActor } from '../Actor/BattleActor';
import type { SkillHurters } from '../Actor/Skill/SkillHurters';
import { isForOwnSide } from '../Config/Item/skillTarget';
import type { SkillInfo } from '../Info/SkillInfo';
import type { Point } from './BattleWorld';
import { LandType } from './LandType';

/** `SkillData.targetType`. */
enum TargetType {
  Caster = 0,
  Nearest = 1,
  Random = 2,
  LowestHp = 3,
  HighestHp = 4,
}

/** The current target for a unit's skill. Only monsters are targets; among equals it is the first to have arrived. */
export function findTarget(
  actors: readonly BattleActor[],
  caster: BattleActor,
  skill: SkillInfo,
): BattleActor | null {
  switch (skill.data!.targetType) {
    case TargetType.Caster:
      return caster;
    case TargetType.Nearest:
      // The king strikes at the monster that has the shortest way left.
      return caster.type === ActorType.Hero
        ? findLeast(actors, caster, skill, unit =>
            unit.pathLength < reachOf(skill) ? unit.pathLength : null,
          )
        : findLeast(actors, caster, skill, unit => distanceWithin(caster, unit, skill));
    case TargetType.Random:
      return MathUtils.randomAverage(
        actors.filter(
          unit => isCandidate(unit, caster, skill) && distanceWithin(caster, unit, skill) !== null,
        ),
      );
    case TargetType.LowestHp:
      return findLeast(actors, caster, skill, unit =>
        distanceWithin(caster, unit, skill) === null ? null : unit.hp,
      );
    case TargetType.HighestHp:
      return findLeast(actors, caster, skill, unit =>
        distanceWithin(caster, unit, skill) === null || unit.hp <= 0 ? null : -unit.hp,
      );
    default:
      return null;
  }
}

/** The nearest to a point that a chain has not hit yet. */
export function findNext(
  actors: readonly BattleActor[],
  caster: BattleActor,
  skill: SkillInfo,
  { x, y }: Point,
  hit: SkillHurters,
): BattleActor | null {
  const reach = reachOf(skill);
  return findLeast(actors, caster, skill, unit => {
    if (hit.has(unit.objId)) return null;
    const distance = MathUtils.distance2(x, y, unit.entity.x, unit.entity.y);
    return distance < reach ? distance : null;
  });
}

/** The candidate with the least value; null excludes one. */
function findLeast(
  actors: readonly BattleActor[],
  caster: BattleActor,
  skill: SkillInfo,
  valueOf: (unit: BattleActor) => number | null,
): BattleActor | null {
  let best: BattleActor | null = null;
  let least = Number.POSITIVE_INFINITY;
  for (const unit of actors) {
    if (!isCandidate(unit, caster, skill)) continue;
    const value = valueOf(unit);
    if (value === null || value >= least) continue;
    best = unit;
    least = value;
  }
  return best;
}

function isCandidate(unit: BattleActor, caster: BattleActor, skill: SkillInfo): boolean {
  if (unit.type !== ActorType.Monster || unit.team !== caster.team || !unit.isBeAttacked) return false;
  // The king and the pets fight within the city.
  const isCityOnly = caster.type === ActorType.Hero || caster.type === ActorType.Pet;
  if (isCityOnly && unit.langType !== LandType.City) return false;
  return (unit.camp === caster.camp) === isForOwnSide(skill.data!);
}

/** How far away a unit is; null out of reach. Pets go everywhere. */
function distanceWithin(caster: BattleActor, unit: BattleActor, skill: SkillInfo): number | null {
  const { x, y } = caster.entity;
  const distance = MathUtils.distance2(x, y, unit.entity.x, unit.entity.y);
  return distance <= reachOf(skill) || caster.type === ActorType.Pet ? distance : null;
}

function reachOf({ guard, distance }: SkillInfo): number {
  return Math.max(guard, distance);
}
