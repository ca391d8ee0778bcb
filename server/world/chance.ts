import type { World } from './World';

/** A random member of a list, which must not be empty. */
export function pick<T>(list: readonly T[], world: World): T {
  return list[Math.floor(world.random() * list.length)];
}

/** A random member of a list, by weight; none if the list is empty. */
export function pickByWeight<T>(list: readonly T[], weightOf: (item: T) => number, world: World) {
  let drawn = world.random() * list.reduce((sum, item) => sum + weightOf(item), 0);
  return list.find(item => (drawn -= weightOf(item)) < 0);
}

/** The same members in random order. */
export function shuffled<T>(list: readonly T[], world: World): T[] {
  const rest = [...list];
  return list.flatMap(() => rest.splice(Math.floor(world.random() * rest.length), 1));
}
