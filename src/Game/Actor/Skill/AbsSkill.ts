import { ActorStatus } from '#core/Actor/ActorStatus';
import { ActorType } from '#core/Actor/ActorType';
import { Logger } from '#core/Base/Logger';
import { isOver } from '#core/Utils/isOver';
import { MathUtils } from '#core/Utils/MathUtils';
import { device } from '#engine/Device/Device';
import { ParticleSystem } from '#engine/Motion/ParticleSystem';
import type { Skeleton } from '#engine/Motion/Skeleton';
import { tween } from '#engine/Motion/Tween';
import { Node } from '#engine/Scene/Node';
import { SkillType } from '../../Config/Ids/SkillType';
import type { SkillData } from '../../Config/Item/SkillData';
import { isForOwnSide } from '../../Config/Item/skillTarget';
import { SkillCfg } from '../../Config/SkillCfg';
import { SkillInfo } from '../../Info/SkillInfo';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { SyncMrg } from '../../Manager/SyncMrg';
import { BattleEvent } from '../../Scene/BattleEvent';
import type { Point } from '../../Scene/BattleWorld';
import { BattleUtils } from '../../Utils/BattleUtils';
import { AbsGameActor } from '../AbsGameActor';
import type { BattleActor } from '../BattleActor';
import type { ShotRequest } from './castPatterns';
import { CollideType, type Found, findHit } from './hitTests';
import { isInstant } from './isInstant';
import { recoverByAttr } from './recoverByAttr';
import type { SkillHurters } from './SkillHurters';
import { addSelfBuff, addTargetBuffs, removeTargetBuffs } from './skillBuffs';

const FOLDER = 'Prefab/Skill/';
const ANIMATION = 'animation';

/** `SkillData.attackType` that casts the next stage with the first. */
const WITH_NEXT = 3;
const FADE_OUT = 0.5;
/** Units at the very edge are left to the exact test. */
const ROUNDING = 1e-3;

/** `SkillData.stageTrigger`. */
enum Trigger {
  End = 1,
  Begin = 2,
}

/** `SkillData.effectType`: what a tick does. Clones and souls have no effect. */
enum SkillEffect {
  Clone = 1,
  RemoveBuff = 2,
  Recover = 3,
  SoulOut = 4,
}

/** `SkillData.zindex`. */
enum Depth {
  Top = 0,
  Bottom = 1,
  AboveTarget = 2,
  BelowTarget = 3,
  ByTarget = 4,
  ByHeight = 5,
}

/**
 * One shot of a cast skill: a projectile, a beam, an area, a blade.
 *
 * Its kind (see `skillKinds`) places it in `init` and moves it in `onUpdate`. Its effect on units is handled here: each
 * tick finds the units that are hit, and each hit deals damage, buffs and knock-backs. Only the client that simulates
 * the caster does this; on the other one the shot is only shown.
 */
export abstract class AbsSkill extends AbsGameActor {
  override readonly type = ActorType.Skill;

  /** The units that it must not hit again; without it, each tick can hit all of them. */
  hurters: SkillHurters | null = null;

  readonly caster: BattleActor;
  protected readonly info: SkillInfo;
  readonly row: SkillData;
  /** Degrees, from the cast's pattern. */
  angle: number;
  protected readonly startLocation: Point | null;
  protected readonly endLocation: Point | null;
  /** The model to show if its row names none. */
  protected readonly ownModel: string = '';
  /** Whether it ends if the model is missing, since it cannot move or strike without one. */
  protected readonly needsModel: boolean = false;

  /** Where the caster stood. */
  protected readonly casterPoint: Point;
  /** Seconds that are left; 0 for no limit. */
  protected skillTime: number;
  protected interval: number;
  protected intervalCount: number;

  /** The direction in which it flies, with a length of 1, and the remaining distance. */
  protected directionX = 0;
  protected directionY = 0;
  protected distance = 0;

  private isEnding = false;
  private isScripted = false;
  private particles: ParticleSystem | null = null;

  constructor({ caster, skill, angle, startLocation, endLocation }: ShotRequest) {
    super();
    this.caster = caster;
    this.info = skill;
    this.row = skill.data!;
    this.angle = angle;
    this.startLocation = startLocation;
    this.endLocation = endLocation;
    this.casterPoint = caster.entity.position;
    this.skillTime = this.row.time;
    this.interval = this.row.interval;
    this.intervalCount = this.row.intervalNum || Math.floor(this.row.time / this.row.interval) || 0;
  }

  protected override onInit(): void {
    const { caster, info, row } = this;
    this.camp = caster.camp;
    this.target = caster.target;
    this.init();
    if (!this.isValid) return;
    this.initSkillDepth();
    this.loadSkillModel();
    // Some kinds only find out when their model is loaded that there is nobody to aim at.
    if (!this.isValid) return;
    addSelfBuff(caster, info);
    if (caster.type !== ActorType.Monster) {
      Logger.debug(caster.info.name, 'skill=>', row.id, row.name, row.audio);
    }
    if (caster.isAi && info.nextStageSkills && row.attackType === WITH_NEXT) {
      caster.attack(this.target, SkillInfo.create(info.nextStageSkills));
    }
    if (row.stageTrigger === Trigger.Begin) this.doNext();
  }

  /** Places the shot. A kind that finds nothing to aim at calls `giveUp`. */
  protected init(): void {}

  /** Removes the shot without any effect. */
  protected giveUp(): void {
    this.setStatus(ActorStatus.Recycle);
  }

  /** Whether this client decides what the shot does. */
  protected get isAi(): boolean {
    return this.caster.isAi;
  }

  get team(): number {
    return this.caster.team;
  }

  // Look

  protected initSkillDepth(): void {
    const { entity } = this;
    const caster = this.caster.entity;
    const target = this.target?.entity;
    const beside = target ?? caster;
    switch (this.row.zindex) {
      case -1:
      case Depth.Top:
        entity.zIndex = Node.MAX_Z - 10;
        break;
      case Depth.Bottom:
        entity.zIndex = Node.MIN_Z;
        break;
      case Depth.AboveTarget:
        entity.zIndex = beside.zIndex + 1;
        break;
      case Depth.BelowTarget:
        entity.zIndex = beside.zIndex - 1;
        break;
      case Depth.ByTarget:
        entity.zIndex = caster.zIndex + (target && target.y < caster.y ? -1 : 1);
        break;
      case Depth.ByHeight:
        entity.zIndex = MathUtils.getZIndex(entity.y);
    }
  }

  protected loadSkillModel(): void {
    const path = this.row.model ? FOLDER + this.row.model : this.ownModel;
    if (path) this.loadModel(path);
    else this.onModelMissing();
  }

  protected override onModelMissing(): void {
    if (this.needsModel) this.giveUp();
  }

  protected override initAnimator(skeleton: Skeleton | null): void {
    super.initAnimator(skeleton);
    this.playAnim(ANIMATION, -1, true);
  }

  /** A model of particles alone lives until they have faded. */
  protected override onInitModel(model: Node): void {
    super.onInitModel(model);
    const particles = this.animator ? null : model.getComponent(ParticleSystem);
    this.particles = particles;
    if (!particles) return;
    particles.duration = this.row.time;
    this.skillTime = this.row.time + 2.5 * particles.life;
  }

  override pause(): void {
    super.pause();
    this.particles?.pause();
  }

  override resume(): void {
    super.resume();
    this.particles?.resume();
  }

  // Flight

  protected placeAt({ x, y }: Point): void {
    this.setPosition(x, y);
  }

  /** Looks for a new target, as the caster would for this skill. */
  protected findTarget(): BattleActor | null {
    const { caster, info } = this;
    this.target = caster.scene?.getTargetBySkill(caster, info) ?? null;
    return this.target;
  }

  /** The target, or another one if it has left. */
  protected takeTarget(): BattleActor | null {
    return this.target?.isValid ? this.target : this.findTarget();
  }

  /** Heads for a point. */
  protected aimAt({ x, y }: Point): void {
    const { entity } = this;
    const distance = MathUtils.distance2(entity.x, entity.y, x, y);
    this.distance = distance;
    this.directionX = distance > 0 ? (x - entity.x) / distance : 0;
    this.directionY = distance > 0 ? (y - entity.y) / distance : 0;
  }

  /** Heads in a direction in degrees, for a distance. */
  protected aimAlong(degrees: number, distance: number): void {
    this.distance = distance;
    this.directionX = Math.cos(degrees * MathUtils.Deg2Rad);
    this.directionY = Math.sin(degrees * MathUtils.Deg2Rad);
  }

  /** Turns the picture, which points up, in the direction of the flight. */
  protected face(): void {
    this.entity.rotation = Math.atan2(this.directionY, this.directionX) * MathUtils.Rad2Deg - 90;
  }

  protected fly(step: number): void {
    const { entity } = this;
    this.distance -= step;
    entity.setPosition(entity.x + step * this.directionX, entity.y + step * this.directionY);
  }

  // Life

  /** Whether it still moves and strikes; not while it fades out. */
  protected get isLive(): boolean {
    return !this.isEnding && this.isValid;
  }

  /** Ticks at its interval until its time is over. Kinds that fly replace this or add to it. */
  protected override onUpdate(dt: number): void {
    if (!this.isLive) return;
    const { row } = this;
    if (row.zindex === Depth.ByHeight) this.entity.zIndex = MathUtils.getZIndex(this.entity.y);
    if (isInstant(row)) {
      this.strike();
      return;
    }
    if (this.isTickDue(dt)) this.dealWith();
    this.countLife(dt);
  }

  /** Counts the interval; true each time it is over. */
  protected isTickDue(dt: number): boolean {
    const { row } = this;
    if (row.interval <= 0 || this.intervalCount <= 0) return false;
    this.interval -= dt;
    if (!isOver(this.interval)) return false;
    this.interval = row.interval / (this.scene?.timeScale ?? 1);
    this.intervalCount--;
    return true;
  }

  protected countLife(dt: number): void {
    if (this.skillTime === 0) return;
    this.skillTime -= dt;
    if (isOver(this.skillTime)) this.toPool();
  }

  /** Takes effect, and ends. */
  protected strike(): void {
    this.dealWith();
    this.toPool();
  }

  /** Ends the shot, once. */
  protected toPool(): void {
    if (!this.isLive) return;
    if (this.row.stageTrigger === Trigger.End) this.doNext();
    this.isEnding = true;
    if (this.row.isOpacity) {
      tween(this.entity)
        .to(FADE_OUT, { opacity: 0 })
        .call(() => this.removeSkill())
        .start();
    } else {
      this.removeSkill();
    }
  }

  protected removeSkill(): void {
    this.isEnding = true;
    this.scene?.removeEffect(this, true);
  }

  // A tick

  protected dealWith(): void {
    const { row } = this;
    // Some tick when a tween is done, and the battle may be over by then.
    if (!this.isAi || !this.scene) return;
    if (row.script) this.isScripted = BattleUtils.isDrawn(row.scriptParams[0]);
    switch (row.effectType) {
      case SkillEffect.Clone:
      case SkillEffect.RemoveBuff:
      case SkillEffect.SoulOut:
        break;
      case SkillEffect.Recover:
        recoverByAttr(this.caster, row);
        break;
      default:
        this.doHurt();
    }
  }

  /** Whether the shot may touch a unit at all. */
  protected filterTarget(unit: BattleActor | null): unit is BattleActor {
    if (!unit?.isBeAttacked || unit.team !== this.caster.team) return false;
    return (unit.camp === this.caster.camp) === isForOwnSide(this.row) && !this.hurters?.has(unit.objId);
  }

  /** Whether a tick strikes an area, and not only the target. */
  protected get isArea(): boolean {
    return this.row.targetNum > 1;
  }

  private doHurt(): void {
    const { row } = this;
    const found = this.findVictims();
    const isHarmful = row.skillRate > 0 && row.dmgType > 0;
    for (const { unit } of found.slice(0, row.targetNum)) {
      if (isHarmful) this.hurt(unit);
      else this.dealWithOther(unit);
    }
  }

  /** The target comes first, wherever it stands; an area is searched around it. */
  private findVictims(): Found[] {
    const { row, target, isArea } = this;
    const found: Found[] = [];
    // A skill that the player has dragged to its place looks for victims there.
    if (row.type !== SkillType.Pet && this.filterTarget(target)) {
      const hit = isArea ? findHit(this, target, this.entity.position) : { unit: target, distance: 0 };
      if (hit) found.push(hit);
    }
    if (row.targetNum <= 1 && found.length > 0) return found;
    const centre = target?.isValid ? target.entity.position : this.entity.position;
    const { units, count, x, y, reach } = this.scene!.standing;
    // Most units are too far away, which comparing circles shows quickly.
    const isMeasured = row.collideType === CollideType.Distance;
    const { x: fromX, y: fromY } = isMeasured ? centre : this.entity;
    const ownReach = farthestHit(row, this.reach);
    const isByDistance = isMeasured && row.targetNum > 1;
    // To find the nearest, all have to be measured; otherwise the first ones will do.
    const enough = isByDistance ? Number.POSITIVE_INFINITY : row.targetNum;
    for (let index = 0; index < count && found.length < enough; index++) {
      const far = isMeasured ? ownReach : ownReach + reach[index];
      if ((x[index] - fromX) ** 2 + (y[index] - fromY) ** 2 > far * far + ROUNDING) continue;
      const unit = units[index];
      if (unit === target || unit.type === ActorType.Pet) continue;
      const hit = this.filterTarget(unit) && findHit(this, unit, centre);
      if (hit) found.push(hit);
    }
    return isByDistance ? found.sort((a, b) => a.distance - b.distance) : found;
  }

  /** Strikes the first enemy that its outline touches. */
  protected checkCollider(): boolean {
    const { collider, entity, reach, scene } = this;
    if (!collider || !scene) return false;
    const { units, count, x, y, reach: reaches } = scene.standing;
    for (let index = 0; index < count; index++) {
      const far = reach + reaches[index];
      if ((x[index] - entity.x) ** 2 + (y[index] - entity.y) ** 2 > far * far) continue;
      const unit = units[index];
      if (unit.camp === this.camp || !unit.isBeAttacked || this.hurters?.has(unit.objId)) continue;
      if (!unit.collider?.intersects(collider)) continue;
      this.target = unit;
      this.dealWith();
      return true;
    }
    return false;
  }

  // A hit

  protected hurt(unit: BattleActor): void {
    if (unit.isDie) return;
    const { caster, row, casterPoint } = this;
    const [damage, type] = BattleUtils.calculate(caster, unit, row);
    if (caster.rid === PlayerMrg.ins.rid) this.scene?.emit(BattleEvent.Harm, caster.info, damage);
    if (SyncMrg.ins.hasPartner) {
      // Both clients apply it when it comes back.
      const { x: cx, y: cy } = casterPoint;
      unit.tellHurt(damage, { st: type, ...unit.entity.position, sk: row.id, cx, cy });
    } else {
      unit.hurt(damage, type, row.id);
    }
    this.hurters?.add(unit.objId);
    if (unit.hp > 0) this.dealWithOther(unit);
  }

  protected dealWithOther(unit: BattleActor): void {
    const { caster, info, row } = this;
    if (row.effectType === SkillEffect.RemoveBuff) removeTargetBuffs(info, unit);
    else addTargetBuffs(caster, info, unit);
    if (this.isScripted) this.dealWithScript(unit);
  }

  private dealWithScript(unit: BattleActor): void {
    const { script, scriptParams } = this.row;
    const [, distance, second, third] = scriptParams;
    const from = this.caster.entity;
    const direction = Math.atan2(unit.entity.y - from.y, unit.entity.x - from.x);
    if (script === 'repel') unit.repel(direction, distance, second);
    else if (script === 'diaup') unit.diaup(direction, distance, second, third);
  }

  // The next stage

  protected doNext(): void {
    const next = this.isAi ? this.drawNext() : null;
    if (!next) return;
    const location = next.data!.lockType === 0 ? this.entity.position : null;
    this.castNext(next, this.target, location);
  }

  /** The skill that follows, if there is one and its chance comes true. */
  protected drawNext(): SkillInfo | null {
    const id = this.info.nextStageSkills;
    const row = id ? SkillCfg.ins.getData(id) : null;
    return row && device.nature.random() <= row.castRate ? SkillInfo.create(row.id) : null;
  }

  protected castNext(skill: SkillInfo, target: BattleActor | null, location: Point | null): void {
    // When the shot begins, it is not in a scene yet.
    this.caster.scene?.cast(skill, this.caster, target, this.hurters, location);
  }
}

/** How far from its position it can hit, apart from the size of the unit. */
function farthestHit({ collideType, range }: SkillData, reach: number): number {
  if (collideType === CollideType.Distance) return range;
  return collideType === CollideType.Cells ? Number.MAX_SAFE_INTEGER : reach;
}
