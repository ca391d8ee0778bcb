/*
 * Sets up a castle unit with its own stats, camp and model, and switches it between guarding and
 * attacking by replacing its current action.
 */
import { ActorType } from '#core/Actor/ActorType';
import { CastleAttackAct } from './Action/Castle/CastleAttackAct';
import { GuardAct } from './Action/Castle/GuardAct';
import { CastleActor } from './CastleActor';

/** Stands at its post and chases every bandit that comes near. */
export class SoldierActor extends CastleActor {
  override readonly type = ActorType.Soldier;
  override speed = 80;
  protected override _hp = 10_000_000;
  protected override _atk = 40;

  protected override onInit(): void {
    super.onInit();
    this.camp = 1;
    this.loadModel('Prefab/Soldier/圣剑士');
  }

  override guard(): void {
    // The current action is stopped first, so that guarding takes its place.
    this.stopAction();
    this.act(GuardAct);
  }

  override attack(): void {
    this.stopAction();
    this.act(CastleAttackAct);
  }
}
