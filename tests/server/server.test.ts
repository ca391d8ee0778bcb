import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { md5 } from 'js-md5';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import WebSocket from 'ws';
import { Command } from '#core/Net/Command';
import { seededRandom } from '#engine/Math/seededRandom';
import { GameServer } from '../../server/GameServer';
import { type Packet, readPacket, writePacket } from '../../server/net/frame';
import { loadTables } from '../../server/tables';

const KEY = 'a key of its own';
/** Milliseconds that a busy machine may take for an answer. */
const PATIENCE = 10_000;

let folder: string;
let server: GameServer;
let address: string;

beforeAll(() => loadTables('build/resources'));

beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'server-'));
  await start();
});

afterEach(async () => {
  await server.stop();
  rmSync(folder, { recursive: true });
});

async function start(): Promise<void> {
  server = new GameServer({
    host: '127.0.0.1',
    port: 0,
    clientKey: KEY,
    dataFolder: join(folder, 'data'),
    pageFolder: join(folder, 'page'),
    resourceFolder: 'build/resources',
  });
  address = await server.start();
}

/** Asks the login centre, with the given key. */
async function admit(user: string, key = KEY): Promise<any> {
  const sign = md5(`test-v${user}${key}`.toLowerCase());
  const body = `channel_id=test-v&user_id=${user}&sdk_token=&sign=${sign}`;
  const reply = await fetch(`${address}api/login`, { method: 'POST', body });
  return reply.json();
}

/** A connection without a game behind it. */
class Line {
  readonly heard: Packet[] = [];

  private constructor(readonly socket: WebSocket) {
    socket.on('message', (bytes: Buffer) => this.heard.push(readPacket(bytes)));
  }

  static async open(): Promise<Line> {
    const socket = new WebSocket(`${address.replace('http', 'ws')}game`);
    await new Promise(resolve => socket.once('open', resolve));
    return new Line(socket);
  }

  say(cmd: Command, body: object = {}, stamp = 1): void {
    this.socket.send(writePacket({ cmd, stamp, body }));
  }

  async next(cmd: Command): Promise<any> {
    await vi.waitFor(() => expect(this.heard.map(packet => packet.cmd)).toContain(cmd), PATIENCE);
    return this.heard.splice(0).find(packet => packet.cmd === cmd)!.body;
  }

  async logIn(user: string, changes: object = {}): Promise<any> {
    const { account, token } = (await admit(user)).data;
    this.say(Command.LoginReq, { account, token, server_id: 1, ...changes });
    return this.next(Command.LoginResp);
  }
}

test('only signed requests get a token, and only tokens get a role', async () => {
  expect(await admit('me', 'another key')).toEqual({ status: 1 });
  const line = await Line.open();
  const { account, data } = await line.logIn('me');
  expect([typeof account, data.currency.jade]).toEqual(['string', 0]);

  const stranger = await Line.open();
  stranger.say(Command.MailListReq);
  for (const changes of [{ token: 'guessed' }, { token: null }, { server_id: 3 }, { server_id: 999 }]) {
    expect(await stranger.logIn('you', changes)).toEqual({ errCode: expect.any(Number), ...errMsg(changes) });
  }
  expect(server.world.allRoles).toHaveLength(1);
});

const errMsg = (changes: object) =>
  'token' in changes && changes.token ? {} : { errMsg: expect.any(String) };

test('a restart loses nothing, and tokens hold over it', async () => {
  const line = await Line.open();
  const before = await line.logIn('me');
  const { token } = (await admit('me')).data;
  line.say(Command.GMReq, { cmd: 'additem 2 777' });
  await line.next(Command.MoneyChangeResp);
  // What changes by itself is written when a player leaves.
  server.world.presenceOf(before.rid)!.role.profile.onlineTime = 5000;
  await server.stop();
  await start();
  const after = await (await Line.open()).logIn('me', { token });
  expect(after).toMatchObject({
    rid: before.rid,
    name: before.name,
    gold: before.gold + 777,
    onlineTime: 5000,
  });
});

test('a role has one connection: the last', async () => {
  const [first, second] = [await Line.open(), await Line.open()];
  const { rid } = await first.logIn('me');
  await second.logIn('me');
  expect(await first.next(Command.ForceCloseResp)).toMatchObject({ langId: 900_003 });
  // Another role over the same connection leaves the one before.
  await second.logIn('you');
  expect(server.world.presenceOf(rid)).toBeNull();
});

test('the awkward cases can be ordered', async () => {
  const line = await Line.open();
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
  order('delay 0');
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

test('no message ends the server or the connection that it came over', async () => {
  const complaints = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const line = await Line.open();
  await line.logIn('me');
  const random = seededRandom(3);
  const bytes = (length: number) => Buffer.from(Array.from({ length }, () => Math.floor(random() * 256)));
  for (let round = 0; round < 300; round++) line.socket.send(bytes(Math.floor(random() * 60)));
  line.socket.send('text');
  const commands = Object.values(Command).filter(cmd => typeof cmd === 'number');
  const nonsense = [null, 'x', -1, 1e300, [], {}, [[{}]]];
  const keys = ['id', 'sid', 'rid', 'idx', 'msg', 'l', 'ids', 'type', 't', 'lv', 'name', 'aid', 'list'];
  for (const value of nonsense) {
    const body = Object.fromEntries(keys.map(key => [key, value]));
    for (const cmd of commands) if (cmd !== Command.LoginReq) line.say(cmd, body);
  }
  line.say(0x7777 as Command);
  const refusal = await vi.waitFor(() => {
    const found = line.heard.find(packet => packet.cmd === 0x7777);
    expect(found).toBeDefined();
    return found!.body;
  }, PATIENCE);
  expect(refusal).toMatchObject({ errMsg: '未知命令 0x7777' });
  complaints.mockRestore();
  expect((await (await Line.open()).logIn('me')).rid).toBe(server.world.allRoles[0].rid);
});

test('pages are served compressed, and nothing beside them', async () => {
  mkdirSync(join(folder, 'page/assets'), { recursive: true });
  writeFileSync(join(folder, 'page/index.html'), '<p>Velmora</p>');
  writeFileSync(join(folder, 'page/assets/game-abc.js'), 'play()');
  writeFileSync(join(folder, 'secret.txt'), 'secret');
  const ask = async (path: string) => {
    const reply = await raw(`GET ${path} HTTP/1.1\r\nHost: x\r\nAccept-Encoding: gzip\r\n`);
    return reply.slice(0, 12);
  };
  const page = await fetch(address);
  expect([await page.text(), page.headers.get('content-encoding')]).toEqual(['<p>Velmora</p>', 'gzip']);
  const code = await fetch(`${address}assets/game-abc.js`);
  expect([code.headers.get('cache-control'), await code.text()]).toEqual([
    'public, max-age=31536000, immutable',
    'play()',
  ]);
  for (const path of ['/../secret.txt', '/%2e%2e/secret.txt', '/..%2fsecret.txt', '/assets', '/%', '/%00']) {
    expect(await ask(path), path).toBe('HTTP/1.1 404');
  }
  expect(await ask('/assets/game-abc.js')).toBe('HTTP/1.1 200');
});

/** A request as it stands: clients put addresses in order before they send them. */
function raw(head: string): Promise<string> {
  return new Promise(resolve => {
    const socket = connect(Number(new URL(address).port), '127.0.0.1');
    socket.write(`${head}Connection: close\r\n\r\n`);
    let reply = '';
    socket.setEncoding('latin1').on('data', text => {
      reply += text;
    });
    socket.on('close', () => resolve(reply));
  });
}
