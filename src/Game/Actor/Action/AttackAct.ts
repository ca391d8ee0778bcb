import { AbsAction } from '#core/Actor/AbsAction';
import { ActionType } from '#core/Actor/ActionType';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { ActorType } from '#core/Actor/ActorType';
import type { TrackEntry } from '#engine/Motion/Skeleton';
import { SkillType } from '../../Config/Ids/SkillType';
import type { SkillInfo } from '../../Info/SkillInfo';
import type { BattleActor } from '../BattleActor';

const ANIMATION = 'attack';

/** Seconds from the beginning of the animation to the shot. */
const CAST_DELAY = 0.3;

/** Seconds that an attack takes if its animation is missing. */
const LENGTH = 0.6;

/** Turns to the target and attacks. The skill is cast during the animation, unless that is interrupted. */
export class AttackAct extends AbsAction<BattleActor, SkillInfo> {
  override readonly type = ActionType.Block;
  protected override readonly status = ActorStatus.Attack;

  private skill: SkillInfo | null = null;
  /** Kept even if the unit chooses another target meanwhile. */
  private target: BattleActor | null = null;
  private castIn = 0;
  private endIn = 0;

  protected override onStart(skill: SkillInfo): boolean {
    const { actor } = this;
    this.skill = skill;
    this.target = actor.target;
    // What a puppet casts is reported by its own client.
    this.castIn = actor.isAi ? CAST_DELAY / (actor.scene?.timeScale ?? 1) : 0;
    if (this.target) this.turnTo(this.target);
    this.endIn = isShown(actor.playAnim(ANIMATION, 1, true)) ? 0 : LENGTH;
    return true;
  }

  private turnTo(target: BattleActor): void {
    const { actor } = this;
    const isRight = actor.entity.x < target.entity.x;
    if (actor.type === ActorType.Pet) actor.isFlip = isRight;
    else if (actor.type !== ActorType.Monster) {
      const { hero } = actor;
      hero.scaleX = isRight ? -Math.abs(hero.scaleX) : Math.abs(hero.scaleX);
    }
  }

  protected override onUpdate(dt: number): void {
    if (this.castIn > 0) {
      this.castIn -= dt;
      if (this.castIn <= 0) this.startAttack();
    }
    if (this.endIn > 0) {
      this.endIn -= dt;
      if (this.endIn <= 0) this.end();
    }
  }

  private startAttack(): void {
    const { actor, skill, target } = this;
    if (!skill) return;
    actor.scene?.cast(skill, actor, target);
    if (skill.data!.type === SkillType.Once) actor.removeSkill(skill.data!.id);
  }

  override animCompleteHandler(entry: TrackEntry): void {
    if (isShown(entry)) this.end();
  }

  private end(): void {
    const { actor } = this;
    if (actor.animName !== ANIMATION || actor.isDie) this.stop();
    else this.finish();
  }

  protected override onStop(): void {
    this.target = null;
  }

  protected override onFinish(): void {
    this.actor.idle();
  }
}

/** A model without the animation reports its end in every step. */
function isShown(entry: TrackEntry | null): boolean {
  return entry !== null && entry.duration > 0;
}
