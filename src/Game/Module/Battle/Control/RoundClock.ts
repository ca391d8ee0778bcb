import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { say } from '#core/Utils/say';
import { pulse } from '#engine/Motion/pulse';
import type { Label } from '#engine/Widgets/Label';

/** Shows for how long something still goes on. */
export class RoundClock {
  constructor(
    private readonly time: Label,
    private readonly caption: Label,
  ) {}

  /** How many milliseconds are left until the wave begins. */
  showBegin(left: number): void {
    this.show(say('开始战斗倒计时'), left);
  }

  /** How many milliseconds are left of the battle. */
  showEnd(left: number): void {
    this.show(say('战斗结束倒计时'), left);
  }

  hide(): void {
    this.time.node.active = false;
    this.caption.node.active = false;
  }

  private show(caption: string, left: number): void {
    const { time } = this;
    const text = DateTimeUtils.formatCountdown(left);
    time.node.active = true;
    this.caption.node.active = true;
    this.caption.text = caption;
    if (text === time.text) return;
    time.text = text;
    pulse(time.node, 1.3);
  }
}
