import { expect, test } from 'vitest';
import { features } from '../../server/features';
import { loadTables } from '../../server/tables';
import { MemoryStore } from '../../server/world/Store';
import { World } from '../../server/world/World';

test('who has left a guild has left it after a restart, too', async () => {
  loadTables('build/resources');
  const store = new MemoryStore();
  const world = new World(store, features);
  const { role } = world.enter('a'.repeat(24), 1, 'web');
  const order = (word: string, ...words: string[]) =>
    world.happen(role, call => {
      for (const feature of features) feature.orders?.[word]?.(call, words);
    });
  const isMember = () => new World(store, features).findRole(role.rid)!.guild.gid > 0;
  order('guild', '0');
  await Promise.resolve();
  expect(isMember()).toBe(true);
  order('guild', 'none');
  await Promise.resolve();
  expect(isMember()).toBe(false);
});
