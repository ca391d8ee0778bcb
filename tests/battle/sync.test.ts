import { beforeEach, expect, test, vi } from 'vitest';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { SyncEvent } from '#game/Manager/Event/SyncEvent';
import { RoleMrg } from '#game/Manager/RoleMrg';
import { SyncMrg } from '#game/Manager/SyncMrg';
import { type SyncRecord, SyncType } from '#game/Protocol/BattleSync';
import { Battlefield } from '#kit/battle/battlefield';
import { push } from '#kit/push';

const OWN = 7;
const PARTNER = 8;
const COOP = 2001;
const SLIME = 1001;

const sync = SyncMrg.ins;
const sent = vi.spyOn(GameClient.ins, 'send').mockReturnValue(1);
const heard: unknown[] = [];
for (const event of [SyncEvent.InitBattle, SyncEvent.RoundChange, SyncEvent.RoundTime] as const) {
  sync.on(event, (...args: unknown[]) => heard.push([event.slice(10), ...args]), heard);
}

let field: Battlefield;

beforeEach(() => {
  field = new Battlefield({ chapter: COOP });
  sync.start(ChapterCfg.ins.getData(COOP)!);
  vi.spyOn(RoleMrg.ins, 'isNetBattle').mockReturnValue(true);
  heard.length = 0;
  sent.mockClear();
});

/** The server relays records from somebody. */
const relay = (rid: number, ...records: [type: SyncType, data: unknown][]) =>
  push(Command.FbSyncReq, { msg: records.map(([type, data]) => ({ type, rid, data }) as SyncRecord) });

function addMonster(hp = 100) {
  const monster = field.addMonster(SLIME, { x: 0, y: 0 });
  monster.hp = hp;
  field.run(0.1);
  return monster;
}

test('hits count in the order in which they come back, and none gives hit points back', () => {
  const { id } = addMonster();
  const monster = field.scene.getActor(id)!;
  relay(PARTNER, [SyncType.Hurt, { aid: id, hp: 30, ohp: 100, chp: 70 }]);
  relay(OWN, [SyncType.Hurt, { aid: id, hp: 20, ohp: 100, chp: 80 }]);
  expect(monster.hp).toBe(70);
  // What costs it time costs nothing here until it comes back.
  monster.changeHp(-10);
  expect(monster.hp).toBe(70);
  sync.update();
  const [[, body]] = sent.mock.calls as unknown as [[Command, { msg: object[] }]];
  expect(body.msg).toMatchObject([{ type: SyncType.Hurt, rid: OWN, data: { aid: id, hp: 10, chp: 60 } }]);
  relay(PARTNER, [SyncType.Hurt, { aid: id, hp: 1, ohp: 1, chp: 0 }]);
  expect(monster.isDie).toBe(true);
});

test('only the partner moves a unit by a hit, and only one that is simulated there', () => {
  const monster = addMonster();
  const hit = { aid: monster.id, hp: 1, ohp: 100, st: 0, x: 50, y: 60 };
  relay(PARTNER, [SyncType.Hurt, { ...hit, chp: 99 }]);
  expect([monster.hp, monster.entity.x]).toEqual([99, 0]);
  monster.isAi = false;
  // An own hit comes back with the place where the unit was.
  relay(OWN, [SyncType.Hurt, { ...hit, chp: 98 }]);
  expect([monster.hp, monster.entity.x]).toEqual([98, 0]);
  relay(PARTNER, [SyncType.Hurt, { ...hit, chp: 97 }]);
  expect([monster.hp, monster.entity.x]).toEqual([97, 50]);
});

test('healing counts in its place among the hits, and moves only puppets', () => {
  const monster = addMonster();
  const at = { aid: monster.id, x: 50, y: 60 };
  monster.changeHp(20);
  expect(monster.hp, 'the partner may have hit it before').toBe(100);
  relay(PARTNER, [SyncType.Hurt, { aid: monster.id, hp: 30, ohp: 100, chp: 70 }]);
  relay(OWN, [SyncType.HPChange, { ...at, hp: 20, chp: 120 }]);
  expect([monster.entity.x, monster.hp]).toEqual([0, 90]);
  monster.isAi = false;
  relay(PARTNER, [SyncType.HPChange, { ...at, hp: 10, chp: 130 }]);
  expect([monster.entity.x, monster.entity.y, monster.hp]).toEqual([50, 60, 100]);
  monster.changeHp(-10);
  expect(monster.hp, 'his own device tells what burns him').toBe(100);
});

test('a hit after the healing does not kill, though neither has come back yet', () => {
  const monster = addMonster(10);
  monster.changeHp(50);
  monster.changeHp(-20);
  sync.update();
  const [[, body]] = sent.mock.calls as unknown as [[Command, { msg: SyncRecord[] }]];
  push(Command.FbSyncReq, body);
  expect(monster.hp).toBe(40);
});

test('the battle begins when both are there, and the first of two leads on to each wave', () => {
  relay(OWN, [SyncType.InitBattle, {}]);
  expect(heard).toEqual([]);
  relay(PARTNER, [SyncType.InitBattle, {}], [SyncType.RoundChange, 2], [SyncType.RoundChange, 2]);
  relay(OWN, [SyncType.RoundChange, 2], [SyncType.RoundTime, 5000], [SyncType.RoundChange, 3]);
  expect(heard).toEqual([['InitBattle'], ['RoundChange', 2], ['RoundTime', 5000], ['RoundChange', 3]]);
});

test.each([
  ['after this player has set up his board', true],
  ['before that', false],
])('nobody waits for a partner who has left %s', (_when, isLate) => {
  const leave = () => push(Command.SomeoneLiveSceneResp, { id: PARTNER });
  if (isLate) relay(OWN, [SyncType.InitBattle, {}]);
  leave();
  if (!isLate) sync.addSync(SyncType.InitBattle);
  expect(heard).toEqual([['InitBattle']]);
});

test('a partner who leaves takes no wave change with him that was on its way', () => {
  sync.addSync(SyncType.RoundChange, 2);
  sync.update();
  sync.update();
  expect(sent).toHaveBeenCalledTimes(1);
  expect(heard).toEqual([]);
  push(Command.SomeoneLiveSceneResp, { id: PARTNER });
  expect([heard, sync.isNeedSync]).toEqual([[['RoundChange', 2]], false]);
  relay(OWN, [SyncType.RoundChange, 2]);
  sync.addSync(SyncType.RoundChange, 3);
  expect(heard).toEqual([
    ['RoundChange', 2],
    ['RoundChange', 3],
  ]);
});
