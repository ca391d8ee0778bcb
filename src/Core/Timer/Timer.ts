import { AbsObject } from '../Base/AbsObject';
import { type TimerCallback, TimerItem } from './Item/TimerItem';

/** Delayed and repeated calls, identified by callback and target: a pending call is never added twice. */
export class Timer extends AbsObject {
  /** Oldest first. Every change replaces the list, so that a running iteration is not affected. */
  private items: readonly TimerItem[] = [];

  /** Does nothing if the same call is already pending. To reschedule a call, remove it first. */
  add(callback: TimerCallback, target: unknown, delay = 0, repeat = -1, data: unknown = null): void {
    if (!this.isValid || !callback || !target) return;
    if (this.items.some(item => isCall(item, callback, target) && !item.finshed)) return;
    const item = new TimerItem();
    item.init(callback, target, delay, repeat, data);
    this.items = [...this.items, item];
  }

  /** Calls once, after the delay in seconds. */
  delayCall(callback: TimerCallback, target: unknown, delay = 0): void {
    this.add(callback, target, delay, 1);
  }

  remove(callback: TimerCallback, target: unknown): void {
    const item = this.items.findLast(item => isCall(item, callback, target));
    if (item) this.drop([item]);
  }

  removeTarget(target: unknown): void {
    this.drop(this.items.filter(item => item.target === target));
  }

  /** Runs from the newest to the oldest. Calls that are added meanwhile wait for the next update. */
  update(dt: number): void {
    if (!this.isValid) return;
    const { items } = this;
    for (let index = items.length - 1; index >= 0; index--) {
      const item = items[index];
      if (!item.isValid) continue;
      item.update(dt);
      if (item.finshed) this.drop([item]);
    }
  }

  protected override onDestroy(): void {
    this.drop(this.items);
    super.onDestroy();
  }

  private drop(dropped: readonly TimerItem[]): void {
    if (dropped.length === 0) return;
    this.items = this.items.filter(item => !dropped.includes(item));
    for (const item of dropped) item.destroy();
  }
}

function isCall(item: TimerItem, callback: TimerCallback, target: unknown): boolean {
  return item.callback === callback && item.target === target;
}
