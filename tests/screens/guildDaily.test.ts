import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { GameSDK } from '#core/Sdks/GameSDK';
import { Button } from '#engine/Widgets/Button';
import { GangBargainCfg } from '#game/Config/GangBargainCfg';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import '#game/modules';
import { SHORT } from '#game/Module/Coms/Currency/amountColors';
import { toldTips } from '#kit/reading/told';
import { wordsOf } from '#kit/reading/words';
import { clearScreen } from '#kit/showSample';
import { tap } from '#kit/visit/tap';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';

let world: TestWorld;
let visit: Visit;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  await world.order('chapter 12');
  await world.order('guild');
});
beforeEach(() => clearScreen());
afterAll(() => world.close());

const has = (item: ItemId) => BagMrg.ins.getCount(item);

test('contributions cost more each time, are paid once and end for the day', async () => {
  const cost = 'content/btnContribute/Background/layout/txtCost';
  const left = () => ['content/time/txtTime', cost].map(path => visit.text('GangContributePanel', path));
  const isOpen = (name: string) =>
    visit.node('GangContributePanel', `content/${name}`).getComponent(Button)!.interactable;
  await world.own(ItemId.Diamond, 19);
  await visit.show('GangContributePanel');
  expect([left(), visit.node('GangContributePanel', cost).color]).toEqual([['3', '20'], SHORT]);
  await visit.pressIn('GangContributePanel', 'content/btnContribute');
  expect([has(ItemId.Diamond), said.length, left()[0]]).toEqual([19, 1, '3']);

  await world.own(ItemId.Diamond, 141);
  expect(visit.node('GangContributePanel', cost).color).not.toBe(SHORT);
  const coins = has(ItemId.GuildCoin);
  await visit.pressTwiceIn('GangContributePanel', 'content/btnContribute');
  expect([has(ItemId.Diamond), has(ItemId.GuildCoin) - coins, left()]).toEqual([121, 50, ['2', '40']]);
  UIMrg.close('GainPanel');
  tap(visit.node('GangContributePanel', 'content/btnContribute'));
  await world.until(() => world.role.guild.goldCb === 2);
  await world.reconnect();
  expect([has(ItemId.Diamond), has(ItemId.GuildCoin) - coins, left()]).toEqual([81, 100, ['1', '80']]);
  for (let times = 0; times < 2; times++) await visit.pressIn('GangContributePanel', 'content/btnContribute');
  expect([has(ItemId.Diamond), left(), isOpen('btnContribute')]).toEqual([1, ['0', '80'], false]);

  const watch = vi.spyOn(GameSDK, 'showVideoAd');
  watch.mockImplementationOnce((callback, target) => void callback.call(target, false));
  for (let times = 0; times < 4; times++) await visit.pressIn('GangContributePanel', 'content/btnFree');
  expect([watch.mock.calls.length, has(ItemId.GuildCoin) - coins, isOpen('btnFree')]).toEqual([
    3,
    250,
    false,
  ]);
  watch.mockRestore();
  expect(said).toHaveLength(1);
});

test('who has haggled buys the good of the day once, at what is left of its price', async () => {
  const isSeen = () =>
    ['btnBargain', 'btnBuy'].map(name => visit.node('GangBargainPanel', `content/${name}`).active);
  const price = () => Number(visit.text('GangBargainPanel', 'content/price/bargain/layout/txtBargain'));
  await world.own(ItemId.Diamond, 1000);
  await visit.show('GangBargainPanel');
  const full = price();
  expect(isSeen()).toEqual([true, false]);

  // The answer is lost with the connection: the screen asks again.
  tap(visit.node('GangBargainPanel', 'content/btnBargain'));
  await world.until(() => world.role.guild.bargain === 1);
  await world.reconnect();
  const { id, gold, records } = GangMrg.ins.bargaInfo!;
  const { item, count, gold: whole } = GangBargainCfg.ins.getData(id)!;
  expect([isSeen(), price(), price() < full]).toEqual([[false, true], whole - gold, true]);
  expect(wordsOf(visit.node('GangBargainPanel', 'content/scrollView'))).toEqual(
    records.flatMap(({ rn, n }) => [rn, String(n)]),
  );

  const before = BagMrg.ins.getCount(item);
  await visit.pressTwiceIn('GangBargainPanel', 'content/btnBuy');
  expect([has(ItemId.Diamond), BagMrg.ins.getCount(item) - before, said]).toEqual([
    1000 - price(),
    count,
    [],
  ]);
  await visit.pressIn('GangBargainPanel', 'content/btnBuy');
  expect([said, has(ItemId.Diamond)]).toEqual([['您今天已经购买过了'], 1000 - price()]);

  await world.order('clock midnight');
  for (let seconds = 0; seconds < 40; seconds++) await world.pass(1000);
  const { id: next, gold: cut } = GangMrg.ins.bargaInfo!;
  expect([isSeen(), price()]).toEqual([[true, false], GangBargainCfg.ins.getData(next)!.gold - cut]);
});

test('the guild shop sells for its own coins, and only to members', async () => {
  await visit.show('GangItemAcquirePanel', ItemId.Horn);
  await visit.pressIn('GangItemAcquirePanel', 'root/btnAcquire');
  await visit.see('GangShopPanel');
  const goods = StoreMrg.ins.getFuncShopDatas(2)!;
  const good = goods.findIndex(({ itemId }) => itemId === ItemId.Horn);
  await world.own(ItemId.GuildCoin, goods[good].price);
  await visit.press(visit.node('GangShopPanel', 'root/scrollView/view/content').children[good]);
  const horns = has(ItemId.Horn);
  await visit.pressTwiceIn('BuyItemPanel', 'root/btnBuy');
  expect([has(ItemId.Horn) - horns, visit.text('GangShopPanel', 'currency/txtAmount')]).toEqual([1, '0']);

  await world.order('guild none');
  expect(UIMrg.isShowPanel('GangShopPanel')).toBe(false);
});

test('what a member does stands in the log and moves the guild up the ranking', async () => {
  // No inhabitant does anything meanwhile.
  vi.spyOn(world.server.world, 'random').mockReturnValue(0.5);
  await world.order('guild');
  const mine = () => world.server.world.common.guilds.find(({ gid }) => gid === GangMrg.ins.id)!;
  for (const guild of world.server.world.common.guilds) guild.wcb = guild === mine() ? 350 : 400;
  await visit.show('GangPanel');
  const place = () => visit.text('GangPanel', 'btnRank/rank/txtRank');
  const last = world.server.world.common.guilds.length;
  expect(place()).toBe(`第${last}名`);
  await visit.pressIn('GangPanel', 'btnRank');
  const rows = visit.node('GangRankPanel', 'content/scrollView/view/content').children;
  expect(wordsOf(rows.at(-1)!).slice(0, 2)).toEqual([String(last), GangMrg.ins.info!.name]);

  await visit.pressIn('GangRankPanel', 'bottom/btnExit');
  GangMrg.ins.contribute(0);
  await world.settle();
  await visit.show('GangPanel');
  expect(place()).toBe('第1名');
  await visit.pressIn('GangPanel', 'btnRank');
  expect(wordsOf(visit.node('GangRankPanel', 'top/layout/Item0'))).toContain(GangMrg.ins.info!.name);
  await visit.show('GangLogPanel');
  const [newest] = visit.node('GangLogPanel', 'root/list/view/content').children;
  expect(wordsOf(newest)[0]).toContain(`${PlayerMrg.ins.name}</c>贡献了`);
});
