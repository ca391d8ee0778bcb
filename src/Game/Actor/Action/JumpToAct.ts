import { AbsAction } from '#core/Actor/AbsAction';
import { ActionType } from '#core/Actor/ActionType';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { MathUtils } from '#core/Utils/MathUtils';
import type { BoardCell } from '../../Scene/BoardCell';
import type { BattleActor } from '../BattleActor';
import { EffectActor } from '../EffectActor';
import { Flight } from './Flight';

/** Pixels a second along the ground. */
const SPEED = 300;
/** Seconds of crouching before the leap. */
const WIND_UP = 0.66;
const LANDING = 'Effect-落地';

/** Leaps to a cell, and walks on from there. */
export class JumpToAct extends AbsAction<BattleActor, BoardCell> {
  override readonly type = ActionType.SameBlock;
  protected override readonly status = ActorStatus.Jump;

  private readonly flight = new Flight(this.actor);
  private cell: BoardCell | null = null;
  private delay = 0;

  protected override onStart(cell: BoardCell): boolean {
    const { x, y } = this.actor.entity;
    const distance = MathUtils.distance2(x, y, cell.x, cell.y);
    this.cell = cell;
    this.delay = WIND_UP;
    this.flight.start(Math.atan2(cell.y - y, cell.x - x), distance, 250 + 0.1 * distance, SPEED);
    this.actor.playAnim('jump');
    return true;
  }

  protected override onUpdate(dt: number): void {
    if (this.delay > 0) this.delay -= dt;
    else if (this.flight.distance > 0) this.flight.update(dt);
    else this.land(this.cell!);
  }

  private land(cell: BoardCell): void {
    this.actor.setPosition(cell.x, cell.y);
    this.actor.entity.zIndex = MathUtils.getZIndex(cell.y);
    this.finish();
  }

  protected override onStop(): void {
    this.flight.land();
  }

  protected override onFinish(): void {
    const { actor } = this;
    actor.move(null);
    const { scale, entity } = actor;
    EffectActor.get(LANDING).init(actor, { scale, zIndex: entity.zIndex + 10 });
  }
}
