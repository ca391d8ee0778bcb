import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { InfoEvent } from '#core/Info/InfoEvent';
import { Command } from '#core/Net/Command';
import { ArenaTaskCfg } from '#game/Config/ArenaTaskCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { Constant } from '#game/Config/Ids/Constant';
import { ItemId } from '#game/Config/Ids/ItemId';
import { ArenaMrg } from '#game/Manager/ArenaMrg';
import { BagMrg } from '#game/Manager/BagMrg';
import { CardMrg } from '#game/Manager/CardMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { PatrolWay } from '#game/Protocol/Patrol';
import { toldTips } from '#kit/reading/told';
import { TestWorld } from '#kit/world';
import { expectAgreement } from '../player/agreement';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const ARENA = 6001;
const FIRST_DUNGEON = 4001;

let world: TestWorld;
const texts = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
});

afterAll(() => world.close());

async function fight(sid: number, win = 1) {
  await world.ask(Command.FbStartReq, { sid });
  return world.ask(Command.FbEndReq, { sid, win, round: 1, harm: 0 });
}

test('a won chapter costs stamina, pays, and opens the next with its boxes', async () => {
  const { reward, vit } = ChapterCfg.ins.getData(1)!;
  const [power, gold] = [PlayerMrg.ins.power, BagMrg.ins.getCount(1)];
  for (const round of ChapterRoundCfg.ins.getDataByChapter(1)) PlayerMrg.ins.nextRound(round);
  const end = await fight(1);
  expect(end).toMatchObject({ sid: 1, win: 1, list: reward.map(([sid, c]) => ({ sid, c })) });
  expect([PlayerMrg.ins.power, PlayerMrg.ins.chapter.id]).toEqual([power - vit, 2]);
  expect(BagMrg.ins.getCount(1)).toBe(gold + reward.find(([id]) => id === 1)![1]);
  expectAgreement(world);

  expect(PlayerMrg.ins.checkChapterRedDotState(1)).toBe(true);
  PlayerMrg.ins.receiveChapterAward(0);
  await world.settle();
  expect(PlayerMrg.ins.checkChapterRedDotState(1)).toBe(false);
  expectAgreement(world);
});

test('the end of a battle that was reported twice, or never begun, pays nothing more', async () => {
  const end = await fight(1);
  const gold = BagMrg.ins.getCount(1);
  expect(await world.ask(Command.FbEndReq, { sid: 1, win: 1, round: 1, harm: 0 })).toEqual(end);
  expect(await world.ask(Command.FbEndReq, { sid: 2, win: 1, round: 1, harm: 0 })).toMatchObject({
    win: 0,
    list: [],
  });
  // Rewards are doubled only for those who have paid for it.
  await world.ask(Command.FbAwardReq, { sid: 1, win: 1, mul: 1 });
  expect([BagMrg.ins.getCount(1), PlayerMrg.ins.chapter.id]).toEqual([gold, 2]);
  expect(texts).toEqual([]);
});

test.each([
  ['a chapter that is not open', { sid: 5 }],
  ['a dungeon that is not open', { sid: FIRST_DUNGEON }],
  ['the arena without a rival', { sid: ARENA }],
  ['no chapter at all', { sid: 'first' as unknown as number }],
])('%s cannot be entered', async (_what, body) => {
  const power = PlayerMrg.ins.power;
  expect(await world.ask(Command.FbStartReq, body)).toBeUndefined();
  expect([texts.length, PlayerMrg.ins.power]).toEqual([1, power]);
  expectAgreement(world);
});

test('a dungeon counts entries and sweeps until the next day', async () => {
  const { chapterLimit, times, sweep, reward1 } = ChapterCfg.ins.getData(FIRST_DUNGEON)!;
  await world.order(`chapter ${chapterLimit + 1}`);
  await world.order('power 500');
  expect(PlayerMrg.ins.chapter.id).toBe(chapterLimit + 1);
  await fight(FIRST_DUNGEON);
  expect([PlayerMrg.ins.getDungeonPass(4), PlayerMrg.ins.getDungeonPart(4)]).toEqual([FIRST_DUNGEON, 2]);

  const gold = BagMrg.ins.getCount(1);
  for (let count = 0; count <= sweep; count++) await world.ask(Command.FbSweepReq, { sid: FIRST_DUNGEON });
  expect(BagMrg.ins.getCount(1)).toBe(gold + sweep * reward1.find(([id]) => id === 1)![1]);
  for (let count = 1; count <= times; count++) await fight(FIRST_DUNGEON + 1, 0);
  expect(texts.length).toBe(2);
  expect([PlayerMrg.ins.getDungeonSweep(4), PlayerMrg.ins.getDungeonTimes(4)]).toEqual([sweep, times]);
  expectAgreement(world);

  await world.pass(DAY);
  expect([PlayerMrg.ins.getDungeonSweep(4), PlayerMrg.ins.getDungeonTimes(4)]).toEqual([0, 0]);
  expectAgreement(world);
});

test('a defeat pays for the waves that were passed, and the first win alone brings what is new', async () => {
  const { id, reward, preview } = PlayerMrg.ins.chapter;
  const gold = reward.find(([item]) => item === ItemId.Gold)![1];
  const end = (win: number, round: number) => world.ask(Command.FbEndReq, { sid: id, win, round, harm: 0 });
  const goldOfDefeat = async (round: number) => {
    await world.ask(Command.FbStartReq, { sid: id });
    return (await end(0, round))!.list.find(({ sid }) => sid === ItemId.Gold)?.c ?? 0;
  };
  expect(await goldOfDefeat(1)).toBe(0);
  expect(await goldOfDefeat(5)).toBeGreaterThan(gold / 10);
  expect(await goldOfDefeat(1000)).toBeLessThanOrEqual(gold);
  for (const { card } of CardMrg.ins.slots) CardMrg.ins.execute(null, card);
  expect(await goldOfDefeat(5), 'also without heroes').toBeGreaterThan(0);

  for (const round of ChapterRoundCfg.ins.getDataByChapter(id)) PlayerMrg.ins.nextRound(round);
  const brought = async () => (await fight(id))!.list.map(({ sid }) => sid);
  expect(await brought()).toEqual(reward.map(([item]) => item));
  expect(await brought()).toEqual(preview);
  expect(preview.length).toBeLessThan(reward.length);
  expectAgreement(world);
});

test('stamina is bought so often a day, and time brings it back', async () => {
  const [times, amount, price] = ConstantCfg.ins.getValues(Constant.PowerForDiamonds)!;
  await world.give([[2, 1000]]);
  const [power, diamonds] = [PlayerMrg.ins.power, BagMrg.ins.getCount(2)];
  for (let count = 0; count <= times; count++) await world.ask(Command.PowerBuyReq, { t: 0 });
  expect([PlayerMrg.ins.power, BagMrg.ins.getCount(2)]).toEqual([
    power + times * amount,
    diamonds - times * price,
  ]);
  expect([PlayerMrg.ins.moneyBuyPowerCount, texts.length]).toEqual([0, 1]);

  await world.order('power -9999');
  const told = vi.fn();
  PlayerMrg.ins.on(InfoEvent.PowerChanged, told);
  await world.pass(11 * MINUTE);
  expect([PlayerMrg.ins.power, told.mock.calls.length]).toEqual([2, 1]);
  expectAgreement(world);
});

test('who fights in the arena climbs its ladder and earns by it', async () => {
  const before = (await world.ask(Command.ArenaInfoReq))!;
  expect([before.rank, before.jnc, before.l.length, before.tasks.length]).toEqual([
    0,
    0,
    9,
    ArenaTaskCfg.ins.list.length,
  ]);
  expect(before.l.map(({ ap }) => ap)).toEqual(before.l.map(({ ap }) => ap).sort((a, b) => b - a));

  await world.give([[ArenaMrg.Token, 10]]);
  const { l } = (await world.ask(Command.ArenaMatchReq))!;
  const { role: rival } = (await world.ask(Command.ArenaSelectRivalReq, { idx: 0 }))!;
  expect(rival).toMatchObject({ rid: l[0].rid, name: l[0].name });
  expect([l.length, rival.robot > 0, rival.card.length > 0, rival.fabao.length]).toEqual([3, true, true, 6]);
  const { ap = 0 } = (await fight(ARENA))!;
  const after = (await world.ask(Command.ArenaInfoReq))!;
  expect([after.ap, after.grade]).toEqual([before.ap + ap, ArenaMrg.ins.grade]);
  expect([ap > 0, after.rank > 0, after.jnc > 0]).toEqual([true, true, true]);
  // A rival is fought once.
  expect(await world.ask(Command.FbStartReq, { sid: ARENA })).toBeUndefined();

  await world.pass(120 * MINUTE);
  const jade = BagMrg.ins.getCount(ArenaMrg.Currency);
  await world.ask(Command.ArenaJadeReq);
  expect(BagMrg.ins.getCount(ArenaMrg.Currency)).toBe(jade + 2 * after.jnc);
  expect(await world.ask(Command.ArenaGradeAwardReq, { grade: 1 })).toEqual({ gaw: [1] });
  expect(await world.ask(Command.ArenaGradeAwardReq, { grade: 1 })).toBeUndefined();
  expect(await world.ask(Command.ArenaBuyTokenReq)).toEqual({ btc: 1 });
  expectAgreement(world);
});

test('a name is paid for, and a gift code works once', async () => {
  await world.give([[2, 500]]);
  const diamonds = BagMrg.ins.getCount(2);
  PlayerMrg.ins.setName('a');
  await world.settle();
  PlayerMrg.ins.setName('Ann of Velmora');
  await world.settle();
  expect(texts.length).toBe(2);
  PlayerMrg.ins.setName('Ann');
  await world.settle();
  expect([PlayerMrg.ins.name, BagMrg.ins.getCount(2)]).toEqual([
    'Ann',
    diamonds - ConstantCfg.ins.getValue(Constant.Renaming),
  ]);
  for (let times = 0; times < 2; times++) await world.ask(Command.GiftCodeReq, { code: 'goblin' });
  expect([BagMrg.ins.getCount(2), texts.length]).toEqual([
    diamonds - ConstantCfg.ins.getValue(Constant.Renaming) + 88,
    3,
  ]);
  expectAgreement(world);
});

test('the patrol goes as far as the last chapter once that is won', async () => {
  const { id } = ChapterCfg.ins.list.findLast(({ type }) => type === ChapterType.Main)!;
  await world.order(`chapter ${id}`);
  await world.pass(DAY / 2);
  await world.order('power 100');
  await fight(id);
  await world.ask(Command.PatrolAwardReq, { t: PatrolWay.Collect });
  expect(world.role.patrol.chapter).toBe(id);
});

test('after a lost connection both sides agree, and each push is heard once', async () => {
  await world.reconnect();
  expectAgreement(world);
  const told = vi.fn();
  BagMrg.ins.addCountEvent(2, told, told);
  await world.give([[2, 1]]);
  expect(told).toHaveBeenCalledTimes(1);
  BagMrg.ins.removeCountEvent(2, told, told);
  expectAgreement(world);
});
