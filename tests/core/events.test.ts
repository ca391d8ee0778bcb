/*
 * Tests the event emitter of the engine against a plain model that is easy to verify by reading.
 * Both go through the same random sequence of adding, removing and emitting, driven by one seed,
 * and must produce the same log. A separate test covers a listener that throws, which the model
 * does not deal with.
 */
import { expect, test } from 'vitest';
import { Emitter, type Listener } from '#engine/Base/Emitter';
import { seededRandom } from '#engine/Math/seededRandom';
import { installHeadless } from '#kit/headless';

/** The simplest implementation of the rules: it copies the list for every event. */
class PlainEmitter {
  private items: { name: string; callback: Listener; target?: unknown; once: boolean }[] = [];

  on(name: string, callback: Listener, target?: unknown, once = false): void {
    // A listener is known by name, callback and target together. The flag "once" is not part of
    // this, so calling once() for a listener that already stands leaves it permanent.
    if (!this.items.some(item => item.name === name && item.callback === callback && item.target === target))
      this.items.push({ name, callback, target, once });
  }
  once(name: string, callback: Listener, target?: unknown): void {
    this.on(name, callback, target, true);
  }
  off(name: string, callback: Listener, target?: unknown): void {
    this.items = this.items.filter(
      item => item.name !== name || item.callback !== callback || item.target !== target,
    );
  }
  targetOff(target: unknown): void {
    this.items = this.items.filter(item => item.target !== target);
  }
  hasListener(name: string): boolean {
    return this.items.some(item => item.name === name);
  }
  emit(name: string): void {
    // The filtered copy fixes who can be told: listeners added during the delivery wait for the
    // next event.
    for (const item of this.items.filter(item => item.name === name)) {
      // Someone told earlier may have removed this listener. One that was removed and added again
      // is a new item and is passed over too.
      if (!this.items.includes(item)) continue;
      // Removed before the call, so that an event emitted from within the callback does not reach
      // it a second time.
      if (item.once) this.items = this.items.filter(other => other !== item);
      item.callback.call(item.target);
    }
  }
  clear(): void {
    this.items = [];
  }
}

const NAMES = ['hit', 'die'];

/** The calls while listeners are added and removed and emit events, even during a delivery. */
function hearing(emitter: Emitter | PlainEmitter, seed: number): string[] {
  const random = seededRandom(seed);
  const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)];
  const heard: string[] = [];
  let depth = 0;
  const targets = Array.from({ length: 6 }, (_, id) => ({ id }));
  const callbacks = ['a', 'b'].map(
    mark =>
      function (this: { id: number }) {
        heard.push(`${mark}${this.id}`);
        // The callbacks draw from the same random numbers as the rounds. One call too many or too
        // few shifts all later draws, so a small difference soon shows in the log.
        if (random() < 0.5) change();
      },
  );
  const change = () => {
    // All four values are drawn whatever is done with them, which keeps the use of random numbers
    // even.
    const [name, callback, target, what] = [pick(NAMES), pick(callbacks), pick(targets), random()];
    if (what < 0.45) emitter.on(name, callback, target);
    else if (what < 0.55) emitter.once(name, callback, target);
    else if (what < 0.75) emitter.off(name, callback, target);
    else if (what < 0.83) emitter.targetOff(target);
    else if (what < 0.84) emitter.clear();
    else if (depth < 3) {
      depth++;
      emitter.emit(name);
      depth--;
    }
    heard.push(NAMES.map(name => emitter.hasListener(name)).join());
  };
  for (let round = 0; round < 300; round++) change();
  return heard;
}

test('listeners are told in their order, whoever comes and goes meanwhile', () => {
  for (let seed = 1; seed <= 40; seed++) {
    expect(hearing(new Emitter(), seed)).toEqual(hearing(new PlainEmitter(), seed));
  }
});

test('an error in a listener is reported and stops no other', () => {
  const device = installHeadless();
  const emitter = new Emitter<{ hit: unknown[] }>();
  const heard: unknown[] = [];
  emitter.on('hit', () => {
    throw new Error('broken');
  });
  emitter.on('hit', (...args) => heard.push(args));
  emitter.emit('hit', 1, null);
  expect([heard, device.takeErrors()]).toEqual([[[1, null]], ['broken']]);
});
