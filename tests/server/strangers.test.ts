import type { Socket } from 'node:net';
import { encode } from '@msgpack/msgpack';
import { md5 } from 'js-md5';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { ChatChannel, Command } from '#core/Net/Command';
import { seededRandom } from '#engine/Math/seededRandom';
import { ArtifactCfg } from '#game/Config/ArtifactCfg';
import { ArtifactStageCfg } from '#game/Config/ArtifactStageCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { FormationCfg } from '#game/Config/FormationCfg';
import { HeroCfg } from '#game/Config/HeroCfg';
import { RecruitType } from '#game/Protocol/Team';
import { openPacket, readPacket } from '../../server/net/frame';
import { KEY, PATIENCE, TestServer } from './TestServer';

const server = new TestServer();
const HEADER = 13;

beforeAll(() => server.start());
afterAll(() => server.close());

/** A packet with any bytes as its body, but a valid header. */
function packetOf(body: Buffer, cmd = Command.LoginReq, flag = 0): Buffer {
  const packet = Buffer.concat([Buffer.alloc(HEADER), body]);
  packet.writeInt32BE(packet.length - 4, 0);
  packet.writeInt32BE(cmd, 4);
  packet.writeUInt8(flag, 12);
  // Scrambling twice gives the bytes back, and so the other way round.
  return Buffer.concat([packet.subarray(0, HEADER), openPacket(packet).bytes]);
}

/** Lists in each other, of which each claims to have 30 million members: 313 bytes in all. */
const MILLIONS = packetOf(Buffer.concat(Array(60).fill(Buffer.from([0xdd, 0x01, 0xc9, 0xc3, 0x80]))));

test.each([
  ['lists of millions', MILLIONS],
  ['maps larger than their packet', packetOf(Buffer.from([0xdf, 0x7f, 0xff, 0xff, 0xff, 0xc0]))],
  ['texts larger than their packet', packetOf(Buffer.from([0xdb, 0x7f, 0xff, 0xff, 0xff, 0x40]))],
  ['lists in lists', packetOf(Buffer.concat([Buffer.alloc(1000, 0x91), Buffer.from([0xc0])]))],
  ['compressed bodies', packetOf(Buffer.from(encode({})), Command.LoginReq, 1)],
])('%s are refused unread', (_what, packet) => {
  expect(() => readPacket(packet)).toThrow(/claims|deep|compressed/);
});

test('bodies of every kind are read as they were written', () => {
  const numbers = [0, 127, 128, 255, 65_535, 65_536, 2 ** 40, -1, -33, -129, -40_000, -(2 ** 40), 1.5];
  const texts = [0, 31, 32, 300, 40_000].map(length => 'x'.repeat(length));
  const lists = [15, 16, 2000].map(length => Array(length).fill(null));
  const maps = [15, 16, 300].map(size =>
    Object.fromEntries(Array.from({ length: size }, (_, k) => [k, true])),
  );
  const body = { numbers, texts, lists, maps, bytes: new Uint8Array(300), time: new Date(5) };
  const read = readPacket(packetOf(Buffer.from(encode(body)))).body;
  expect(encode(read)).toEqual(encode(body));
});

test('whatever strangers send, the server lives and another player plays on', async () => {
  const complaints = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const faults = vi.spyOn(console, 'error').mockImplementation(() => {});
  const player = await server.enter('me');
  player.role.power.v = 10_000;
  const strangers = [await server.connect(), await server.enter('you'), await server.enter('they')];
  const message = strangeMessages(3);
  const { reward } = ChapterCfg.ins.getData(1)!;
  const gold = player.role.belongings.currencies[1];

  strangers[0].socket.send(MILLIONS);
  for (let battle = 0; battle < 100; battle++) {
    for (let count = 0; count < 100; count++) strangers[count % 3].socket.send(message());
    await player.ask(Command.FbStartReq, { sid: 1 });
    const end = await player.ask(Command.FbEndReq, { sid: 1, win: 1, round: 1, harm: 0 });
    expect(end).toMatchObject({ win: 1, list: reward.map(([sid, c]) => ({ sid, c })) });
    for (const stranger of strangers) stranger.heard.length = 0;
  }
  // Their last strange messages are read before this, too.
  const [nobody, ...others] = await Promise.all(strangers.map(stranger => stranger.ask(Command.MailListReq)));
  expect(nobody).toBeUndefined();
  for (const mails of others) expect(mails).toHaveProperty('l');
  expect(player.role.belongings.currencies[1] - gold).toBe(100 * reward.find(([sid]) => sid === 1)![1]);
  expect(faults.mock.calls).toEqual([]);
  expect(complaints.mock.calls.length).toBeGreaterThan(1000);
  vi.restoreAllMocks();
}, 60_000);

/** Noise, packets of noise, bodies with false lengths, and requests with unexpected values. */
function strangeMessages(seed: number): () => Buffer {
  const random = seededRandom(seed);
  const draw = (below: number) => Math.floor(random() * below);
  const pick = <T>(list: readonly T[]) => list[draw(list.length)];
  const noise = (most: number) => Buffer.from(Array.from({ length: 1 + draw(most) }, () => draw(256)));
  const claims = () => Buffer.concat([Buffer.from([pick([0xdd, 0xdf, 0xdc, 0xde, 0x9f, 0x8f])]), noise(6)]);
  // Test commands may do anything with the server, and logins have their own tests.
  const commands = Object.values(Command).filter(
    (cmd): cmd is Command => typeof cmd === 'number' && cmd !== Command.GMReq && cmd !== Command.LoginReq,
  );
  const keys = 'id sid rid idx msg l ids gids rids type t lv name aid list num times win round harm ch'.split(
    ' ',
  );
  const strange = (): unknown =>
    pick<unknown>([
      ...[null, '', 'x'.repeat(600), -1, 1e300, Number.NaN, Number.POSITIVE_INFINITY, 2 ** 53, 0.5, true],
      ...[[], {}, [[{}]], [null, 'x'], { length: 1e9 }, { constructor: 1 }, new Date(0), new Uint8Array(9)],
      ...[0, 1, 1, 2, 3, 10, 101, 2001, 4001, 1_000_001, 1_000_002, [1], [1, 2, 3], [1_000_003]],
    ]);
  const request = () => Object.fromEntries(keys.filter(() => draw(2)).map(key => [key, strange()]));
  const kinds = [
    () => noise(60),
    () => packetOf(noise(60), pick(commands)),
    () => packetOf(Buffer.concat(Array.from({ length: 1 + draw(40) }, claims)), pick(commands)),
    () => packetOf(Buffer.from(encode(request())), pick(commands)),
    () => packetOf(Buffer.from(encode(request())), pick(commands)),
  ];
  return () => pick(kinds)();
}

test('orders take no numbers that the server could not bear', async () => {
  const line = await server.enter('tester');
  const { clock, switches } = server.world;
  const order = (cmd: string) => line.ask(Command.GMReq, { cmd });
  // Time goes by meanwhile, for the patrol and on the player's watch.
  const state = () => structuredClone({ ...line.role, patrol: null, profile: null });
  const before = state();
  const refused = [
    ...['additem 35 1e9', 'additem 1 Infinity', 'additem 1 -5', 'additem 1 0.5', 'additem x', 'additem'],
    ...[
      'power 1e400',
      'power much',
      'power',
      'delay 1e9',
      'delay -1',
      'refuse 1e9',
      'correct x 1',
      'pets 1 99',
    ],
    ...['clock 99999999999999d', 'clock 4000d', 'clock -3h', 'clock'],
  ];
  for (const cmd of refused) expect(await order(cmd), cmd).toHaveProperty('errCode');
  expect([clock.now() - Date.now() < 1000, switches.delay, switches.refusals]).toEqual([true, 0, 0]);
  expect(state()).toEqual(before);
  expect(await order('additem 35 3')).toBeUndefined();
  // The king has more levels than what he wields.
  expect(await order(`king ${HeroCfg.ins.maxId} 99`)).toBeUndefined();
  const { lv, weapons, charts } = line.role.king;
  expect(lv).toBe(HeroCfg.ins.maxId);
  for (const [id, { lv, stage }] of Object.entries(weapons)) {
    expect(ArtifactCfg.ins.getDataByLevel(Number(id), lv)).not.toBeNull();
    expect(ArtifactStageCfg.ins.getDataByStage(Number(id), stage)).not.toBeNull();
  }
  for (const [id, { lv }] of Object.entries(charts)) {
    expect(FormationCfg.ins.getDataByLevel(Number(id), lv)).not.toBeNull();
  }
});

test('who talks without end is stopped, and heard again after a pause', async () => {
  const [speaker, listener] = [await server.enter('speaker'), await server.enter('listener')];
  const { clock } = server.world;
  const now = clock.now();
  clock.source = () => now;
  for (const player of [speaker, listener]) await player.ask(Command.GMReq, { cmd: 'chapter 7' });
  await speaker.ask(Command.TeamCreateReq, { sid: 2001 });
  const requests: [cmd: Command, body: object][] = [
    [Command.ChatSendReq, { ch: ChatChannel.CrossServer, msg: '!' }],
    [Command.TeamRecruitReq, { t: RecruitType.Public }],
    [Command.TeamRecruitReq, { t: RecruitType.Invitation, rids: [listener.role.rid] }],
  ];
  for (const [cmd, body] of requests) {
    const speak = async (times: number) => {
      const replies = [];
      for (let time = 0; time < times; time++) replies.push(await speaker.ask(cmd, body));
      return replies.filter(reply => !reply).length;
    };
    clock.move(60_000);
    // Messages that were refused for another reason do not count.
    await speaker.ask(Command.ChatSendReq, { ch: ChatChannel.CrossServer, msg: '' });
    const heard = [await speak(20)];
    clock.move(3000);
    heard.push(await speak(20));
    expect(heard).toEqual([5, 3]);
  }
  clock.source = Date.now;
});

test('whoever sends thousands of requests at once keeps nobody else waiting', async () => {
  const [flooder, player] = [await server.enter('flooder'), await server.enter('player')];
  const served = vi.spyOn(server.world, 'attempt');
  // All of them arrive together.
  const line: Socket = (flooder.socket as any)._socket;
  line.cork();
  for (let count = 0; count < 2000; count++) flooder.say(Command.MailListReq);
  line.uncork();
  await player.ask(Command.MailListReq);
  expect(served.mock.calls.findIndex(([role]) => role === player.role)).toBeLessThan(200);
  served.mockRestore();
  flooder.socket.terminate();
});

test('records of events are kept as far as there is room', async () => {
  const tell = async (size: number) => {
    const data = JSON.stringify({ msg: 'x'.repeat(size) });
    const body = `ts=1&data=${data}&sign=${md5(`1${KEY}`)}`;
    return (await fetch(`${server.address}api/logError`, { method: 'POST', body })).status;
  };
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(await tell(17_000).catch(() => 400)).toBe(400);
  const { records } = server.game.eventLog;
  expect(records).toHaveLength(0);
  for (let count = 0; count < 100; count++) expect(await tell(15_000)).toBe(200);
  expect(JSON.stringify(records).length).toBeGreaterThan(900_000);
  expect(JSON.stringify(records).length).toBeLessThan(1_100_000);
  vi.restoreAllMocks();
});

test('a connection that says nothing ends, and one that gives a sign of life does not', async () => {
  const quiet = await server.connect({ autoPong: false });
  await quiet.logIn('quiet');
  const guest = await server.connect();
  const player = await server.enter('awake');
  const ended = [quiet, guest].map(({ socket }) => new Promise(resolve => socket.once('close', resolve)));
  for (let count = 0; count < 3; count++) {
    server.game.watch();
    // When a later request is answered, the pong has arrived.
    await player.ask(Command.MailListReq);
  }
  await Promise.all(ended);
  await vi.waitFor(
    () => expect(server.world.present.map(({ role }) => role)).toContain(player.role),
    PATIENCE,
  );
  expect(server.world.present.some(({ role }) => role === quiet.role)).toBe(false);
});
