import { beforeAll, expect, test, vi } from 'vitest';
import { Command } from '#core/Net/Command';
import { features } from '../../server/features';
import { loadTables } from '../../server/tables';
import { MemoryStore } from '../../server/world/Store';
import { type Common, World } from '../../server/world/World';
import { type Line, TestServer } from './TestServer';

beforeAll(() => loadTables('build/resources'));

test('who has left a guild has left it after a restart, too', async () => {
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

test.each<[what: string, change: (common: Common) => void]>([
  ['a change in one guild', ({ guilds }) => (guilds[3].members[0].wcb = 700)],
  ['a guild that has gone', ({ guilds }) => guilds.splice(2, 1)],
  ['guilds in another list', common => (common.guilds = common.guilds.slice(1).reverse())],
  ['a new guild', ({ guilds }) => guilds.push({ ...guilds[0], gid: 77, name: 'Dawn' })],
  ['other things', common => Object.assign(common, { corrections: [{ id: 1, cid: 2 }], openedAt: 5 })],
])('%s is there after a restart', (_what, change) => {
  const store = new MemoryStore();
  const world = new World(store, features);
  world.writeDown();
  const write = vi.spyOn(store, 'write');
  change(world.common);
  world.writeDown();
  world.writeDown();
  expect(write).toHaveBeenCalledTimes(1);
  expect(new World(store, features).common).toEqual(world.common);
});

test('what has moved changes in its new place, also after a move that was taken back', () => {
  const store = new MemoryStore();
  const world = new World(store, features);
  const { guilds } = world.common;
  const { role } = world.enter('a', 1, 'web');
  const move = (from: number, to: number) => guilds[to].members.push(guilds[from].members.pop()!);
  const change = (guild: number) => guilds[guild].members.at(-1)!.wcb++;
  move(0, 1);
  world.writeDown();
  change(1);
  world.writeDown();
  expect(new World(store, features).common).toEqual(world.common);

  const refused = () =>
    world.attempt(role, () => {
      move(1, 2);
      throw new Error('refused');
    });
  expect(refused).toThrow('refused');
  change(1);
  world.writeDown();
  expect(new World(store, features).common).toEqual(world.common);
});

test('a lost guild takes no other one with it', () => {
  const store = new MemoryStore();
  new World(store, features).writeDown();
  store.setAside('common guilds 3');
  const world = new World(store, features);
  const names = () => world.common.guilds.map(({ name }) => name);
  const left = names();
  world.writeDown();
  world.common.guilds[3].notice = 'new';
  world.writeDown();
  const { guilds } = new World(store, features).common;
  expect(guilds.map(({ name }) => name)).toEqual(left);
  expect(guilds[3].notice).toBe('new');
});

test('what fails in a second keeps nothing else from happening in it', () => {
  const later = vi.fn();
  const fail = () => {
    throw new Error('broken');
  };
  const world = new World(new MemoryStore(), [...features, { tick: fail }, { tick: later }]);
  world.after(0, fail);
  world.after(0, later);
  expect(() => world.tick()).toThrow('2 steps');
  expect(later).toHaveBeenCalledTimes(2);
});

test('on a full disk nothing comes about, for nobody', async () => {
  const server = new TestServer();
  await server.start();
  const [chairman, member] = [await server.enter('chairman'), await server.enter('member')];
  await chairman.ask(Command.GMReq, { cmd: 'additem 2 10000' });
  const complaints = vi.spyOn(console, 'error').mockImplementation(() => {});
  const state = () => JSON.stringify([chairman.role, member.role, server.world.common]);
  const askTwice = async (line: Line, cmd: Command, body: object) => {
    const before = state();
    const write = vi.spyOn(server.world['store'], 'write').mockImplementation(() => {
      throw new Error('the disk is full');
    });
    expect(await line.ask(cmd, body)).toHaveProperty('errMsg');
    expect(state()).toBe(before);
    write.mockRestore();
    expect((await line.ask(cmd, body)) ?? {}).not.toHaveProperty('errMsg');
    expect(state()).not.toBe(before);
  };
  server.game.stopClock();
  await askTwice(chairman, Command.GangCreateReq, { name: 'Dawn', notice: '', icon: 1, approve: 1 });
  await askTwice(member, Command.GangApplyReq, { gids: [chairman.role.guild.gid] });
  // Here the request changes another role, too.
  await askTwice(chairman, Command.GangKickReq, { rid: member.role.rid });
  expect(complaints).toHaveBeenCalledTimes(3);
  complaints.mockRestore();
  await server.close();
});
