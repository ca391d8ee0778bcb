import { vi } from 'vitest';
import { TestWorld } from '../world';
import { Companion } from './companion';

/** A world with a second player, in which computer players do nothing during the test. */
export async function openWithNeighbour(): Promise<[TestWorld, Companion]> {
  const world = await TestWorld.open();
  const neighbour = await Companion.enter('neighbour');
  vi.spyOn(world.server.world, 'random').mockReturnValue(0.5);
  return [world, neighbour];
}
