import { MathUtils } from '#core/Utils/MathUtils';
import type { Point } from '../../Scene/BattleWorld';
import type { BattleActor } from '../BattleActor';
import type { AbsSkill } from './AbsSkill';

/** `SkillData.collideType`: what must meet for a unit to be hit. */
export enum CollideType {
  /** The unit stands within reach. */
  Distance = 0,
  /** The shot is within the unit's outline. */
  ShotInUnit = 1,
  /** The unit stands within the shot's outline. */
  UnitInShot = 2,
  Outlines = 3,
  /** Their cells are near each other. */
  Cells = 4,
}

export interface Found {
  unit: BattleActor;
  /** From the centre of the search; 0 where the test does not measure it. */
  distance: number;
}

/** Tests a unit against a shot's row; null for a miss. Only distances are taken from the centre. */
export function findHit(shot: AbsSkill, unit: BattleActor, centre: Point): Found | null {
  const { collideType, range } = shot.row;
  if (collideType === CollideType.Distance) {
    const distance = MathUtils.distance2(centre.x, centre.y, unit.entity.x, unit.entity.y);
    return distance <= range ? { unit, distance } : null;
  }
  return isTouched(shot, unit) ? { unit, distance: 0 } : null;
}

function isTouched(shot: AbsSkill, unit: BattleActor): boolean {
  switch (shot.row.collideType) {
    case CollideType.ShotInUnit:
      return isNear(shot, unit) && (unit.collider?.contains(shot.entity.toWorld()) ?? false);
    case CollideType.UnitInShot:
      return isNear(shot, unit) && (shot.collider?.contains(unit.entity.toWorld()) ?? false);
    case CollideType.Outlines:
      if (!shot.collider || !unit.collider || !isNear(shot, unit)) return false;
      return unit.collider.intersects(shot.collider);
    case CollideType.Cells:
      return areCellsNear(shot.target ?? shot.caster, unit, shot.row.range);
    default:
      return false;
  }
}

/** Circles first: outlines cost far more. */
function isNear(shot: AbsSkill, unit: BattleActor): boolean {
  const far = shot.reach + unit.reach;
  const { x, y } = shot.entity;
  return MathUtils.squaredDistance2(x, y, unit.entity.x, unit.entity.y) <= far * far;
}

function areCellsNear(from: BattleActor, unit: BattleActor, range: number): boolean {
  return unit.gridItems.some(cell =>
    from.gridItems.some(
      other => Math.abs(cell.row - other.row) <= range && Math.abs(cell.col - other.col) <= range,
    ),
  );
}
