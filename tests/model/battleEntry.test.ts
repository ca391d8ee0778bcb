import { beforeEach, expect, test, vi } from 'vitest';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { SocketEvent } from '#core/Net/Event/SocketEvent';
import { GameClient } from '#core/Net/GameClient';
import { Node } from '#engine/Scene/Node';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { RoleSceneInfo } from '#game/Info/RoleSceneInfo';
import { BagMrg } from '#game/Manager/BagMrg';
import { CardMrg } from '#game/Manager/CardMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { SceneMrg } from '#game/Manager/SceneMrg';
import { SyncMrg } from '#game/Manager/SyncMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import type { RoleRecord } from '#game/Protocol/Battle';
import type { LoginRespData } from '#game/Protocol/Login';
import { TestModel } from '#kit/model';

const TICKET = 5;
const chapter = (id: number, type: number, row: object = {}) => ({ id, type, roleCount: 1, vit: 5, ...row });

const model = new TestModel({
  chapter: [
    chapter(1, 1),
    chapter(2, 1, { vit: 50 }),
    chapter(21, 2, { roleCount: 2 }),
    chapter(41, 4, { times: 2, cost: [[TICKET, 9]], timesCost: [[TICKET, 1]] }),
    chapter(51, 5, { times: 2 }),
    chapter(71, 7, { cost: [[TICKET, 9]] }),
    chapter(6001, 6),
  ],
  item: [{ id: TICKET, name: 'ticket' }],
  constant: [7, 8, 9].map(id => ({ id, values: [5] })),
});
const scenes = SceneMrg.ins;
const state = { power: 10, tickets: 1, slots: [{ isOpen: true, card: {} }], isNeedSync: false };
vi.spyOn(PlayerMrg.ins, 'power', 'get').mockImplementation(() => state.power);
vi.spyOn(PlayerMrg.ins, 'getDungeonTimes').mockReturnValue(2);
vi.spyOn(BagMrg.ins, 'getCount').mockImplementation(() => state.tickets);
vi.spyOn(CardMrg.ins, 'slots', 'get').mockImplementation(() => state.slots as never);
vi.spyOn(SyncMrg.ins, 'isNeedSync', 'get').mockImplementation(() => state.isNeedSync);
vi.spyOn(RoleSceneInfo.prototype, 'buildFromLocal').mockImplementation(() => {});
vi.spyOn(RoleSceneInfo.prototype, 'buildFromNet').mockImplementation(() => {});
vi.spyOn(UIMrg, 'closeAll').mockImplementation(() => {});
scenes.init(new Node('Scene'));

beforeEach(() => {
  GameClient.ins.emit(SocketEvent.close);
  Object.assign(state, { power: 10, tickets: 1, slots: [{ isOpen: true, card: {} }], isNeedSync: false });
  for (const take of ['takeRequests', 'takeTexts', 'takePanels'] as const) model[take]();
});

test.each([
  ['the main story', 1, {}, true],
  ['no such chapter', 99, {}, false],
  ['too little stamina', 2, {}, false, 'BuyVitPanel'],
  ['entries beyond those of the day are paid, and cost nothing else', 41, {}, true],
  ['no ticket for them', 41, { tickets: 0 }, false],
  ['no such tickets at all', 51, {}, false],
  ['a price', 71, {}, false],
  ['a place without a hero', 1, { slots: [{ isOpen: true, card: null }] }, false],
  ['a closed place', 1, { slots: [{ isOpen: false, card: null }] }, true],
])('who may enter: %s', (_what, id, own, isIn, panel?: string) => {
  Object.assign(state, own);
  scenes.enterScene(id);
  expect(model.takeRequests()).toEqual(isIn ? [[Command.FbStartReq, { sid: id }]] : []);
  expect(scenes.chapter).toBe(isIn ? ChapterCfg.ins.getData(id) : null);
  expect(model.takePanels().map(([name]) => name)).toEqual(panel ? [panel] : []);
});

test('prices do not count for who only wants to look', () => {
  const check = (id: number) => scenes.checkFbCost(ChapterCfg.ins.getData(id), false);
  expect([51, 71].map(check)).toEqual([true, true]);
});

test('an entry is asked for once, until it is answered, refused or lost', () => {
  const enter = () => {
    scenes.enterScene(1);
    return model.takeRequests().length;
  };
  expect([enter(), enter()]).toEqual([1, 0]);
  GameClient.ins.emit(SocketEvent.failed, Command.FbStartReq);
  expect([enter(), enter()]).toEqual([1, 0]);
  GameClient.ins.emit(SocketEvent.close);
  expect([enter(), enter()]).toEqual([1, 0]);
  model.tell(Command.FbStartResp, {});
  const data = ChapterCfg.ins.getData(1);
  expect(model.takePanels()).toEqual([['BattlePanel', { data, type: 1 }]]);
  expect(enter()).toBe(1);
});

test('two players begin when the server calls them, and go home when the line breaks', () => {
  vi.spyOn(TeamMrg.ins, 'data', 'get').mockReturnValue({ id: 3, sid: 21, leader: 8, members: [] });
  scenes.enterScene(21);
  expect(model.takeRequests()).toEqual([]);
  model.tell(Command.EnterSceneNotifyResp, { sid: 21, aid: 3 });
  expect(model.takeRequests()).toEqual([[Command.EnterSceneReq, { sid: 21, aid: 3 }]]);
  model.tell(Command.EnterSceneResp, { rl: [{ rid: 8 } as RoleRecord] });
  expect(model.takePanels()).toEqual([['BattlePanel', { data: ChapterCfg.ins.getData(21), type: 1 }]]);
  state.isNeedSync = true;
  GameClient.ins.emit(SocketEvent.close);
  expect(model.takePanels().map(([name]) => name)).toEqual(['MainPanel', 'ChapterPanel', 'JointPanel']);
  expect(model.takeTexts()).toEqual(['连接中断，队友独自战斗']);
});

test('the end is told until the server has heard it, and its answer counts once', () => {
  const report = [Command.FbEndReq, { sid: 1, win: 1, round: 3, harm: 0 }];
  const answer = { sid: 1, win: 1, list: [{ sid: TICKET, c: 2 }] };
  scenes.fbEnd(1, true, 3);
  GameClient.ins.emit(SocketEvent.close);
  model.tell(Command.LoginResp, { rid: PlayerMrg.ins.rid } as LoginRespData);
  expect(model.takeRequests()).toEqual([report, report]);
  TimeMrg.update(6);
  expect(model.takePanels().map(([name]) => name)).toEqual(['AlertPanel']);
  for (let times = 0; times < 2; times++) model.tell(Command.FbEndResp, answer);
  const awards = [[TICKET, 2]];
  expect(model.takePanels()).toEqual([
    ['BattleResultPanel', { win: true, data: ChapterCfg.ins.getData(1), awards, ap: 0 }],
  ]);
  model.tell(Command.LoginResp, { rid: PlayerMrg.ins.rid } as LoginRespData);
  expect(model.takeRequests()).toEqual([]);

  // Another player who logs in on this device has not fought.
  scenes.fbEnd(1, false, 2);
  model.tell(Command.LoginResp, { rid: 99 } as LoginRespData);
  expect(model.takeRequests()).toHaveLength(1);
});
