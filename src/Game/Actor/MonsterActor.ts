import { ActorStatus } from '#core/Actor/ActorStatus';
import { ActorType } from '#core/Actor/ActorType';
import { PoolMrg } from '#core/Manager/PoolMrg';
import { MathUtils } from '#core/Utils/MathUtils';
import { stopTweens, tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import type { ChapterData } from '../Config/Item/ChapterData';
import type { SkillData } from '../Config/Item/SkillData';
import type { MonsterInfo } from '../Info/MonsterInfo';
import type { BoardCell } from '../Scene/BoardCell';
import { Camp } from '../Scene/Camp';
import { BattleActor } from './BattleActor';

/** `MonsterData.type` of those that fly. */
const FLYING = 3;
/** Drawn above all units that walk. */
const ABOVE = 10000;
/** Pixels that are added to a monster's reach. */
const LENIENCE = 10;
/** `SkillData.kind` of what reaches everywhere. */
const EVERYWHERE = 0;
const FADE_IN = 1;

/** `MonsterData.kind` of ordinary monsters. */
const ORDINARY = 0;
/** How many pixels an ordinary monster may stray from its path, horizontally and vertically. */
const SCATTER = { x: 20, y: 12 };

/** Walks its path to the king and fights the towers that stand on it. */
export class MonsterActor extends BattleActor {
  override readonly type = ActorType.Monster;

  /** Where its way ends. */
  private goal: BoardCell | null = null;
  private number = 0;

  constructor(rid: number, info: MonsterInfo) {
    super(rid, info);
  }

  protected override onInit(): void {
    super.onInit();
    this.poolKey = MonsterActor.poolKeyOf(this.info.id);
    this.team = 0;
    this.camp = Camp.Enemy;
    if (this.info.type === FLYING) this.zIdxOffset = ABOVE;
  }

  protected override onInitModel(model: Node): void {
    super.onInitModel(model);
    this.scatter();
  }

  /** Joins a battle as the monster with this number. */
  joinCrowd(number: number): void {
    this.number = number;
    this.scatter();
  }

  /** All monsters follow the same path. Small offsets make them look like a crowd, and not like one long animal. */
  private scatter(): void {
    const { model, number } = this;
    const { kind, scale } = this.info;
    if (kind !== ORDINARY || !model) return;
    model.x = (SCATTER.x / scale) * evenly(number, 0.618);
    model.y = (SCATTER.y / scale) * evenly(number, 0.755);
  }

  buildChapterBuffs({ monsterBuffs }: ChapterData): void {
    this.addBuffList(monsterBuffs);
  }

  /** Fades in, and cannot be hit until then. */
  appear(): void {
    this.entity.opacity = 0;
    this.setStatus(ActorStatus.Appear);
    this.updateShadow();
    tween(this.entity)
      .to(FADE_IN, { opacity: 255 })
      .call(() => this.removeStatus(ActorStatus.Appear))
      .start();
  }

  static poolKeyOf(id: number): string {
    return `monster${id}`;
  }

  override reset(): void {
    super.reset();
    this.isAi = true;
    this.langType = 0;
    this.pathLength = MathUtils.MaxLongInt;
    this.goal = null;
    this.upActorId();
    this.entity.opacity = 255;
    this.entity.scale = this.info.scale;
  }

  override move(path: readonly BoardCell[] | null): void {
    if (path) this.goal = path.at(-1) ?? null;
    super.move(path);
  }

  /** The wave is over for it, whether it is alive or not. */
  override stopBattle(): void {
    if (!this.isBattled) return;
    this.isBattled = false;
    this.target = null;
    this.stopAction();
    this.idle();
  }

  protected override onUpdate(dt: number): void {
    if (this.isDie || this.hasStatus(ActorStatus.Jump)) return;
    super.onUpdate(dt);
    // A monster that is being knocked back cannot act yet.
    if (!this.hasStatus(ActorStatus.Repel)) this.decide();
  }

  /** A partner's monster also finds its way by itself; only its attacks are reported. */
  private decide(): void {
    const { target } = this;
    if (!target?.isBeAttacked) {
      this.walkOn();
      return;
    }
    if (this.hasStatus(ActorStatus.Attack)) return;
    const skill = this.getSkill();
    if (!skill) return;
    if (!this.reaches(target, skill.data!)) this.walkOn();
    else if (skill.isCooldowning || !this.isAi) this.wait();
    else this.attack(target, skill);
  }

  private reaches(target: BattleActor, { kind, range }: SkillData): boolean {
    return kind === EVERYWHERE || this.isNear(target, range + LENIENCE);
  }

  private walkOn(): void {
    if (!this.hasWay) this.wait();
    else if (!this.hasStatus(ActorStatus.Move)) this.move(null);
  }

  /** A monster that is knocked back from the end of its path has to walk the last part again. */
  private get hasWay(): boolean {
    const { pathLength, goal, entity } = this;
    return pathLength > 0 || (goal !== null && (goal.x !== entity.x || goal.y !== entity.y));
  }

  private wait(): void {
    if (!this.hasStatus(ActorStatus.Idle)) this.idle();
  }

  /** Whoever takes it out of the pool has to reset it. */
  protected override onRemoveToScene(): void {
    stopTweens(this.entity);
    this.buffCtrl.clearBuffs();
    this.active = true;
    PoolMrg.put(this.poolKey, this);
  }
}

/** From -1 to 1: successive numbers are far apart, and all of them are spread evenly. */
function evenly(number: number, step: number): number {
  return 2 * ((number * step) % 1) - 1;
}
