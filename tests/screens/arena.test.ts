import { afterAll, beforeAll, expect, test } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { push } from '#kit/push';
import '#game/modules';
import { emptyPlace } from '#game/Module/Arena/Vo/emptyPlace';
import type { ArenaRoleEntry } from '#game/Protocol/Arena';
import { openBattles } from '#kit/battle/openBattles';
import { wordsOf } from '#kit/reading/words';
import { tap } from '#kit/visit/tap';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';

const HOUR = 3600_000;
const TASKS = 'root/scrollView/view/content';

let world: TestWorld;
let visit: Visit;

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  openBattles();
  await world.order('chapter 6');
  await visit.fillLineup(20);
});

afterAll(() => world.close());

const hall = (path: string) => visit.text('ArenaPanel', path);
const isLit = (path: string) => visit.node('ArenaPanel', path).active;
const tokens = () => BagMrg.ins.getCount(ItemId.ArenaTicket);

test('the hall shows who stands on top, and asks a newcomer to fight', async () => {
  await visit.show('ArenaPanel');
  const { l } = (await world.ask(Command.ArenaInfoReq))!;
  for (const [index, { name, ap }] of l.entries()) {
    expect(wordsOf(visit.node('ArenaPanel', `scrollView/view/content/MineItem${index}`))).toEqual(
      expect.arrayContaining([name, String(ap)]),
    );
  }
  expect(hall('bottom/stage/progressBar/txrProgress')).toBe('0/100');
  expect(wordsOf(visit.node('ArenaPanel', 'bottom/btnOutput'))).toEqual(['参与竞技排位']);
  const before = hall('time/txtTime');
  world.game.run(2);
  expect(hall('time/txtTime')).not.toBe(before);
});

test('tokens come for stamina that was spent, and for diamonds at a rising price', async () => {
  const row = (index: number) => visit.node('ArenaAwardPanel', TASKS).children[index];
  const had = tokens();
  world.server.world.happen(world.role, call => call.note('spendPower', 25));
  await world.ask(Command.ArenaInfoReq);
  expect([hall('right/btnToken/txtTask'), isLit('right/btnToken/Background/redot')]).toEqual(['20/20', true]);

  await visit.pressIn('ArenaPanel', 'right/btnToken');
  expect(visit.text('ArenaAwardPanel', 'root/time/txtTime')).toBe('25');
  await visit.press(row(0).find('btnReceive')!);
  expect(wordsOf(row(0))).toContain('已领取');
  expect([hall('right/btnToken/txtTask'), isLit('right/btnToken/Background/redot')]).toEqual([
    '25/40',
    false,
  ]);
  expect(tokens() - had).toBe(1);

  await world.give([[ItemId.Diamond, 1000]]);
  const prices: string[] = [];
  for (let bought = 0; bought < 6; bought++) {
    prices.push(wordsOf(row(4).find('btnBuy')!)[0]);
    if (bought % 2 === 0) {
      await visit.pressTwiceIn('ArenaAwardPanel', `${TASKS}/Item3/btnBuy`);
      continue;
    }
    // The answer comes after the popup was closed.
    UIMrg.close('GainPanel');
    world.game.run(0.5);
    tap(row(4).find('btnBuy')!);
    UIMrg.close('ArenaAwardPanel');
    await world.settle();
    await visit.pressIn('ArenaPanel', 'right/btnToken');
  }
  expect(prices).toEqual(['30', '30', '50', '50', '80', '100']);
  expect(row(4).find('btnBuy')!.active).toBe(false);
  expect(tokens() - had).toBe(7);
  UIMrg.close('ArenaAwardPanel');
});

test('a chosen rival is fought for points, a place, and wages by the hour', async () => {
  await visit.pressIn('ArenaPanel', 'bottom/btnBattle');
  await visit.see('ArenaMatchingPanel');
  const rival = visit.text('ArenaMatchingPanel', 'root/layout/Item1/txtName');
  await visit.pressIn('ArenaMatchingPanel', 'root/layout/Item1/btnBattle');
  expect(UIMrg.isShowPanel('ArenaMatchingPanel')).toBe(false);
  expect(visit.text('ArenaConfirmPanel', 'root/layout/rival/txtName')).toBe(rival);
  const had = tokens();
  await visit.pressIn('ArenaConfirmPanel', 'root/layout/self/btnConfirm');
  await visit.see('BattlePanel');
  // How strong the rival is does not matter here.
  UIMrg.getPanel('BattlePanel')!.battle!['decide'](true);
  await visit.fight();
  expect([visit.lastWon, had - tokens()]).toEqual([true, 1]);

  await visit.see('ArenaPanel');
  const { ap, jnc, rank } = (await world.ask(Command.ArenaInfoReq))!;
  expect([ap, rank > 0]).toEqual([30, true]);
  expect(hall('bottom/stage/progressBar/txrProgress')).toBe('30/100');
  const wages = 'bottom/btnOutput/Background/output';
  expect(hall(`${wages}/layout/txtValue`)).toBe(`${jnc}/小时`);
  expect(isLit(`${wages}/ndFlag`)).toBe(false);
  await world.pass(HOUR);
  expect(hall(`${wages}/progressBar/txtTime`)).toMatch(/^01:00:/);
  expect(isLit(`${wages}/ndFlag`)).toBe(true);
  await visit.pressIn('ArenaPanel', 'bottom/btnOutput/Background');
  expect(BagMrg.ins.getCount(ItemId.Jade)).toBeGreaterThanOrEqual(jnc);
  expect(hall(`${wages}/progressBar/txtTime`)).toMatch(/^00:00:/);
  expect(isLit(`${wages}/ndFlag`)).toBe(false);
});

test('the award of a grade is taken once', async () => {
  expect(isLit('bottom/stage/award/checked')).toBe(true);
  await visit.pressIn('ArenaPanel', 'bottom/stage');
  const grades = visit.node('ArenaStagePanel', TASKS).children;
  const lowest = grades.at(-1)!;
  expect([wordsOf(lowest), wordsOf(grades.at(-2)!)]).toEqual([
    expect.arrayContaining(['扫帚兵 III', '领取']),
    expect.arrayContaining(['扫帚兵 II', '未达成']),
  ]);
  await visit.press(lowest.find('items/btnReceive')!);
  expect(wordsOf(lowest)).toContain('已领取');
  expect(isLit('bottom/stage/award/checked')).toBe(false);
  UIMrg.close('ArenaStagePanel');
});

test('the shop sells what the grade allows, and keeps its counts over a lost connection', async () => {
  await world.give([[ItemId.Jade, 9000]]);
  await visit.pressIn('ArenaPanel', 'right/btnShop');
  const good = (index: number) => visit.node('ArenaShopPanel', TASKS).children[index];
  expect(wordsOf(good(5))).toContain('扫帚兵 II');
  await visit.press(good(5));
  expect(UIMrg.isShowPanel('BuyItemPanel')).toBe(false);
  await visit.press(good(0));
  await visit.pressIn('BuyItemPanel', 'root/btnBuy');
  expect(wordsOf(good(0))).toContain('每日限购(1/2)');
  await world.reconnect();
  expect(wordsOf(good(0))).toContain('每日限购(1/2)');
  UIMrg.close('ArenaShopPanel');
});

test('the ranking lists everybody once, also when it is opened anew before it has come', async () => {
  const rows = () => visit.node('ArenaRankPanel', 'root/rank/scrollView/view/content').children;
  const player = (rank: number): ArenaRoleEntry => ({
    ...emptyPlace(rank),
    rid: rank,
    name: `p${rank}`,
    grade: 1,
  });
  const answer = (count: number) =>
    push(Command.ArenaRankResp, { l: Array.from({ length: count }, (_, index) => player(index + 1)) });
  await visit.pressIn('ArenaPanel', 'right/btnRank');
  expect(rows().length).toBe(50);
  expect(visit.text('ArenaRankPanel', 'root/rank/self/txtName')).toBe(PlayerMrg.ins.name);
  UIMrg.close('ArenaRankPanel');
  const isBack = world.reconnect();
  tap(visit.node('ArenaPanel', 'right/btnRank'));
  expect(rows().length, 'the question is lost with the connection').toBe(0);
  await isBack;
  expect(rows().length).toBe(50);
  for (const count of [25, 25, 4]) answer(count);
  expect(rows().map(row => wordsOf(row.find('txtName')!)[0])).toEqual([
    'p1',
    'p2',
    'p3',
    'p4',
    ...Array(6).fill('虚位以待'),
  ]);
});
