import { beforeAll, expect, test, vi } from 'vitest';
import type { AbsActor } from '#core/Actor/AbsActor';
import { ActorType } from '#core/Actor/ActorType';
import { InfoEvent } from '#core/Info/InfoEvent';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { SceneEvent } from '#core/Scene/SceneEvent';
import { Label } from '#engine/Widgets/Label';
import '#game/modules';
import { BanditActor } from '#game/Actor/BanditActor';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { HeroMrg } from '#game/Manager/HeroMrg';
import { PetMrg } from '#game/Manager/PetMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { MainScene } from '#game/Scene/MainScene';
import { tap } from '#kit/visit/tap';
import { TestWorld } from '#kit/world';

let world: TestWorld;
beforeAll(async () => {
  world = await TestWorld.open();
  UIMrg.closeAll();
  UIMrg.show('ChapterPanel');
  await world.until(() => UIMrg.isShowPanel('ChapterPanel'), 'the home screen');
  return () => world.close();
});

const node = (path: string) => UIMrg.getPanel('ChapterPanel')!.getNode(path)!;
const text = (path: string) => node(path).getComponent(Label)!.text;

/** Waits for what springs up or fades, then taps as a player does. */
async function press(path: string): Promise<void> {
  world.game.run(0.5);
  tap(node(path));
  await world.settle();
}

/** How the boxes of the shown chapter look, from the left. */
function boxes(): string[] {
  const items = node('award').children.filter(({ name }) => name === 'BoxItem');
  return items.map(item => {
    const [isOpen, waits] = ['on', 'imgRedDot'].map(part => item.find(`Background/${part}`)!.active);
    return isOpen ? 'open' : waits ? 'waits' : 'closed';
  });
}

test('a player leafs through the chapters, and takes what the waves have left', async () => {
  const seen = () =>
    ['btnLeft', 'btnRight', 'bottom/btnBattle', 'txtUnlockTips', 'btnAllRoundAward'].filter(
      path => node(path).active,
    );
  expect([seen(), boxes()]).toEqual([
    ['btnRight', 'bottom/btnBattle'],
    ['closed', 'closed', 'closed'],
  ]);

  await press('award/BoxItem');
  expect(UIMrg.isShowPanel('ChapterDescribePanel'), 'a closed box tells what it holds').toBe(true);
  UIMrg.close('ChapterDescribePanel');

  await press('btnRight');
  expect([seen(), text('txtUnlockTips')]).toEqual([
    ['btnLeft', 'btnRight', 'txtUnlockTips'],
    '通关第1章后开放',
  ]);
  const preview = text('chapter/txtChapterName');
  await press('btnRight');
  expect(text('chapter/txtChapterName'), 'no further than the next one').toBe(preview);

  const waves = ChapterRoundCfg.ins.getDataByChapter(1);
  const first = waves.find(({ box }) => box.length > 0)!;
  PlayerMrg.ins.nextRound(first);
  expect(seen(), 'a box waits in another chapter').toContain('btnAllRoundAward');
  await press('btnLeft');
  expect([seen(), boxes()]).toEqual([
    ['btnRight', 'bottom/btnBattle'],
    ['waits', 'closed', 'closed'],
  ]);
  const tip = vi.spyOn(GeneralTips, 'show');
  world.game.run(0.5);
  for (let taps = 0; taps < 2; taps++) tap(node('award/BoxItem'));
  await world.settle();
  expect([boxes(), tip.mock.calls], 'a double tap opens it once').toEqual([['open', 'closed', 'closed'], []]);
  expect(world.role.progress).toMatchObject({ boxes: [first.id] });
  UIMrg.closeAll(['ChapterPanel']);
});

test('a closed feature says when it opens, and opens then', async () => {
  const told: string[] = [];
  const show = GeneralTips.show;
  GeneralTips.show = words => void told.push(words);
  await press('btnDungeons');
  await press('btnGang');
  expect(told.splice(0)).toEqual(['通关第2章后开放', '通关第6章后开放']);
  await world.order('chapter 12');
  expect(text('property/head/Background/level/txtLevel')).toBe('12');
  await press('btnGang');
  expect(told.every(words => !words.startsWith('通关'))).toBe(true);
  GeneralTips.show = show;
  UIMrg.closeAll(['ChapterPanel']);
});

test('the king wears his skin and his pets are with him, also after a new login', async () => {
  const [pet] = PetMrg.ins.pets;
  const cast = () => {
    const { actors } = MainScene.ins!;
    const king = actors.find(({ type }) => type === ActorType.Hero)!;
    return [king.res, ...actors.filter(({ type }) => type === ActorType.Pet).map(({ id }) => id)];
  };
  const skin = `Prefab/Skin/${HeroMrg.ins.skin!.icon}`;
  await world.order('pets 1');
  expect(cast()).toEqual([skin]);
  PetMrg.ins.execute(pet, null);
  await world.settle();
  expect(cast()).toEqual([skin, `pet_${pet.petId}`]);
  const before = MainScene.ins;
  UIMrg.reset();
  expect(MainScene.ins).not.toBe(before);
  expect(cast()).toEqual([skin, `pet_${pet.petId}`]);
  UIMrg.close('ChapterPanel');
  PetMrg.ins.execute(null, pet);
  await world.settle();
  expect(cast(), 'while nobody looks').toEqual([skin]);
});

// Last, since the connection breaks when minutes pass in a moment.
test('guards chase the bandits of the shown chapter and return to their posts', () => {
  UIMrg.show('ChapterPanel');
  const scene = MainScene.ins!;
  const soldiers = scene.actors.filter(({ type }) => type === ActorType.Soldier);
  const entries: number[] = [];
  const wounds = new Map<AbsActor, number[]>();
  scene.on(SceneEvent.AddActor, actor => {
    if (!(actor instanceof BanditActor)) return;
    entries.push(Math.sign(actor.entity.x));
    wounds.set(actor, []);
    actor.on(InfoEvent.HPChanged, () => wounds.get(actor)!.push(actor.hp));
  });
  const crowds: number[] = [];
  for (let time = 0; time < 60; time++) {
    world.game.run(1);
    crowds.push(scene.actors.length);
  }
  expect(entries.length).toBeGreaterThan(8);
  expect(
    entries.every((side, index) => side === entries[0] * (-1) ** index),
    'sides by turns',
  ).toBe(true);
  expect(Math.max(...crowds)).toBeLessThanOrEqual(13);

  scene.chapter = null;
  world.game.run(40);
  expect(scene.actors.filter(({ type }) => type === ActorType.Monster)).toEqual([]);
  expect([...wounds.values()].every(hits => hits.join() === '60,20,-20')).toBe(true);
  expect(soldiers.map(({ entity, isFlip, animName }) => [entity.x, entity.y, isFlip, animName])).toEqual([
    [-120, -215, true, 'stand'],
    [120, -215, false, 'stand'],
  ]);
});
