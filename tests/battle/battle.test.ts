import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import '#game/modules';
import { BagMrg } from '#game/Manager/BagMrg';
import { SyncEvent } from '#game/Manager/Event/SyncEvent';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { SceneMrg } from '#game/Manager/SceneMrg';
import { SettingMrg } from '#game/Manager/SettingMrg';
import { SyncMrg } from '#game/Manager/SyncMrg';
import { BattleScene } from '#game/Scene/BattleScene';
import { Beginner } from '#kit/battle/Beginner';
import { openBattles } from '#kit/battle/openBattles';
import { clearScreen } from '#kit/showSample';
import { tap } from '#kit/visit/tap';
import { TestWorld } from '#kit/world';

let world: TestWorld;
let player: Beginner;

const wait = async (seconds: number) => {
  world.game.run(seconds);
  await world.settle();
};
const battle = () => UIMrg.getPanel('BattlePanel')!;
const result = () => UIMrg.getPanel('BattleResultPanel')!;
const press = (panel: 'BattlePanel' | 'PausePanel' | 'BattleResultPanel', path: string) =>
  tap(UIMrg.getPanel(panel)!.getNode(path)!);
const coins = () => BagMrg.ins.getCount(1);

const enter = async (chapter = 1) => {
  SceneMrg.ins.enterScene(chapter);
  await world.until(() => UIMrg.isShowPanel('BattlePanel'), 'the battle');
  await wait(1);
};

const ended = async () => {
  await world.until(() => UIMrg.isShowPanel('BattleResultPanel'), 'the result');
  await wait(1);
};

beforeAll(async () => {
  world = await TestWorld.open();
  openBattles();
  player = new Beginner(wait);
});

beforeEach(clearScreen);

afterAll(() => world.close());

test('who leaves from the pause has lost at once, and gets nothing', async () => {
  const before = coins();
  await enter();
  await player.prepare();
  await wait(6);
  press('BattlePanel', 'top/btnPause');
  await wait(0.5);
  const { actors } = BattleScene.ins!;
  const places = () => actors.map(({ entity }) => [entity.x, entity.y]);
  const stood = places();
  await wait(2);
  expect(places().slice(0, stood.length)).toEqual(stood);

  press('PausePanel', 'root/btnContinue');
  await wait(1);
  expect(places().slice(0, stood.length)).not.toEqual(stood);
  expect(UIMrg.isShowPanel('PausePanel')).toBe(false);

  press('BattlePanel', 'top/btnPause');
  await wait(0.5);
  press('PausePanel', 'root/btnExit');
  await ended();
  expect(result().getData()).toMatchObject({ win: false, awards: [] });
  press('BattleResultPanel', 'root/bottom/btnExit');
  await wait(0.1);
  expect([UIMrg.isShowPanel('BattlePanel'), UIMrg.isShowPanel('MainPanel')]).toEqual([false, true]);
  expect([coins(), PlayerMrg.ins.chapter.id]).toEqual([before, 1]);
});

test('what is decided while the game is paused cannot be left any more', async () => {
  await enter();
  await player.prepare();
  await wait(1);
  press('BattlePanel', 'top/btnPause');
  await wait(0.5);
  const { callback, target } = UIMrg.getPanel('PausePanel')!.getData()!;
  battle().battle!['timeLeft'] = 100;
  await wait(0.5);
  expect(UIMrg.isShowPanel('PausePanel')).toBe(false);
  callback.call(target, true);
  await ended();
  expect(result().getData()).toMatchObject({ win: true });
});

test('a wave ends with the leader who was to send the rest of it', async () => {
  await enter();
  battle().battle!.enemyOpr!.isAuto = false;
  await player.prepare();
  await wait(100);
  expect(battle().isBattle).toBe(true);
  SyncMrg.ins.emit(SyncEvent.SomeoneLiveScene, 9);
  await wait(2);
  expect(UIMrg.isShowPanel('SoulCardPanel')).toBe(true);
});

test('a partner who leads on to the last wave a second time does not win it', async () => {
  await enter();
  const { isGameOver } = Object.assign(battle().battle!, { isFinallyRound: true });
  SyncMrg.ins.emit(SyncEvent.RoundChange, battle().round!.round);
  expect([isGameOver, battle().battle!.isGameOver]).toEqual([false, false]);
});

test('who never builds anything loses', async () => {
  await enter();
  for (let time = 0; time < 300 && !UIMrg.isShowPanel('BattleResultPanel'); time++) {
    if (UIMrg.isShowPanel('SoulCardPanel')) await player.pick();
    else tap(battle().getBattleBtn());
    await wait(1);
  }
  expect(result().getData()).toMatchObject({ win: false });
  expect(PlayerMrg.ins.maxLoseRoundId).toBeGreaterThan(0);
});

test('chapter 1 is won by plain play; cut off twice, it still pays once', async () => {
  const before = coins();
  await enter();
  for (let wave = 1; wave < 3; wave++) await player.playWave();
  await player.placeHand();
  await wait(1);
  const saved = SettingMrg.ins.battleData!;
  const towers = saved.towers.length;
  expect(saved).toMatchObject({ chapter: 1, round: 3 });
  expect(towers).toBeGreaterThan(3);

  // The game is closed, and begins anew with what the device has kept.
  clearScreen();
  SceneMrg.ins.continueFb(JSON.parse(JSON.stringify(saved)));
  await wait(1);
  expect(battle().round!.round).toBe(3);
  expect(SettingMrg.ins.battleData!.towers).toHaveLength(towers);

  // The connection is lost while the victory is reported.
  await player.play(() => battle().battle!.isGameOver);
  world.server.world.presenceOf(PlayerMrg.ins.rid)!.drop();
  await ended();
  const { win, awards } = result().getData()!;
  expect(win).toBe(true);
  expect(SettingMrg.ins.battleData).toBeNull();
  const won = awards.find(([id]) => id === 1)![1];
  expect(won).toBeGreaterThan(0);

  press('BattleResultPanel', 'root/bottom/btnReceive');
  await wait(1);
  expect([coins() - before, PlayerMrg.ins.chapter.id]).toEqual([won, 2]);
  expect([UIMrg.isShowPanel('BattlePanel'), BattleScene.ins]).toEqual([false, null]);
});
