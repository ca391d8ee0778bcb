import { beforeEach, expect, test, vi } from 'vitest';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { replyTo } from '#core/Net/replyTo';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { FriendMrg } from '#game/Manager/FriendMrg';
import { type FriendEntry, FriendType } from '#game/Protocol/Friend';
import { TestModel } from '#kit/model';

const model = new TestModel({
  constant: [
    { id: 47, values: [40] },
    { id: 48, values: [3] },
    { id: 49, values: [207, 5] },
  ],
});
const friends = FriendMrg.ins;
const { MyApply, OtherApply, Friend, Black } = FriendType;

const events: string[] = [];
for (const [name, event] of Object.entries(MrgEvent)) friends.on(event, () => events.push(name), name);
const takeEvents = () => events.splice(0);

const entry = (rid: number, t: FriendType, off = 0): FriendEntry => ({
  rid,
  si: 1,
  head: 1,
  name: `${rid}`,
  chapter: 1,
  off,
  t,
  favor: 0,
  gc: 0,
  rgc: 0,
  sgc: 0,
});
const lists = () => {
  const { myApplys, otherApplys, blacks } = friends;
  return [myApplys, otherApplys, friends.friends, blacks].map(list => list.map(({ rid }) => rid));
};

beforeEach(() => {
  friends.init();
  const l = [entry(1, MyApply), entry(2, OtherApply), entry(3, Friend, 500), entry(4, Friend, 900)];
  model.tell(Command.FriendListResp, {
    rgc: 0,
    l: [...l, entry(5, Friend), entry(6, Black), entry(0, Friend)],
  });
  model.takeRequests();
  takeEvents();
});

test('entries go to the lists of their kinds; friends who are online stand first', () => {
  expect(lists()).toEqual([[1], [2], [5, 4, 3], [6]]);
  friends.refresh();
  expect(friends.isFriend(3), 'until the answer comes').toBe(true);
  model.tell(Command.FriendListResp, { rgc: 0, l: [entry(7, Friend)] });
  expect(lists()).toEqual([[], [], [7], []]);
});

test.each([
  [
    'a friend is put on the black list',
    [entry(3, Black)],
    [[1], [2], [5, 4], [6, 3]],
    ['BlacklistChange', 'FriendChange'],
  ],
  ['one comes off it', [entry(6, Friend)], [[1], [2], [5, 6, 4, 3], []], ['BlacklistChange', 'FriendChange']],
  [
    'an application is accepted',
    [entry(2, Friend)],
    [[1], [], [5, 2, 4, 3], [6]],
    ['FriendApplyChange', 'FriendChange'],
  ],
  ['nobody', [entry(0, Friend)], [[1], [2], [5, 4, 3], [6]], []],
])('%s', (_what, l, expected, heard) => {
  model.tell(Command.FriendChangeResp, { l });
  expect(lists()).toEqual(expected);
  expect(takeEvents()).toEqual([...heard, 'RedDotStateChange']);
});

test('a deletion takes out the friend that it was asked for, named or not', () => {
  const reply = (body: object, stamp: number) => {
    GameClient.ins.emit(replyTo(Command.FriendDelResp), body, stamp);
    return lists()[2];
  };
  friends.delFriend(99);
  expect(model.takeRequests()).toEqual([]);
  // The first request is refused.
  friends.delFriend(3);
  friends.delFriend(4);
  const stamp = vi.mocked(GameClient.ins.send).mock.results.at(-1)!.value;
  expect(reply({}, stamp)).toEqual([5, 3]);
  friends.delFriend(5);
  expect(reply({}, -7)).toEqual([3]);
  expect(reply({ rid: 3 }, -7)).toEqual([]);
});

test('requests that make no sense are not sent', () => {
  friends.addBack(1);
  friends.addBack(6);
  friends.unBack(3);
  expect(model.takeRequests()).toEqual([]);
  friends.addBack(3);
  friends.unBack(6);
  expect(model.takeRequests().map(([command]) => command)).toEqual([
    Command.FriendBlockReq,
    Command.FriendUnBlockReq,
  ]);
});

test('gifts are counted, and collected up to the limit of the day', () => {
  const l = [3, 77].map(rid => ({ rid, favor: 9, gc: 1, rgc: 2, sgc: 1 }));
  model.tell(Command.FriendGiftChangeResp, { l });
  expect(friends.getFriend(3)).toMatchObject({ favor: 9, gc: 1, rgc: 2, sgc: 1, name: '3' });
  model.tell(Command.FriendGiveGiftResp, { rgc: 2 });
  model.tell(Command.FriendGiveGiftResp, { rgc: 2 });
  expect(takeEvents()).toEqual(['FriendGiftChange', 'ReceiveFriendGiftTimeChange']);
  friends.receiveGift();
  model.tell(Command.FriendGiveGiftResp, { rgc: 3 });
  friends.receiveGift();
  expect(model.takeRequests()).toEqual([[Command.FriendGiveGiftReq, { rid: 0 }]]);
  expect(model.takeTexts()).toEqual(['今日收满礼物了']);
});
