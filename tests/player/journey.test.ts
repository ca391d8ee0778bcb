import { afterAll, beforeAll, expect, test } from 'vitest';
import { expectAgreement } from './agreement';
import { Player } from './Player';
import { steps } from './steps';

let player: Player;

beforeAll(async () => {
  player = await Player.enter();
});

afterAll(() => player.world.close());

test.each(steps)('a player %s, and both sides know', async (_name, look, act) => {
  const before = look(player);
  await act(player);
  await player.world.settle();
  expect(look(player)).not.toEqual(before);
  expect(player.refusals.splice(0)).toEqual([]);
  expectAgreement(player.world);
});
