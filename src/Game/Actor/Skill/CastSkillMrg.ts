/*
 * Asks the pattern of a skill's kind for shot requests and starts them on the spot or from a
 * timeline. Both ways meet in delayCast, which checks caster and target, sets the caster's target
 * and has createSkill build the shot and add it to the scene. Open timelines are kept between
 * calls: delayed shots appear only while update is being called, and destroying the object
 * destroys the timelines that hold them.
 */
import { AbsObject } from '#core/Base/AbsObject';
import { SoundMrg } from '#core/Manager/SoundMrg';
import type { TimeFrameItem } from '#core/Timer/Item/TimeFrameItem';
import { TimeFrame } from '#core/Timer/TimeFrame';
import { MathUtils } from '#core/Utils/MathUtils';
import { reportError } from '#engine/Base/reportError';
import type { SkillInfo } from '../../Info/SkillInfo';
import { SyncMrg } from '../../Manager/SyncMrg';
import { SyncType } from '../../Protocol/BattleSync';
import type { Point } from '../../Scene/BattleWorld';
import type { BattleActor } from '../BattleActor';
import type { AbsSkill } from './AbsSkill';
import { type Cast, ringOrBurst, type ShotRequest } from './castPatterns';
import type { SkillHurters } from './SkillHurters';
import { kindOf } from './skillKinds';

/** `SkillData.attackType` of casts that spread over the circle. */
const RINGS = [2, 15];

/** Turns the cast of a skill into its shots, at once or one after the other. */
export class CastSkillMrg extends AbsObject {
  private timelines: TimeFrame[] = [];

  cast(
    skill: SkillInfo,
    caster: BattleActor,
    target: BattleActor | null = null,
    hurters: SkillHurters | null = null,
    location: Point | null = null,
  ): void {
    // A fallen caster leaves before the cooldown starts; past this point the skill cools down even
    // if no shot comes of it.
    if (caster.isFallen) return;
    const plan = planOf(skill, caster, target, hurters, location);
    const pattern = kindOf(skill)?.pattern ?? ringOrBurst;
    const timeline = new TimeFrame();
    for (const { at, ...request } of pattern(plan)) {
      if (at === null) this.delayCast(request);
      else timeline.addEvent(at, '', this.onTime, this, request);
    }
    timeline.start();
    if (!timeline.isFinished) this.timelines.push(timeline);
    tellCast(plan.first);
    skill.caset();
    skill.cooldown();
  }

  /** The timelines follow the server's clock, and each starts one shot in a frame at most. */
  update(): void {
    if (this.timelines.length === 0) return;
    // A cast made while this loop runs appends to the same array and is reached too; finished
    // timelines are dropped only after the loop.
    for (const timeline of this.timelines) timeline.update();
    if (this.timelines.some(isFinished)) this.timelines = this.timelines.filter(item => !isFinished(item));
  }

  private onTime({ data }: TimeFrameItem): void {
    this.delayCast(data);
  }

  private delayCast(request: ShotRequest): void {
    const { skill, caster, target, index } = request;
    const row = skill.data!;
    // Tested when the shot is due, because the caster may have fallen since the cast.
    if (caster.isFallen || (row.lockType !== 0 && !target)) return;
    // A shot copies its target from the caster in its onInit, so this has to be set before
    // createSkill. If the search finds nobody, the old target stays.
    if (target?.isValid && row.targetType !== 0) {
      caster.target = this.needsNewTarget(request)
        ? (caster.scene?.getTargetBySkill(caster, skill) ?? target)
        : target;
    }
    const shot = this.createSkill(request);
    if (!shot) return;
    if (request.hurters) shot.hurters = request.hurters;
    if (row.audio && index === 0 && !SoundMrg.haveAudio(row.audio)) SoundMrg.playAudio(row.audio);
  }

  /** In a burst at random targets, each further shot chooses a new one. */
  private needsNewTarget({ skill, index }: ShotRequest): boolean {
    const { lockType, targetType } = skill.data!;
    return index !== 0 && lockType === 1 && targetType === 2 && !kindOf(skill)?.keepsTarget;
  }

  private createSkill(request: ShotRequest): AbsSkill | null {
    // An error costs only this shot: the remaining requests and the cooldown still go on.
    try {
      const shot = kindOf(request.skill)?.shot.create(request);
      if (!shot) return null;
      if (shot.isValid) request.caster.scene?.addEffect(shot);
      else shot.destroy();
      // Adding a shot to the scene can end it, as when it calls giveUp, so its validity is read a
      // second time.
      return shot.isValid ? shot : null;
    } catch (error) {
      reportError(error);
      return null;
    }
  }

  protected override onDestroy(): void {
    for (const timeline of this.timelines) timeline.destroy();
    this.timelines = [];
    super.onDestroy();
  }
}

/** Tells the partner, whose client lays out the same pattern. What a puppet casts is known there already. */
function tellCast({ caster, skill, target, angle }: ShotRequest): void {
  if (!caster.isAi) return;
  const { x, y } = caster.entity;
  const data = { id: skill.data!.id, aid: caster.id, tid: target?.id ?? '', angle, x, y };
  SyncMrg.ins.addSync(SyncType.CastSkill, data);
}

function isFinished(timeline: TimeFrame): boolean {
  return timeline.isFinished;
}

function planOf(
  skill: SkillInfo,
  caster: BattleActor,
  target: BattleActor | null,
  hurters: SkillHurters | null,
  location: Point | null,
): Cast {
  const { attackType, attackNum, attackDelay } = skill.data!;
  const isRing = RINGS.includes(attackType) && attackNum > 1;
  // The angle points at a living target, and an aim of 0 counts as one. Otherwise it is one step
  // of the circle: 90 for an attackNum of 4, 360 for 0. A time scale of 2 turns a delay of 0.4
  // into 0.2.
  return {
    first: {
      index: 0,
      skill,
      caster,
      target,
      hurters,
      angle: aimOf(caster, target) ?? 360 / Math.max(1, attackNum),
      startLocation: location,
      endLocation: null,
    },
    count: isRing ? attackNum : 1,
    delay: attackDelay / (caster.scene?.timeScale ?? 1),
  };
}

/** Degrees from the caster to a living target. */
function aimOf({ entity }: BattleActor, target: BattleActor | null): number | null {
  if (!target || target.isDie) return null;
  const { x, y } = target.entity;
  // From (100, 100) to (200, 200) this gives 45, and to (100, 0) it gives -90.
  return Math.atan2(y - entity.y, x - entity.x) * MathUtils.Rad2Deg;
}
