import type { World } from './World';

/** One of a list that is not empty. */
export function pick<T>(list: readonly T[], world: World): T {
  return list[Math.floor(world.random() * list.length)];
}

/** The same things in another order. */
export function shuffled<T>(list: readonly T[], world: World): T[] {
  const rest = [...list];
  return list.flatMap(() => rest.splice(Math.floor(world.random() * rest.length), 1));
}
