import { beforeAll, expect, test, vi } from 'vitest';
import { deployment } from '#core/deployment';
import { UIMrg } from '#core/Manager/UIMrg';
import { ChatChannel, Command } from '#core/Net/Command';
import { EditBox } from '#engine/Widgets/EditBox';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { BagMrg } from '#game/Manager/BagMrg';
import { FriendMrg } from '#game/Manager/FriendMrg';
import { ChatVo } from '#game/Module/Chat/Vo/ChatVo';
import '#game/modules';
import { toldTips } from '#kit/reading/told';
import { wordsOf } from '#kit/reading/words';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';
import { OtherDevice } from '../battle/coop/OtherDevice';

const CHAT = 'ChatPanel';
const TAB = 'root/tabs/btnFriend';
const PAGE = 'root/panels/FriendChannel';
const MINE = `${PAGE}/MyFriend`;
const FIND = `${PAGE}/FindFriend`;
const ROWS = 'scrollView/view/content';
const DAY = 24 * 3600_000;

let world: TestWorld;
let visit: Visit;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  await world.order('chapter 12');
  // No computer player interferes.
  vi.spyOn(world.server.world, 'random').mockReturnValue(0.5);
  return () => world.close();
});

const rowsOf = (page: string) => visit.node(CHAT, `${page}/${ROWS}`).children.map(wordsOf);
const cookies = () => BagMrg.ins.getCount(FriendMrg.ins.FriendGiftItem);

async function look(name: string): Promise<void> {
  visit.node(CHAT, `${FIND}/btnFind/txtEditBox`).getComponent(EditBox)!.text = name;
  await visit.pressIn(CHAT, `${FIND}/btnFind/btnFind`);
}

test('two players find each other, and see at once what the other one does', async () => {
  const other = await OtherDevice.open(deployment.serverHosts[0], 'other');
  try {
    await other.ask('prepare');
    await other.ask('show', CHAT);
    await other.ask('press', CHAT, TAB);
    await other.ask('press', CHAT, `${MINE}/btnFind`);
    // An inhabitant has asked before.
    await other.ask('press', CHAT, `${FIND}/${ROWS}/FriendItem1/btnReject`);
    const { rid, profile } = world.neighbour;
    profile.name = '<b><color=#ff0000>';

    UIMrg.closeAll();
    await visit.show(CHAT);
    await visit.pressIn(CHAT, TAB);
    await visit.pressIn(CHAT, `${MINE}/btnFind`);
    await look(profile.name);
    const result = () => rowsOf(FIND).map(words => words.slice(1));
    expect(result()).toEqual([[expect.stringContaining(`\n${profile.name}`), '在线', '申请']]);
    await visit.pressTwiceIn(CHAT, `${FIND}/${ROWS}/FriendItem2/btnApply`);
    expect(result()[0]).toContain('已申请');

    // Turned down, one can ask again.
    await other.ask('hear');
    await other.ask('press', CHAT, `${FIND}/${ROWS}/FriendItem1/btnReject`);
    await world.settle();
    expect(result()[0]).toContain('申请');
    await visit.pressIn(CHAT, `${FIND}/${ROWS}/FriendItem2/btnApply`);
    await other.ask('hear');
    await other.ask('press', CHAT, `${FIND}/${ROWS}/FriendItem1/btnAgree`);
    await world.settle();
    expect([FriendMrg.ins.isFriend(rid), result()]).toEqual([true, []]);
    await visit.pressIn(CHAT, `${FIND}/title/btnBack`);
    expect(rowsOf(MINE)[0]).toContain('在线');

    // Each message is shown to the other player at once.
    await other.ask('press', CHAT, 'root/tabs/btnPrivate');
    await visit.show(CHAT, new ChatVo(ChatChannel.Private, FriendMrg.ins.getFriend(rid)));
    const talk = 'root/panels/PrivateChannel/chat';
    visit.node(CHAT, `${talk}/input/txtEditBox`).getComponent(EditBox)!.text = '<i>在吗';
    await visit.pressIn(CHAT, `${talk}/input/btnSend`);
    await other.ask('hear');
    const record = `root/panels/PrivateChannel/record/${ROWS}/ChatRecordItem`;
    expect(await other.ask('read', CHAT, `${record}/txtMsg`)).toBe('<b>&lt;i&gt;在吗</b>');
    await other.ask('press', CHAT, record);
    await other.ask('request', Command.ChatSendReq, {
      ch: ChatChannel.Private,
      rrid: world.role.rid,
      msg: '在',
    });
    await world.settle();
    expect(rowsOf(talk).map(words => words.at(-1))).toEqual(['<b>&lt;i&gt;在吗</b>', '<b>在</b>']);
    await other.ask('press', CHAT, TAB);
    await visit.pressIn(CHAT, TAB);

    await visit.show('FriendGiftPanel');
    const gifts = () =>
      visit.node('FriendGiftPanel', `root/${ROWS}`).children.map(row => wordsOf(row).slice(2));
    const before = gifts().length;
    await other.ask('press', CHAT, `${FIND}/title/btnBack`);
    await other.ask('press', CHAT, `${MINE}/btnGifts`);
    await world.settle();
    expect(gifts()).toHaveLength(before + 1);
    expect(gifts()[0]).toEqual(['1', '领取']);
    const owned = cookies();
    await visit.pressTwiceIn('FriendGiftPanel', `root/${ROWS}/Item/btnReceive`);
    expect([gifts()[0], cookies()]).toEqual([
      ['0', '已领取'],
      owned + ConstantCfg.ins.getValue(Constant.FriendGift, 1),
    ]);

    FriendMrg.ins.addBack(rid);
    await visit.show('BlackListPanel');
    expect(rowsOf(MINE).flat().join()).not.toContain(profile.name);
    await visit.pressTwiceIn('BlackListPanel', `root/${ROWS}/Item/btnRemove`);
    expect(visit.node('BlackListPanel', 'root/empty').active).toBe(true);
    expect(rowsOf(MINE).flat().join()).toContain(profile.name);
    expect([said, await other.ask('takeErrors')]).toEqual([[], []]);
  } finally {
    other.close();
  }
});

test('gifts go out once a day and come in up to the limit, also over a lost connection', async () => {
  const { MaxReceiveGift } = FriendMrg.ins;
  await world.order('friends 30');
  UIMrg.closeAll();
  await visit.show(CHAT);
  await visit.pressIn(CHAT, TAB);
  const button = (name: string) => wordsOf(visit.node(CHAT, `${MINE}/${name}`)).at(-1);
  const given = () => rowsOf(MINE).filter(words => words.includes('已赠送')).length;
  const favor = () => FriendMrg.ins.friends.reduce((sum, friend) => sum + friend.favor, 0);
  const before = favor();
  await visit.pressIn(CHAT, `${MINE}/${ROWS}/FriendItem/btnGift`);
  expect(given()).toBe(1);
  await visit.pressTwiceIn(CHAT, `${MINE}/btnGifts`);
  const { length } = FriendMrg.ins.friends;
  expect([given(), favor()]).toEqual([length, before + length]);

  await visit.pressIn(CHAT, `${MINE}/btnReceive`);
  await visit.see('FriendGiftPanel');
  const owned = cookies();
  const left = MaxReceiveGift - FriendMrg.ins.receiveGiftTime;
  await visit.pressTwiceIn('FriendGiftPanel', 'root/btnReceive');
  await world.reconnect();
  expect(cookies()).toBe(owned + left * ConstantCfg.ins.getValue(Constant.FriendGift, 1));
  expect([button('btnReceive'), said]).toEqual(['<b>今日收满礼物了</b>', []]);
  await visit.pressIn('FriendGiftPanel', 'root/btnReceive');
  expect(said).toEqual([]);

  await world.pass(DAY);
  expect(given()).toBe(0);
  expect(button('btnReceive')).toContain(`>${MaxReceiveGift}<`);
});

test('who applies while the player looks at others is shown, and those who were refused are gone', async () => {
  UIMrg.closeAll();
  await visit.show(CHAT);
  await visit.pressIn(CHAT, TAB);
  await visit.pressIn(CHAT, `${MINE}/btnFind`);
  await look('没有这样的人');
  expect(rowsOf(FIND)).toEqual([]);
  await world.order('friends 2 asking');
  expect(rowsOf(FIND)).toHaveLength(2);
  const { length } = FriendMrg.ins.otherApplys;
  await visit.pressTwiceIn(CHAT, `${FIND}/${ROWS}/FriendItem1/btnReject`);
  expect([FriendMrg.ins.otherApplys.length, said]).toEqual([length - 1, []]);
});
