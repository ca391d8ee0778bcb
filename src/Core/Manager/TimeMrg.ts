import { device } from '#engine/Device/Device';
import { GlobalEvent } from '../Base/GlobalEvent';
import { GlobalEventMrg } from '../Base/GlobalEventMrg';
import { TimeFrame } from '../Timer/TimeFrame';
import { Timer } from '../Timer/Timer';

/** The largest correction of the clock, in milliseconds, that does not count as a jump. */
const SMALL_STEP = 60_000;

/** The server's clock, and everything that is scheduled. */
export class TimeMrg {
  /** Counts the time of processed frames, in seconds. */
  static readonly timer = new Timer();
  /** The time of the latest frame, in seconds. */
  static delayTime = 0;

  private static synced = 0;
  private static syncedAt = 0;
  private static nextDay = 0;

  private static frames: TimeFrame[] = [];
  private static added: TimeFrame[] = [];
  private static recycled: TimeFrame[] = [];

  /** Milliseconds since the epoch; the device's clock until the server has told its own. */
  static get serverTime(): number {
    const now = device.nature.now();
    return TimeMrg.synced ? TimeMrg.synced + now - TimeMrg.syncedAt : now;
  }

  static upServerTime(ms: number): void {
    if (!Number.isFinite(ms)) return;
    // If a small correction crosses midnight, the new day is still announced by the next check.
    const isMidnight = TimeMrg.synced > 0 && ms >= TimeMrg.nextDay && ms - TimeMrg.serverTime < SMALL_STEP;
    TimeMrg.synced = ms;
    TimeMrg.syncedAt = device.nature.now();
    if (!isMidnight) TimeMrg.nextDay = new Date(ms).setHours(24, 0, 0, 0);
  }

  /** A timeline that runs from the next frame on, once it is started. */
  static createFrame(): TimeFrame {
    const frame = new TimeFrame();
    TimeMrg.added.push(frame);
    return frame;
  }

  /** Stops a timeline now and destroys it in the next frame. */
  static recycleFrame(frame: TimeFrame | null): void {
    if (!frame) return;
    frame.stop();
    TimeMrg.recycled.push(frame);
  }

  static update(dt: number): void {
    TimeMrg.delayTime = dt;
    TimeMrg.changeFrames();
    TimeMrg.timer.update(dt);
    for (const frame of TimeMrg.frames) frame.update();
    TimeMrg.checkNewDay();
  }

  private static changeFrames(): void {
    if (TimeMrg.recycled.length === 0 && TimeMrg.added.length === 0) return;
    for (const frame of TimeMrg.recycled) frame.destroy();
    TimeMrg.frames = [...TimeMrg.frames, ...TimeMrg.added].filter(frame => frame.isValid);
    TimeMrg.recycled = [];
    TimeMrg.added = [];
  }

  private static checkNewDay(): void {
    const now = TimeMrg.serverTime;
    if (!TimeMrg.synced || now < TimeMrg.nextDay) return;
    TimeMrg.nextDay = new Date(now).setHours(24, 0, 0, 0);
    GlobalEventMrg.emit(GlobalEvent.NewDay);
  }
}
