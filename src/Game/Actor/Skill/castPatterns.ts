import { MathUtils } from '#core/Utils/MathUtils';
import type { SkillInfo } from '../../Info/SkillInfo';
import type { Point } from '../../Scene/BattleWorld';
import type { BattleActor } from '../BattleActor';
import type { SkillHurters } from './SkillHurters';

/** One shot to be made. */
export interface ShotRequest {
  /** Its index in the pattern, if that matters. Only the first shot makes a sound. */
  index: number | null;
  skill: SkillInfo;
  caster: BattleActor;
  target: BattleActor | null;
  hurters: SkillHurters | null;
  /** Degrees. */
  angle: number;
  startLocation: Point | null;
  endLocation: Point | null;
}

/** What a pattern is given. */
export interface Cast {
  /** The shot as it is aimed. */
  first: ShotRequest;
  /** Shots of a ring or a burst; 1 for other casts. */
  count: number;
  /** Real seconds between two of them; 0 for all at once. */
  delay: number;
}

/** A shot with its time in seconds after the cast; null for at once. Times are in ascending order. */
export interface PlannedShot extends ShotRequest {
  at: number | null;
}

export type Pattern = (cast: Cast) => PlannedShot[];

/** The first shot of a timeline leaves with the next frame. */
const FIRST = 0.01;

/** A single shot, a ring of them, or a burst in one direction. */
export const ringOrBurst: Pattern = ({ first, count, delay }) => {
  const isBurst = delay > 0 && count > 1;
  return Array.from({ length: count }, (_, index) => {
    if (isBurst) return { ...first, index, at: delay * index + FIRST };
    const angle = count > 1 ? ((count - index) * 360) / count : first.angle;
    return { ...first, index, angle, at: null };
  });
};

/** Waves of four shots. */
export const fourWays: Pattern = ({ first, count, delay }) => {
  const isBurst = delay > 0 && count > 1;
  const { caster } = first;
  const later = { index: null, target: caster.target, hurters: null, startLocation: null };
  return Array.from({ length: count }, (_, wave) =>
    [0, 90, 180, 270].map(angle => ({
      ...first,
      ...(isBurst && later),
      angle,
      at: isBurst ? delay * wave : null,
    })),
  ).flat();
};

/** Where spirals come from: above the field. */
const SPIRAL_START: Point = { x: 0, y: 600 };
/** Frames a second for which the spirals' angles are made. */
const FRAME_RATE = 60;

/** Spirals around one point. Each is turned by as far as the previous one has flown meanwhile. */
export const spirals: Pattern = ({ first, count, delay }) => {
  const { caster, target, skill } = first;
  if (delay <= 0 || count <= 1 || !target) return [];
  const { distance, speed } = skill.data!;
  const endLocation = target.getHitPoint();
  const frames = Math.round((delay / FRAME_RATE) * 1000);
  let angle = MathUtils.randomFloat(0, 360);
  let radius = distance;
  return Array.from({ length: count }, (_, index) => {
    for (let frame = 1; frame < frames; frame++) {
      radius -= (FRAME_RATE / 1000) * frame * speed;
      angle -= (5 * distance) / (radius || 1);
    }
    return {
      ...first,
      index,
      target: caster.target,
      angle: angle - (360 / count) * index,
      startLocation: SPIRAL_START,
      endLocation,
      at: delay * index + FIRST,
    };
  });
};

/** Cell by cell along the monsters' ways, from the king outwards. */
export const alongPaths: Pattern = ({ first, delay }) => {
  const { caster } = first;
  if (delay <= 0) return [];
  const layers = caster.scene?.cityPathGrids ?? [];
  return layers.flatMap((cells, layer) =>
    cells.map(({ x, y }) => ({
      ...first,
      index: null,
      target: caster.target,
      startLocation: { x, y },
      at: delay * layer + FIRST,
    })),
  );
};

/** Degrees between two shots of a fan, and the most that a fan of many opens. */
const FAN_STEP = 15;
const WIDEST_FAN = 120;

/** Shots side by side. The aim lies half a step off the middle. */
export const fan: Pattern = ({ first, delay }) => {
  const { attackNum } = first.skill.data!;
  if (attackNum <= 1) return [{ ...first, at: null }];
  const step = attackNum < 9 ? FAN_STEP : WIDEST_FAN / attackNum;
  return Array.from({ length: attackNum }, (_, index) => ({
    ...first,
    index,
    target: first.caster.target,
    angle: first.angle + step * (index - attackNum / 2),
    at: delay > 0 ? delay * index + FIRST : null,
  }));
};
