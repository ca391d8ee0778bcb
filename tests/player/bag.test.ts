import { expect, test } from 'vitest';
import { BagMrg } from '#game/Manager/BagMrg';
import { HeroMrg } from '#game/Manager/HeroMrg';
import { fillBag, medianTime } from '#kit/fullBag';

/** Milliseconds; a frame has sixteen. */
const MOST = 2;

test('one change of an item in a bag of 2,000 is felt by nobody', () => {
  const change = fillBag(2000);
  let changes = 0;
  BagMrg.ins.on(BagMrg.BagChanged, () => changes++);
  expect(medianTime(change, 100)).toBeLessThan(MOST);
  expect([BagMrg.ins['items'].length > 2000, changes, HeroMrg.ins.fbRedDotState]).toEqual([true, 100, false]);
});
