/*
 * Holds the time, name, data and callback of one event for `TimeFrame`, which takes the item off
 * its list and executes it when its time has come. An item serves for one run, after which its
 * callback, name and time are cleared.
 */
import { runSafely } from '#engine/Base/reportError';
import { AbsObject } from '../../Base/AbsObject';

export type TimeFrameCallback = (item: TimeFrameItem) => void;

/** One event of a timeline. Without a callback it is a named pause. */
export class TimeFrameItem extends AbsObject {
  private _time = 0;
  private _name = '';
  private _data: any = null;
  private callback: TimeFrameCallback | null = null;
  private target: unknown = null;

  /** Time in seconds from the timeline's start. */
  init(
    time: number,
    name: string,
    callback: TimeFrameCallback | null,
    target: unknown,
    data: unknown = null,
  ): void {
    this._time = time;
    this._name = name;
    this.callback = callback;
    this.target = target;
    this._data = data;
  }

  get time(): number {
    return this._time;
  }

  get name(): string {
    return this._name;
  }

  get data(): any {
    return this._data;
  }

  execute(): void {
    if (this.callback && this.target) {
      // The callback receives this item, so clearing has to wait until it returns. Whoever keeps
      // the item finds its time at 0 later.
      runSafely(() => this.callback?.call(this.target, this));
      this.reset();
    }
    this._name = '';
    this._time = 0;
  }

  reset(): void {
    this.callback = null;
    this.target = null;
  }

  protected override onDestroy(): void {
    this.reset();
    super.onDestroy();
  }
}
