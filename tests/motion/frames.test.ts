/*
 * Hands frames of various lengths to the engine and records the steps that a member of the game
 * stage receives, for instance 0.12 seconds as three steps of 0.04.
 */
import { expect, it } from 'vitest';
import { stages } from '#engine/Base/Steps';
import { engine } from '#engine/Engine';
import { installHeadless } from '#kit/headless';

it.each([
  ['an ordinary one in one step', 0.016, [0.016]],
  ['a slow one in equal steps', 0.12, [0.04, 0.04, 0.04]],
  ['the longest that counts', 0.5, Array(10).fill(0.05)],
  ['one that nobody saw not at all, though what has arrived is delivered', 0.51, [0]],
  ['one that began before the page listened', -0.01, [0]],
])('the display hands on a frame: %s', (_, seconds, steps) => {
  installHeadless();
  const heard: number[] = [];
  const member = { step: (dt: number) => heard.push(dt) };
  stages.game.add(member);
  engine.stepFrame(seconds);
  // The stages outlive a test, so the member has to leave again.
  stages.game.remove(member);
  expect(heard).toEqual(steps.map(dt => expect.closeTo(dt, 9)));
});
