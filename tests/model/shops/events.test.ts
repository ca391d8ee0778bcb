import { expect, test } from 'vitest';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { Command } from '#core/Net/Command';
import { stages } from '#engine/Base/Steps';
import { ActivityType } from '#game/Config/Ids/ActivityType';
import { CarnivalState } from '#game/Info/CarnivalInfo';
import { ActivityMrg } from '#game/Manager/ActivityMrg';
import { CarnivalMrg } from '#game/Manager/CarnivalMrg';
import { OnlineRewardMrg } from '#game/Manager/OnlineRewardMrg';
import { SignInMrg } from '#game/Manager/SignInMrg';
import { TestModel } from '#kit/model';

const model = new TestModel({
  activity: [
    { id: 31, type: 3 },
    { id: 35, type: 3 },
    { id: 1, type: 1 },
  ],
  carnival: [
    { id: 11, round: 1, amount: 50 },
    { id: 12, round: 1, amount: 100 },
    { id: 21, round: 2, amount: 100 },
  ],
  online: [{ id: 1, param: 5 }],
});
stages.game.add({ step: dt => TimeMrg.update(dt) });

const DAY = 24 * 60 * 60 * 1000;

test('controls of events are there while one of their kind is open', () => {
  const events = ActivityMrg.ins;
  const control = () => ({ isValid: true, isActivity: true });
  const [carnival, pass, gone] = [control(), control(), control()];
  events.register(pass, ActivityType.BattlePass);
  events.register(gone, ActivityType.Carnival);
  events.init([
    { id: 35, et: 2 },
    { id: 31, et: 1 },
  ]);
  events.register(carnival, ActivityType.Carnival);
  expect([carnival.isActivity, pass.isActivity]).toEqual([true, false]);
  expect(events.getActivityInfo(ActivityType.Carnival)).toEqual({ id: 35, et: 2 });

  gone.isValid = false;
  model.tell(Command.ActivityInfoChangeResp, { sl: [{ id: 31, et: 1 }], el: [35] });
  expect(carnival.isActivity).toBe(true);
  model.tell(Command.ActivityInfoChangeResp, { sl: [{ id: 1, et: 1 }], el: [31] });
  expect([carnival.isActivity, pass.isActivity, gone.isActivity]).toEqual([false, true, true]);
  expect(events.isOpen(ActivityType.Carnival)).toBe(false);
});

test('the goals of the carnival follow the points, the rewards and the round', () => {
  const carnival = CarnivalMrg.ins;
  const look = () => [
    ...carnival.getCarnivals().map(({ count, status }) => [count, status]),
    carnival.redDotState,
  ];
  const { Accept, Complete, Finish } = CarnivalState;
  carnival.init();
  expect(look()).toEqual([[0, Accept], [0, Accept], false]);
  const progress = { round: 1, am: 70, rwIds: [] as number[], roundRw: 0 };
  carnival.init(progress);
  expect(look()).toEqual([[50, Complete], [70, Accept], true]);
  model.tell(Command.CarnivalInfoChangeResp, { carnival: { ...progress, rwIds: [11] } });
  expect(look()).toEqual([[50, Finish], [70, Accept], false]);
  const all = { ...progress, am: 150, rwIds: [11, 12] };
  model.tell(Command.CarnivalInfoChangeResp, { carnival: all });
  expect(look()).toEqual([[50, Finish], [100, Finish], true]);
  model.tell(Command.CarnivalInfoChangeResp, { carnival: { ...all, roundRw: 1 } });
  expect(look().at(-1)).toBe(false);
  // The next carnival starts while the player is online.
  model.tell(Command.CarnivalInfoChangeResp, { carnival: { ...progress, am: 60 } });
  expect(look()).toEqual([[50, Complete], [60, Accept], true]);
  // A round that the table does not know.
  model.tell(Command.CarnivalInfoChangeResp, { carnival: { ...progress, round: 9 } });
  expect(look()).toEqual([false]);
  // Another account has made less progress.
  carnival.init({ ...progress, am: 10 });
  expect(look()).toEqual([[10, Accept], [10, Accept], false]);
});

test.each([
  ['never', 0, 0, 0, { day: 1, status: 0 }, [true, true]],
  ['yesterday', 1, 3, 1, { day: 4, status: 0 }, [true, true]],
  ['today', 0, 3, 1, { day: 3, status: 1 }, [false, true]],
  ['today and once more', 0, 3, 2, { day: 3, status: 2 }, [false, false]],
  ['the last day long ago', 9, 7, 1, { day: 7, status: 1 }, [false, true]],
  ['everything', 1, 7, 2, { day: 7, status: 2 }, [false, false]],
])('the sign-in after it was taken %s', (_when, ago, day, status, shown, sends) => {
  const signIn = SignInMrg.ins;
  signIn.init({ time: day === 0 ? 0 : TimeMrg.serverTime - ago * DAY, day, status });
  expect([signIn.getSignInfo(), signIn.redDotState]).toEqual([shown, sends[0]]);
  const sent = [false, true].map(video => {
    signIn.signIn(video);
    return model.takeRequests().length === 1;
  });
  expect(sent).toEqual(sends);
  expect(model.takeTexts().length).toBe(sends.filter(isSent => !isSent).length);
});

test('a reward for time online comes at its minute, once a day', () => {
  const online = OnlineRewardMrg.ins;
  const take = (id = 1) => {
    online.giveReward(id);
    return model.takeRequests().length;
  };
  // After a reconnect, the clock does not run twice.
  online.init({ second: 200, ids: [] });
  online.init({ second: 298, ids: [] });
  model.game.run(1.01);
  expect([online.second, take()]).toEqual([299, 0]);
  model.game.run(1);
  expect([take(), take(9)]).toEqual([1, 0]);
  model.tell(Command.OnlineRewardResp, { id: 1 });
  expect([take(), online.getOnlineInfo()]).toEqual([0, { second: 300, rewardedIds: [1] }]);
  GlobalEventMrg.emit(GlobalEvent.NewDay);
  expect(online.getOnlineInfo()).toEqual({ second: 0, rewardedIds: [] });
});
