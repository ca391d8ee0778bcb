import { AbsAction } from '#core/Actor/AbsAction';
import { ActionType } from '#core/Actor/ActionType';
import { ActorStatus } from '#core/Actor/ActorStatus';
import type { BattleActor } from '../BattleActor';
import { Flight } from './Flight';

type Throw = [direction: number, distance: number, height: number, speed: number];

/** Pixels for one of the skill's units of height. */
const HEIGHT = 4;

/** Knocks the unit up and back. */
export class DiaupAct extends AbsAction<BattleActor, Throw> {
  override readonly type = ActionType.Block;
  protected override readonly status = ActorStatus.Repel;

  private readonly flight = new Flight(this.actor);
  private speed = 0;

  protected override onStart([direction, distance, height, speed]: Throw): boolean {
    if (distance <= 0 || speed <= 0) return false;
    this.speed = speed;
    this.flight.start(direction, distance, HEIGHT * height, speed);
    this.actor.playAnim('idea');
    return true;
  }

  /** The last, incomplete step is left out. */
  protected override onUpdate(dt: number): void {
    if (this.flight.distance > this.speed * dt) this.flight.update(dt);
    else this.finish();
  }

  protected override onStop(): void {
    this.flight.land();
  }
}
