import { beforeEach, expect, test } from 'vitest';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { InfoEvent } from '#core/Info/InfoEvent';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { Command } from '#core/Net/Command';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { SettingMrg } from '#game/Manager/SettingMrg';
import type { LoginRespData } from '#game/Protocol/Login';
import { TestModel } from '#kit/model';

const BOX = [[2, 10]];
const waves = (chapterId: number) =>
  [1, 2, 3].map(round => ({ id: chapterId * 10 + round, chapterId, round, box: round === 2 ? BOX : [] }));

const model = new TestModel({
  chapter: [
    ...[1, 2, 3].map(id => ({ id, type: 1 })),
    ...[21, 22].map(id => ({ id, type: 2 })),
    ...[41, 42].map(id => ({ id, type: 4, part: id - 40 })),
  ],
  chapterRound: [1, 2, 3].flatMap(waves),
  constant: [
    { id: 7, values: [2] },
    { id: 8, values: [3, 30, 50] },
    { id: 9, values: [5, 20] },
    { id: 24, values: [3, 200, 100] },
    { id: 25, values: [2, 50] },
    { id: 27, values: [0] },
  ],
  guide: [{ id: 1, step: 1 }],
});
const player = PlayerMrg.ins;
const round = (id: number) => ChapterRoundCfg.ins.getData(id);

const login = ({ maxRound = 21, raws = [12] } = {}) =>
  ({
    rid: 7,
    name: 'Ann',
    head: 1,
    channel: 'test',
    si: 1,
    rsi: 1,
    createTime: TimeMrg.serverTime,
    power: { v: 12, bc: 1, vc: 2, it: 99 },
    fb: {
      tl: [
        { t: 1, sid: 2, pid: 1, sweep: 0, times: 0 },
        { t: 2, sid: 22, pid: 21, sweep: 0, times: 0 },
        { t: 4, sid: 42, pid: 41, sweep: 1, times: 2 },
        { t: 77, sid: 42, pid: 41, sweep: 1, times: 2 },
      ],
      maxRound,
      raws,
    },
  }) as unknown as LoginRespData;

beforeEach(() => {
  player.setData();
  // Another role, so that the waves of the last test are forgotten.
  player.init({ ...login(), rid: 0 });
  player.init(login());
  model.takeRequests();
  model.takePanels();
});

test('the login reply and pushes tell stamina and progress', () => {
  const state = () => ({
    power: [player.power, player.moneyBuyPowerCount, player.adBuyPowerCount, player.powerRecoverTime],
    chapters: [player.chapter.id, player.curTeamFbId],
    dungeon: [
      player.getDungeonPart(4),
      player.getDungeonPass(4),
      player.getDungeonSweep(4),
      player.getDungeonTimes(4),
    ],
  });
  expect(state()).toEqual({ power: [12, 2, 3, 99], chapters: [2, 22], dungeon: [2, 41, 1, 2] });
  expect(player.getDungeonPart(5)).toBe(0);

  model.tell(Command.PowerChangeResp, { power: { v: 60, bc: 3, vc: 5, it: 0 } });
  model.tell(Command.FbTypeInfoResp, { info: { t: 1, sid: 3, pid: 2, sweep: 0, times: 0 } });
  model.tell(Command.FbTypeInfoResp, { info: { t: 4, sid: 999, pid: 9, sweep: 9, times: 9 } });
  expect(state()).toEqual({ power: [60, 0, 0, 0], chapters: [3, 22], dungeon: [2, 41, 1, 2] });

  player.newDay();
  expect(state()).toEqual({ power: [60, 3, 5, 0], chapters: [3, 22], dungeon: [2, 41, 0, 0] });
});

test('only new waves of the main story are reported', () => {
  expect(player.nextRound(null)).toBe(false);
  expect(player.nextRound(round(33), 4)).toBe(true);
  expect(player.nextRound(round(13))).toBe(true);
  expect(model.takeRequests()).toEqual([]);
  expect(player.nextRound(round(22))).toBe(true);
  player.nextRound(round(22));
  expect(model.takeRequests()).toEqual([[Command.FbMaxRoundReq, { maxRound: 22 }]]);
  expect(player.maxRound?.id).toBe(22);

  // The report was lost together with the connection.
  player.init(login());
  expect([model.takeRequests(), player.maxRound?.id]).toEqual([
    [[Command.FbMaxRoundReq, { maxRound: 22 }]],
    22,
  ]);
});

test('the battle tab lights up while a box waits', () => {
  const lights: boolean[] = [];
  player.setBind({ setReddot: on => lights.push(on) });
  expect(lights).toEqual([false]);
  player.nextRound(round(22));
  player.nextRound(round(23));
  expect([1, 2, 3].map(id => player.checkChapterRedDotState(id))).toEqual([false, true, false]);
  model.tell(Command.RoundBoxResp, { raws: [12, 22] });
  expect(lights).toEqual([false, true, false]);
});

test('boxes are asked for only when they wait; 0 asks for all', () => {
  model.takeRequests();
  for (const id of [11, 12, 22, 0]) player.receiveChapterAward(id);
  expect(model.takeRequests()).toEqual([
    [Command.RoundBoxReq, { id: 11 }],
    [Command.RoundBoxReq, { id: 0 }],
  ]);
  player.setData();
  player.receiveChapterAward(0);
  expect(model.takeRequests()).toEqual([]);
});

test('a player is raised to the first chapter of the game, with everything before it', () => {
  player.openChapter(3);
  player.openChapter(2);
  expect([player.chapter.id, player.maxRound?.id]).toEqual([3, 33]);
  // The server has no wave yet.
  player.init(login({ maxRound: 0 }));
  expect(player.maxRound?.id).toBe(33);
});

test('the age of a role is counted in calendar days', () => {
  const created = new Date(2024, 2, 9, 23, 59).getTime();
  player.init({ ...login(), createTime: created });
  TimeMrg.upServerTime(created);
  expect(player.existDay).toBe(1);
  TimeMrg.upServerTime(created + 60_000);
  expect(player.existDay).toBe(2);
  // Clocks may have been set forward in between.
  TimeMrg.upServerTime(new Date(2024, 3, 9, 0, 1).getTime());
  expect(player.existDay).toBe(32);
});

test('a name is asked for once, and taken when the server agrees', () => {
  const names: string[] = [];
  player.on(MrgEvent.PlayerNameChange, () => names.push(player.name), names);
  player.setName('Ann');
  player.setName('Bob');
  expect(names).toEqual([]);
  model.tell(Command.RenameResp, { name: 'Bob' });
  model.tell(Command.RenameResp, { name: 'Eve' });
  expect(names).toEqual(['Bob']);
  expect(model.takeRequests()).toEqual([[Command.RenameReq, { name: 'Bob' }]]);
  player.targetOff(names);
});

test('after lost battles the first recharge is offered once, then each day a hint', () => {
  const lose = () => {
    player.checkShowStrongerPanel();
    return model.takePanels().map(([name]) => name);
  };
  expect([lose(), lose(), lose()]).toEqual([['FirstRechargePanel'], ['StrongerPanel'], []]);
  player.newDay();
  expect([lose(), lose()]).toEqual([['StrongerPanel'], []]);
});

test('the side bar rewards once for each save', () => {
  const counts: number[] = [];
  player.on(InfoEvent.CountChanged, () => counts.push(player.sidebarCount), counts);
  for (let times = 0; times < 2; times++) GlobalEventMrg.emit(GlobalEvent.SIDEBAR_FINISH);
  expect(model.takePanels()).toEqual([['GainPanel', [[2, 50]]]]);
  player.setData(player.getData());
  GlobalEventMrg.emit(GlobalEvent.SIDEBAR_FINISH);
  expect(counts).toEqual([0]);
  player.targetOff(counts);
});

test('what the device keeps comes back, and what it lacks has its default', () => {
  player.guideComplete(1);
  player.guideComplete(5);
  player.maxLoseRoundId = 13;
  player.blockingTips = 0;
  const save = JSON.parse(JSON.stringify(player.getData()));
  expect(Object.keys(save)).toEqual([
    'maxLoseRoundId',
    'sweep',
    'guides',
    'sidebarCount',
    'blockingTips',
    'showStronger',
    'showFirstPay',
  ]);
  player.setData();
  expect([player.hasGuide(1), player.hasGuide(5), player.maxLoseRoundId]).toEqual([true, false, 0]);
  delete save.blockingTips;
  player.setData(save);
  expect([player.hasGuide(1), player.maxLoseRoundId, player.blockingTips]).toEqual([false, 13, 1]);
});

test('settings come back with the save, the sound before any screen', () => {
  const setting = SettingMrg.ins;
  setting.setData();
  expect([setting.timeScale, setting.adTime, SoundMrg.musicVolume]).toEqual([1, 3, 1]);
  setting.upTimeScale();
  setting.musicMute = false;
  setting.battleData = { chapter: 2 } as any;
  const save = JSON.parse(JSON.stringify(setting.getData()));
  expect(save).toEqual({ music: false, audio: true, adTime: 3, timeScale: 2, battleData: { chapter: 2 } });

  setting.setData();
  expect([setting.timeScale, SoundMrg.musicVolume, 'battleData' in setting.getData()]).toEqual([1, 1, false]);
  setting.setData({ ...save, timeScale: 0 });
  expect([setting.timeScale, SoundMrg.musicVolume, SoundMrg.audioVolume]).toEqual([1, 0, 1]);
  expect(setting.battleData).toEqual({ chapter: 2 });
  for (let times = 0; times < 4; times++) setting.upAdTime();
  expect([setting.adTime, setting.isActivateTimeScale]).toEqual([0, true]);
});
