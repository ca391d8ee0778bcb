import { beforeAll, expect, test, vi } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { engine } from '#engine/Engine';
import { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { GuideId } from '#game/Config/Ids/GuideId';
import { PetCfg } from '#game/Config/PetCfg';
import { PetMrg } from '#game/Manager/PetMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { SceneMrg } from '#game/Manager/SceneMrg';
import '#game/modules';
import { Beginner } from '#kit/battle/Beginner';
import { skipGuides } from '#kit/visit/skipGuides';
import { centreOf, tap } from '#kit/visit/tap';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';

let world: TestWorld;
let visit: Visit;
beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  SceneMrg.ins.init(new Node('Scene'));
  skipGuides();
  return () => world.close();
});

test('a hand drags the first skill of a pet onto the field, until the player touches the screen', async () => {
  delete PlayerMrg.ins.getData().guides[GuideId.PetSkills];
  for (const order of ['chapter 5', 'pets 3']) await world.order(order);
  await visit.fillLineup(5);
  PetMrg.ins.execute(PetMrg.ins.getPet(PetCfg.ins.pets[0].petId), null);
  await world.settle();
  SceneMrg.ins.enterScene(5);
  await visit.see('BattlePanel');
  const wait = async (seconds: number) => {
    world.game.run(seconds);
    await world.settle();
  };
  await new Beginner(wait).play(() => UIMrg.isShowPanel('GuidePanel'));
  await wait(0.5);
  const { petSkillCom } = UIMrg.getPanel('BattlePanel')!;
  // A touch that goes through to the field scrolls it where two players fight.
  const touchField = vi.fn();
  visit.node('BattlePanel', 'scrollView').on(TouchType.Start, touchField, visit);
  const hand = visit.node('GuidePanel', 'hand');
  const before = hand.toWorld();
  await wait(0.5);
  expect(hand.toWorld()).not.toEqual(before);

  const from = centreOf(petSkillCom!.view);
  engine.touch.start(1, from);
  engine.touch.move(1, { x: from.x, y: from.y + 400 });
  engine.touch.end(1, { x: from.x, y: from.y + 400 });
  expect([petSkillCom!.info.isCooldowning, touchField.mock.calls]).toEqual([true, []]);
  expect([UIMrg.isShowPanel('GuidePanel'), PlayerMrg.ins.hasGuide(GuideId.PetSkills)]).toEqual([
    false,
    false,
  ]);
  UIMrg.closeAll();
});

test('a hint comes to whoever is idle, and takes no touch from the game', async () => {
  await visit.show('MainPanel');
  await visit.show('WeakGuidePanel', GuideId.HeroesToRaise);
  const hand = visit.node('WeakGuidePanel', 'hand');
  expect(hand.active).toBe(false);
  world.game.run(2);
  expect(hand.toWorld()).toEqual(UIMrg.getPanel('MainPanel')!.btnCard.view.toWorld());

  tap(UIMrg.getPanel('MainPanel')!.btnHero.view);
  expect(hand.active).toBe(false);
  await visit.see('HeroPanel');
  world.game.run(2);
  expect(hand.active).toBe(true);
  await visit.pressIn('MainPanel', 'bottomCom/layout/btnCard');
  world.game.run(3);
  expect(hand.active, 'the player is there').toBe(false);
  UIMrg.closeAll();
  expect(PlayerMrg.ins.hasGuide(GuideId.HeroesToRaise)).toBe(false);
});
