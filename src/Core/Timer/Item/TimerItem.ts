import { runSafely } from '#engine/Base/reportError';
import { AbsObject } from '../../Base/AbsObject';

/** Gets the seconds since its last call, and the data it was added with. */
export type TimerCallback = (elapsed: number, data: any) => void;

/** A repeated or delayed call. Outside a `Timer` it has to be updated by hand. */
export class TimerItem extends AbsObject {
  private _callback: TimerCallback | null = null;
  private _target: unknown = null;
  private _delay = 0;
  private _repeat = 0;
  private _time = 0;
  private data: unknown = null;

  /** The delay is in seconds, 0 for every update; `repeat` is the number of calls, -1 for no limit. */
  init(callback: TimerCallback, target: unknown, delay = 0, repeat = -1, data: unknown = null): void {
    this._callback = callback;
    this._target = target;
    this._delay = delay;
    this._repeat = repeat;
    this._time = 0;
    this.data = data;
  }

  /** Makes one call at most: time beyond the delay is kept for the next updates. */
  update(dt: number): void {
    if (!this.isValid || this.finshed) return;
    this._time += dt;
    if (this._time < this._delay) return;
    if (this._repeat > 0) this._repeat--;
    runSafely(() => this._callback?.call(this._target, this._time, this.data));
    this._time = this._delay > 0 ? this._time - this._delay : 0;
  }

  reset(): void {
    this._callback = null;
    this._target = null;
  }

  get finshed(): boolean {
    return this._repeat === 0;
  }

  get time(): number {
    return this._time;
  }

  get target(): unknown {
    return this._target;
  }

  get callback(): TimerCallback | null {
    return this._callback;
  }

  get delay(): number {
    return this._delay;
  }

  get repeat(): number {
    return this._repeat;
  }

  protected override onDestroy(): void {
    this.reset();
    super.onDestroy();
  }
}
