import { beforeEach, expect, test, vi } from 'vitest';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { Command } from '#core/Net/Command';
import { stages } from '#engine/Base/Steps';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { PatrolMrg } from '#game/Manager/PatrolMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { PrivilegeMrg } from '#game/Manager/PrivilegeMrg';
import { TestModel } from '#kit/model';

const model = new TestModel({
  chapter: [
    { id: 1, type: 1, reward0: [[600, 1, 50]] },
    {
      id: 2,
      type: 1,
      reward0: [
        [600, 1, 50],
        [3600, 2, 1],
      ],
    },
    { id: 3, type: 1 },
  ],
  constant: [1, 2, 7, 8, 9, 18, 24, 27]
    .map(id => ({ id, values: [0, 0, 0] }))
    .concat({ id: 21, values: [8, 2, 1, 5] }),
});
stages.game.add({ step: dt => TimeMrg.update(dt) });
const patrol = PatrolMrg.ins;
const HOUR = 3_600_000;

const reach = (id: number) =>
  vi.spyOn(PlayerMrg.ins, 'chapter', 'get').mockReturnValue(ChapterCfg.ins.getData(id)!);

/** Starts with the income of a number of seconds. */
function begin(seconds: number, chapter = 1, qc = 0): void {
  patrol.init({ qc, rt: model.game.now - seconds * 1000, chapter });
}

function listen(...events: string[]): string[] {
  const heard: string[] = [];
  for (const event of events) patrol.on(event, () => heard.push(event), heard);
  return heard;
}

beforeEach(() => {
  reach(3);
  vi.spyOn(PrivilegeMrg.ins, 'getPatrolAddHour').mockReturnValue(4);
});

test.each([
  [599, []],
  [1799, [[1, 100]]],
  [999_999, [[1, 3600]]],
  // The clock of the last collection was ahead.
  [-50, []],
])('%i seconds bring whole periods only, up to the cap of 12 hours', (seconds, awards) => {
  begin(seconds);
  expect([patrol.awards, patrol.maxTime]).toEqual([awards, 12 * HOUR]);
});

test('rewards gather by the second until the cap, and begin anew when they are collected', () => {
  begin(598);
  const heard = listen(MrgEvent.PatrolAwardChange, MrgEvent.PatrolTimeChange);
  patrol.receive();
  expect(model.takeRequests()).toEqual([]);
  model.game.run(3.01);
  expect(patrol.awards).toEqual([[1, 50]]);
  expect(heard).toEqual([
    MrgEvent.PatrolTimeChange,
    MrgEvent.PatrolAwardChange,
    MrgEvent.PatrolTimeChange,
    MrgEvent.PatrolTimeChange,
  ]);
  patrol.receive();
  expect(model.takeRequests()).toEqual([[Command.PatrolAwardReq, { t: 0 }]]);
  heard.length = 0;
  model.tell(Command.PatrolAwardResp, { t: 0, patrol: { qc: 0, rt: model.game.now, chapter: 2 } });
  expect([patrol.awards, patrol.time, heard]).toEqual([
    [],
    0,
    [MrgEvent.PatrolAwardChange, MrgEvent.PatrolTimeChange],
  ]);

  begin(13 * 3600);
  heard.length = 0;
  model.game.run(3);
  expect([patrol.time, heard]).toEqual([12 * HOUR, []]);
});

test('when the card ends that lets more gather, no more is promised than is given', () => {
  begin(11 * 3600);
  vi.spyOn(PrivilegeMrg.ins, 'getPatrolAddHour').mockReturnValue(0);
  patrol.buildMaxTime();
  model.game.run(1.5);
  expect([patrol.time, patrol.awards]).toEqual([8 * HOUR, [[1, 2400]]]);
});

test('nothing gathers before the first chapter is cleared', () => {
  reach(1);
  patrol.init();
  const heard = listen(MrgEvent.PatrolTimeChange);
  model.game.run(700);
  reach(2);
  model.game.run(2);
  expect([patrol.time < 4000, patrol.awards, heard.length > 0]).toEqual([true, [], true]);
});

test('quick patrols are free, then for a video, then out, unless a card lifts the limit', () => {
  const unlimited = vi.spyOn(PrivilegeMrg.ins, 'isPatrolTimesNotLimit');
  const states = (isUnlimited: boolean) => {
    unlimited.mockReturnValue(isUnlimited);
    return [0, 1, 3].map(qc => {
      begin(0, 1, qc);
      patrol.freeReceive();
      const sent = model.takeRequests().length;
      return [patrol.getRemainQuickAmount(), patrol.isFree, patrol.freeReddotState, sent];
    });
  };
  expect(states(false)).toEqual([
    [3, true, true, 1],
    [2, false, false, 1],
    [0, false, false, 0],
  ]);
  expect(states(true).at(-1)).toEqual([0, true, false, 1]);
  // They are available again for a player who is online at midnight.
  GlobalEventMrg.emit(GlobalEvent.NewDay);
  expect(patrol.getRemainQuickAmount()).toBe(3);
});
