import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { replyTo } from '#core/Net/replyTo';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { push } from '#kit/push';
import '#game/modules';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { InvitationMode } from '#game/Module/Chat/Vo/InvitationMode';
import { Companion } from '#kit/company/companion';
import { toldTips } from '#kit/reading/told';
import { tap } from '#kit/visit/tap';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';

let world: TestWorld;
let visit: Visit;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  vi.spyOn(world.server.world, 'random').mockReturnValue(0.5);
  return () => world.close();
});

beforeEach(() => UIMrg.closeAll());

const rows = () => visit.node('InvitationPanel', 'root/scrollView/view/content').children.length;

test('chapters open one after the other, each with its reason while it waits', async () => {
  const reasons = () =>
    visit.node('JointPanel', 'scrollView/view/content').children.map(card => {
      const lock = card.find('title/lock')!;
      expect(card.find('title/btnMatching')!.active).toBe(!lock.active);
      return lock.active ? lock.find('txtLock')!.getComponent(Label)!.text : '';
    });
  await world.order('chapter 3');
  await visit.show('JointPanel');
  expect(reasons().slice(0, 2)).toEqual(['通关主线第3章后开放', '通关主线第5章后开放']);
  await world.order('chapter 6');
  expect(reasons().slice(0, 3)).toEqual(['', '通关上一个副本后开放', '通关主线第7章后开放']);

  await visit.pressIn('JointPanel', 'scrollView/view/content/ItemCom/title/btnMatching');
  expect([said, UIMrg.isShowPanel('MatchingPanel')], 'a slot of the line-up is free').toEqual([
    ['还有空着的出战位，先派英雄上阵吧'],
    false,
  ]);
});

test('the tokens of the day are taken one by one, each when its time has come', async () => {
  const most = ConstantCfg.ins.getValue(Constant.CoopTokens, 3);
  const button = 'shangdiantu/btnToken';
  const look = () => {
    const time = visit.node('JointPanel', `${button}/txtTime`);
    const count = visit.node('JointPanel', `${button}/txtCount`).getComponent(RichText)!.text;
    const isReady = visit.node('JointPanel', `${button}/Background/redot`).active;
    return [isReady, time.active ? time.getComponent(Label)!.text : count.match(/>(\d+)</)![1]];
  };
  await visit.show('JointPanel');
  push(Command.TeamTokenDailyGiveResp, { teamToken: { c: 0, nt: world.game.now + 3_725_000 } });
  expect(look()).toEqual([false, '01:02:05']);
  await visit.pressIn('JointPanel', button);
  world.game.now += 3_724_000;
  world.game.run(1);
  for (let left = most; left > 0; left--) {
    expect(look()).toEqual([true, String(left)]);
    await visit.pressIn('JointPanel', button);
    UIMrg.close('GainPanel');
  }
  expect(look()).toEqual([false, '0']);
  expect(world.role.teamToken.c).toBe(most);
});

test('a list of partners holds those of its tab only, however late the answers come', async () => {
  await visit.show('InvitationPanel', InvitationMode.Invite);
  tap(visit.node('InvitationPanel', 'root/tabs/tab1'));
  await world.settle();
  expect([rows(), visit.node('InvitationPanel', 'root/empty').active], 'nobody of the other tab').toEqual([
    0,
    true,
  ]);
  await visit.pressIn('InvitationPanel', 'root/tabs/tab0');
  const people = rows();
  expect(people).toBeGreaterThan(0);

  // Asked for twice, everybody is there once.
  UIMrg.close('InvitationPanel');
  await visit.show('InvitationPanel', InvitationMode.Invite);
  UIMrg.close('InvitationPanel');
  await visit.show('InvitationPanel', InvitationMode.Invite);
  await world.settle();
  expect(rows()).toBe(people);

  await visit.pressIn('InvitationPanel', 'root/bottom/btnRecruit');
  expect([said, UIMrg.isShowPanel('InvitationPanel')], 'without a team nothing is announced').toEqual([
    [],
    false,
  ]);
});

test('the room follows what the partner does, and says why it closes', async () => {
  const partner = await Companion.enter('partner');
  await partner.order('chapter 6');
  const shown = () => (['MatchingPanel', 'InvitationPanel'] as const).filter(name => UIMrg.isShowPanel(name));
  const [chapter] = ChapterCfg.ins.teams;
  await visit.show('MatchingPanel', chapter);
  await visit.pressIn('MatchingPanel', 'root/btnInvitation');
  expect(shown()).toEqual(['MatchingPanel', 'InvitationPanel']);
  await partner.ask(Command.TeamJoinReq, { id: TeamMrg.ins.data!.id, sid: chapter.id });
  await world.settle();
  expect(shown(), 'nobody else is looked for').toEqual(['MatchingPanel']);
  await visit.pressIn('MatchingPanel', 'root/btnCancel');

  const join = async () => {
    await partner.ask(Command.TeamCreateReq, { sid: chapter.id });
    const { id } = partner.take(Command.TeamChangeResp).at(-1)!;
    TeamMrg.ins.joinTeam(id, chapter.id);
    await visit.see('MatchingPanel');
    said.length = 0;
  };
  await join();
  await partner.ask(Command.TeamKickOutReq, { kid: world.role.rid });
  await world.settle();
  expect([shown(), said]).toEqual([[], ['您已被请离队伍']]);
  await join();
  await partner.ask(Command.TeamLeaveReq);
  await world.settle();
  expect([shown(), said]).toEqual([[], ['队长离开了，队伍解散了']]);
  partner.leave();

  // A server may keep the reason to itself.
  await visit.show('MatchingPanel', null);
  said.length = 0;
  GameClient.ins.emit(replyTo(Command.TeamDisbandResp), {}, 0);
  expect([shown(), said]).toEqual([[], []]);
});

test('invitations are shown once, and leave one by one', async () => {
  await world.order('invite');
  await world.order('invite');
  await visit.show('InvitationPanel', InvitationMode.Received);
  expect([rows(), TeamMrg.ins.invitations.length]).toEqual([2, 0]);
  await visit.pressIn('InvitationPanel', 'root/scrollView/view/content/Item2/btnRefuse');
  expect([rows(), UIMrg.isShowPanel('InvitationPanel')]).toEqual([1, true]);
  await visit.pressIn('InvitationPanel', 'root/scrollView/view/content/Item2/btnRefuse');
  expect(UIMrg.isShowPanel('InvitationPanel')).toBe(false);
});
