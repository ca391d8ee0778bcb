import { beforeAll, expect, test } from 'vitest';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { ItemId } from '#game/Config/Ids/ItemId';
import { GangMrg } from '#game/Manager/GangMrg';
import { MailMrg } from '#game/Manager/MailMrg';
import { PatrolMrg } from '#game/Manager/PatrolMrg';
import { PayMrg } from '#game/Manager/PayMrg';
import { SignInMrg } from '#game/Manager/SignInMrg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import { WelfareMrg } from '#game/Manager/WelfareMrg';
import '#game/modules';
import { toldTips } from '#kit/reading/told';
import { TestWorld } from '#kit/world';

let world: TestWorld;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  await world.order('chapter 12');
  const plenty = [
    ItemId.Gold,
    ItemId.Diamond,
    ItemId.Jade,
    ItemId.GuildCoin,
    ItemId.ExchangeCoin,
    36,
    202,
    209,
  ];
  await world.give(plenty.map(id => [id, 100_000]));
  GangMrg.ins.create('双击公会', 1, true, '');
  await world.settle();
  await world.order('mail 1');
  return () => world.close();
});

/** Everything that the player owns, by item, and the stamina. */
function owned(): Map<number, number> {
  const { belongings, power } = world.role;
  const all = new Map(Object.entries(belongings.currencies).map(([id, c]) => [Number(id), c]));
  for (const { sid, c } of belongings.bag) all.set(sid, (all.get(sid) ?? 0) + c);
  return all.set(0, power.v);
}

/** What the player has spent since the given state. */
function spentSince(before: Map<number, number>): [number, number][] {
  const now = owned();
  return [...before].flatMap(([id, c]) => (c > (now.get(id) ?? 0) ? [[id, c - (now.get(id) ?? 0)]] : []));
}

const good = (type: 1 | 3, index = 0) =>
  StoreMrg.ins[`type${type}`].filter(({ priceType }) => priceType === 2)[index];
const funcGood = (type: number) =>
  StoreMrg.ins.getFuncShopDatas(type)!.find(({ limitNum }) => limitNum >= 2)!;

test.each<[name: string, press: () => void]>([
  ['stamina', () => GameClient.ins.send(Command.PowerBuyReq, { t: 0 })],
  ['gold in the store', () => StoreMrg.ins.buy(good(3), 2)],
  ['goods of the arena', () => StoreMrg.ins.funcShopBuy(funcGood(1))],
  ['goods of the guild', () => StoreMrg.ins.funcShopBuy(funcGood(2))],
  ['a hero', () => StoreMrg.ins.lotteryByTypeAndTimes(1, 1, 1)],
  ['ten heroes', () => StoreMrg.ins.lotteryByTypeAndTimes(1, 1, 10)],
  ['a gift pack', () => WelfareMrg.ins.buyGreatGift(104)],
  ['a level of the battle pass', () => PayMrg.ins.payTokenBuyLevel(1)],
  ['a quick patrol', () => PatrolMrg.ins.freeReceive()],
])('%s: two taps before the answer pay once, one after it pays again', async (_name, press) => {
  const start = owned();
  press();
  press();
  await world.settle();
  const once = spentSince(start);
  expect(once).not.toEqual([]);

  const next = owned();
  press();
  await world.settle();
  expect(spentSince(next)).toEqual(once);
  expect(said).toEqual([]);
});

test.each<[name: string, press: () => void]>([
  ['the daily sign-in', () => SignInMrg.ins.signIn(false)],
  ['a free pack', () => WelfareMrg.ins.buyGreatGift(101)],
  ['what a letter brings', () => MailMrg.ins.extract(world.role.mails[0].id)],
  ['a guild contribution', () => GangMrg.ins.contribute(0)],
  ['the guild boss, cheered', () => GangMrg.ins.bossCheer()],
])('%s: two taps give once, and nobody complains', async (_name, press) => {
  const before = JSON.stringify(world.role);
  press();
  press();
  await world.settle();
  expect(JSON.stringify(world.role)).not.toBe(before);
  expect(said).toEqual([]);
});

test('what is lost with the connection can be asked again at once', async () => {
  const start = owned();
  const ask = () => GameClient.ins.send(Command.PowerBuyReq, { t: 0 });
  ask();
  await world.reconnect();
  const paid = spentSince(start);
  ask();
  await world.settle();
  expect(spentSince(start).length).toBeGreaterThan(0);
  expect(spentSince(start)).not.toEqual(paid);
});
