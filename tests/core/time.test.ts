/*
 * Tests the frame timer, the clock that follows the server, the event of a new day and the
 * timelines. The timer is driven by the seconds handed to update(), whereas clock, days and
 * timelines go by the time of the device, which the tests move by hand. Caller logs what reaches
 * it, including calls that add or remove timers while an update is under way.
 */
import { beforeEach, expect, test } from 'vitest';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { Timer } from '#core/Timer/Timer';
import { type Headless, installHeadless } from '#kit/headless';

/** Notes what is called, and when. */
class Caller {
  readonly calls: string[] = [];
  constructor(private readonly timer?: Timer) {}
  a(elapsed: number, data?: unknown): void {
    this.calls.push(`a ${elapsed.toFixed(1)}${data ? ` ${data}` : ''}`);
  }
  b(): void {
    this.calls.push('b');
  }
  fails(): void {
    throw new Error('a broken timer');
  }
  again(): void {
    this.calls.push('again');
    // Adds itself again from within its own call, which works only if a finished call has already
    // made room.
    this.timer!.delayCall(this.again, this);
  }
  removesA(): void {
    this.timer!.remove(this.a, this);
  }
}

let device: Headless;
let timer: Timer;
let caller: Caller;

beforeEach(() => {
  device = installHeadless();
  timer = new Timer();
  caller = new Caller(timer);
});

const run = (...frames: number[]) => {
  for (const dt of frames) timer.update(dt);
  return caller.calls.splice(0);
};

test('timers fire once an update and make up for what they miss', () => {
  timer.add(caller.a, caller, 1);
  expect(run(0.3, 0.3, 0.3)).toEqual([]);
  // The call gets the whole time since it was last due. Of 1.2 s one second is used and 0.2 s is
  // kept, so the next call comes after 0.9 s more, with 1.1.
  expect(run(0.3)).toEqual(['a 1.2']);
  expect(run(0.3, 0.3)).toEqual([]);
  expect(run(0.3)).toEqual(['a 1.1']);
  // 0.1 s was left, so 2.6 s have gathered, yet there is one call only. The remaining 1.6 s are
  // enough for another in the next update.
  expect(run(2.5)).toEqual(['a 2.6']);
  expect(run(0.01, 0.01)).toEqual(['a 1.6']);
});

test('a pending call stays as it was added; a finished one makes room', () => {
  timer.add(caller.a, caller, 0, 2, 'first');
  // The same callback and target are still pending, so interval, count and data of this second
  // call are ignored.
  timer.add(caller.a, caller, 5, -1, 'second');
  expect(run(0.1, 0.2, 0.3)).toEqual(['a 0.1 first', 'a 0.2 first']);
  timer.delayCall(caller.again, caller);
  expect(run(0.1, 0.1, 0.1)).toEqual(['again', 'again', 'again']);
  timer.add(caller.a, null);
  expect(run(0.1)).toEqual(['again']);
});

test('the newest timer comes first, and changes on the way disturb none', () => {
  timer.add(caller.a, caller);
  timer.add(caller.b, caller);
  timer.delayCall(caller.removesA, caller);
  // removesA was added last and runs first, so "a" is gone before its turn in the same update.
  expect(run(0.1)).toEqual(['b']);

  timer.add(caller.fails, caller);
  // The failing timer is the newest and runs before "b", which is called all the same.
  expect(run(0.1)).toEqual(['b']);
  expect(device.takeErrors()).toEqual(['a broken timer']);

  timer.removeTarget(caller);
  expect(run(0.1)).toEqual([]);
});

test('the clock follows the server, and refuses what is no time', () => {
  TimeMrg.upServerTime(1_000_000);
  device.now += 5000;
  // Ignored; otherwise the clock would become NaN.
  TimeMrg.upServerTime(undefined as never);
  expect(TimeMrg.serverTime).toBe(1_005_000);
});

test('a new day is told once, in the first frame past midnight', () => {
  let days = 0;
  const onDay = () => days++;
  GlobalEventMrg.on(GlobalEvent.NewDay, onDay);
  const daysAfter = (ms: number) => {
    days = 0;
    device.now += ms;
    // Three frames, to show that the event does not repeat in the next ones.
    for (let frame = 0; frame < 3; frame++) TimeMrg.update(0.016);
    return days;
  };
  TimeMrg.upServerTime(new Date(2023, 11, 31, 23, 59, 59).getTime());
  expect(daysAfter(500)).toBe(0);
  // The two halves of a second reach midnight exactly, which already belongs to the new day.
  expect(daysAfter(500)).toBe(1);
  expect(daysAfter(23 * 3_600_000)).toBe(0);
  // A device that slept for several days gets only one event.
  expect(daysAfter(70 * 3_600_000)).toBe(1);
  // The server can pass midnight first.
  TimeMrg.upServerTime(new Date(2024, 0, 9, 23, 59, 59).getTime());
  TimeMrg.upServerTime(new Date(2024, 0, 10).getTime());
  expect(daysAfter(0)).toBe(1);
  // A correction of the clock does not count as a new day.
  TimeMrg.upServerTime(TimeMrg.serverTime + 86_400_000);
  expect(daysAfter(0)).toBe(0);
  // The bus is shared, so the listener would outlive this test.
  GlobalEventMrg.off(GlobalEvent.NewDay, onDay);
});

test('a timeline runs one due event a frame, on the clock', () => {
  const ran: string[] = [];
  const note = (item: { name: string; data: unknown }) => ran.push(`${item.name} ${item.data}`);
  const frame = TimeMrg.createFrame();
  frame.addEvent(0.3, 'cast', note, device, 1);
  frame.addEvent(0.3, 'pause', null, null);
  frame.addEvent(0.3, 'cast', note, device, 2);
  frame.start();
  const ranAfter = (ms: number) => {
    device.now += ms;
    TimeMrg.update(0.016);
    return ran.splice(0);
  };
  expect(ranAfter(200)).toEqual([]);
  // 0.2 s have passed, so an event for 0.1 s is never run.
  frame.addEvent(0.1, 'too late', note, device);
  // At 1.1 s all three events are due, but each frame takes one. The pause has no callback and
  // still uses up a frame, hence the empty result that follows.
  expect(ranAfter(900)).toEqual(['cast 1']);
  expect(ranAfter(0)).toEqual([]);
  expect(ranAfter(0)).toEqual(['cast 2']);
  expect(frame.isFinished).toBe(true);

  frame.addEvent(2, 'recycled', note, device);
  // Recycling drops the event that was still waiting, even after its time has come.
  TimeMrg.recycleFrame(frame);
  expect(ranAfter(9000)).toEqual([]);
  expect(frame.isValid).toBe(false);
});
