import { afterAll, beforeAll, expect, test } from 'vitest';
import { GameSite } from '../kit/GameSite';
import type { Visitor } from '../kit/Visitor';

const NOTICE = { name: 'the notice', x: 0, y: -200, color: 0xfbe9c4 };
const START = { name: 'the login button', x: -130, y: -336, color: 0xfbbd2a };
const SERVER = { name: 'the proposed server', x: 0, y: -200, color: 0x3a2f6b };
const ALL_SERVERS = { name: 'the tab of all servers', x: 200, y: 320, color: 0x6053a3 };
const SECOND_SERVER = { name: 'the second server', x: 200, y: 138, color: 0xfff6de };

let site: GameSite;

beforeAll(async () => {
  site = await GameSite.open();
});

afterAll(() => site.close());

const online = () => site.server.world.present.map(({ role }) => role);

async function logIn(visitor: Visitor): Promise<void> {
  const before = site.server.world.present;
  await visitor.press(START);
  await visitor.until(() => site.server.world.present.some(one => !before.includes(one)), 'the game');
}

/** The save of the only player of a device. */
async function readSave(visitor: Visitor) {
  const texts = await visitor.page.evaluate(() => Object.entries(localStorage));
  const [key, text] = texts.find(([name]) => /^[0-9a-f]{32}$/.test(name)) ?? ['', ''];
  return { key, save: text && JSON.parse(Buffer.from(text, 'base64').toString())['v1.01'] };
}

test('a player reads the notice once, chooses a server, and finds their settings again', async () => {
  const device = await site.newDevice();
  const first = await site.visit('me', device);
  for (const control of [NOTICE, SERVER, ALL_SERVERS, SECOND_SERVER]) await first.press(control);
  await first.until(() => online().length === 1, 'the game');
  expect(online()[0].serverId).toBe(2);
  await first.page.waitForTimeout(2500);
  const { key, save } = await readSave(first);
  await first.page.close();

  // Silence the music, as the settings do.
  const editor = await device.newPage();
  await editor.goto(`${site.address}none`);
  save.SettingMrg.music = false;
  const text = Buffer.from(JSON.stringify({ 'v1.01': save })).toString('base64');
  await editor.evaluate(([name, value]) => localStorage.setItem(name, value), [key, text]);

  const second = await site.visit('me', device);
  await logIn(second);
  expect(online()[0].serverId).toBe(2);
  await second.page.waitForTimeout(2500);
  const kept = (await readSave(second)).save;
  expect([kept.SettingMrg.music, kept.time > save.time]).toEqual([false, true]);
  await second.page.close();
});

test('the second page of a player ends the first, which can come back', async () => {
  const [first, second] = [await site.visit('both'), await site.visit('both')];
  for (const visitor of [first, second]) await visitor.press(NOTICE);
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
  await visitor.press(NOTICE);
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
