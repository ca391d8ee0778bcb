import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { deployment } from '#core/deployment';
import { UIMrg } from '#core/Manager/UIMrg';
import { ChatChannel, Command } from '#core/Net/Command';
import type { Node } from '#engine/Scene/Node';
import { escapeMarkup } from '#engine/Text/markup';
import { EditBox } from '#engine/Widgets/EditBox';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { ChatVo } from '#game/Module/Chat/Vo/ChatVo';
import '#game/modules';
import { GangJob, type GangMember } from '#game/Protocol/Gang';
import { openBattles } from '#kit/battle/openBattles';
import { toldTips } from '#kit/reading/told';
import { wordsOf } from '#kit/reading/words';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';
import { OtherDevice } from '../battle/coop/OtherDevice';

const ABSENT_CHAIRMAN_GUILD = 1;
const ROWS = 'members/list/view/content';

let world: TestWorld;
let visit: Visit;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  // Inhabitants would apply as well.
  vi.spyOn(world.server.world, 'random').mockReturnValue(0.5);
  visit = new Visit(world);
  openBattles();
  await world.order('chapter 12');
  await world.give([[ItemId.Diamond, 5000]]);
  UIMrg.closeAll();
});

afterAll(() => world.close());

const hall = (path: string) => visit.text('GangMemberPanel', path);
const isShown = (path: string) => visit.node('GangMemberPanel', path).active;
const confirm = () => visit.pressIn('AlertPanel', 'root/bottom/btnConfirm');
const rowOf = (name: string): Node =>
  visit.node('GangMemberPanel', ROWS).children.find(row => row.active && wordsOf(row).includes(name))!;

const buttonsOf = (menu: 'GangMemberMenuPanel' | 'GangManageMenuPanel'): string[] =>
  visit
    .node(menu, 'root/buttons')
    .children.filter(({ active }) => active)
    .map(({ name }) => name);

/** What the player can do with a member whose row is pressed; nothing without a menu. */
async function menuFor(member: GangMember): Promise<string[]> {
  UIMrg.close('GangMemberMenuPanel');
  const list = UIMrg.getPanel('GangMemberPanel')!['list'];
  list.setList([member]);
  list.scrollToTop();
  world.game.run(0.1);
  await visit.press(rowOf(member.name));
  return UIMrg.isShowPanel('GangMemberMenuPanel') ? buttonsOf('GangMemberMenuPanel') : [];
}

test('a chairman who stays away is impeached once; who is expelled while offline finds the hall closed', async () => {
  world.role.profile.name = '<b>我</b>';
  GangMrg.ins.apply([ABSENT_CHAIRMAN_GUILD]);
  await world.settle();
  await visit.show('GangPanel');
  await visit.pressIn('GangPanel', 'scrollView/view/content/member');
  await visit.pressIn('GangMemberPanel', 'bottom/btnLog');
  // A guild mate may have worked since.
  const news = wordsOf(visit.node('GangLogPanel', 'root/list/view/content'));
  expect(news.join()).toContain(escapeMarkup('<b>我</b>'));
  UIMrg.close('GangLogPanel');

  const impeach = async () => {
    await visit.pressIn('GangMemberPanel', 'bottom/btnManage');
    await visit.pressIn('GangManageMenuPanel', 'root/buttons/btnImpeach');
    return visit.text('AlertPanel', 'root/txtContent');
  };
  const before = BagMrg.ins.getCount(ItemId.Diamond);
  expect(await impeach()).toContain('会长弹劾');
  await confirm();
  expect(await impeach()).toContain('会长已被弹劾！');
  await confirm();
  expect(before - BagMrg.ins.getCount(ItemId.Diamond)).toBe(100);

  const { members } = world.server.world.common.guilds.find(({ gid }) => gid === ABSENT_CHAIRMAN_GUILD)!;
  members.splice(
    members.findIndex(({ rid }) => rid === world.role.rid),
    1,
  );
  world.role.guild.gid = 0;
  await world.reconnect();
  expect([UIMrg.isShowPanel('GangMemberPanel'), UIMrg.isShowPanel('GangPanel')]).toEqual([false, false]);
});

test('a founder lets another player in, gives an office and shows the way out; both see it at once', async () => {
  const other = await OtherDevice.open(deployment.serverHosts[0], 'partner');
  const rid = await other.ask('prepare');
  const { name } = world.server.world.findRole(rid)!.profile;
  GangMrg.ins.create('炉边', 3, false, '喝汤');
  await world.settle();
  await visit.show('GangPanel');
  expect(visit.text('GangPanel', 'info/layout/txtName')).toBe('炉边');
  const door = visit.node('GangPanel', 'scrollView/view/content/member/reddot');
  expect(door.active).toBe(false);

  await other.ask('request', Command.GangApplyReq, { gids: [GangMrg.ins.id] });
  await world.settle();
  expect(door.active, 'somebody knocks').toBe(true);
  await visit.pressIn('GangPanel', 'scrollView/view/content/member');
  await visit.pressIn('GangMemberPanel', 'bottom/btnApproval');
  const applicants = visit.node('GangApprovalPanel', 'root/list/view/content').children;
  expect(applicants.map(row => wordsOf(row)[0])).toEqual([name]);
  await visit.press(applicants[0].find('btnAgree')!);
  expect([applicants.length, visit.node('GangApprovalPanel', 'root/empty').active]).toEqual([0, true]);
  expect([hall('members/txtCount'), isShown('bottom/btnApproval/reddot')]).toEqual([
    '公会成员（2/20）',
    false,
  ]);
  UIMrg.close('GangApprovalPanel');

  await other.ask('show', 'GangPanel');
  await other.ask('press', 'GangPanel', 'scrollView/view/content/member');
  const theirs = async (path: string) => {
    await other.ask('go', 6);
    return other.ask('read', 'GangMemberPanel', path);
  };
  expect(await theirs('seats/Seat0/txtName')).toBe(PlayerMrg.ins.name);
  expect(await theirs('bottom/btnApproval/Background/txtLabel')).toBeNull();

  await visit.press(rowOf(name));
  await visit.pressIn('GangMemberMenuPanel', 'root/buttons/btnAppoint');
  await confirm();
  expect(hall('seats/Seat1/txtName')).toBe(name);
  expect(await theirs('seats/Seat1/txtName')).toBe(name);
  expect(await theirs('bottom/btnApproval/Background/txtLabel')).toBe('审批');

  await other.ask('show', 'ChatPanel');
  await other.ask('press', 'ChatPanel', 'root/tabs/btnGang');
  const talk = 'root/panels/GangChannel';
  UIMrg.closeAll();
  await visit.show('ChatPanel', new ChatVo(ChatChannel.Gang));
  visit.node('ChatPanel', `${talk}/input/txtEditBox`).getComponent(EditBox)!.text = '开饭了';
  await visit.pressIn('ChatPanel', `${talk}/input/btnSend`);
  await other.ask('hear');
  const bubble = `${talk}/scrollView/view/content/TargetMsgItem/msg/txtMsg`;
  expect(await other.ask('read', 'ChatPanel', bubble)).toBe('<b>开饭了</b>');
  await other.ask('show', 'GangMemberPanel');
  await visit.show('GangMemberPanel');

  await other.ask('request', Command.GangNoticeReq, { notice: '<b>汤好了</b>' });
  await world.settle();
  expect(hall('info/txtNotice')).toBe('<b>汤好了</b>');
  await visit.pressIn('GangMemberPanel', 'info/btnRename');
  const before = BagMrg.ins.getCount(ItemId.Diamond);
  visit.node('GangRenamePanel', 'root/txtInput').getComponent(EditBox)!.text = '汤锅';
  await visit.pressTwiceIn('GangRenamePanel', 'root/btnEdit');
  expect([before - BagMrg.ins.getCount(ItemId.Diamond), hall('info/layout/txtName')]).toEqual([200, '汤锅']);
  expect(await theirs('info/layout/txtName')).toBe('汤锅');

  await visit.press(rowOf(name));
  await visit.pressIn('GangMemberMenuPanel', 'root/buttons/btnExpel');
  await confirm();
  expect([hall('members/txtCount'), hall('seats/Seat1/txtName')]).toEqual(['公会成员（1/20）', '虚位以待']);
  await other.ask('go', 6);
  expect([await other.ask('isShown', 'GangMemberPanel'), await other.ask('isShown', 'GangPanel')]).toEqual([
    ...[false, false],
  ]);
  expect(await other.ask('takeErrors')).toEqual([]);
  other.close();
}, 120_000);

test.each([
  [GangJob.Member, ['impeach']],
  [GangJob.Elite, ['approve', 'auto', 'list', 'impeach']],
  [GangJob.ViceChairman, ['approve', 'auto', 'list', 'notice', 'flag', 'expel', 'impeach']],
  [GangJob.Chairman, ['approve', 'auto', 'list', 'notice', 'flag', 'expel', 'rename', 'appoint']],
])('office %i is offered by its screens just what the server lets it do', async (job, rights) => {
  await world.order('members 12');
  await world.order(`guild ${job}`);
  const { members } = GangMrg.ins;
  const other = members!.findLast(
    member => member.job === GangJob.Member && member.rid !== PlayerMrg.ins.rid,
  )!;
  const { rid } = other;

  await visit.show('GangMemberPanel');
  const forMember = await menuFor(other);
  await visit.pressIn('GangMemberPanel', 'bottom/btnManage');
  const forGuild = buttonsOf('GangManageMenuPanel');
  const isOffered = {
    approve: isShown('bottom/btnApproval'),
    auto: isShown('bottom/btnApproval'),
    list: isShown('bottom/btnApproval'),
    notice: isShown('info/btnNotice'),
    flag: forGuild.includes('btnIcon'),
    expel: forMember.includes('btnExpel'),
    rename: isShown('info/btnRename'),
    appoint: forMember.includes('btnTransfer') && forMember.includes('btnAppoint'),
    impeach: forGuild.includes('btnImpeach'),
  };
  UIMrg.closeAll();

  const requests: { [right in keyof typeof isOffered]: () => Promise<unknown> } = {
    approve: () => world.ask(Command.GangApproveReq, { rids: [], reply: 1 }),
    auto: () => world.ask(Command.GangAutoApproveReq, { approve: 1 }),
    list: () => world.ask(Command.GangApplyListReq),
    notice: () => world.ask(Command.GangNoticeReq, { notice: '汤' }),
    flag: () => world.ask(Command.GangIconReq, { icon: 2 }),
    expel: () => world.ask(Command.GangKickReq, { rid }),
    rename: () => world.ask(Command.GangRenameReq, { name: `汤${job}` }),
    appoint: () => world.ask(Command.GangAppointReq, { rid: members![1].rid, job: GangJob.Elite }),
    impeach: () => world.ask(Command.GangImpeachReq),
  };
  const allowed: string[] = [];
  for (const [name, ask] of Object.entries(requests)) {
    said.length = 0;
    await ask();
    if (!said.some(refusal => ['您没有这个权限', '不能弹劾自己'].includes(refusal))) allowed.push(name);
  }
  const offered = Object.entries(isOffered).filter(([, isOn]) => isOn);
  expect([offered.map(([name]) => name), allowed]).toEqual([rights, rights]);
});

test('everybody in a full guild is found by scrolling, with rows for those in sight only', async () => {
  await world.order('guild 2');
  await world.order('members');
  await visit.show('GangMemberPanel');
  const rows = visit.node('GangMemberPanel', ROWS);
  const members = GangMrg.ins.members!;
  expect([members.length, rows.children.length < 12]).toEqual([50, true]);
  const names = () => rows.children.filter(row => row.active).map(row => wordsOf(row)[0]);
  expect(names()[0]).toBe(PlayerMrg.ins.name);
  visit.node('GangMemberPanel', 'members/list').getComponent(ScrollView)!.scrollToBottom();
  world.game.run(0.2);
  expect(names()).toContain(members.at(-1)!.name);
  await visit.pressIn('GangMemberPanel', 'members/btnSort');
  expect(members.at(-1)!.rid).toBe(PlayerMrg.ins.rid);

  // A vice chairman cannot manage members of the same or a higher rank.
  const menuOf = (job: GangJob) =>
    menuFor(members.find(member => member.job === job && member.rid !== PlayerMrg.ins.rid)!);
  expect([await menuOf(GangJob.Chairman), await menuOf(GangJob.Member)]).toEqual([[], ['btnExpel']]);
  UIMrg.closeAll();
});

test('the boss is cheered at, hunted, swept and robbed, each as often as the day allows', async () => {
  await visit.fillLineup(20);
  const boss = (path: string) => visit.text('GangBossPanel', path);
  const isLit = (path: string) => visit.node('GangBossPanel', path).active;
  await visit.show('GangPanel');
  const call = visit.node('GangPanel', 'scrollView/view/content/boss/reddot');
  expect(call.active).toBe(true);
  await visit.pressIn('GangPanel', 'scrollView/view/content/boss');
  expect([boss('content/txtLayer'), isLit('content/btnCheer/reddot')]).toEqual(['0/20', true]);
  await visit.pressTwiceIn('GangBossPanel', 'content/btnCheer');
  expect([boss('content/txtLayer'), isLit('content/btnCheer/reddot'), said]).toEqual(['1/20', false, []]);

  const left = () => boss('content/txtTime').match(/>(-?\d+)</)![1];
  expect(left()).toBe('2');
  await visit.pressIn('GangBossPanel', 'content/btnSweep');
  expect([left(), GangMrg.ins.canSweep], 'nothing to repeat yet').toEqual(['2', false]);
  await visit.pressIn('GangBossPanel', 'content/btnBattle');
  await visit.fight();
  await visit.see('GangBossPanel');
  expect(left()).toBe('1');
  await visit.pressTwiceIn('GangBossPanel', 'content/btnSweep');
  UIMrg.close('GainPanel');
  expect([left(), isLit('content/btnBattle/Background/reddot')]).toEqual(['0', false]);
  await visit.pressIn('GangBossPanel', 'content/btnSweep');
  expect(PlayerMrg.ins.getDungeonTimes(9)).toBe(2);

  await visit.pressIn('GangBossPanel', 'top/rightLayout/btnRank');
  expect(wordsOf(visit.node('GangBossRankPanel', 'root/rank/self'))).toContain(PlayerMrg.ins.name);
  UIMrg.close('GangBossRankPanel');
  const { box } = GangMrg.ins.bossInfo!;
  expect(box).toBeGreaterThan(0);
  await visit.pressIn('GangBossPanel', 'top/rightLayout/btnBox');
  expect(visit.node('GangBossBoxPanel', 'root/box/record/scrollView/view/content').children).toHaveLength(2);
  said.length = 0;
  await visit.pressTwiceIn('GangBossBoxPanel', 'root/bottom/btnReceive');
  // They are opened at once.
  expect([world.role.guild.boxes, UIMrg.isShowPanel('GainPanel'), said]).toEqual([0, true, []]);
  expect([
    visit.node('GangBossBoxPanel', 'root/containerBg/empty').active,
    isLit('top/rightLayout/btnBox/reddot'),
  ]).toEqual([...[true, false]]);
  await world.reconnect();
  expect([left(), boss('content/txtLayer')]).toEqual(['0', '1/20']);
  UIMrg.close('GangBossBoxPanel');
  await visit.pressIn('GangBossPanel', 'bottom/btnExit');
  await visit.see('GangPanel');
  expect(call.active).toBe(false);

  await world.give([[ItemId.Horn, 1]]);
  await visit.show('GangBossPanel');
  await visit.pressIn('GangBossPanel', 'content/btnSweep');
  expect([PlayerMrg.ins.getDungeonTimes(9), left()], 'paid with a horn').toEqual([3, '0']);

  // Yesterday's damage disappears from the open screen.
  await visit.show('GangBossRankPanel');
  const isNobody = () => visit.node('GangBossRankPanel', 'root/rank/empty').active;
  expect(isNobody()).toBe(false);
  await world.order('clock midnight');
  for (let seconds = 0; seconds < 40; seconds++) await world.pass(1000);
  expect(isNobody()).toBe(true);
}, 120_000);
