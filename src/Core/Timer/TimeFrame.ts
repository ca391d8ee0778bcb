import { AbsObject } from '../Base/AbsObject';
import { TimeMrg } from '../Manager/TimeMrg';
import { type TimeFrameCallback, TimeFrameItem } from './Item/TimeFrameItem';

/**
 * A timeline: events at fixed times after its start. It follows the server's clock, so that dropped frames do not delay
 * it. Events run in the order in which they were added, one in each update, so add them in the order of their times.
 */
export class TimeFrame extends AbsObject {
  private events: TimeFrameItem[] = [];
  private origin = 0;
  private running = false;
  private _time = -1;

  addEvent(
    time: number,
    name: string,
    callback: TimeFrameCallback | null,
    target: unknown,
    data: unknown = null,
  ): void {
    if (!this.isValid || this._time > time) return;
    const item = new TimeFrameItem();
    item.init(time, name, callback, target, data);
    this.events.push(item);
  }

  start(): void {
    this.origin = TimeMrg.serverTime;
    this.running = true;
  }

  /** Pauses; the pending events are kept. */
  stop(): void {
    this.running = false;
    this._time = -1;
  }

  update(): void {
    if (!this.isValid || !this.running || this.events.length === 0) return;
    this._time = (TimeMrg.serverTime - this.origin) / 1000;
    if (this._time >= this.events[0].time) this.events.shift()!.execute();
  }

  /** Stops and drops the pending events. */
  reset(): void {
    this.running = false;
    this._time = 0;
    const { events } = this;
    this.events = [];
    for (const item of events) item.destroy();
  }

  /** The run time in seconds. */
  get time(): number {
    return this._time;
  }

  get isFinished(): boolean {
    return this.running && this.events.length === 0;
  }

  protected override onDestroy(): void {
    this.reset();
    super.onDestroy();
  }
}
