import { device } from '#engine/Device/Device';
import { AbsObject } from '../Base/AbsObject';
import { isOver } from '../Utils/isOver';
import type { AbsActor } from './AbsActor';
import { BuffEvent } from './BuffEvent';

/** A temporary effect on an actor. Its controller starts, updates and removes it. */
export abstract class AbsBuff<Actor extends AbsActor = AbsActor> extends AbsObject {
  /** In the device's milliseconds. The oldest buff of a kind is replaced first. */
  readonly createTime = device.nature.now();
  /** The holder; null until a controller has taken the buff. */
  actor: Actor | null = null;

  private total = 0;
  private left = 0;
  private period = 0;
  private countdown = 0;
  private _isRunning = false;

  constructor(readonly id: number) {
    super();
  }

  /** Seconds left. */
  get time(): number {
    return this.left;
  }

  get isRunning(): boolean {
    return this._isRunning;
  }

  setTime(seconds: number): void {
    this.total = seconds;
    this.left = seconds;
  }

  /** Prolongs a buff that has not started yet. */
  incTime(seconds: number): void {
    this.total += seconds;
  }

  /** Calls `onTigger` at this interval in seconds; 0 for never. */
  setTiggerTime(seconds: number): void {
    this.period = seconds;
    this.countdown = seconds;
  }

  start(): void {
    if (this._isRunning || !this.actor) return;
    this.left = this.total;
    this._isRunning = true;
    this.onStart();
    // Its first effect may kill the holder, which ends the buff.
    if (this._isRunning) this.emit(BuffEvent.Start, this);
  }

  stop(): void {
    if (!this._isRunning) return;
    this.onStop();
    this._isRunning = false;
    this.emit(BuffEvent.Stop, this);
  }

  update(dt: number): void {
    if (!this._isRunning) return;
    this.left -= dt;
    if (isOver(this.left)) {
      this.onFinish();
      this.stop();
    } else {
      this.onUpdate(dt);
      this.countPeriod(dt);
    }
  }

  private countPeriod(dt: number): void {
    if (this.period <= 0) return;
    this.countdown -= dt;
    if (!isOver(this.countdown)) return;
    this.onTigger();
    this.countdown = this.period;
  }

  // Hooks

  protected onStart(): void {}
  /** Called whenever it ends. */
  protected onStop(): void {}
  /** Called only when its time has run out, before `onStop`. */
  protected onFinish(): void {}
  protected onUpdate(_dt: number): void {}
  protected onTigger(): void {}
  /** Somebody died in the holder's battle. */
  onActorDie(_dead: AbsActor): void {}

  protected override onDestroy(): void {
    this.stop();
    this.actor = null;
    super.onDestroy();
  }
}
