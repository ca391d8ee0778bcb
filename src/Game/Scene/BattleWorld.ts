import type { GameScene } from '#core/Scene/GameScene';
import type { Rect } from '#engine/Math/Rect';
import type { BattleActor } from '../Actor/BattleActor';
import type { SkillHurters } from '../Actor/Skill/SkillHurters';
import type { SkillInfo } from '../Info/SkillInfo';
import type { BoardCell } from './BoardCell';
import type { StandingUnits } from './StandingUnits';

export interface Point {
  x: number;
  y: number;
}

/** What units and shots ask of the scene in which they fight. `BattleScene` is it. */
export interface BattleWorld extends GameScene<BattleActor> {
  /** The units that can be hit, and where they are. Updated in each frame, after the units and before the shots. */
  readonly standing: StandingUnits;
  /** The board's area, in which knocked-back units stay. */
  readonly bounds: Rect;
  /** The city's cells on the monsters' ways, from the king outwards. */
  readonly cityPathGrids: readonly (readonly BoardCell[])[];

  /** The current target for a skill of a unit, or of one of its shots. */
  getTargetBySkill(caster: BattleActor, skill: SkillInfo): BattleActor | null;

  /** The next link of a chain: the nearest to a point that was not hit yet. */
  getNearTargetBySkill(
    caster: BattleActor,
    skill: SkillInfo,
    point: Point,
    hit: SkillHurters,
  ): BattleActor | null;

  /** Casts a skill of a unit, with its pattern, shots, sound and cooldown. */
  cast(
    skill: SkillInfo,
    caster: BattleActor,
    target?: BattleActor | null,
    hurters?: SkillHurters | null,
    location?: Point | null,
  ): void;
}
