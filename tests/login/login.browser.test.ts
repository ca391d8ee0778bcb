import { afterAll, beforeAll, expect, test } from 'vitest';
import { GameSite } from '#kit/browser/GameSite';
import type { Visitor } from '#kit/browser/Visitor';

let site: GameSite;

beforeAll(async () => {
  site = await GameSite.open();
});

afterAll(() => site.close());

const online = () => site.server.world.present.map(({ role }) => role);

async function logIn(visitor: Visitor): Promise<void> {
  const before = site.server.world.present;
  await visitor.press('LoginPanel', 'btnLogin');
  await visitor.until(() => site.server.world.present.some(one => !before.includes(one)), 'the game');
}

test('a player reads the notice once, chooses a server, and is led there again', async () => {
  const device = await site.newDevice();
  const first = await site.visit('me', device);
  await first.press('NoticePanel');
  await first.press('LoginPanel', 'server');
  await first.press('ServerListPanel', 'root/toggles/all');
  await first.press('ServerListPanel', 'root/allScroll/view/content/1');
  await first.until(() => online().length === 1, 'the game');
  expect(online()[0].serverId).toBe(2);
  await first.page.close();

  const second = await site.visit('me', device);
  await logIn(second);
  expect(online()[0].serverId).toBe(2);
  await second.page.close();
});

test('the second page of a player ends the first, which can come back', async () => {
  const [first, second] = [await site.visit('both'), await site.visit('both')];
  for (const visitor of [first, second]) await visitor.press('NoticePanel');
  await logIn(first);
  const { logins } = first;
  await logIn(second);
  await first.until(() => first.logins > logins, 'the login screen');
  expect(online()).toHaveLength(1);
  await logIn(first);
  expect(online()).toHaveLength(1);
  await Promise.all([first.page.close(), second.page.close()]);
});

test('a cut connection is back by itself', async () => {
  const visitor = await site.visit('cut');
  await visitor.press('NoticePanel');
  await logIn(visitor);
  const connection = site.server.world.present.at(-1)!;
  const now = () => site.server.world.presenceOf(connection.role.rid);
  connection.drop();
  await visitor.until(() => now() !== null && now() !== connection, 'the next connection');
  const { records } = site.server.eventLog;
  const entries = records.filter(
    ({ name, data }) => name === 'enter_game' && data['rid'] === now()!.role.rid,
  );
  expect(entries).toHaveLength(1);
});

test('the page says whose work is in it', async () => {
  const read = async (file: string) => (await fetch(`${site.address}${file}`)).text();
  expect(await read('CREDITS.md')).toContain('game-icons.net');
  expect(await read('fonts.txt')).toContain('Lilita One');
  expect(await read('licenses.md')).toContain('pixi.js');
});
