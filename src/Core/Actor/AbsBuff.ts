import { device } from '#engine/Device/Device';
import { AbsObject } from '../Base/AbsObject';
import { isOver } from '../Utils/isOver';
import type { AbsActor } from './AbsActor';
import { BuffEvent } from './BuffEvent';

/** Something that lasts for a while on an actor. Its controller starts it, steps it and takes it away. */
export abstract class AbsBuff<Actor extends AbsActor = AbsActor> extends AbsObject {
  /** The device's milliseconds; the oldest of a kind goes first. */
  readonly createTime = device.nature.now();
  /** The holder; none before a controller has taken the buff. */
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

  /** Calls `onTigger` each time so many seconds have passed; 0 never. */
  setTiggerTime(seconds: number): void {
    this.period = seconds;
    this.countdown = seconds;
  }

  start(): void {
    if (this._isRunning || !this.actor) return;
    this.left = this.total;
    this._isRunning = true;
    this.onStart();
    // What it does first may kill its holder, and end it with that.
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
  /** On every end. */
  protected onStop(): void {}
  /** Only when its time has run out, before `onStop`. */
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
