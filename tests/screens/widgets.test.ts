import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { assets } from '#engine/Assets/assets';
import { Node } from '#engine/Scene/Node';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { AttrCfg } from '#game/Config/AttrCfg';
import { BattleCfg } from '#game/Config/BattleCfg';
import { FaBaoCfg } from '#game/Config/FaBaoCfg';
import { ItemId } from '#game/Config/Ids/ItemId';
import type { ActionOpenData } from '#game/Config/Item/ActionOpenData';
import type { BattleData } from '#game/Config/Item/BattleData';
import { TagCfg } from '#game/Config/TagCfg';
import { FabaoInfo } from '#game/Info/FabaoInfo';
import { BagMrg } from '#game/Manager/BagMrg';
import { CardMrg } from '#game/Manager/CardMrg';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { CardTagCom } from '#game/Module/Card/Com/CardTagCom';
import { StageCom } from '#game/Module/Chapter/Com/StageCom';
import { AttributeContainer } from '#game/Module/Coms/Attribute/AttributeContainer';
import { ButtonCom } from '#game/Module/Coms/Button/ButtonCom';
import { TabButtonCom } from '#game/Module/Coms/Button/TabButtonCom';
import { CardGridTypeCom } from '#game/Module/Coms/Card/CardGridTypeCom';
import { ExpendsCom } from '#game/Module/Coms/Currency/ExpendsCom';
import { ItemCom } from '#game/Module/Coms/Item/ItemCom';
import { ItemContainer } from '#game/Module/Coms/Item/ItemContainer';
import { StarCom } from '#game/Module/Coms/Tag/StarCom';
import { TagLabelCom } from '#game/Module/Coms/Tag/TagLabelCom';
import { FabaoInfoAttrContainerCom } from '#game/Module/Fabao/Com/FabaoInfoAttrContainerCom';
import { BagType } from '#game/Protocol/Bag';
import {
  Attributes,
  Box,
  Costs,
  FeatureButton,
  ItemCell,
  ItemGrid,
  Stars,
  Tab,
  TagLabels,
  Text,
} from '#view';
import '#game/modules';
import { elementNode } from '#kit/element';
import { wordsOf } from '#kit/reading/words';
import { openScreen } from '#kit/screen';
import { tap } from '#kit/visit/tap';
import { loadTables } from '../../server/tables';

loadTables('build/resources');
const { game, root } = openScreen();

/** The results of the presses. */
let heard: string[] = [];
vi.spyOn(GeneralTips, 'show').mockImplementation(text => void heard.push(text));
vi.spyOn(SoundMrg, 'click').mockImplementation(() => void heard.push('click'));

/** Holds the widgets of a test, shown. */
let screen: UIComponent;
beforeEach(() => {
  heard = [];
  screen = UIComponent.create(new Node('screen'));
  root.addChild(screen.view);
  screen.show();
});
afterEach(() => screen.destroy());

function press(widget: UIComponent): string[] {
  tap(widget.view);
  return heard.splice(0);
}

const textAt = (widget: UIComponent, path: string) => widget.getComponent(Label, path)!.text;

describe('a button', () => {
  const OPEN = { open: true, event: true };
  const CLOSED = { open: false, event: true };
  const OVER = { open: true, event: false };

  test.each([
    // showType, state, and what is seen: there, grey, lock, usable, red dot
    ['hidden', 0, OPEN, [true, false, false, true, true]],
    ['hidden', 0, CLOSED, [false, false, true, false, false]],
    ['hidden', 0, OVER, [false, false, false, false, false]],
    ['grey', 1, OPEN, [true, false, false, true, true]],
    ['grey', 1, CLOSED, [true, true, true, false, false]],
    ['grey', 1, OVER, [false, false, false, false, false]],
    ['locked', 2, OPEN, [true, false, false, true, true]],
    ['locked', 2, CLOSED, [true, false, true, false, false]],
    ['locked', 2, OVER, [false, false, false, false, false]],
  ])('that is %s while closed (%i) with %o', (_, showType, { open, event }, seen) => {
    const button = ButtonCom.create(elementNode(FeatureButton({ name: 'btn', icon: 'mail', label: '邮件' })));
    button.openData = { showType, tips: '通关第3章开启' } as ActionOpenData;
    button.setReddot(true);
    button.setOpen(open);
    button.isActivity = event;
    const look = () => [
      button.active,
      button.getComponent(Sprite, 'imgIcon')!.gray,
      button.getNode('lock')!.active,
      button.getComponent(Button)!.interactable,
      button.getNode('reddot')!.active,
    ];
    expect(look()).toEqual(seen);
    button.setOpen(true);
    button.isActivity = true;
    expect(look()).toEqual([true, false, false, true, true]);
  });

  test('says when it opens, and passes touches on only then', () => {
    const button = ButtonCom.create(elementNode(FeatureButton({ name: 'btn', icon: 'mail' })));
    screen.addCom(button);
    button.on('touch-end', () => heard.push('pressed'));
    button.openData = { showType: 2, tips: '通关第3章开启' } as ActionOpenData;
    button.setOpen(false);
    expect(press(button)).toEqual(['通关第3章开启', 'click']);
    button.setOpen(true);
    expect(press(button)).toEqual(['pressed']);
  });
});

test('one tab of a group is selected, and none whose feature is closed', () => {
  const tabs = ['基础', '特卖', '礼包'].map((label, index) => {
    const tab = TabButtonCom.create(elementNode(Tab({ label, x: index * 160 - 160 })), index);
    tab.setGroup('shop');
    tab.on(UIEvent.Selected, chosen => heard.push(`tab ${(chosen as TabButtonCom).index}`));
    return screen.addCom(tab);
  });
  tabs[2].openData = { showType: 2, tips: '还早' } as ActionOpenData;
  tabs[2].setOpen(false);
  tabs[0].selected = true;
  expect(heard.splice(0)).toEqual(['tab 0']);
  expect([1, 1, 2].map(index => press(tabs[index]))).toEqual([
    ['click', 'tab 1'],
    ['click'],
    ['还早', 'click'],
  ]);
  tabs[2].selected = true;
  game.run(0.2);
  expect(tabs.map(tab => tab.selected)).toEqual([false, true, false]);
  expect(tabs.map(tab => tab.getNode('ndSelected')!.opacity)).toEqual([0, 255, 0]);
  // The screen of the selected tab was destroyed. Selecting another tab must still work.
  tabs[1].destroy();
  tabs[0].selected = true;
  expect(tabs[0].selected).toBe(true);
});

describe('an item cell', () => {
  const cellOf = () => screen.addCom(ItemCom.create(elementNode(ItemCell({}))));

  test.each([
    [ItemId.Gold, 20, '20', true],
    [[ItemId.Gold, 1500], 3, '1K', true],
    [[ItemId.Gold, 1], 0, '1', false],
    [987654, 20, '', true],
    [null, 0, '', false],
  ] as const)('with %o and %i', (entry, count, text, isShown) => {
    const cell = cellOf();
    cell.setData(entry, count);
    expect(textAt(cell, 'txtAmount')).toBe(text);
    if (text) expect(cell.getNode('txtAmount')!.active).toBe(isShown);
  });

  test('that was emptied shows the same item again, and nothing that comes late', () => {
    const cell = cellOf();
    const icon = cell.getComponent(Sprite, 'imgIcon')!;
    cell.setData(ItemId.Gold);
    cell.setData(null);
    game.step(5);
    expect(icon.frame).toBeNull();
    cell.setData(ItemId.Gold);
    game.step(5);
    expect(icon.frame).not.toBeNull();
  });

  test('tells of its item when it is pressed', () => {
    const cell = cellOf();
    expect(press(cell)).toEqual([]);
    cell.setData(ItemId.Gold);
    expect(press(cell)).toEqual(['click']);
    game.step(5);
    expect(UIMrg.isShowPanel('ItemPanel')).toBe(true);
    UIMrg.closeAll();
    cell.enabled = false;
    expect(press(cell)).toEqual([]);
  });
});

describe('a list of rewards', () => {
  const listOf = (stepTime?: number) => {
    const list = ItemContainer.create(elementNode(ItemGrid({ size: 100 })), stepTime);
    list.on(UIEvent.Selected, cell => heard.push(`${list.coms.indexOf(cell as ItemCom)}`));
    list.on(UIEvent.Complete, () => heard.push('end'));
    return screen.addCom(list);
  };

  test('stands in centred rows', () => {
    const list = listOf();
    list.setData([1, 2, 7, 9, 12, 31, 32]);
    expect(list.coms.map(({ position: { x, y } }) => [x, y])).toEqual([
      ...[-200, -100, 0, 100, 200].map(x => [x, 50]),
      [-50, -50],
      [50, -50],
    ]);
    expect([list.view.width, list.view.height]).toEqual([500, 200]);
    list.setData([]);
    expect([list.view.width, list.view.height, list.count]).toEqual([0, 0, 0]);
  });

  test('pops in one after the other', () => {
    const list = listOf(0.2);
    list.setData([1, 2, 7]);
    const seen = Array.from({ length: 5 }, () => {
      game.run(0.2);
      return heard.splice(0).join();
    });
    expect(seen.join(' ').trim()).toBe('0 1 2 end');
    game.run(0.3);
    expect(list.coms.map(cell => [cell.active, cell.view.scale])).toEqual(Array(3).fill([true, 1]));
  });

  test('that changes on the way ends as the newest one, once; without its cells it is quiet', () => {
    const list = listOf();
    list.setData([1, 2, 7, 9]);
    game.run(0.25);
    heard = [];
    list.setData([9, 7]);
    game.run(1);
    expect(heard.splice(0)).toEqual(['0', '1', 'end']);
    expect(list.coms.map(cell => cell.active)).toEqual([true, true]);
    list.setData([1, 2, 7, 9]);
    game.run(0.25);
    heard = [];
    list.removeComs();
    game.run(1);
    expect(heard).toEqual([]);
  });
});

test('a price follows the bag and tells when it can be paid', () => {
  const own = (money: number, jade: number) =>
    BagMrg.ins.init(money, 0, { jade, gcb: 0, rp: 0 }, [
      { id: 900, sid: ItemId.Ingot, c: 3, t: BagType.Bag },
    ]);
  own(2500, 10);
  const costs = screen.addCom(ExpendsCom.create(elementNode(Costs({}))));
  costs.on(UIEvent.Changed, () => heard.push(`${costs.qualified}`));
  const texts = () => costs.coms.map(line => textAt(line, 'txtValue'));

  costs.setData([
    [ItemId.Gold, 2000],
    [ItemId.Jade, 50],
  ]);
  expect([texts(), costs.qualified]).toEqual([['2K/2K', '10/50'], false]);
  heard = [];
  own(2500, 60);
  expect([texts(), heard.splice(0)]).toEqual([['2K/2K', '60/50'], ['true']]);
  expect(costs.pay()).toBe(true);
  costs.setData([[ItemId.Ingot, 5]]);
  expect([texts(), costs.qualified]).toEqual([['3/5'], false]);
  costs.setData([]);
  expect([texts(), costs.qualified]).toEqual([[], true]);
  costs.setData([[987654, 1]]);
  expect(costs.qualified).toBe(false);
});

test('a list of attributes shows what a record has, and what it will have', () => {
  const list = screen.addCom(AttributeContainer.create(elementNode(Attributes({}))));
  const lines = () =>
    list.coms.map(line =>
      ['layout/cur/txtName', 'layout/cur/txtValue', 'layout/next/txtValue']
        .map(path => line.getComponent(Label, path)?.text ?? '-')
        .join(' '),
    );
  const named = (attr: string, ...values: string[]) =>
    [AttrCfg.ins.getShowAttrData(attr)!.name, ...values].join(' ');

  list.setData({ atk: 10, def: 5, crit: 3, unknown: 7 }, { atk: 12, def: 5, crit: 0, dex: 4 });
  const byId = ['atk', 'def', 'dex', 'crit'].sort(
    (a, b) => AttrCfg.ins.getShowAttrData(a)!.id - AttrCfg.ins.getShowAttrData(b)!.id,
  );
  const wanted: Record<string, string> = {
    atk: named('atk', '10', '12'),
    def: named('def', '5', '-'),
    dex: named('dex', '', '4'),
    crit: named('crit', '3%', '-'),
  };
  expect(lines()).toEqual(byId.map(attr => wanted[attr]));

  // The same number of another attribute has another unit.
  list.setKeys(['crit']);
  list.setData({ crit: 10 });
  expect(lines()).toEqual([named('crit', '10%', '-')]);
});

test('stars keep their number within the total', () => {
  const stars = screen.addCom(StarCom.create(elementNode(Stars({}))));
  const lit = () => stars.coms.map(star => Number(star.active)).join('');
  const looks = [lit()];
  for (const [key, value] of [
    ['progress', 7],
    ['progress', -1],
    ['progress', 2],
    ['total', 3],
    ['total', 6],
  ] as const) {
    stars[key] = value;
    looks.push(lit());
  }
  expect(looks).toEqual(['00000', '11111', '00000', '11000', '110', '110000']);
});

test('tags stand in the given order, as many as there is room for', () => {
  const labels = screen.addCom(TagLabelCom.create(elementNode(TagLabels({})), 2));
  const [first, second, third] = TagCfg.ins.list.filter(row => row.tag);
  const texts = () => labels.coms.map(label => textAt(label, 'txtTag'));
  labels.setTags([third.id, 987654, first.id, second.id]);
  expect(texts()).toEqual([third.tag, first.tag]);
  labels.setTags([second.id]);
  expect(texts()).toEqual([second.tag]);
});

test.each([
  [null, []],
  ['', []],
  ['fire', ['fire']],
  ['fire,far', ['fire', 'far']],
  ['fire,far,wide', ['fire']],
])('a card described by "%s" shows %j', (text, words) => {
  const tag = (name: string) => Box({ name, children: Text({ name: 'txtTag' }) });
  const tags = screen.addCom(CardTagCom.create(elementNode(Box({ children: [tag('tag1'), tag('tag2')] }))));
  tags.setData('some,thing');
  tags.setData(text);
  expect(wordsOf(tags.view)).toEqual(words);
});

test('equipment lists the attributes that it gives', () => {
  const line = Box({ name: 'ItemCom', children: [Text({ name: 'txtName' }), Text({ name: 'txtValue' })] });
  const view = Box({ children: Box({ name: 'layout', children: line }) });
  const list = screen.addCom(FabaoInfoAttrContainerCom.create(elementNode(view)));
  const [crown] = FaBaoCfg.ins.list.filter(({ atk, dex }) => atk > 0 && dex === 0);
  list.setInfo(FabaoInfo.create({ id: 1, sid: crown.fabaoId, c: 1, t: BagType.Bag }));
  expect(wordsOf(list.view)).toEqual([AttrCfg.ins.getShowAttrData('atk')!.name, `+${crown.atk}`]);
});

test.each([
  [[[1]], 'mark_1ge'],
  [[[1, 1]], 'mark_2hge'],
  [[[1], [1]], 'mark_2sge'],
  [
    [
      [1, 1],
      [0, 1],
    ],
    'mark_3yge',
  ],
  [
    [
      [1, 0],
      [1, 1],
    ],
    'mark_3zge',
  ],
  [
    [
      [0, 1],
      [1, 1],
    ],
    'mark_3tge',
  ],
  [
    [
      [1, 1],
      [1, 0],
    ],
    'mark_3bge',
  ],
  [
    [
      [1, 0],
      [0, 1],
    ],
    'mark_4ge',
  ],
  [
    [
      [1, 1, 1],
      [1, 1, 1],
      [1, 1, 1],
    ],
    'mark_5ge',
  ],
  [[[1, 1, 1]], null],
])('a card on %j has the mark %s', (grid, mark) => {
  const rows = vi.spyOn(BattleCfg.ins, 'getDataByLevel').mockReturnValue({ grid } as unknown as BattleData);
  expect(CardGridTypeCom.create(new Node()).getMaskIcon(105)).toBe(mark);
  rows.mockRestore();
});

test('the heroes of the line-up stand together, as many as there are', () => {
  const load = vi.spyOn(assets, 'load').mockImplementation((_kind, path, onLoad) => {
    (onLoad as (error: null, prefab: object) => void)(null, { instantiate: () => new Node(path) });
  });
  const slots = vi.spyOn(CardMrg.ins, 'slots', 'get');
  const lineUp = (models: string) =>
    slots.mockReturnValue([...models].map(model => ({ card: model === '-' ? null : { model } })) as never);
  const view = new Node('stage');
  const scene = new Node('scene');
  view.addChild(scene);
  for (let seat = 0; seat < 6; seat++) scene.addChild(new Node(`actor${seat}`));
  lineUp('------');
  screen.addCom(StageCom.create(view), screen.view);
  const seen = (models: string) => {
    lineUp(models);
    CardMrg.ins.emit(MrgEvent.CardStateChange);
    const seats = scene.children.filter(({ active }) => active);
    return seats.map(({ x, y, children }) =>
      [children.map(({ name }) => name.slice(-1)).join(), x, y].join(),
    );
  };
  expect(seen('--a---')).toEqual(['a,0,0']);
  expect(seen('b-a---')).toEqual(['b,-50,0', 'a,50,0']);
  expect(seen('b-c-d-')).toEqual(['b,0,-30', 'c,-70,0', 'd,70,0']);
  expect(seen('bacd--')).toEqual(['b,0,-30', 'a,-70,0', 'c,70,0', 'd,0,45']);
  expect(seen('------')).toEqual([]);
  load.mockRestore();
  slots.mockRestore();
});
