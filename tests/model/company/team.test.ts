import { beforeEach, expect, test, vi } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChatMrg } from '#game/Manager/ChatMrg';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { RecruitType } from '#game/Protocol/Team';
import { TestModel } from '#kit/model';

const PLAYER = 7;

const model = new TestModel({
  chapter: [
    ...[1, 2, 3].map(id => ({ id, type: 1 })),
    ...[2001, 2002].map(id => ({ id, type: 2, chapterLimit: id - 1999 })),
  ],
  constant: [
    { id: 7, values: [2] },
    { id: 8, values: [3] },
    { id: 9, values: [5] },
  ],
});
vi.spyOn(PlayerMrg.ins, 'rid', 'get').mockReturnValue(PLAYER);
const closed: unknown[] = [];
vi.spyOn(UIMrg, 'close').mockImplementation(panel => void closed.push(panel));
const team = TeamMrg.ins;

const events: string[] = [];
for (const [name, event] of Object.entries(MrgEvent)) team.on(event, () => events.push(name), name);
const takeEvents = () => events.splice(0);

const member = (rid: number) => ({ rid, si: 1, name: `${rid}`, head: 1, chapter: 3 });
const tellTeam = (...rids: number[]) =>
  model.tell(Command.TeamChangeResp, { id: 5, sid: 2001, leader: rids[0], members: rids.map(member) });

beforeEach(() => {
  team.dissolve();
  team.init({ c: 0, nt: 0 });
  model.takeRequests();
  model.takePanels();
  takeEvents();
});

test('who makes a team sees its room once, who joins one with every change', () => {
  expect([team.isLeader(99), team.isMember(PLAYER)]).toEqual([true, false]);
  tellTeam(PLAYER);
  tellTeam(PLAYER, 8);
  expect(takeEvents()).toEqual(['TeamMemberChange', 'JointTeam', 'TeamMemberChange']);
  expect(model.takePanels()).toHaveLength(1);
  expect([team.isLeader(PLAYER), team.isLeader(8), team.isMember(8)]).toEqual([true, false, true]);
  team.dissolve();
  tellTeam(8, PLAYER);
  tellTeam(8, PLAYER);
  expect(model.takePanels()).toEqual([
    ['MatchingPanel', undefined],
    ['MatchingPanel', undefined],
  ]);
});

test('a team is forgotten when it is left, and when the server ends it', () => {
  tellTeam(PLAYER, 8);
  team.leave();
  team.leave();
  expect(model.takeRequests()).toEqual([[Command.TeamLeaveReq, {}]]);
  team.createrTeam(2001);
  tellTeam(8, PLAYER);
  model.tell(Command.TeamKickedResp, {});
  expect([team.data, closed, model.takeTexts()]).toEqual([null, ['MatchingPanel'], ['您已被请离队伍']]);
  tellTeam(8, PLAYER);
  takeEvents();
  model.tell(Command.TeamDisbandResp, {});
  expect([team.data, takeEvents()]).toEqual([null, ['TeamDisband']]);
});

test('a reconnect keeps the team and the invitations, the login of another account does not', () => {
  tellTeam(8, PLAYER);
  const leader = { ...member(9), card: [] };
  model.tell(Command.TeamRecruitResp, { t: RecruitType.Invitation, id: 1, sid: 2001, leader });
  team.init({ c: 0, nt: 0 });
  expect([team.data?.leader, team.invitations.length]).toEqual([8, 1]);
  vi.spyOn(PlayerMrg.ins, 'rid', 'get').mockReturnValueOnce(9);
  team.init({ c: 0, nt: 0 });
  expect([team.data, team.invitations]).toEqual([null, []]);
});

test.each([
  ['the player has come too short a way', 1, 2001, 2001, false],
  ['the chapter before was not won', 3, 2001, 2002, false],
  ['it is open', 2, 2001, 2001, true],
])('joining when %s', (_when, reached, unlocked, sid, isSent) => {
  vi.spyOn(PlayerMrg.ins, 'chapter', 'get').mockReturnValue(ChapterCfg.ins.getData(reached)!);
  vi.spyOn(PlayerMrg.ins, 'curTeamFbId', 'get').mockReturnValue(unlocked);
  team.joinTeam(5, sid);
  expect(model.takeRequests()).toEqual(isSent ? [[Command.TeamJoinReq, { id: 5, sid }]] : []);
  expect(model.takeTexts()).toEqual(isSent ? [] : ['该副本还没有解锁']);
});

test('public notices also appear in the chat, invitations only in their list', () => {
  const told = vi.spyOn(ChatMrg.ins, 'addTeamMessage');
  const recruit = (t: number) => ({ t, id: 1, sid: 2001, leader: { ...member(9), card: [] } });
  for (const t of [RecruitType.Public, RecruitType.Invitation, 2])
    model.tell(Command.TeamRecruitResp, recruit(t));
  expect([team.recruits.length, team.invitations.length, told.mock.calls.length]).toEqual([1, 1, 1]);
  expect(takeEvents()).toEqual(['RecruitChange', 'InvitationChange']);
  team.clearinvitations();
  expect(team.invitations).toEqual([]);
});

test('a token is asked for when its time has come', () => {
  team.init({ c: 1, nt: model.game.now + 1000 });
  team.receiveToken();
  expect(model.takeRequests()).toEqual([]);
  model.game.now += 1001;
  team.receiveToken();
  expect(model.takeRequests()).toEqual([[Command.TeamTokenDailyGiveReq, {}]]);
});
