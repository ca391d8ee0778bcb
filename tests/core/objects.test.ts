/*
 * Tests the life of core objects: their end, their numbers, their written form, the global event
 * bus and the pools. Monster notes in onDestroy whether it still counted as valid, which makes the
 * moment and the number of its ends visible. The bus and the pools are shared by the whole module,
 * so the tests take away what they put in.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AbsObject } from '#core/Base/AbsObject';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { PoolMrg } from '#core/Manager/PoolMrg';
import { installHeadless } from '#kit/headless';

class Monster extends AbsObject {
  readonly ends: boolean[] = [];
  readonly level = 3;
  friend: Monster | null = null;
  protected override onDestroy(): void {
    this.ends.push(this.isValid);
  }
}

beforeEach(() => void installHeadless());

test('an object ends once, without its listeners, and valid until its end is over', () => {
  const monster = new Monster();
  const listener = vi.fn();
  monster.on('hit', listener, listener);
  monster.destroy();
  monster.destroy();
  monster.emit('hit');
  expect([monster.ends, monster.isValid, listener.mock.calls.length]).toEqual([[true], false, 0]);
});

test('objects are numbered, and written for logs also when they refer to each other', () => {
  const [one, other] = [new Monster(), new Monster()];
  expect(other.objId).toBe(one.objId + 1);
  one.friend = other;
  other.friend = one;
  // The two friends form a ring, on which a plain JSON.stringify would throw.
  expect(JSON.parse(String(one))).toMatchObject({ objId: one.objId, level: 3 });
});

test('the global bus hands on one argument as it is, and none or several as a list', () => {
  const heard: unknown[] = [];
  // The wider type admits invented names and any arguments. The function is also called without
  // its object here.
  const emit: (name: string, ...args: unknown[]) => void = GlobalEventMrg.emit;
  GlobalEventMrg.on('event', (argument: unknown) => heard.push(argument), heard);
  emit('event');
  emit('event', 0.5);
  emit('event', 1, 2);
  // The list served as target above, so this removes its listener and the 3 is not heard.
  GlobalEventMrg.targetOff(heard);
  emit('event', 3);
  expect(heard).toEqual([[], 0.5, [1, 2]]);
});

test('pools give back the oldest first, and end what they hold', () => {
  const [one, other, late] = [new Monster(), new Monster(), new Monster()];
  PoolMrg.put('monster', one);
  PoolMrg.put('monster', other);
  expect(PoolMrg.get('monster')).toBe(one);
  PoolMrg.clearByKey('monster');
  // "one" has left the pool and belongs to its taker, so clearing ends only "other".
  expect([PoolMrg.get('monster'), other.isValid, one.isValid]).toEqual([null, false, true]);
  PoolMrg.put('monster', late);
  PoolMrg.clearPool();
  expect([PoolMrg.get('monster'), late.isValid]).toEqual([null, false]);
});
