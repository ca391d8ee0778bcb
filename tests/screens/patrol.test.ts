import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { GameSDK } from '#core/Sdks/GameSDK';
import { Button } from '#engine/Widgets/Button';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { PatrolMrg } from '#game/Manager/PatrolMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import '#game/modules';
import { toldTips } from '#kit/reading/told';
import { wordsOf } from '#kit/reading/words';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';

const HOUR = 3600_000;

let world: TestWorld;
let visit: Visit;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  return () => world.close();
});
beforeEach(() => UIMrg.closeAll());

const root = (path: string) => visit.node('PatrolPanel', `root/${path}`);
const btnFree = () => root('bottom/btnFree');
const btnReceive = () => root('bottom/btnReceive');
const gold = () => BagMrg.ins.getCount(ItemId.Gold);
const hasDot = (button = btnReceive()) => button.find('Background/reddot')!.active;

test('the way to the month card is there once the cards are', async () => {
  await visit.show('PatrolPanel');
  expect(root('ykdb').active).toBe(false);
  await world.order('chapter 4');
  expect(root('ykdb').active).toBe(true);
  await visit.press(root('ykdb'));
  await visit.see('DiscountPanel');
});

test('what has gathered is collected once, up to the cap', async () => {
  await visit.show('PatrolPanel');
  await visit.press(btnReceive());
  // The bag is full long before.
  await world.pass(20 * HOUR);
  expect([wordsOf(root('time')).at(-1), hasDot()]).toEqual(['12:00:00', true]);

  const found = () => root('30mibaidiban/30mihuangdiban/container').children.filter(({ active }) => active);
  expect(found()).toHaveLength(PatrolMrg.ins.awards.length);

  const due = PatrolMrg.ins.awards.find(([id]) => id === ItemId.Gold)![1];
  const before = gold();
  await visit.pressTwice(btnReceive());
  await visit.press(btnReceive());
  expect([gold() - before, hasDot(), btnReceive().getComponent(Button)!.interactable]).toEqual([
    due,
    false,
    false,
  ]);

  await world.pass(HOUR);
  const hour = PatrolMrg.ins.awards.find(([id]) => id === ItemId.Gold)![1];
  const owned = gold();
  await visit.pressAndLose(btnReceive());
  expect([gold() - owned, found(), btnReceive().getComponent(Button)!.interactable, said]).toEqual([
    hour,
    [],
    false,
    [],
  ]);
});

test('quick patrols cost stamina, then videos, until the day has no more or the month card is there', async () => {
  const { patrol } = world.role;
  const count = () => wordsOf(btnFree().find('txtCount')!);
  const hasVideo = () => btnFree().find('Background/imgAdVideo')!.active;
  const video = vi.spyOn(GameSDK, 'showVideoAd');
  await visit.show('PatrolPanel');
  expect([count(), hasVideo(), hasDot(btnFree())]).toEqual([['今日剩余4次'], false, true]);

  await world.order(`power -${PlayerMrg.ins.power - 4}`);
  await visit.press(btnFree());
  expect([UIMrg.isShowPanel('BuyVitPanel'), patrol.qc]).toEqual([true, 0]);
  UIMrg.close('BuyVitPanel');
  await world.order('power 96');

  const before = gold();
  await visit.pressTwice(btnFree());
  expect([patrol.qc, PlayerMrg.ins.power, gold() > before]).toEqual([1, 95, true]);
  expect([count(), hasVideo(), hasDot(btnFree())]).toEqual([['今日剩余3次'], true, false]);
  video.mockImplementationOnce((end, target) => end.call(target, false));
  await visit.press(btnFree());
  expect(patrol.qc).toBe(1);
  await visit.pressAndLose(btnFree());
  expect(count()).toEqual(['今日剩余2次']);

  for (let i = 0; i < 2; i++) await visit.press(btnFree());
  expect([btnFree().active, btnReceive().x]).toEqual([false, 0]);
  await world.order('paid 2002');
  expect([btnFree().active, hasVideo(), count()]).toEqual([true, false, []]);
  expect(wordsOf(btnReceive())[0]).toBe('领取全部');
  await visit.press(btnFree());
  expect([patrol.qc, video.mock.calls.length, said]).toEqual([5, 4, []]);

  // The next day everything starts again, even on an open screen.
  await world.pass(24 * HOUR);
  expect([world.role.patrol.qc, PatrolMrg.ins.getRemainQuickAmount()]).toEqual([0, 4]);
  video.mockRestore();
});
