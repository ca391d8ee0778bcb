import { ActorStatus } from '#core/Actor/ActorStatus';
import { ActorType } from '#core/Actor/ActorType';
import type { BattleActor } from '../../../Actor/BattleActor';
import type { HeroActor } from '../../../Actor/HeroActor';

/** Hit points, and the most that they could be. */
export interface Strength {
  hp: number;
  hpMax: number;
}

/** Who does not count for its camp. */
const BYSTANDERS: readonly ActorType[] = [ActorType.Barracks, ActorType.Pet];

/** A camp is as strong as its king; without one, as all its units together. */
export function strengthOfCamp(
  camp: number,
  heros: readonly HeroActor[],
  actors: readonly BattleActor[],
): Strength {
  const king = heros.find(hero => hero.type === ActorType.Hero && hero.camp === camp);
  if (king) return { hp: king.hp, hpMax: king.hpMax };
  return sumOf(actors.filter(unit => unit.camp === camp && !BYSTANDERS.includes(unit.type)));
}

export function strengthOfMonsters(actors: readonly BattleActor[]): Strength {
  return sumOf(actors.filter(({ type }) => type === ActorType.Monster));
}

function sumOf(units: readonly BattleActor[]): Strength {
  const sum = { hp: 0, hpMax: 0 };
  for (const unit of units) {
    if (!unit.isValid || unit.isDie || unit.hasStatus(ActorStatus.Vanish)) continue;
    sum.hp += unit.hp;
    sum.hpMax += unit.hpMax;
  }
  return sum;
}
