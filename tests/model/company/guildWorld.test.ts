import { afterAll, beforeAll, expect, test } from 'vitest';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { seededRandom } from '#engine/Math/seededRandom';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { GangBargainCfg } from '#game/Config/GangBargainCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { GangJob } from '#game/Protocol/Gang';
import type { Companion } from '#kit/company/companion';
import { openWithNeighbour } from '#kit/company/neighbour';
import { toldTips } from '#kit/reading/told';
import type { TestWorld } from '#kit/world';

const SECOND = 1000;
const HOUR = 3600 * SECOND;
const DAY = 24 * HOUR;
const ABSENT_CHAIRMAN_GUILD = 1;

let world: TestWorld;
let other: Companion;
const texts = toldTips();

beforeAll(async () => {
  [world, other] = await openWithNeighbour();
});

afterAll(() => world.close());

const guildOnServer = () => world.server.world.common.guilds.find(({ gid }) => gid === GangMrg.ins.id)!;

test('a guild is joined, and its day is worked through', async () => {
  const guild = GangMrg.ins;
  await world.give([[ItemId.Diamond, 5000]]);
  guild.apply([ABSENT_CHAIRMAN_GUILD]);
  await world.settle();
  guild.upInfo();
  guild.upMember();
  await world.settle();
  expect([guild.id, guild.members?.length]).toEqual([ABSENT_CHAIRMAN_GUILD, guild.info?.mc]);

  const { exp } = guild.info!;
  const diamonds = BagMrg.ins.getCount(ItemId.Diamond);
  guild.contribute(0);
  guild.contribute(1);
  await world.settle();
  expect([guild.dayAdsTimes, guild.dayGoldTimes, guild.info!.exp]).toEqual([1, 1, exp + 200]);
  expect(BagMrg.ins.getCount(ItemId.Diamond)).toBe(
    diamonds - ConstantCfg.ins.getValue(Constant.GuildContributionPrices),
  );

  guild.bargainBuy();
  guild.bargain();
  await world.settle();
  const { id, gold, records } = guild.bargaInfo!;
  const good = GangBargainCfg.ins.getData(id)!;
  expect([texts, records.at(-1)!.rn]).toEqual([['请先砍价'], PlayerMrg.ins.name]);
  const owned = BagMrg.ins.getCount(good.item);
  guild.bargainBuy();
  await world.settle();
  expect(BagMrg.ins.getCount(good.item)).toBe(owned + good.count);
  expect(BagMrg.ins.getCount(ItemId.Diamond)).toBe(
    diamonds - ConstantCfg.ins.getValue(Constant.GuildContributionPrices) - (good.gold - gold),
  );

  guild.bossCheer();
  await world.settle();
  expect([guild.bossInfo!.layer, guild.dayCheerTimes]).toEqual([1, 1]);
  await world.order('chapter 6');
  GameClient.ins.send(Command.FbStartReq, { sid: GangMrg.Chapter });
  GameClient.ins.send(Command.FbEndReq, { sid: GangMrg.Chapter, win: 1, round: 3, harm: 5000 });
  await world.settle();
  guild.upBossBox();
  await world.settle();
  // With one cheer for the hunters.
  expect(guild.bossBox).toMatchObject({ box: 5, records: [{ harm: 5250, box: 5 }] });
  expect([guild.canSweep, PlayerMrg.ins.getDungeonTimes(9)]).toEqual([true, 1]);
  guild.receiveBossBox();
  await world.settle();
  expect(guild.bossBox!.box).toBe(0);
});

test('who impeaches a chairman that stays away takes the chair', async () => {
  const guild = GangMrg.ins;
  guild.impeach();
  await world.settle();
  expect(guild.info!.impTime).toBeGreaterThan(0);
  await world.pass(DAY + SECOND);
  expect([guild.isChairman, guild.info!.impTime]).toEqual([true, 0]);
});

test('the chairman lets a player in, gives an office, and shows the way out', async () => {
  const guild = GangMrg.ins;
  const { rid } = world.neighbour;
  guild.setAutoJoin(false);
  await world.settle();
  await other.ask(Command.GangApplyReq, { gids: [guild.id] });
  await world.settle();
  expect(guild.hasMemberApply).toBe(true);
  guild.approve([rid], true);
  await world.settle();
  guild.appointViceChairman(rid);
  await world.settle();
  // The guild is small and has a vice chairman.
  expect(texts.at(-1)).toBe('副会长人数已满');
  guild.appointMember(guild.viceChairman[0].rid);
  await world.settle();
  guild.appointViceChairman(rid);
  guild.rename('果冻餐厅');
  guild.editNotice('开饭了');
  await world.settle();
  expect(guild.info).toMatchObject({
    name: '果冻餐厅',
    notice: '开饭了',
    mc: guildOnServer().members.length,
  });
  expect(guild.viceChairman.map(member => member.rid)).toEqual([rid]);
  const told = other.take(Command.GangRenameResp);
  expect(told).toEqual([{ gid: guild.id, name: '果冻餐厅' }]);

  await other.ask(Command.GangKickReq, { rid: PlayerMrg.ins.rid });
  guild.leave();
  guild.kick(rid);
  await world.settle();
  expect(texts).toContain('公会会长退出公会前必须先转让会长！');
  expect([world.neighbour.guild.gid, world.neighbour.mails[0].sid]).toEqual([0, 5]);
  guild.transferChairman(guild.members!.at(-1)!.rid);
  await world.settle();
  expect(guild.members!.filter(({ job }) => job === GangJob.Chairman)).toHaveLength(1);
  guild.leave();
  await world.settle();
  expect([guild.isMember, guild.canCreateOrApply]).toEqual([false, false]);
});

test('a guild is founded after the wait, finds members, and ends with the last', async () => {
  const guild = GangMrg.ins;
  guild.create('新公会', 2, false, '');
  await world.settle();
  expect(texts).toEqual(['退出公会不足1小时，不能申请加入公会']);
  await world.pass(HOUR);
  guild.create('新公会', 2, false, '');
  await world.settle();
  guild.upMember();
  await world.settle();
  expect([guild.isChairman, guildOnServer().name]).toEqual([true, '新公会']);
  // People without a guild apply until there are enough applicants.
  const { random } = world.server.world;
  const seldom = seededRandom(1);
  world.server.world.random = () => seldom() / 300;
  for (let tick = 0; tick < 10; tick++) world.server.world.tick();
  world.server.world.random = random;
  await world.settle();
  expect([guild.hasMemberApply, guildOnServer().applicants.length]).toEqual([true, 5]);
  guildOnServer().applicants = [];
  await world.order('guildwork');
  guild.upApprove();
  await world.settle();
  const [applicant] = guild.applys!;
  guild.approve([applicant.rid], false);
  await world.settle();
  expect(guild.applys).toEqual([]);
  guild.leave();
  await world.settle();
  expect([guild.isMember, world.server.world.common.guilds.some(({ name }) => name === '新公会')]).toEqual([
    ...[false, false],
  ]);
});
