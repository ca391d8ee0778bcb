import type { World } from './World';

/** One of a list that is not empty. */
export function pick<T>(list: readonly T[], world: World): T {
  return list[Math.floor(world.random() * list.length)];
}

/** One of a list, each as often as its weight says; none of an empty list. */
export function pickByWeight<T>(list: readonly T[], weightOf: (item: T) => number, world: World) {
  let drawn = world.random() * list.reduce((sum, item) => sum + weightOf(item), 0);
  return list.find(item => (drawn -= weightOf(item)) < 0);
}

/** The same things in another order. */
export function shuffled<T>(list: readonly T[], world: World): T[] {
  const rest = [...list];
  return list.flatMap(() => rest.splice(Math.floor(world.random() * rest.length), 1));
}
