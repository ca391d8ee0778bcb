import { ActorEvent } from '#core/Actor/ActorEvent';
import { ActorType } from '#core/Actor/ActorType';
import { seededRandom } from '#engine/Math/seededRandom';
import type { BoardCell } from '../../Scene/BoardCell';
import { LandType } from '../../Scene/LandType';
import { BattleUtils } from '../../Utils/BattleUtils';
import { MoveToAct } from './MoveToAct';

/** `MonsterData.type` of those that jump. */
const JUMPER = 2;

/** Walks from cell to cell. Without a path it goes on along the previous one, to the cell that it was heading for. */
export class MovePathAct extends MoveToAct<readonly BoardCell[] | null> {
  private path: readonly BoardCell[] | null = null;
  /** The index of the cell that it is heading for. */
  private index = 0;
  /** Where the last leap ends. The cells before it are passed over, so a leap that was cut short is made again. */
  private landing: BoardCell | null = null;

  protected override onStart(path: readonly BoardCell[] | null): boolean {
    if (path) {
      this.path = path;
      this.index = 0;
      this.landing = null;
    }
    if (this.landing && !this.isAt(this.landing)) {
      this.actor.jump(this.landing);
      return false;
    }
    this.landing = null;
    if (this.path?.length === 0) {
      this.finish();
    } else if (this.path) {
      this.actor.pathLength = (this.path.length - this.index) * BattleUtils.RowSpace;
      this.actor.playAnim('run');
      this.headFor(this.path[this.index]);
    }
    return true;
  }

  protected override onUpdate(dt: number): void {
    const { actor } = this;
    if (!this.path || !actor.active) return;
    actor.playAnim('run');
    super.onUpdate(dt);
    // The estimate may run out early, and a unit with nothing left to walk would stay there.
    actor.pathLength = this.isFinish ? 0 : Math.max(actor.pathLength - actor.speed * dt, this.wayLeft);
  }

  private get wayLeft(): number {
    return this.distance + (this.path!.length - 1 - this.index) * BattleUtils.RowSpace;
  }

  protected override next(): void {
    const path = this.path!;
    if (this.index === path.length - 1) {
      this.finish();
      return;
    }
    const reached = path[this.index++];
    this.headFor(path[this.index]);
    this.tryJump(reached);
  }

  private headFor(cell: BoardCell): void {
    const { actor } = this;
    if (actor.entity.x !== cell.x) actor.isFlip = actor.entity.x < cell.x;
    this.lookAtTower(cell);
    this.walkTo(cell.x, cell.y);
    this.enter(cell);
  }

  /** Monsters fight the living towers in their way. */
  private lookAtTower({ tower }: BoardCell): void {
    if (!tower || tower.isFallen) return;
    if (tower.type === ActorType.Card || tower.type === ActorType.Hero) this.actor.target = tower;
  }

  /** A walker counts as being on the cell that it is heading for. */
  private enter({ landType, team }: BoardCell): void {
    const { actor } = this;
    if (actor.langType !== landType) {
      const from = actor.langType;
      actor.langType = landType;
      actor.emit(ActorEvent.LangChanged, actor, from);
    }
    if (actor.team !== team) {
      actor.team = team;
      actor.emit(ActorEvent.TeamChanged, actor);
    }
  }

  /** Some monsters leap from outside the city onto a free cell in it. */
  private tryJump(from: BoardCell): void {
    const { actor, path } = this;
    if (actor.info.type !== JUMPER || from.landType !== LandType.Moat) return;
    const free: number[] = [];
    for (let index = this.index + 1; index <= path!.length - 3; index++) {
      if (path![index].landType === LandType.City && !path![index].tower) free.push(index);
    }
    if (free.length === 0) return;
    // Both devices of a co-op battle draw the same cell, since the monster has the same id on both.
    const [serial] = /\d+$/.exec(String(actor.id)) ?? [0];
    const draw = seededRandom(Number(serial) + this.index);
    this.index = free[Math.floor(draw() * free.length)];
    this.landing = path![this.index];
    actor.jump(this.landing);
  }

  private isAt({ x, y }: BoardCell): boolean {
    const { entity } = this.actor;
    return entity.x === x && entity.y === y;
  }

  protected override onFinish(): void {
    if (this.hasTarget) this.arrive();
    super.onFinish();
  }
}
