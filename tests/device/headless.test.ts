import { beforeEach, expect, test } from 'vitest';
import { device } from '#engine/Device/Device';
import { type Headless, installHeadless } from '#kit/headless';

let game: Headless;
beforeEach(() => {
  game = installHeadless();
});

test('a refused write answers false, is reported when it begins, and leaves the rest alone', () => {
  device.storage.set('level', '7');
  game.storage.isFull = true;
  expect([device.storage.set('level', '8'), device.storage.set('name', 'x')]).toEqual([false, false]);
  expect(device.storage.get('level')).toBe('7');
  game.storage.isFull = false;
  expect(device.storage.set('name', 'x')).toBe(true);
  game.storage.isFull = true;
  device.storage.set('name', 'y');
  expect(game.takeErrors()).toEqual(['the storage is full', 'the storage is full']);
});

test('a lost socket is told once, and a fault in its listener stops nothing else', () => {
  const told: string[] = [];
  const open = (name: string) =>
    device.sockets.open(`ws://${name}`, {
      onOpen: () => told.push(`${name} open`),
      onMessage: () => told.push(`${name} message`),
      onError: reason => {
        told.push(`${name} ${reason}`);
        throw new Error('a fault in the game');
      },
      onClose: () => told.push(`${name} close`),
    });
  const first = open('a');
  const [a] = game.sockets.opened;
  open('b');
  const b = game.sockets.last;
  a.accept();
  b.accept();
  game.step();
  a.lose('no signal');
  b.tell(new Uint8Array([1]));
  first.close();
  game.step(2);
  // Closing a lost connection only has the effect that no reason is reported any more.
  expect(told).toEqual(['a open', 'b open', 'a close', 'b message']);
  b.lose('no signal');
  game.step(2);
  expect(told.slice(4)).toEqual(['b no signal', 'b close']);
  expect(game.takeErrors()).toEqual(['a fault in the game']);
});

test('sounds last as long as they would be heard', () => {
  const clip = { path: 'Sounds/a', duration: 1, data: null };
  const effect = device.audio.play(clip, false, 1);
  const music = device.audio.play(clip, true, 1);
  game.run(0.5);
  effect.pause();
  game.run(2);
  expect([effect.playing, music.playing]).toEqual([false, true]);
  effect.resume();
  game.run(0.4);
  expect(effect.playing).toBe(true);
  game.run(0.2);
  expect(game.audio.playing).toEqual([music]);
  device.audio.stopAll();
  music.resume();
  expect(game.audio.playing).toEqual([]);
});
