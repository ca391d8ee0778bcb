import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { AlertPanel } from '#core/Module/Alert/AlertPanel';
import { GameSDK } from '#core/Sdks/GameSDK';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Layout } from '#engine/Widgets/Layout';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { BagMrg } from '#game/Manager/BagMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { SettingMrg } from '#game/Manager/SettingMrg';
import { MainTabCom } from '#game/Module/Main/Com/MainTabCom';
import { TimeScaleVo } from '#game/Module/Setting/Vo/TimeScaleVo';
import '#game/modules';
import { toldTips } from '#kit/reading/told';
import { skipGuides } from '#kit/visit/skipGuides';
import { tap } from '#kit/visit/tap';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';

let world: TestWorld;
let visit: Visit;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  skipGuides();
  return () => world.close();
});
beforeEach(() => {
  UIMrg.closeAll();
});

async function type(panel: PanelName, path: string, text: string): Promise<void> {
  await visit.pressIn(panel, path);
  world.game.textInput.type(text);
  world.game.step();
  world.game.textInput.close();
  world.game.step();
}

const TABS = ['btnStore', 'btnHero', 'btnBattle', 'btnCard', 'btnPet'];
const tabWidths = () => TABS.map(name => visit.node('MainPanel', `bottomCom/layout/${name}`).width);

test('one tab of the main bar is lit: by a tap, and by a screen that came by another road', async () => {
  await visit.show('MainPanel');
  expect(tabWidths()).toEqual([135, 135, 180, 135, 135]);
  expect(visit.node('MainPanel', 'bottomCom/layout').getComponent(Layout)!.paddingLeft).toBe(0);

  await visit.pressIn('MainPanel', 'bottomCom/layout/btnHero');
  expect([said.length, tabWidths()]).toEqual([1, [135, 135, 180, 135, 135]]);
  await world.order('chapter 5');
  // The king's screen is still being loaded when the player turns back.
  tap(visit.node('MainPanel', 'bottomCom/layout/btnHero'));
  const isComing = () => visit.node('MainPanel', 'coming').active;
  expect(isComing(), 'until then the old screen takes no taps').toBe(true);
  await visit.pressIn('MainPanel', 'bottomCom/layout/btnBattle');
  expect([tabWidths()[2], isComing(), UIMrg.isShowPanel('HeroPanel')]).toEqual([180, false, false]);
  await visit.pressIn('MainPanel', 'bottomCom/layout/btnHero');
  expect(tabWidths()).toEqual([135, 180, 135, 135, 135]);

  const panel = UIMrg.getPanel('MainPanel')!;
  for (const [screen, widths] of [
    ['PetPanel', [135, 135, 135, 135, 180]],
    ['ChapterPanel', [135, 135, 180, 135, 135]],
  ] as const) {
    const name = vi.spyOn(ClassUtils, 'getClassName').mockReturnValue(screen);
    GlobalEventMrg.emit(UIEvent.Show, panel);
    name.mockRestore();
    world.game.run(0.3);
    expect(tabWidths()).toEqual(widths);
  }
});

test('a flag over a tab sends a hand after two seconds, until the tab is chosen', async () => {
  await visit.show('MainPanel');
  const { btnCard, btnBattle } = UIMrg.getPanel('MainPanel')!;
  const hand = visit.node('MainPanel', 'bottomCom/layout/btnCard/flag/hand');
  btnCard.selected = true;
  btnBattle.selected = true;
  btnCard.setFlagState(true);
  world.game.run(MainTabCom.DelayShowHandTime - 0.1);
  expect(hand.active).toBe(false);
  world.game.run(0.4);
  expect([hand.active, hand.opacity]).toEqual([true, 255]);
  btnCard.selected = true;
  expect(hand.active).toBe(false);
  btnBattle.selected = true;
});

test('a battle that was left is offered until it is dropped, and after the first guides only', async () => {
  const player = PlayerMrg.ins;
  const battle = { chapter: 1, round: 2 } as never;
  const isOffered = async () => {
    SettingMrg.ins.battleData = battle;
    UIMrg.closeAll();
    await visit.show('MainPanel');
    await world.settle();
    world.game.run(0.3);
    return UIMrg.isShowPanel(AlertPanel);
  };
  const guides = vi.spyOn(player, 'hasGuide').mockImplementation(id => id === 2);
  const showGuide = vi.spyOn(player, 'showGuide').mockImplementation(() => {});
  const chapter = vi.spyOn(player, 'chapter', 'get');
  chapter.mockReturnValue(ChapterCfg.ins.getData(2)!);
  expect([await isOffered(), showGuide.mock.calls]).toEqual([false, [[2]]]);
  chapter.mockReturnValue(ChapterCfg.ins.getData(3)!);
  expect([await isOffered(), await isOffered()]).toEqual([true, true]);
  await visit.pressIn('AlertPanel', 'root/bottom/btnCancel');
  expect(SettingMrg.ins.battleData).toBe(null);
  for (const spy of [guides, showGuide, chapter]) spy.mockRestore();
});

test('invitations slide in with their number, and a tap sends the button away', async () => {
  await visit.show('MainPanel');
  const button = visit.node('MainPanel', 'btnCooperationTips');
  expect(button.x).toBe(450);
  for (const _ of [1, 2]) await world.order('invite');
  world.game.run(0.2);
  expect([button.x, visit.text('MainPanel', 'btnCooperationTips/Background/txtLabel')]).toEqual([
    270,
    '合作邀请（2）',
  ]);
  await visit.pressIn('MainPanel', 'btnCooperationTips');
  expect(button.x).toBe(450);
});

test('the next player begins with the battle, uninvited', async () => {
  await visit.show('MainPanel');
  await visit.pressIn('MainPanel', 'bottomCom/layout/btnPet');
  await world.order('invite');
  // Every login of another player does this.
  UIMrg.closeAll();
  UIMrg.dropClosed();
  await visit.show('MainPanel');
  world.game.run(0.3);
  expect([tabWidths(), visit.node('MainPanel', 'btnCooperationTips').x]).toEqual([
    [135, 135, 180, 135, 135],
    450,
  ]);
});

test('the settings silence sound after the click, and show what the next player has chosen', async () => {
  await visit.show('SettingPanel');
  const clicks: number[] = [];
  const click = vi.spyOn(SoundMrg, 'click').mockImplementation(() => void clicks.push(SoundMrg.audioVolume));
  for (const _ of [1, 2]) await visit.pressIn('SettingPanel', 'root/audioSwitch/btnSwitch');
  expect([clicks, SettingMrg.ins.audioMute]).toEqual([[1, 1], true]);
  click.mockRestore();

  UIMrg.close('SettingPanel');
  SettingMrg.ins.setData({ music: false, audio: true, adTime: 1, timeScale: 1 });
  await visit.show('SettingPanel');
  expect(visit.node('SettingPanel', 'root/musicSwitch/btnSwitch/imgIcon').x).toBe(-53);
  await visit.pressIn('SettingPanel', 'root/musicSwitch/btnSwitch');
  expect([SettingMrg.ins.musicMute, SoundMrg.musicVolume]).toEqual([true, 1]);
});

test('a new name is checked, paid for, and seen at once', async () => {
  const { world: server } = world.server;
  server.happen(world.role, ({ purse }) => purse.spend([[2, BagMrg.ins.getCount(2)]]));
  await world.settle();
  await visit.show('SettingPanel');
  await visit.pressIn('SettingPanel', 'root/player/btnRename');
  const confirm = () => visit.pressIn('RenamePanel', 'root/btnSelect');
  await type('RenamePanel', 'root/txtEditBox', '弓');
  await confirm();
  await type('RenamePanel', 'root/txtEditBox', '箭手');
  await confirm();
  expect([PlayerMrg.ins.name === '弓箭手', said]).toEqual([false, ['钻石 数量不足']]);
  await world.give([[2, 1000]]);
  await confirm();
  expect([world.role.profile.name, visit.text('SettingPanel', 'root/player/txtName')]).toEqual([
    '弓箭手',
    '弓箭手',
  ]);
  expect(UIMrg.isShowPanel('RenamePanel')).toBe(false);
});

test('unlocked heads come first, and the chosen one becomes the own at the reply', async () => {
  await visit.show('HeadPanel');
  const label = () => visit.text('HeadPanel', 'root/btnSelect/Background/txtLabel');
  const cells = visit.node('HeadPanel', 'root/scrollView/view/content').children;
  const locked = cells.map(cell => cell.find('imgHead')!.isGray);
  expect([label(), locked]).toEqual(['已使用', [...locked].sort()]);
  const read: string[] = [];
  for (const cell of [cells[15], cells[1]]) {
    tap(cell);
    read.push(label());
  }
  expect(read).toEqual(['未解锁', '使用']);
  await visit.pressIn('HeadPanel', 'root/btnSelect');
  expect([world.role.profile.head, label()]).toEqual([2, '已使用']);
});

test('faster battles answer once, also when the video outlives its popup', async () => {
  const outcomes: unknown[] = [];
  const vo = () => new TimeScaleVo(outcome => void outcomes.push(outcome), null);
  const videos: ((isWatched: boolean) => void)[] = [];
  const video = vi.spyOn(GameSDK, 'showVideoAd').mockImplementation((end, target) => {
    videos.push(isWatched => end.call(target, isWatched));
  });
  SettingMrg.ins.setData({ music: true, audio: true, adTime: 2, timeScale: 1 });
  await visit.show('TimeScalePanel', vo());
  await visit.pressIn('TimeScalePanel', 'root/btnAd');
  UIMrg.close('TimeScalePanel');
  await visit.show('TimeScalePanel', vo());
  videos[0](true);
  expect([outcomes, SettingMrg.ins.adTime, UIMrg.isShowPanel('TimeScalePanel')]).toEqual([[2], 1, true]);
  await visit.pressIn('TimeScalePanel', 'root/btnAd');
  await visit.pressIn('TimeScalePanel', 'root/btnClose');
  videos[1](true);
  expect([outcomes, said]).toEqual([[2, null], ['战斗速度已提升到2倍']]);
  video.mockRestore();
});
