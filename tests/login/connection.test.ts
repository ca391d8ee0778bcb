import { beforeEach, expect, test, vi } from 'vitest';
import { CoreConfig } from '#core/Base/CoreConfig';
import { LangCfg } from '#core/Config/LangCfg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { SocketEvent } from '#core/Net/Event/SocketEvent';
import { GameClient } from '#core/Net/GameClient';
import { openScreen } from '#kit/screen';
import { readPacket, writePacket } from '../../server/net/frame';

const HOST = 'ws://first';
const { game } = openScreen();
LangCfg.init(() => {});
game.step(2);

let client = new GameClient();
/** The client's events, and the texts shown to the player. */
let heard: string[];
vi.spyOn(GeneralTips, 'show').mockImplementation(text => void heard.push(`toast ${text}`));

beforeEach(() => {
  client.close();
  game.step();
  client = new GameClient();
  heard = [];
  game.sockets.opened.length = 0;
  for (const event of ['open', 'close', 'error', 'forceClose', 'refused'] as const) {
    client.on(SocketEvent[event], () => heard.push(event));
  }
});

/** A message of the game server on the latest socket. */
function tell(cmd: Command, body: unknown, stamp = 0): void {
  game.sockets.last.tell(writePacket({ cmd, stamp, body }));
  game.step();
}

function connect(host = HOST): void {
  client.connect(host);
  game.sockets.last.accept();
  game.step();
}

const requests = () => game.sockets.last.sent.map(bytes => readPacket(Buffer.from(bytes)));
const hosts = () => game.sockets.opened.map(({ url }) => url);

test('requests are numbered through all connections, and lost without one', () => {
  connect();
  const first = client.send(Command.MailListReq);
  expect(first).toBeLessThan(1000);
  game.sockets.last.lose();
  game.step();
  expect(client.send(Command.MailListReq)).toBe(-1);
  game.run(1.1);
  expect([client.connecting, client.send(Command.MailListReq)]).toEqual([true, -1]);
  game.sockets.last.accept();
  game.step();
  expect(client.send(Command.SignInReq, { video: 1 })).toBe(first + 1);
  expect(requests()).toEqual([{ cmd: Command.SignInReq, stamp: first + 1, body: { video: 1 } }]);
  expect(heard).toEqual(['open', 'error', 'close', 'open']);
});

test('a server that falls silent is left for a new connection, at the seventh beat', () => {
  connect();
  game.run(52);
  expect(requests().map(({ cmd }) => cmd)).toEqual(Array(5).fill(Command.HeartbeatReq));
  tell(Command.HeartbeatResp, { ms: 1_700_000_000_000 });
  expect(TimeMrg.serverTime).toBe(1_700_000_000_000);

  // The next six heartbeats are not answered.
  game.run(66);
  expect([client.connected, hosts().length]).toEqual([true, 1]);
  game.run(2.5);
  expect([client.connected, hosts().length]).toEqual([false, 1]);
  game.run(1);
  expect(hosts()).toEqual([HOST, HOST]);
  expect(heard).toEqual(['open', 'close']);
});

test('only the server that was chosen last is heard', () => {
  client.connect(HOST);
  client.connect(HOST);
  expect(hosts()).toEqual([HOST]);
  const first = game.sockets.last;
  connect('ws://second');
  first.accept();
  first.hangUp();
  game.run(3);
  expect([heard, client.connected, hosts()]).toEqual([['open'], true, [HOST, 'ws://second']]);

  // The same with a connection that stands.
  const second = game.sockets.last;
  connect(HOST);
  second.tell(writePacket({ cmd: Command.ForceCloseResp, stamp: 0, body: { msg: 'old' } }));
  second.lose();
  game.run(3);
  expect([heard, client.connected, hosts().length]).toEqual([['open', 'open'], true, 3]);
});

test.each([
  ['while it is being made', () => client.connect(HOST)],
  ['while it stands', () => connect()],
  [
    'while it waits for its next attempt',
    () => {
      connect();
      game.sockets.last.lose();
      game.run(0.5);
    },
  ],
])('a connection is closed for good %s', (_when, arrange) => {
  arrange();
  client.close();
  game.run(5);
  expect([client.connected, client.connecting, hosts().length]).toEqual([false, false, 1]);
  connect();
  expect(client.connected).toBe(true);
});

test.each([
  [{ langId: 1002, msg: 'no' }, ['toast 金币不足']],
  [{ langId: 0, msg: 'bye' }, ['toast bye']],
  [{}, []],
  [null, []],
])('the server throws the player out with %j', (body, toasts) => {
  connect();
  tell(Command.ForceCloseResp, body);
  game.run(3);
  expect(heard).toEqual(['open', ...toasts, 'forceClose', 'close']);
  expect(hosts()).toHaveLength(1);
});

test('a server that closes is asked again after a second', () => {
  connect();
  tell(Command.ServerCloseResp, {});
  game.run(0.9);
  expect([client.connected, hosts().length]).toEqual([false, 1]);
  game.run(0.2);
  expect(hosts()).toHaveLength(2);
});

test.each([
  [{ ok: 1 }, ['handled']],
  [null, ['handled']],
  [{ errCode: 0, errMsg: 'by the way' }, ['handled', 'toast by the way']],
  [{ errCode: 1002 }, ['toast 金币不足']],
  [{ errCode: -1, errMsg: 'not now' }, ['toast not now']],
  [{ errCode: 3, errMsg: 'not now' }, []],
])('the reply %j', (body, told) => {
  connect();
  const handler = () => heard.push('handled');
  client.onNetCmd(Command.SignInResp, handler, client);
  client.onNetCmd(Command.SignInResp, handler, client);
  tell(Command.SignInResp, body);
  expect(heard.slice(1)).toEqual(told);
});

test('broken packets and handlers change nothing', () => {
  connect();
  client.onNetCmd(Command.HeartbeatResp, () => heard.push('beat'), client);
  const whole = writePacket({ cmd: Command.HeartbeatResp, stamp: 5, body: { ms: 1_700_000_000_000 } });
  const torn = whole.subarray(0, whole.length - 3);
  torn.writeInt32BE(torn.length - 4, 0);
  for (const bytes of [Buffer.alloc(0), Buffer.alloc(9, 255), Buffer.alloc(40, 193), torn]) {
    game.sockets.last.tell(bytes);
  }
  game.step();
  expect([heard, client.connected]).toEqual([['open'], true]);

  client.onNetCmd(Command.HeartbeatResp, () => fail(), null);
  tell(Command.HeartbeatResp, { ms: 1_600_000_000_000 });
  expect(TimeMrg.serverTime).toBe(1_600_000_000_000);
  expect(game.takeErrors()).toEqual(['a handler that fails']);
});

function fail(): never {
  throw new Error('a handler that fails');
}

test('the traffic is logged without what would let its reader in', () => {
  Object.assign(CoreConfig, { DEBUG: true, NETLOG: true });
  const log = vi.spyOn(console, 'debug').mockImplementation(() => {});
  game.now = new Date(2024, 2, 15, 9, 5, 7, 8).getTime();
  client.connect(HOST);
  game.sockets.last.accept();
  game.step(0);
  game.step();
  log.mockClear();
  const stamp = client.send(Command.LoginReq, { account: 'me', token: 'secret', server_id: 1 });
  client.send(Command.HeartbeatReq);
  client.send(Command.FbSyncReq, { msg: [] });
  tell(Command.LoginResp, { rid: 1 }, 7);
  Object.assign(CoreConfig, { DEBUG: false, NETLOG: false });
  const lines = log.mock.calls.map(call => call.join(' '));
  log.mockRestore();
  expect(lines).toEqual([
    `%c09:05:07.024 >>>前端：cmd:0x0101 stamp:${stamp} body:{"account":"me","token":"***","server_id":1} color:#0c7501`,
    '%c09:05:07.041 <<<后台：cmd:0x0101 stamp:7 body:{"rid":1} color:#ab02ad',
  ]);
});

test.each([
  ['with an answer of its own', Command.SignInReq, { video: 1 }, true],
  ['with the next heartbeat', Command.TeamLeaveReq, {}, false],
] as const)('a server with its own stamps settles a request %s', (_how, cmd, body, hasReply) => {
  connect();
  for (let round = 0; round < 3; round++) {
    client.send(cmd as Command.SignInReq, body as { video: number });
    client.send(cmd as Command.SignInReq, body as { video: number });
    if (hasReply) tell(cmd, {});
    for (let beat = 0; beat < 2 && !hasReply; beat++) {
      game.run(10.1);
      tell(Command.HeartbeatResp, { ms: game.now });
    }
  }
  expect(requests().filter(request => request.cmd === cmd)).toHaveLength(3);
});

test('a late answer to a heartbeat settles nothing that was asked after it', () => {
  connect();
  game.run(10.1);
  const [{ stamp }] = requests();
  client.send(Command.SignInReq, { video: 1 });
  game.run(10);
  tell(Command.HeartbeatResp, { ms: game.now }, stamp);
  game.run(10);
  client.send(Command.SignInReq, { video: 1 });
  expect(requests().filter(({ cmd }) => cmd === Command.SignInReq)).toHaveLength(1);
});

test('the clock follows heartbeats, but not one that lay unread while the page slept', () => {
  connect();
  const beat = (asleep: number, ask: () => unknown = () => game.run(10.1)) => {
    ask();
    const { stamp } = requests().at(-1)!;
    const ms = game.now + 3000;
    game.now += asleep;
    tell(Command.HeartbeatResp, { ms }, stamp);
    return Math.round((TimeMrg.serverTime - game.now) / 1000);
  };
  // A request without an answer of its own gets one, too.
  const leave = () => client.send(Command.TeamLeaveReq);
  expect([beat(0), beat(600_000), beat(600_000, leave), beat(0)]).toEqual([3, 3, 3, 3]);
});

test('an attempt on a silent line is given up for the next one', () => {
  client.connect(HOST);
  game.run(14);
  expect(hosts()).toHaveLength(1);
  game.run(3);
  expect(hosts()).toHaveLength(2);
  game.sockets.last.accept();
  game.run(30);
  expect([client.connected, hosts().length]).toEqual([true, 2]);
});
