import { TimeMrg } from '#core/Manager/TimeMrg';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { pulse } from '#engine/Motion/pulse';
import type { Label } from '#engine/Widgets/Label';

const PULSE_TIME = 0.1;
const PULSE_SCALE = 1.3;

/** The clock of a wave. It counts until when players may get ready, and in the last wave what is left of its time. */
export class RoundClock {
  /** Milliseconds that are left of the wave; 0 for one without a limit. */
  battleTime = 0;
  /** In the server's milliseconds. */
  readyUntil = 0;

  constructor(
    private readonly time: Label,
    private readonly caption: Label,
  ) {}

  show(isShown: boolean): void {
    this.time.node.active = isShown;
    this.caption.node.active = isShown;
    if (!isShown) return;
    this.caption.text = this.battleTime > 0 ? '战斗结束倒计时' : '开始战斗倒计时';
    if (this.battleTime > 0) this.time.text = DateTimeUtils.formatCountdown(this.battleTime);
  }

  /** Counts down the wave that is being fought. True when its time has just run out. */
  spend(dt: number): boolean {
    if (this.battleTime <= 0) return false;
    this.battleTime -= 1000 * dt;
    this.display(this.battleTime);
    return this.battleTime <= 0;
  }

  /** Shows how long players may still get ready. False when they may not any more. */
  showReadyTime(): boolean {
    const left = this.readyUntil - TimeMrg.serverTime;
    if (left <= 0) return false;
    this.time.node.active = true;
    this.caption.node.active = true;
    this.display(left);
    return true;
  }

  private display(left: number): void {
    const text = DateTimeUtils.formatCountdown(left);
    const { time } = this;
    if (text === time.text) return;
    time.text = text;
    pulse(time.node, PULSE_SCALE, PULSE_TIME);
  }
}
