import { beforeEach, expect, test } from 'vitest';
import { InfoEvent } from '#core/Info/InfoEvent';
import { Command } from '#core/Net/Command';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { CardMrg } from '#game/Manager/CardMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { UpgradeType } from '#game/Module/Coms/Growth/UpgradeType';
import { TestModel } from '#kit/model';

/** Card by card: the jobs, and the gold for level 1 and 2. */
const JOBS = { 101: [1, 2], 102: [1], 103: [3], 104: [2] };

const model = new TestModel({
  item: [{ id: ItemId.Gold, name: '金币' }],
  card: Object.entries(JOBS).flatMap(([cardId, job], sort) =>
    [0, 1, 2].map(level => ({
      id: Number(cardId) * 10 + level,
      cardId: Number(cardId),
      type: 2,
      level,
      sort,
      job,
      levelUp: [[ItemId.Gold, 10 * (level + 1)]],
    })),
  ),
  jobAddition: [
    { id: 1, amount: 1 },
    { id: 2, amount: 2 },
  ],
  chapter: [1, 6, 10, 11].map(id => ({ id, type: 1 })),
  constant: [{ id: 18, values: [0, 5, 10, 20] }],
});

const cards = CardMrg.ins;
const card = (id: number) => cards.getInfo(id)!;
const lineUp = () => cards.slots.map(slot => slot.card?.cardId ?? 0);
const owned = (id: number, slot = 0, lv = 1) => ({ id, lv, slot });

beforeEach(() => {
  PlayerMrg.ins.setData();
  PlayerMrg.ins.openChapter(6);
  BagMrg.ins.init(0, 0, { jade: 0, gcb: 0, rp: 0 }, []);
  cards.init([owned(101, 1), owned(102, 2), owned(103), owned(999, 3)]);
  model.takeRequests();
});

test('slots open behind their chapters', () => {
  const open = () => cards.slots.filter(slot => slot.isOpen).length;
  expect(open()).toBe(2);
  PlayerMrg.ins.openChapter(10);
  expect(open()).toBe(2);
  PlayerMrg.ins.openChapter(11);
  expect(open()).toBe(3);
});

test.each<[what: string, up: number, down: number, isSent: boolean]>([
  ['one more than there is room for', 103, 0, false],
  ['a swap', 103, 101, true],
  ['home', 0, 102, true],
  ['home from home', 0, 103, false],
  ['nobody', 0, 0, false],
])('deploys and withdraws: %s', (_, up, down, isSent) => {
  expect(cards.execute(cards.getInfo(up), cards.getInfo(down))).toBe(isSent);
  expect(model.takeRequests()).toEqual(isSent ? [[Command.CardBattleReq, { upId: up, downId: down }]] : []);
});

test('the line-up is what the server says', () => {
  const heard: string[] = [];
  for (const id of [101, 103]) card(id).on(InfoEvent.StateChanged, () => heard.push(`${id}`), model);
  card(101).on(InfoEvent.JobAdditionChanged, () => heard.push('bonus'), model);
  model.tell(Command.CardBattleResp, {
    slots: [{ id: 103 }, { id: 102 }, { id: 0 }, { id: 0 }, { id: 101 }],
  });
  expect(lineUp()).toEqual([103, 102, 0, 0]);
  expect([card(101).isBattle, card(101).jobAddition, card(103).isBattle]).toEqual([false, null, true]);
  expect(heard).toEqual(['101', '103']);
});

test('cards that the server moves to another slot stay deployed', () => {
  model.tell(Command.CardBattleResp, { slots: [{ id: 102 }, { id: 101 }] });
  expect([101, 102].map(id => [card(id).isBattle, card(id).jobAddition?.id])).toEqual([
    [true, 2],
    [true, 2],
  ]);
  expect(cards.execute(null, card(102))).toBe(true);
});

test('deployed cards of one job get the bonus for their number', () => {
  const bonus = (id: number) => card(id).jobAddition?.id;
  expect([101, 102, 103].map(bonus)).toEqual([2, 2, undefined]);
  expect([cards.getJobByMaxAmount()?.id, cards.getJobAddition(2)?.id, cards.getJobAddition(3)]).toEqual([
    2,
    1,
    null,
  ]);
});

test('a card is raised when it can be paid for, and shows that it can', () => {
  const levels: number[] = [];
  const [mine, foreign] = [card(101), card(104)];
  mine.on(InfoEvent.LevelChanged, () => levels.push(mine.level), model);
  mine.upgrade();
  expect([model.takeRequests(), cards.redDotState]).toEqual([[], false]);

  model.tell(Command.MoneyChangeResp, { money: 20 });
  model.tell(Command.ItemChangeResp, { ml: [] });
  expect([cards.redDotState, mine.redDotState]).toEqual([true, true]);
  foreign.checkRedDotState();
  expect(foreign.redDotState).toBe(false);
  mine.upgrade();
  foreign.upgrade();
  expect(model.takeRequests()).toEqual([101, 104].map(id => [Command.CardLevelUpgradeReq, { id }]));

  model.takePanels();
  model.tell(Command.CardLevelUpgradeResp, { id: 101, lv: 2 });
  model.tell(Command.CardLevelUpgradeResp, { id: 104, lv: 1 });
  model.tell(Command.CardLevelUpgradeResp, { id: 999, lv: 1 });
  expect(model.takePanels().map(([, type]) => type)).toEqual([UpgradeType.LEVEL, UpgradeType.ACTIVE]);
  expect([levels, mine.isMaxLevel, foreign.own]).toEqual([[2], true, true]);

  // The tables of this client end here; the card stays what it was.
  model.tell(Command.CardLevelUpgradeResp, { id: 101, lv: 3 });
  expect(mine.level).toBe(2);
  mine.targetOff(model);
});

test('the tab learns of what can be raised, and of places that are free', () => {
  const told: [string, boolean][] = [];
  cards.setBind({
    setReddot: on => told.push(['dot', on]),
    setFlagState: on => told.push(['flag', on]),
  });
  expect(told.splice(0)).toEqual([
    ['dot', false],
    ['flag', false],
  ]);
  model.tell(Command.MoneyChangeResp, { money: 100 });
  model.tell(Command.ItemChangeResp, { ml: [] });
  model.tell(Command.ItemChangeResp, { ml: [] });
  expect(told.splice(0)).toEqual([['dot', true]]);
  model.tell(Command.CardBattleResp, { slots: [{ id: 0 }, { id: 102 }] });
  expect(told.at(-1)).toEqual(['flag', true]);
});

test('a new login brings the same cards up to date', () => {
  const [before, slots] = [[...cards.items], [...cards.slots]];
  cards.init([owned(104, 1, 2)]);
  expect(cards.items.map(({ level }) => level)).toEqual([0, 0, 0, 2]);
  expect([cards.items, cards.slots, lineUp()]).toEqual([before, slots, [104, 0, 0, 0]]);
  expect(cards.getNotActiveTowerIds()).toEqual([101, 102, 103]);
  expect(card(101).isBattle).toBe(false);
});
