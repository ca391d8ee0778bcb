import { afterAll, beforeAll, expect, test } from 'vitest';
import { ChatChannel, Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { ItemId } from '#game/Config/Ids/ItemId';
import { TaskState } from '#game/Info/TaskInfo';
import { BagMrg } from '#game/Manager/BagMrg';
import { ChatMrg } from '#game/Manager/ChatMrg';
import { FriendMrg } from '#game/Manager/FriendMrg';
import { MailMrg } from '#game/Manager/MailMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { TaskMrg } from '#game/Manager/TaskMrg';
import { MailState } from '#game/Protocol/Mail';
import type { Companion } from '#kit/company/companion';
import { openWithNeighbour } from '#kit/company/neighbour';
import { shownPanels, toldTips } from '#kit/reading/told';
import type { TestWorld } from '#kit/world';

const SECOND = 1000;
const DAY = 24 * 3600 * SECOND;
const FORMER_KING = 1_000_001;
const NEIGHBOUR = 1_000_002;

let world: TestWorld;
let other: Companion;
const texts = toldTips();
const panels = shownPanels();

beforeAll(async () => {
  [world, other] = await openWithNeighbour();
});

afterAll(() => world.close());

test('the welcome mail brings its items once, and can be deleted then', async () => {
  const [welcome] = MailMrg.ins.list!;
  const diamonds = BagMrg.ins.getCount(ItemId.Diamond);
  MailMrg.ins.openMail(welcome);
  MailMrg.ins.extractAll();
  await world.settle();
  expect([welcome.st, panels]).toEqual([MailState.Taken, ['GainPanel']]);
  expect(BagMrg.ins.getCount(ItemId.Diamond)).toBe(diamonds + 300);
  MailMrg.ins.extract(welcome.id);
  await world.settle();
  expect([BagMrg.ins.getCount(ItemId.Diamond), texts]).toEqual([diamonds + 300, ['没有可领取的附件']]);
  MailMrg.ins.deleteAll();
  await world.settle();
  expect([MailMrg.ins.list, world.role.mails]).toEqual([[], []]);
});

test('inhabitants become friends, and friends give gifts', async () => {
  const friends = FriendMrg.ins;
  expect(friends.friends.map(({ rid }) => rid)).toEqual([FORMER_KING]);
  const { off } = friends.friends[0];
  friends.agreeApply(NEIGHBOUR);
  friends.applyFriend({ rid: NEIGHBOUR + 1, si: 1, head: 1, name: '', chapter: 1 });
  await world.settle();
  expect(friends.isMyApply({ rid: NEIGHBOUR + 1, si: 1 })).toBe(true);
  await world.pass(5 * SECOND);
  expect([friends.friends.length, friends.myApplys, friends.otherApplys]).toEqual([3, [], []]);

  friends.refresh();
  await world.settle();
  expect(friends.getFriend(FORMER_KING)!.off, 'he left when he left').toBe(off);

  friends.receiveGift();
  friends.giveGift(0);
  await world.settle();
  expect(friends.receiveGiftTime).toBe(1);
  expect(friends.friends.map(({ sgc }) => sgc)).toEqual([1, 1, 1]);
  friends.delFriend(NEIGHBOUR + 1);
  await world.settle();
  expect(friends.isFriend(NEIGHBOUR + 1)).toBe(false);
});

test('two players become friends, whisper, and part', async () => {
  const { rid } = world.neighbour;
  FriendMrg.ins.applyFriend({ rid, si: 1, head: 1, name: '', chapter: 1 });
  await world.settle();
  await other.ask(Command.FriendApplyAnswerReq, { rid: PlayerMrg.ins.rid, asw: 1 });
  await world.settle();
  expect(FriendMrg.ins.getFriend(rid)?.off).toBe(0);

  await other.ask(Command.ChatSendReq, {
    ch: ChatChannel.Private,
    rrid: PlayerMrg.ins.rid,
    msg: '<b>hi</b>',
  });
  FriendMrg.ins.addBack(rid);
  await world.settle();
  expect(ChatMrg.ins.getMsgByRole(rid)?.map(({ msg }) => msg)).toEqual(['<b>hi</b>']);
  other.take(Command.ChatSendResp);
  const refused = await other.ask(Command.ChatSendReq, { ch: 4, rrid: PlayerMrg.ins.rid, msg: 'again' });
  expect(refused).toMatchObject({ errMsg: '对方拒收了您的消息' });
  expect(FriendMrg.ins.isBlack(rid)).toBe(true);
  FriendMrg.ins.unBack(rid);
  await world.settle();
  await other.ask(Command.FriendDelReq, { rid: PlayerMrg.ins.rid });
  await world.settle();
  expect([FriendMrg.ins.isFriend(rid), FriendMrg.ins.isBlack(rid)]).toEqual([false, false]);
});

test('who has ended the friendship does not come back from the black list, but may have asked anew', async () => {
  const { rid } = world.neighbour;
  const me = { rid: PlayerMrg.ins.rid, si: 1, head: 1, name: '', chapter: 1 };
  const meet = async () => {
    await other.ask(Command.FriendApplyReq, me);
    await world.settle();
    FriendMrg.ins.agreeApply(rid);
    await world.settle();
    FriendMrg.ins.addBack(rid);
    await world.settle();
    await other.ask(Command.FriendDelReq, me);
  };
  const forgive = async () => {
    FriendMrg.ins.unBack(rid);
    await world.settle();
    const { friends, blacks, otherApplys } = FriendMrg.ins;
    return [friends, blacks, otherApplys].map(list => list.some(entry => entry.rid === rid));
  };
  await meet();
  expect(await forgive()).toEqual([false, false, false]);
  await meet();
  await other.ask(Command.FriendApplyReq, me);
  expect(await forgive()).toEqual([false, false, true]);
  // After a rejection, the player can apply again at once.
  other.take(Command.FriendListResp);
  FriendMrg.ins.rejectApply(rid);
  await world.settle();
  expect(FriendMrg.ins.otherApplys).toEqual([]);
  expect(other.take(Command.FriendListResp).map(({ l }) => l.some(entry => entry.rid === me.rid))).toEqual([
    false,
  ]);
});

test('inhabitants answer in private; who is away hears nothing', async () => {
  ChatMrg.ins.sendToRole('你好', NEIGHBOUR);
  ChatMrg.ins.sendToRole('在吗', FORMER_KING);
  await world.settle();
  await world.pass(5 * SECOND);
  const talk = ChatMrg.ins.getMsgByRole(NEIGHBOUR)!;
  expect(talk.map(({ send }) => send!.rid)).toEqual([PlayerMrg.ins.rid, NEIGHBOUR]);
  expect(ChatMrg.ins.getMsgByRole(FORMER_KING)).toBeNull();
});

test('a new player comes into a room where people talk, and hears nothing twice', async () => {
  const heard = () => ChatMrg.ins.getMsgByChannel(ChatChannel.CrossServer)!;
  const { length } = heard();
  const times = heard().map(({ time }) => time);
  expect(length).toBeGreaterThan(5);
  expect(times).toEqual([...new Set(times)].sort());
  await world.reconnect();
  expect(heard()).toHaveLength(length);
  await world.order('chatter');
  expect(
    new Set(
      heard()
        .slice(-7)
        .map(({ msg }) => msg),
    ).size,
  ).toBe(7);
});

test('tasks count what the player does, and begin anew with the day', async () => {
  const tasks = TaskMrg.ins;
  const login = tasks.getTaskList(TaskMrg.TYPE_DAILY).find(({ taskType }) => taskType === 2)!;
  const videos = tasks.getTaskList(TaskMrg.TYPE_DAILY).find(({ taskType }) => taskType === 25)!;
  const { active } = tasks.getActive(TaskMrg.TYPE_DAILY);
  for (let count = 0; count <= videos.total; count++) GameClient.ins.send(Command.AdVideoFinishReq);
  await world.settle();
  expect([videos.status, videos.count]).toEqual([TaskState.Complete, videos.total]);
  tasks.giveTaskAward(videos.id);
  tasks.giveTaskAward(login.id);
  await world.settle();
  tasks.giveTaskAward(login.id);
  await world.settle();
  expect([videos.status, login.status, texts]).toEqual([2, 2, ['任务奖励不可领取']]);
  const [chest] = [101];
  expect(tasks.getActive(TaskMrg.TYPE_DAILY).active).toBe(active + 20);
  tasks.giveTaskActiveAward(chest);
  await world.settle();
  expect(tasks.getActive(TaskMrg.TYPE_DAILY).awardIds).toEqual([chest]);

  await world.pass(DAY);
  expect([login.status, videos.status, tasks.getActive(TaskMrg.TYPE_DAILY).awardIds]).toEqual([1, 0, []]);
  // Goals about the player's state are counted automatically.
  const king = tasks.getTaskList(TaskMrg.TYPE_7Day).find(({ taskType }) => taskType === 3)!;
  expect(king.count).toBe(world.role.king.lv);
});
