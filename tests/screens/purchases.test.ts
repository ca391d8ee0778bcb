import { beforeAll, beforeEach, expect, test } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { engine } from '#engine/Engine';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { FuncShopType } from '#game/Config/Ids/FuncShopType';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import { PropertyCom } from '#game/Module/Coms/Currency/PropertyCom';
import { UpgradeType } from '#game/Module/Coms/Growth/UpgradeType';
import { UpgradeSucceed } from '#game/Module/Tips/UpgradeSucceed';
import { getMaxBuyNum, getTotalPrice } from '#game/Utils/goodPrice';
import '#game/modules';
import { elementNode } from '#kit/element';
import { toldTips } from '#kit/reading/told';
import { tap } from '#kit/visit/tap';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';
import { CurrencyBar } from '#view';

let world: TestWorld;
let visit: Visit;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  return () => world.close();
});
beforeEach(() => {
  UIMrg.closeAll();
});

async function press(node: Node): Promise<void> {
  tap(node);
  await world.settle();
  world.game.run(0.5);
}

test('stamina is bought with diamonds and videos until the day has no more', async () => {
  const [times, amount, price] = ConstantCfg.ins.getValues(Constant.PowerForDiamonds)!;
  const [videos, forVideo] = ConstantCfg.ins.getValues(Constant.PowerForVideos)!;
  const start = world.role.power.v;
  const gained = () => world.role.power.v - start;
  await visit.show('BuyVitPanel');
  const btnDiamond = visit.node('BuyVitPanel', 'root/btnDiamond');
  const btnAdVideo = visit.node('BuyVitPanel', 'root/btnAdVideo');

  await world.give([[ItemId.Diamond, price * times]]);
  const before = BagMrg.ins.getCount(ItemId.Diamond);
  await visit.pressTwice(btnDiamond);
  expect([gained(), before - BagMrg.ins.getCount(ItemId.Diamond)]).toEqual([amount, price]);
  expect(btnDiamond.find('txtTime')!.getComponent(RichText)!.text).toContain(`>${times - 1}<`);

  for (let i = 1; i < times; i++) await visit.press(btnDiamond);
  for (let i = 0; i < videos; i++) await visit.press(btnAdVideo);
  expect(gained()).toBe(times * amount + videos * forVideo);
  expect(said).toEqual([]);
  await visit.press(btnDiamond);
  await visit.press(btnAdVideo);
  expect(said).toEqual(['今天的次数已用完', '今天的次数已用完']);
  expect(UIMrg.isShowPanel('BuyVitPanel')).toBe(true);
});

test('goods are bought as many as wanted and can be paid', async () => {
  const good = StoreMrg.ins.getFuncShopDatas(FuncShopType.Arena)!.find(good => good.limitNum === 3)!;
  await world.give([[ItemId.Jade, good.price * 2]]);
  await visit.show('BuyItemPanel', good);
  const text = (path: string) => visit.text('BuyItemPanel', path);
  const amounts: string[] = [];
  const look = () => amounts.push(text('root/limit/txtLimiAmount'));

  const btnAdd = visit.node('BuyItemPanel', 'root/amount/btnAdd');
  const { x, y, width, height } = btnAdd.worldBox();
  engine.touch.start(1, { x: x + width / 2, y: y + height / 2 });
  look();
  world.game.run(1);
  look();
  engine.touch.end(1, { x: x + width / 2, y: y + height / 2 });
  await press(visit.node('BuyItemPanel', 'root/amount/btnSub'));
  await press(visit.node('BuyItemPanel', 'root/amount/btnSub'));
  look();
  await press(visit.node('BuyItemPanel', 'root/amount/btnMax'));
  look();
  expect(amounts).toEqual(['2/3', '3/3', '1/3', '2/3']);
  expect(text('root/btnBuy/Background/cost/txtCost')).toBe(`${good.price * 2}`);

  await press(visit.node('BuyItemPanel', 'root/btnBuy'));
  expect([world.role.funcShops[good.id], good.time, BagMrg.ins.getCount(good.currency)]).toEqual([2, 1, 0]);
  expect([UIMrg.isShowPanel('BuyItemPanel'), UIMrg.isShowPanel('GainPanel')]).toEqual([false, true]);

  // What cannot be paid is refused before it is asked for.
  await visit.show('BuyItemPanel', good);
  await press(visit.node('BuyItemPanel', 'root/btnBuy'));
  expect([said.length, good.time, UIMrg.isShowPanel('BuyItemPanel')]).toEqual([1, 1, false]);
});

test('rewards pop in one by one, can be looked at, and count up the currency bar', async () => {
  const bar = PropertyCom.create(elementNode(CurrencyBar({})));
  const gold = () => bar.getComponent(Label, 'goldVal/Background/txtValue')!.text;
  await world.order(`additem ${ItemId.Gold} ${1_234_567 - BagMrg.ins.getCount(ItemId.Gold)}`);
  expect(gold()).toBe('1.2M');
  bar.destroy();
  UIMrg.closeAll();

  UIMrg.show('GainPanel', [ItemId.Gold, [ItemId.Diamond, 5], [ItemId.Jade, 7]]);
  const cells = () => visit.node('GainPanel', 'root/scrollView/view/content/container').children.slice(1);
  const shown = [1, 2, 3].map(() => {
    world.game.run(0.1);
    return cells().filter(cell => cell.active).length;
  });
  expect(shown).toEqual([1, 2, 3]);
  world.game.run(0.5);

  await press(cells()[1]);
  expect(UIMrg.isShowPanel('ItemPanel')).toBe(true);
  await press(cells()[1]);
  expect([UIMrg.isShowPanel('ItemPanel'), UIMrg.isShowPanel('GainPanel')]).toEqual([false, true]);
  await press(visit.node('GainPanel', 'txtTips'));
  expect(UIMrg.isShowPanel('GainPanel')).toBe(false);
});

test('a success is told for a moment, the first of two', async () => {
  UpgradeSucceed.show(UpgradeType.STAR);
  await world.until(() => UIMrg.isShowPanel('UpgradeSucceed'));
  world.game.run(0.5);
  UpgradeSucceed.show();
  world.game.run(0.2);
  const { text, node } = UIMrg.getPanel('UpgradeSucceed')!.getComponent(Label, 'tips')!;
  expect([text, node.opacity, node.scale]).toEqual(['升星成功', 255, 1]);
  world.game.run(0.3);
  expect(UIMrg.isShowPanel('UpgradeSucceed')).toBe(false);
});

test.each([
  // price, lower price, discount, how often; made, money: most, and the price of four
  ['no discount', [10, 0, 0, 0], 0, 35, 3, 40],
  ['all cheaper', [10, 5, 5, 0], 2, 35, 7, 20],
  ['two cheap ones left', [10, 5, 5, 5], 3, 35, 4, 30],
  ['no cheap one left', [10, 5, 5, 5], 5, 9, 0, 40],
  ['money for one cheap one', [10, 5, 5, 5], 0, 9, 1, 20],
  ['much money', [10, 5, 5, 5], 0, 1e12, 1e11 + 2, 20],
  ['free', [0, 0, 0, 0], 0, 35, Number.POSITIVE_INFINITY, 0],
  ['free at first', [10, 0, 5, 2], 0, 35, 5, 20],
  ['free for all', [10, 0, 5, 0], 0, 35, Number.POSITIVE_INFINITY, 0],
])('prices: %s', (_, [price, discountPrice, discount, discountLimit], made, money, most, four) => {
  const good = { price, discountPrice, discount, discountLimit };
  expect([getMaxBuyNum(good, made, money), getTotalPrice(good, made, 4)]).toEqual([most, four]);
});
