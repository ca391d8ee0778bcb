import { mkdirSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Command } from '#core/Net/Command';
import { PetCfg } from '#game/Config/PetCfg';
import { readSettings } from '../../server/settings';
import { Accounts } from '../../server/world/Accounts';
import { MemoryStore } from '../../server/world/Store';
import { KEY, PATIENCE, TestServer } from './TestServer';

let server: TestServer;

beforeEach(async () => {
  server = new TestServer();
  await server.start();
});

afterEach(() => server.close());

test('only signed requests get a token, and only tokens get a role', async () => {
  const told = vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(await server.admit('me', 'another key')).toEqual({ status: 1 });
  expect(told.mock.lastCall![0]).toContain('VELMORA_CLIENT_KEY');
  told.mockRestore();
  const line = await server.connect();
  const { account, data } = await line.logIn('me');
  expect([typeof account, data.currency.jade]).toEqual(['string', 0]);

  const stranger = await server.connect();
  stranger.say(Command.MailListReq);
  for (const changes of [{ token: 'guessed' }, { token: null }, { server_id: 3 }, { server_id: 999 }]) {
    expect(await stranger.logIn('you', changes)).toEqual({ errCode: expect.any(Number), ...errMsg(changes) });
  }
  expect(server.world.allRoles).toHaveLength(1);
});

const errMsg = (changes: object) =>
  'token' in changes && changes.token ? {} : { errMsg: expect.any(String) };

test('a restart loses nothing, and tokens hold over it', async () => {
  const line = await server.connect();
  const before = await line.logIn('me');
  const { token } = (await server.admit('me')).data;
  line.say(Command.GMReq, { cmd: 'additem 2 777' });
  await line.next(Command.MoneyChangeResp);
  // Changes without a request are saved when a player leaves.
  server.world.presenceOf(before.rid)!.role.profile.onlineTime = 5000;
  await server.restart();
  const after = await (await server.connect()).logIn('me', { token });
  expect(after).toMatchObject({
    rid: before.rid,
    name: before.name,
    gold: before.gold + 777,
    onlineTime: 5000,
  });
});

test('the login proposes the server that was played last', async () => {
  const proposed = async () => (await server.admit('me')).data.server.id;
  expect(await proposed()).toBe(1);
  for (const server_id of [2, 8, 1]) {
    const line = await server.connect();
    await line.logIn('me', { server_id });
    expect(await proposed()).toBe(server_id);
    line.socket.terminate();
    await vi.waitFor(() => expect(server.world.present).toEqual([]), PATIENCE);
    server.world.clock.move(1000);
    expect(await proposed()).toBe(server_id);
  }
});

test('a page that a proxy serves with encryption is sent to an encrypted connection', async () => {
  const hostFor = async (headers = {}) => (await server.admit('me', KEY, headers)).data.server.host;
  const host = `${server.address.replace('http', 'ws')}game`;
  expect(await hostFor()).toBe(host);
  expect(await hostFor({ 'X-Forwarded-Proto': 'https' })).toBe(host.replace('ws', 'wss'));
  const name = 'play.example.org:8443';
  expect(await hostFor({ 'X-Forwarded-Host': name, Origin: `https://${name}` })).toBe(`wss://${name}/game`);
});

test('only pages of this server, of this machine and those in the settings get an answer', async () => {
  const named = 'https://play.example.org';
  await server.stop();
  await server.start({ origins: [named], hasOrders: false });
  const told = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const own = new URL(server.address).host;
  const isHeard = async (origin: string) => {
    const headers = { Origin: origin, Host: own };
    const socket = await server.connect({ headers }).then(
      () => true,
      () => false,
    );
    const reply = await raw(
      `POST /api/info HTTP/1.1\r\nHost: ${own}\r\nOrigin: ${origin}\r\nContent-Length: 0\r\n`,
    );
    expect(reply.includes(`Access-Control-Allow-Origin: ${origin}\r`)).toBe(socket);
    return socket;
  };
  for (const origin of [`http://${own}`, 'http://localhost:5173', named])
    expect(await isHeard(origin)).toBe(true);
  for (const origin of ['https://example.org', `${named}.evil.org`, 'null', 'http://localhost.evil.org']) {
    expect(await isHeard(origin), origin).toBe(false);
    const reason = expect.stringContaining(`${origin}, since the server is known as ${own}`);
    expect(told.mock.calls, 'told once, though refused twice').toEqual([[reason]]);
    told.mockClear();
  }
  told.mockRestore();
  // Clients other than pages send no origin. This server does not allow test commands.
  const line = await server.enter('me');
  expect(await line.ask(Command.GMReq, { cmd: 'clock 3h' })).toHaveProperty('errMsg', '无权使用GM指令');
});

test.each([
  [undefined, false],
  ['off', false],
  ['on', true],
])('with VELMORA_ORDERS %s, test commands from this machine are obeyed: %s', async (setting, isObeyed) => {
  await server.stop();
  await server.start({ hasOrders: readSettings({ VELMORA_ORDERS: setting }).hasOrders });
  const player = await server.enter('me');
  expect(!(await player.ask(Command.GMReq, { cmd: 'additem 35 1' }))).toBe(isObeyed);
});

test('a login writes no account but its own', () => {
  const store = new MemoryStore();
  const accounts = new Accounts(store);
  const [me, you] = ['me', 'you'].map(user => accounts.admit('web', user));
  const write = vi.spyOn(store, 'write');
  const again = accounts.admit('web', 'you');
  expect(write.mock.calls.map(([records]) => Object.keys(records))).toEqual([[`account ${you.account}`]]);
  const tokens = [me, you, again].map(({ account, token }) => accounts.check(account, token));
  expect([...tokens, accounts.check(me.account, you.token)]).toEqual(['web', 'web', 'web', null]);
});

test('a second tap on a swap takes nobody out of the line-up', async () => {
  const line = await server.enter('me');
  await line.ask(Command.GMReq, { cmd: 'pets 1' });
  const { cards, petSlots } = line.role;
  const [first, second] = PetCfg.ins.pets.map(({ petId }) => petId);
  for (const upId of [first, second]) await line.ask(Command.PetBattleReq, { upId, downId: 0 });
  await line.ask(Command.PetBattleReq, { upId: first, downId: second });
  await line.ask(Command.CardBattleReq, { upId: cards[0].id, downId: cards[1].id });
  expect([petSlots, line.role.cards.map(({ slot }) => slot)]).toEqual([
    [first, second],
    [1, 2, 3],
  ]);
});

test('a role has one connection: the last', async () => {
  const [first, second] = [await server.connect(), await server.connect()];
  const { rid } = await first.logIn('me');
  await second.logIn('me');
  expect(await first.next(Command.ForceCloseResp)).toMatchObject({ langId: 900_003 });
  // Another role over the same connection leaves the one before.
  await second.logIn('you');
  expect(server.world.presenceOf(rid)).toBeNull();
});

test('the awkward cases can be ordered', async () => {
  const line = await server.connect();
  await line.logIn('me');
  const order = (cmd: string) => line.say(Command.GMReq, { cmd });
  const beat = async () => {
    line.say(Command.HeartbeatReq);
    return (await line.next(Command.HeartbeatResp)).ms;
  };
  order('kick bye');
  expect(await line.next(Command.ForceCloseResp)).toEqual({ langId: 0, msg: 'bye' });
  order('close');
  expect(await line.next(Command.ServerCloseResp)).toEqual({});
  order('refuse 1');
  line.say(Command.MailListReq);
  expect(await line.next(Command.MailListResp)).toHaveProperty('errMsg');
  line.say(Command.MailListReq);
  expect(await line.next(Command.MailListResp)).toHaveProperty('l');

  const before = await beat();
  order('clock 3h');
  expect(await beat()).toBeGreaterThanOrEqual(before + 3 * 3_600_000);
  order('delay 200');
  const start = performance.now();
  await beat();
  expect(performance.now() - start).toBeGreaterThan(190);
  // Commands without a reply are followed by the answer to a heartbeat.
  await line.ask(Command.GMReq, { cmd: 'delay 0' });
  line.heard.length = 0;
  order('silent');
  line.say(Command.HeartbeatReq);
  line.say(Command.MailListReq);
  const told = () => expect(line.heard.map(({ cmd }) => cmd)).toEqual([Command.MailListResp]);
  await vi.waitFor(told, PATIENCE);
  order('silent');
  await beat();
  order('drop');
  await new Promise(resolve => line.socket.once('close', resolve));
});

test('pages are served compressed, and nothing beside them', async () => {
  mkdirSync(join(server.folder, 'page/assets'), { recursive: true });
  writeFileSync(join(server.folder, 'page/index.html'), '<p>Velmora</p>');
  writeFileSync(join(server.folder, 'page/assets/game-abc.js'), 'play()');
  writeFileSync(join(server.folder, 'secret.txt'), 'secret');
  const ask = async (path: string) => {
    const reply = await raw(`GET ${path} HTTP/1.1\r\nHost: x\r\nAccept-Encoding: gzip\r\n`);
    return reply.slice(0, 12);
  };
  const page = await fetch(server.address);
  expect([await page.text(), page.headers.get('content-encoding')]).toEqual(['<p>Velmora</p>', 'gzip']);
  const code = await fetch(`${server.address}assets/game-abc.js`);
  expect([code.headers.get('cache-control'), await code.text()]).toEqual([
    'public, max-age=31536000, immutable',
    'play()',
  ]);
  for (const path of ['/../secret.txt', '/%2e%2e/secret.txt', '/..%2fsecret.txt', '/assets', '/%', '/%00']) {
    expect(await ask(path), path).toBe('HTTP/1.1 404');
  }
  expect(await ask('/assets/game-abc.js')).toBe('HTTP/1.1 200');
});

/** Sends a request unchanged, since clients normalise addresses. */
function raw(head: string): Promise<string> {
  return new Promise(resolve => {
    const socket = connect(Number(new URL(server.address).port), '127.0.0.1');
    socket.write(`${head}Connection: close\r\n\r\n`);
    let reply = '';
    socket.setEncoding('latin1').on('data', text => {
      reply += text;
    });
    socket.on('close', () => resolve(reply));
  });
}
