/*
 * Gives the figures hit points, a followed target and the switch between actions. Setting a target
 * moves the listener for hit point changes from the old enemy to the new one, so that damage dealt
 * in `hurt` is heard by whoever aims at the victim, and a fallen one is let go. Guarding and
 * attacking do nothing here.
 */
import { AbsActor } from '#core/Actor/AbsActor';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { InfoEvent } from '#core/Info/InfoEvent';
import { ComUtils } from '#core/Utils/ComUtils';
import type { Vec2 } from '#engine/Math/Vec2';
import type { Node } from '#engine/Scene/Node';
import { CastleDieAct } from './Action/Castle/CastleDieAct';
import { PatrolAct } from './Action/Castle/PatrolAct';
import { EffectActor } from './EffectActor';
import { EffectType } from './EffectType';

const HIT_EFFECT = '蓝色受击';

/** The figures that fight for show in front of the home screen's castle. */
export abstract class CastleActor extends AbsActor {
  /** Pixels a second. */
  override speed = 40;
  /** Where a guard stands when there is nothing to do. */
  standPt: Vec2 = { x: 0, y: 0 };

  protected _hp = 100;
  protected _atk = 10;
  private hitNode: Node | null = null;
  private enemy: CastleActor | null = null;

  protected override onInit(): void {
    this.scale = 0.3;
  }

  get hp(): number {
    return this._hp;
  }

  get atk(): number {
    return this._atk;
  }

  /**
   * No hit points count as dead at once, so `hurt` ignores further hits.
   */
  override get isDie(): boolean {
    return super.isDie || this._hp <= 0;
  }

  get isBeAttacked(): boolean {
    return !this.isDie && !this.hasStatus(ActorStatus.Appear) && !this.hasStatus(ActorStatus.Hide);
  }

  // The target, which is dropped as soon as it has fallen

  override get target(): CastleActor | null {
    return super.target as CastleActor | null;
  }

  override set target(value: CastleActor | null) {
    super.target = value;
  }

  protected override onTargetChange(target: CastleActor | null): void {
    // `enemy` still holds the previous target here, which is needed to take the listener off it.
    this.enemy?.off(InfoEvent.HPChanged, this.onTargetHpChange, this);
    this.enemy = target;
    target?.on(InfoEvent.HPChanged, this.onTargetHpChange, this);
  }

  private onTargetHpChange(): void {
    if (this.enemy && this.enemy.hp <= 0) this.target = null;
  }

  // Actions

  guard(): void {}
  attack(): void {}

  patrol(): void {
    this.stopAction();
    this.act(PatrolAct);
  }

  hurt(amount: number): void {
    if (this.isDie) return;
    this._hp -= amount;
    if (this._hp <= 0) this.die();
    else this.showHit();
    // Sent after the subtraction because listeners read `hp`, and for the fatal hit too, or
    // attackers would keep a fallen target.
    this.emit(InfoEvent.HPChanged, amount);
  }

  die(): void {
    this.releaseAttachments();
    this.stopAction();
    this.act(CastleDieAct);
  }

  private showHit(): void {
    // The effect is bound to the figure, so the world position of the hit node is converted to
    // local coordinates. Without that node it plays at the origin.
    const { x, y } = this.hitNode ? this.entity.toLocal(this.hitNode.toWorld()) : { x: 0, y: 0 };
    EffectActor.get(HIT_EFFECT, EffectType.Hit).init(this, { bind: true, x, y });
  }

  protected override onInitModel(model: Node): void {
    this.hitNode = ComUtils.findNode('ATTACHED_NODE:hit', model);
  }
}
