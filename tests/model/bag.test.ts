import { beforeEach, expect, test, vi } from 'vitest';
import { InfoEvent } from '#core/Info/InfoEvent';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { ItemType } from '#game/Config/Ids/ItemType';
import { BagMrg } from '#game/Manager/BagMrg';
import { HeroMrg } from '#game/Manager/HeroMrg';
import type { NetItem, NetItemExt } from '#game/Protocol/Bag';
import { medianTime } from '#kit/fullBag';
import { TestModel } from '#kit/model';

const RING = 500;
const currency = (id: number, name: string) => ({ id, name, type: ItemType.Currency });

const model = new TestModel({
  item: [
    ...[
      currency(1, '金币'),
      currency(2, '钻石'),
      currency(7, '仙玉'),
      currency(9, '公会币'),
      currency(12, '兑换币'),
    ],
    { id: 100, name: '苹果', type: ItemType.Item },
    { id: RING, name: '戒指', type: ItemType.Fabao, kind: 3 },
  ],
});
const bag = BagMrg.ins;
const item = (id: number, sid: number, c = 1, ext?: NetItemExt): NetItem => ({ id, sid, c, t: 1, p: 0, ext });

beforeEach(() => {
  const items = [item(100_002, 100, 5), item(100_001, 100, 3), item(100_003, RING)];
  bag.init(100, 5, { jade: 1, gcb: 2, rp: 3 }, [...items, item(100_004, 99_999)]);
});

test('currencies and all stacks of an item are counted; an unknown item is none', () => {
  expect([1, 2, 7, 9, 12, 100, 99_999].map(id => bag.getCount(id))).toEqual([100, 5, 1, 2, 3, 8, 0]);
  expect(bag.getItemsByType(ItemType.Item).map(({ id }) => id)).toEqual([100_001, 100_002]);
});

test.each<[price: number[][], isTold: boolean, isCovered: boolean, texts: string[]]>([
  [[], true, true, []],
  [
    [
      [1, 100],
      [100, 8],
      [2, 0],
    ],
    true,
    true,
    [],
  ],
  [
    [
      [1, 0],
      [2, 10],
      [100, 99],
    ],
    true,
    false,
    ['钻石 数量不足'],
  ],
  [[[2, 10]], false, false, []],
  [[[99_999, 1]], true, false, ['道具数量不足']],
])('the price %j', (price, isTold, isCovered, texts) => {
  expect(bag.checkUseItems(price, isTold)).toBe(isCovered);
  expect(model.takeTexts()).toEqual(texts);
});

test('a push of currencies changes those that it names', () => {
  const heard: unknown[] = [];
  for (const id of [1, 7]) bag.addCountEvent(id, (...args) => heard.push(args), model);
  bag.on(BagMrg.BagChanged, () => heard.push('changed'), model);
  model.tell(Command.MoneyChangeResp, { jade: 50 });
  expect(heard).toEqual([[50, 7]]);
  expect([1, 7].map(id => bag.getCount(id))).toEqual([100, 50]);
  bag.targetOff(model);
});

test('items come, change and go', () => {
  const heard: number[] = [];
  bag.addCountEvent(100, () => heard.push(bag.getCount(100)), model);
  model.tell(Command.ItemChangeResp, {
    ml: [item(100_001, 100, 7), item(100_002, 100, 0), item(100_009, 100, 1)],
  });
  expect(bag.getCount(100)).toBe(8);
  expect(heard.at(-1)).toBe(8);
  expect(bag.getItem(100_002)).toBeNull();
  // The same again: an instance that is gone can go no further.
  model.tell(Command.ItemChangeResp, { ml: [item(100_002, 100, 0)] });
  expect(bag.getCount(100)).toBe(8);
  bag.targetOff(model);
});

test('a piece that is put on leaves the bag for its slot', () => {
  const wear = vi.spyOn(HeroMrg.ins, 'doWwearFabaoHandler').mockImplementation(() => {});
  const ring = bag.getItem(100_003);
  model.tell(Command.ItemChangeResp, { ml: [{ ...item(100_003, RING), t: 3 }] });
  expect(wear).toHaveBeenCalledWith(ring);
  expect([bag.getItemsByType(ItemType.Fabao), bag.getCount(RING)]).toEqual([[], 0]);
  wear.mockRestore();

  // What changes on it from now on reaches it there.
  vi.spyOn(HeroMrg.ins, 'getFabao').mockReturnValue(ring as any);
  model.tell(Command.ItemChangeResp, { ml: [{ ...item(100_003, RING, 1, { lockId: [7] }), t: 3 }] });
  expect(ring!.ext).toEqual({ lockId: [7] });
});

test('a piece tells which way its locks have changed', () => {
  const ring = bag.getItem(100_003)!;
  const heard: string[] = [];
  for (const name of [InfoEvent.ItemEntryLocked, InfoEvent.ItemEntryUnlocked])
    ring.on(name, () => heard.push(name));
  for (const lockId of [[1], [1, 2], [3, 4], undefined, undefined, [1]]) ring.ext = { lockId };
  ring.ext = undefined;
  expect(heard).toEqual(['ItemEntryLocked', 'ItemEntryUnlocked', 'ItemEntryLocked']);
});

test('rewards are shown, unless the recruit screen reveals them', () => {
  const award = {
    list: [
      { sid: 1, c: 10 },
      { sid: 100, c: 2 },
    ],
  };
  model.tell(Command.GiveAwardResp, award);
  const isShown = vi.spyOn(UIMrg, 'isShowPanel').mockImplementation(panel => panel === 'StoreRecruitPanel');
  model.tell(Command.GiveAwardResp, award);
  isShown.mockRestore();
  expect(model.takePanels()).toEqual([
    [
      'GainPanel',
      [
        [1, 10],
        [100, 2],
      ],
    ],
  ]);
});

test('a change of one item among thousands is cheap, and a new login takes no time either', () => {
  const many = Array.from({ length: 2000 }, (_, index) => item(200_000 + index, index % 2 ? 100 : RING));
  const logIn = () => bag.init(0, 0, { jade: 0, gcb: 0, rp: 0 }, many);
  let count = 0;
  const change = () => model.tell(Command.ItemChangeResp, { ml: [item(201_999, 100, ++count)] });
  expect(medianTime(logIn, 5)).toBeLessThan(300);
  expect(medianTime(change, 100)).toBeLessThan(2);
  expect(bag.getCount(100)).toBe(999 + 100);
});
