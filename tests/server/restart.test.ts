import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Command } from '#core/Net/Command';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { FriendType } from '#game/Protocol/Friend';
import { GangJob } from '#game/Protocol/Gang';
import { namedInhabitants } from '../../server/features/company/inhabitants';
import { isOnline } from '../../server/features/company/people';
import { FileStore } from '../../server/world/Store';
import { type Line, PATIENCE, TestServer } from './TestServer';

/** The product whose owners may double rewards. */
const DOUBLING_CARD = 2002;

let server: TestServer;

beforeEach(async () => {
  server = new TestServer();
  await server.start();
});

afterEach(() => server.close());

/** Lets time go by on the server. */
function pass(milliseconds: number): void {
  server.world.clock.move(milliseconds);
  server.world.tick();
}

const gold = ({ role }: Line) => role.belongings.currencies[1];

test('a battle that was cut is rewarded once, however often its end is told', async () => {
  const before = await server.enter('me');
  await before.ask(Command.PayReq, { pay_id: DOUBLING_CARD, ext: '' });
  pass(2000);
  await before.ask(Command.FbStartReq, { sid: 1 });
  const had = gold(before);
  await server.restart();

  const end = { sid: 1, win: 1, round: 9, harm: 0 };
  const first = await server.enter('me');
  const reply = await first.ask(Command.FbEndReq, end);
  const reward = reply.list.find(({ sid }: { sid: number }) => sid === 1).c;
  expect([reply.win, gold(first)]).toEqual([1, had + reward]);

  // The reply was lost, and the client reports the result again after its next login. Then it doubles the reward.
  first.socket.terminate();
  const second = await server.enter('me');
  expect(await second.ask(Command.FbEndReq, end)).toEqual(reply);
  expect(gold(second)).toBe(had + reward);
  for (let times = 0; times < 2; times++) await second.ask(Command.FbAwardReq, { sid: 1, win: 1, mul: 1 });
  await server.restart();
  const third = await server.enter('me');
  await third.ask(Command.FbEndReq, end);
  await third.ask(Command.FbAwardReq, { sid: 1, win: 1, mul: 1 });
  expect(gold(third)).toBe(had + 2 * reward);
});

test('an entry whose answer was lost is made up for once, one that was heard is not', async () => {
  const { vit } = ChapterCfg.ins.getData(1)!;
  const powerOf = ({ role }: Line) => role.power.v;
  let player = await server.enter('me');
  const full = powerOf(player);
  const comeBack = async () => {
    player.socket.terminate();
    player = await server.enter('me');
  };
  const loseAnswer = async (entries: number) => {
    player.say(Command.FbStartReq, { sid: 1 });
    await vi.waitFor(() => expect(powerOf(player)).toBe(full - entries * vit), PATIENCE);
    await comeBack();
  };
  const start = async () => {
    await player.ask(Command.FbStartReq, { sid: 1 });
    return (full - powerOf(player)) / vit;
  };

  await loseAnswer(1);
  expect(await start()).toBe(1);
  // Now the battle has begun, so a new one has to be paid for.
  await comeBack();
  expect(await start()).toBe(2);
  // It may also have begun unheard, and gone on until another login.
  await loseAnswer(3);
  await server.restart();
  player = await server.enter('me');
  expect(await start()).toBe(4);

  // A result uses up the entry, even if its reply was lost.
  await loseAnswer(5);
  const had = gold(player);
  await player.ask(Command.FbEndReq, { sid: 1, win: 1, round: 9, harm: 0 });
  const rewarded = gold(player);
  expect(rewarded).toBeGreaterThan(had);
  expect([await start(), gold(player)]).toEqual([6, rewarded]);
});

test('inhabitants who were asked before a restart answer after it', async () => {
  const before = await server.enter('me');
  const friend = namedInhabitants().find(({ rid }) => !before.role.friends.ties[rid])!;
  const guild = server.world.common.guilds.find(({ approve }) => approve === 0)!;
  await before.ask(Command.FriendApplyReq, { rid: friend.rid });
  await before.ask(Command.GangApplyReq, { gids: [guild.gid] });
  await server.restart();
  const { role } = await server.enter('me');
  expect([role.friends.ties[friend.rid].t, role.guild.gid]).toEqual([FriendType.MyApply, 0]);
  pass(10_000);
  expect([role.friends.ties[friend.rid].t, role.guild.gid]).toEqual([FriendType.Friend, guild.gid]);
});

test('a damaged role is set aside, and its guild goes on without it', async () => {
  const complaints = vi.spyOn(console, 'error').mockImplementation(() => {});
  const [founder, member, other] = [
    await server.enter('a'),
    await server.enter('b'),
    await server.enter('c'),
  ];
  await founder.ask(Command.GMReq, { cmd: 'additem 2 10000' });
  await founder.ask(Command.GangCreateReq, { name: 'Dawn', notice: '', icon: 1, approve: 1 });
  const { gid } = founder.role.guild;
  await member.ask(Command.GangApplyReq, { gids: [gid] });
  await other.ask(Command.GangApplyReq, { gids: [gid] });
  const fileOf = ({ role }: Line) => join(server.dataFolder, `role%201%20${role.account}.json`);
  const [damaged, outdated, lost] = [fileOf(founder), fileOf(member), founder.role.rid];
  await server.stop();
  writeFileSync(damaged, readFileSync(damaged, 'utf8').slice(0, 1000));
  // An older state of a role, from before the guild.
  writeFileSync(outdated, readFileSync(outdated, 'utf8').replace(`"gid":${gid}`, '"gid":0'));
  await server.start();

  expect(complaints.mock.calls.join()).toMatch(/is damaged.*set aside/);
  expect(readdirSync(server.dataFolder).filter(name => name.includes('.damaged-'))).toHaveLength(1);
  const back = await server.enter('b');
  const { members } = await back.ask(Command.GangMemberReq);
  expect(members.map(({ rid, job }: any) => [rid, job])).toEqual([
    [back.role.rid, GangJob.Chairman],
    [other.role.rid, GangJob.Member],
  ]);
  const anew = await server.enter('a');
  expect([anew.role.rid > lost, anew.role.guild.gid, isOnline(anew.role.rid, server.world)]).toEqual([
    true,
    0,
    true,
  ]);
  complaints.mockRestore();
});

test('without the record of what all share, and with a torn journal, ids go on and roles are kept', async () => {
  const complaints = vi.spyOn(console, 'error').mockImplementation(() => {});
  const founder = await server.enter('a');
  await founder.ask(Command.GMReq, { cmd: 'additem 2 10000' });
  await founder.ask(Command.GangCreateReq, { name: 'Dawn', notice: '', icon: 1, approve: 1 });
  const { rid, guild } = founder.role;
  await server.stop();
  const common = join(server.dataFolder, 'common.json');
  writeFileSync(common, readFileSync(common, 'utf8').slice(0, 100));
  const latest = JSON.stringify({ [`role 1 ${founder.role.account}`]: { ...founder.role, createdAt: 5 } });
  writeFileSync(join(server.dataFolder, 'journal-7'), `${latest}\n{"role 1`);
  await server.start();

  expect(complaints.mock.calls.join()).toMatch(/journal-7.*set aside.*"common" is damaged.*set aside/);
  const back = await server.enter('a');
  expect([back.role.rid, back.role.createdAt, back.role.guild.gid]).toEqual([rid, 5, 0]);
  const other = await server.enter('b');
  await other.ask(Command.GMReq, { cmd: 'additem 2 10000' });
  await other.ask(Command.GangCreateReq, { name: 'Dawn', notice: '', icon: 1, approve: 1 });
  expect([other.role.rid, other.role.guild.gid]).toEqual([rid + 1, guild.gid + 1]);
  complaints.mockRestore();
});

test('a journal ends before it is too long to be read', async () => {
  const store = new FileStore(server.dataFolder);
  const journals = () => readdirSync(server.dataFolder).filter(file => file.startsWith('journal'));
  const before = journals().length;
  for (let times = 0; times < 4; times++) store.write({ long: 'x'.repeat(40 * 1024 * 1024) });
  expect(journals().length).toBe(before + 2);
});

test('a journal that holds nothing whole is set aside once', async () => {
  const complaints = vi.spyOn(console, 'error').mockImplementation(() => {});
  await server.stop();
  writeFileSync(join(server.dataFolder, 'journal-1'), '{"role 1');
  await new FileStore(server.dataFolder).settle();
  new FileStore(server.dataFolder);
  expect(complaints).toHaveBeenCalledOnce();
  complaints.mockRestore();
  await server.start();
});
