import { beforeAll, beforeEach, expect, test } from 'vitest';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { ChatChannel, Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Node } from '#engine/Scene/Node';
import { EditBox } from '#engine/Widgets/EditBox';
import { RichText } from '#engine/Widgets/RichText';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { push } from '#kit/push';
import '#game/modules';
import { ChatMrg } from '#game/Manager/ChatMrg';
import { FriendMrg } from '#game/Manager/FriendMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { ChatVo } from '#game/Module/Chat/Vo/ChatVo';
import type { ChatMessage } from '#game/Protocol/Chat';
import type { TeamRecruit } from '#game/Protocol/Team';
import type { Companion } from '#kit/company/companion';
import { openWithNeighbour } from '#kit/company/neighbour';
import { toldTips } from '#kit/reading/told';
import { wordsOf } from '#kit/reading/words';
import { samples } from '#kit/samples';
import { tap } from '#kit/visit/tap';
import { Visit } from '#kit/visit/Visit';
import type { TestWorld } from '#kit/world';

const GUILD = 1;
const { CrossServer, Gang, Private, Recruit, World } = ChatChannel;

const PAGES = { [CrossServer]: 'KuafuChannel', [Gang]: 'GangChannel', [Private]: 'PrivateChannel/chat' };
type Page = keyof typeof PAGES;

let world: TestWorld;
let visit: Visit;
let other: Companion;
const said = toldTips();

beforeAll(async () => {
  [world, other] = await openWithNeighbour();
  visit = new Visit(world);
  await world.order('chapter 7');
  await other.ask(Command.GMReq, { cmd: 'chapter 7' });
  return () => world.close();
});
beforeEach(() => {
  UIMrg.closeAll();
  world.game.run(0.5);
});

const inPage = (page: Page, path: string) => visit.node('ChatPanel', `root/panels/${PAGES[page]}/${path}`);
/** From above. */
const bubbles = (page: Page): Node[] =>
  inPage(page, 'scrollView/view/content')
    .children.filter(({ active }) => active)
    .sort((a, b) => b.y - a.y);
/** Who says what; the player stands at the right. */
const talk = (page: Page) =>
  bubbles(page).map(row => `${row.name === 'SelfMsgItem' ? '> ' : ''}${wordsOf(row).join(': ')}`);
const isSeen = (name: string) => visit.node('ChatPanel', `root/panels/${name}`).active;
const field = (page: Page) => inPage(page, 'input/txtEditBox').getComponent(EditBox)!;

async function say(page: Page, text: string): Promise<void> {
  field(page).text = text;
  await visit.press(inPage(page, 'input/btnSend'));
}

async function hear(ch: ChatChannel, msg: string): Promise<void> {
  await other.ask(Command.ChatSendReq, { ch, rrid: ch === Private ? world.role.rid : 0, msg });
  await world.settle();
  world.game.run(0.3);
}

/** Receives a message without the filters of the real server. */
function receive(msg: string, sender: Partial<ChatMessage['send']> = {}): void {
  const send = { rid: 5, si: 1, head: 3, name: '某人', ...sender };
  const message: ChatMessage = { time: world.game.now, ch: CrossServer, send, msg };
  push(Command.ChatSendResp, message);
}

test('two players become friends by their cards, and talk everywhere', async () => {
  const { rid, profile } = world.neighbour;
  const named = (text: string) =>
    expect.stringMatching(new RegExp(`^${profile.name}\\(.+\\): <b>${text}</b>$`));
  await visit.show('ChatPanel');
  await hear(CrossServer, '有人吗');
  expect(talk(CrossServer).at(-1)).toEqual(named('有人吗'));

  await visit.press(bubbles(CrossServer).at(-1)!.find('head/imgIcon')!);
  await visit.see('PlayerInfoPanel');
  const buttons = () =>
    visit
      .node('PlayerInfoPanel', 'root/bottom')
      .children.filter(({ active }) => active)
      .map(({ name }) => name);
  expect(buttons()).toEqual(['btnBlack', 'btnFriend']);
  await visit.pressIn('PlayerInfoPanel', 'root/bottom/btnBlack');
  await visit.pressTwiceIn('PlayerInfoPanel', 'root/bottom/btnFriend');
  await other.ask(Command.FriendApplyAnswerReq, { rid: world.role.rid, asw: 1 });
  await world.settle();
  expect([FriendMrg.ins.isFriend(rid), buttons()]).toEqual([true, ['btnBlack', 'btnDel', 'btnChat']]);

  await visit.pressIn('PlayerInfoPanel', 'root/bottom/btnChat');
  expect([UIMrg.isShowPanel('PlayerInfoPanel'), isSeen('PrivateChannel')]).toEqual([false, true]);
  await say(Private, '在吗');
  await hear(Private, '不在');
  expect(talk(Private)).toEqual([`> ${PlayerMrg.ins.name}: <b>在吗</b>`, `${profile.name}: <b>不在</b>`]);

  GangMrg.ins.apply([GUILD]);
  await other.ask(Command.GangApplyReq, { gids: [GUILD] });
  await world.settle();
  await visit.pressIn('ChatPanel', 'root/tabs/btnGang');
  const title = () => visit.text('ChatPanel', 'root/panels/GangChannel/title/txtTitle');
  expect(title()).toBe('公会频道');
  GangMrg.ins.upInfo();
  await world.settle();
  expect(title()).toBe(GangMrg.ins.info!.name);
  await say(Gang, '大家好');
  await hear(Gang, '新人好');
  expect(talk(Gang)).toEqual([expect.stringMatching(/^> .*大家好/), named('新人好')]);
  const heard = other.take(Command.ChatSendResp).map(({ ch, msg }) => `${ch} ${msg}`);
  expect(heard.slice(-5)).toEqual(['5 有人吗', '4 在吗', '4 不在', '2 大家好', '2 新人好']);

  // Messages that arrive meanwhile are shown when the player comes back.
  UIMrg.close('ChatPanel');
  await hear(CrossServer, '人\n\n\n呢');
  await visit.show('ChatPanel');
  expect(talk(CrossServer).slice(-2)).toEqual([named('有人吗'), named('人 呢')]);
  await visit.show('ChatPanel', new ChatVo(Gang));
  GangMrg.ins.leave();
  await world.settle();
  expect([isSeen('KuafuChannel'), talk(Gang)]).toEqual([true, []]);
  await visit.pressIn('ChatPanel', 'root/tabs/btnGang');
  expect([isSeen('KuafuChannel'), said.at(-1)]).toEqual([true, '您还未加入公会哦~']);
});

test('what cannot be said is told, and stays to be mended', async () => {
  await visit.show('ChatPanel');
  other.take(Command.ChatSendResp);
  await say(CrossServer, '');
  await say(CrossServer, '卖外挂');
  expect([said, field(CrossServer).text]).toEqual([['输入的内容包含敏感词，请重新输入。'], '卖外挂']);
  await say(CrossServer, '卖萌');
  expect(field(CrossServer).text).toBe('');
  await world.reconnect();
  await say(CrossServer, '回来了');
  await other.ask(Command.HeartbeatReq);
  expect(other.take(Command.ChatSendResp).map(({ msg }) => msg)).toEqual(['卖萌', '回来了']);
  expect(talk(CrossServer).slice(-2)).toEqual([
    expect.stringContaining('卖萌'),
    expect.stringContaining('回来了'),
  ]);

  // A stranger, and a friend who has gone.
  const stranger = { rid: 77, si: 1, head: 1, name: '<b>路人' };
  await visit.show('ChatPanel', new ChatVo(Private, stranger));
  await say(Private, '你好');
  expect([said.at(-1), field(Private).text]).toEqual(['&lt;b&gt;路人不是你的好友', '']);
  await visit.show(
    'ChatPanel',
    new ChatVo(Private, { ...world.neighbour.profile, rid: world.neighbour.rid }),
  );
  const before = talk(Private).length;
  other.leave();
  await world.until(() => !world.server.world.presenceOf(world.neighbour.rid), 'the leave');
  await say(Private, '再见');
  expect([said.at(-1), talk(Private).length]).toEqual(['对方不在线', before]);
});

test('words are shown as they were typed, in bubbles of their size', async () => {
  await visit.show('ChatPanel');
  const tricky = '<size=90>大</size><br/>&lt;';
  receive('字'.repeat(500), { name: '名'.repeat(500) });
  receive('🐉👨‍👩‍👧‍👦'.repeat(40));
  receive('שלום '.repeat(60));
  for (const width of [16, 17]) receive('字'.repeat(width));
  receive(tricky, { name: '<b>' });
  world.game.run(0.3);
  const rows = bubbles(CrossServer);
  const sizes = rows.slice(-3, -1).map(row => [row.find('msg')!.width, row.find('msg/txtMsg')!.height]);
  const [[narrow, line], [wide, lines]] = sizes;
  expect([narrow, wide, lines]).toEqual([16 * 24 + 50, 450, 2 * line]);
  // No bubble reaches into the next.
  rows.reduce((above, row) => {
    expect(above.y - above.height).toBeGreaterThanOrEqual(row.y);
    return row;
  });
  const drawn = rows.at(-1)!.find('msg/txtMsg')!.getComponent(RichText)!.layout.lines;
  expect(drawn.flatMap(({ pieces }) => pieces.flatMap(({ characters }) => characters)).join('')).toBe(tricky);
});

test('hundreds of messages take only the bubbles that are seen', async () => {
  await visit.show('ChatPanel');
  const list = inPage(CrossServer, 'scrollView').getComponent(ScrollView)!;
  list.scrollToTop();
  const [first] = talk(CrossServer);
  UIMrg.close('ChatPanel');
  for (let count = 0; count < 500; count++) receive(`第${count}句，${'话'.repeat(count % 40)}`);
  await visit.show('ChatPanel');
  expect(talk(CrossServer).at(-1)).toContain('第499句');
  for (let place = 0; place <= 50; place++) list.scrollToVertical(place / 50);
  expect(talk(CrossServer)[0]).toBe(first);
  expect(inPage(CrossServer, 'scrollView/view/content').children.length).toBeLessThan(40);
});

test('the window stands on the lower edge of the screen, also when that moves', async () => {
  await visit.show('ChatPanel');
  const { height } = UIMrg.root;
  const gaps: number[] = [];
  // A phone's keyboard comes and goes.
  for (const change of [-300, 280, 0]) {
    UIMrg.root.height = height + change;
    world.game.run(0.1);
    gaps.push(visit.node('ChatPanel', 'root').worldBox().y - UIMrg.root.worldBox().y);
  }
  expect(gaps.map(Math.round)).toEqual([0, 0, 0]);
});

test('talks are listed by their last words, and a tap goes on with one', async () => {
  await visit.show('ChatPanel', new ChatVo(Private));
  const rows = () =>
    visit.node('ChatPanel', 'root/panels/PrivateChannel/record/scrollView/view/content').children;
  const player = { rid: PlayerMrg.ins.rid, si: 1, head: 1, name: '我' };
  const friend = { rid: 8, si: 1, head: 1, name: '朋友' };
  const ages = {
    59: '刚刚',
    60: '1分钟前',
    3599: '59分钟前',
    3600: '1小时前',
    86399: '23小时前',
    86400: '1天前',
  };
  for (const [seconds, age] of Object.entries(ages)) {
    const time = TimeMrg.serverTime - Number(seconds) * 1000;
    const rid = 100 + Number(seconds);
    push(Command.ChatSendResp, {
      time,
      ch: Private,
      send: { ...friend, rid },
      rec: { ...player, on: 1 },
      msg: age,
    });
  }
  const shown = rows().map(row => wordsOf(row));
  for (const age of Object.values(ages))
    expect(shown).toContainEqual([expect.any(String), age, `<b>${age}</b>`]);

  const send = (msg: string) =>
    push(Command.ChatSendResp, {
      time: TimeMrg.serverTime + 1,
      ch: Private,
      send: player,
      rec: { ...friend, on: 1 },
      msg,
    });
  send('一二三四五六七八九十一二三四');
  expect(wordsOf(rows()[0]).at(-1)).toBe('<b>一二三四五六七八九十一二三四</b>');
  send('一二三四五六七八九十一二三四五');
  expect(wordsOf(rows()[0]).at(-1)).toBe('<b>一二三四五六七八九十一二三四...</b>');
  world.game.run(0.1);
  await visit.press(rows()[0]);
  expect(talk(Private).length).toBe(2);
  await visit.pressIn('ChatPanel', 'root/panels/PrivateChannel/chat/btnBack');
  expect(visit.node('ChatPanel', 'root/panels/PrivateChannel/record').active).toBe(true);
});

test('a team that looks for a partner is joined from its notice', async () => {
  await world.order('additem 32 5');
  await visit.fillLineup();
  await world.order('recruit');
  await visit.show('ChatPanel', new ChatVo(Recruit));
  const rows = () => visit.node('ChatPanel', 'root/panels/RecruitChannel/scrollView/view/content').children;
  const cards = (row: Node) => row.find('cards/cards/view/content')!.children.length;
  const notice = ChatMrg.ins.getMsgByChannel(Recruit)!.at(-1)!.data!;
  const odd: TeamRecruit = {
    ...notice,
    leader: { ...notice.leader, card: [{ id: 0, lv: 0 }, ...notice.leader.card.slice(0, 2)] },
  };
  expect(cards(rows()[0])).toBe(notice.leader.card.length);
  push(Command.TeamRecruitResp, odd);
  expect(cards(rows()[1])).toBe(2);

  await visit.show('ChatPanel', new ChatVo(World));
  expect(isSeen('RecruitChannel')).toBe(true);
  await visit.press(rows()[0].find('cards/btnJoin')!);
  expect(TeamMrg.ins.data?.id).toBe(notice.id);
  expect([UIMrg.isShowPanel('ChatPanel'), UIMrg.isShowPanel('MatchingPanel')]).toEqual([false, true]);
  GameClient.ins.send(Command.TeamLeaveReq);
});

test('a card shows its player and nothing of the one before', async () => {
  const look = (tab: number, path: string) => {
    tap(visit.node('PlayerInfoPanel', `root/tabs/layout/tab${tab}`));
    return visit.node('PlayerInfoPanel', `root/infos/info${tab + 1}/${path}`);
  };
  const cells = (tab: number, path: string) => look(tab, path).children.filter(({ active }) => active).length;
  const arrows = (tab: number) => ['btnLeft', 'btnRight'].map(name => look(tab, name).active);
  const pieces = () => look(4, 'fabaoslot').children.map(place => place.find('level')!.active);
  const seen = () => [cells(0, 'cards/view/content'), cells(1, 'pets'), arrows(2), arrows(3), pieces()];
  const { PlayerInfoPanel: friend, 'PlayerInfoPanel:new': nobody } = samples;

  UIMrg.show('PlayerInfoPanel', friend.data!());
  await visit.see('PlayerInfoPanel');
  const worn = [true, true, false, true, true, true];
  await visit.show('GiftCodePanel');
  await visit.pressIn('PlayerInfoPanel', 'root/bottom/btnChat');
  const open = (['GiftCodePanel', 'PlayerInfoPanel', 'ChatPanel'] as const).map(UIMrg.isShowPanel);
  expect(open, 'nothing lies over the talk').toEqual([false, false, true]);
  UIMrg.show('PlayerInfoPanel', friend.data!());
  expect(seen()).toEqual([9, 2, [false, true], [false, true], worn]);
  await visit.press(look(2, 'btnRight'));
  expect(arrows(2)).toEqual([true, true]);
  UIMrg.show('PlayerInfoPanel', nobody.data!());
  expect(seen()).toEqual([0, 0, [false, false], [false, false], worn.map(() => false)]);
  expect(visit.text('PlayerInfoPanel', 'root/infos/info3/txtLevel')).toBe('');
});
