import { afterAll, beforeAll, expect, test } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { engine } from '#engine/Engine';
import '#game/modules';
import { SceneMrg } from '#game/Manager/SceneMrg';
import { BattleScene } from '#game/Scene/BattleScene';
import { Beginner } from '#kit/battle/Beginner';
import { openBattles } from '#kit/battle/openBattles';
import { windowFaults } from '#kit/reading/reach';
import { samples } from '#kit/samples';
import { clearScreen, showSample } from '#kit/showSample';
import { TestWorld } from '#kit/world';

let world: TestWorld;
beforeAll(async () => {
  world = await TestWorld.open();
  engine.stage.fit(720, 1680);
});
afterAll(() => world.close());

const faults = (isScreen: boolean) => windowFaults(UIMrg.root, isScreen);

test('a battle fits the window in each of its phases', async () => {
  const wait = async (seconds: number) => {
    world.game.run(seconds);
    await world.settle();
  };
  const player = new Beginner(wait);
  const find = (path: string) => UIMrg.getPanel('BattlePanel')!.getNode(path)!;
  openBattles();
  SceneMrg.ins.enterScene(1);
  await world.until(() => UIMrg.isShowPanel('BattlePanel'), 'the battle');
  await wait(1);
  expect([find('bottom/btnBattle').live, faults(true)]).toEqual([true, []]);
  await player.prepare();
  await wait(0.1);
  // The bars are still changing places.
  expect([find('battle/btnTimeScale').live, faults(true)]).toEqual([true, []]);
  await player.play(() => UIMrg.isShowPanel('SoulCardPanel'));
  await wait(1);
  expect(faults(true)).toEqual([]);
  await player.pick();
  await wait(1);
  expect([find('bottom/btnBattle').live, faults(true)]).toEqual([true, []]);
  BattleScene.ins!.pause();
  clearScreen();
});

test('no screen loses a button when the window changes', async () => {
  const found: string[] = [];
  for (const name of Object.keys(samples)) {
    await showSample(name, world);
    world.game.run(1);
    found.push(...faults(false).map(fault => `${name} ${fault}`));
    clearScreen();
  }
  expect(found).toEqual([]);
}, 60_000);

test('the home screen fills the window', async () => {
  UIMrg.show('MainPanel');
  UIMrg.show('ChapterPanel');
  await world.until(() => UIMrg.isShowPanel('MainPanel') && UIMrg.isShowPanel('ChapterPanel'));
  world.game.run(1);
  expect(faults(true)).toEqual([]);
  clearScreen();
});
