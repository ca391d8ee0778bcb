import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { RecruitType } from '#game/Protocol/Team';
import { Companion } from '#kit/company/companion';
import { openWithNeighbour } from '#kit/company/neighbour';
import { shownPanels, toldTips } from '#kit/reading/told';
import type { TestWorld } from '#kit/world';
import { teamOf } from '../../../server/features/company/teams';

const SECOND = 1000;
const CO_OP = 2001;

let world: TestWorld;
let other: Companion;
const texts = toldTips();
const panels = shownPanels();

beforeAll(async () => {
  [world, other] = await openWithNeighbour();
  await world.order('chapter 6');
});

afterAll(() => world.close());

test('nobody is called into a battle that is still too hard for him', async () => {
  const { chapterLimit } = ChapterCfg.ins.getData(CO_OP)!;
  const call = async (chapter: number) => {
    await other.order(`chapter ${chapter}`);
    TeamMrg.ins.recruit(TeamMrg.ins.data!.id, RecruitType.Invitation, [world.neighbour.rid]);
    await world.settle();
    await other.ask(Command.HeartbeatReq);
    return other.take(Command.TeamRecruitResp).length;
  };
  TeamMrg.ins.createrTeam(CO_OP);
  await world.settle();
  expect([await call(chapterLimit), texts.splice(0)]).toEqual([0, ['对方还没有解锁该副本']]);
  expect([await call(chapterLimit + 1), texts]).toEqual([1, []]);
});

test('a co-op battle with another player: both enter together and hear the same in the same order', async () => {
  const team = TeamMrg.ins;
  await world.give([[32, 2]]);
  team.createrTeam(CO_OP);
  await world.settle();
  team.startBattle();
  team.recruit(team.data!.id, RecruitType.Invitation, [world.neighbour.rid]);
  await world.settle();
  expect(texts).toEqual(['还缺一名队友']);
  await other.ask(Command.HeartbeatReq);
  const [invitation] = other.take(Command.TeamRecruitResp);
  await other.ask(Command.TeamJoinReq, { id: invitation.id, sid: invitation.sid });
  await world.settle();
  expect(team.data!.members).toHaveLength(2);

  const heard: any[] = [];
  for (const command of [Command.EnterSceneNotifyResp, Command.EnterSceneResp, Command.FbSyncReq] as const) {
    GameClient.ins.onNetCmd(command, body => heard.push(body), command);
  }
  const tokens = BagMrg.ins.getCount(32);
  team.startBattle();
  await world.settle();
  expect([BagMrg.ins.getCount(32), heard.length]).toEqual([tokens - 1, 1]);
  GameClient.ins.send(Command.EnterSceneReq, heard[0]);
  await world.settle();
  expect(heard).toHaveLength(1);
  await other.ask(Command.EnterSceneReq, heard[0]);
  await world.settle();
  expect(heard[1].rl.map(({ rid, robot }: any) => [rid, robot])).toEqual([[world.neighbour.rid, 0]]);
  const roles = [PlayerMrg.ins.rid, world.neighbour.rid];
  const [mine, theirs] = roles.map(rid => ({ msg: [{ type: 0, rid, data: {} }] }));
  GameClient.ins.send(Command.FbSyncReq, mine);
  await world.settle();
  // Records in somebody else's name are not relayed.
  await other.ask(Command.FbSyncReq, mine);
  await other.ask(Command.FbSyncReq, { msg: [...mine.msg, ...theirs.msg] });
  await world.settle();
  expect(heard.slice(2)).toEqual([mine, theirs]);
  expect(other.take(Command.FbSyncReq)).toEqual(heard.slice(2));

  // The battle is opened once, and the choices of one player reach the other.
  expect(await other.ask(Command.EnterSceneReq, heard[0])).toHaveProperty('errCode');
  const chosen = vi.fn();
  GameClient.ins.onNetCmd(Command.SoulCardSelectResp, chosen, chosen);
  await other.ask(Command.SoulCardSelectReq, { ids: [3, 1] });
  await world.settle();
  expect([heard.length, chosen.mock.calls[0][0]]).toEqual([4, { rid: world.neighbour.rid, ids: [3, 1] }]);

  other.leave();
  const left = vi.fn();
  GameClient.ins.onNetCmd(Command.SomeoneLiveSceneResp, left, left);
  await world.until(() => left.mock.calls.length > 0, 'the news');
  panels.length = 0;
  // Both are rewarded: the one who fights on, and the one who had won when the connection was lost.
  const end = { sid: CO_OP, win: 1, round: 3, harm: 0 };
  const back = await Companion.enter('neighbour');
  for (const ask of [() => world.ask(Command.FbEndReq, end), () => back.ask(Command.FbEndReq, end)]) {
    const { win, list } = (await ask())!;
    expect([win, list.length > 0]).toEqual([1, true]);
  }
  back.leave();
  team.leave();
  GameClient.ins.send(Command.LeaveSceneReq);
  await world.settle();
  expect(panels).toEqual([]);
});

test('a partner who is lost on the way ends the team, one who comes back in time does not', async () => {
  const team = TeamMrg.ins;
  const partner = await Companion.enter('neighbour');
  team.createrTeam(CO_OP);
  await world.settle();
  await world.reconnect();
  await world.pass(60 * SECOND);
  await partner.ask(Command.TeamJoinReq, { id: team.data!.id, sid: CO_OP });
  const owned = () => [BagMrg.ins.getCount(32), PlayerMrg.ins.power, world.role.battlePass.texp];
  const before = owned();
  texts.length = 0;
  world.server.world.presenceOf(world.neighbour.rid)!.silence = 13;
  team.startBattle();
  await world.settle();
  expect([texts, owned()]).toEqual([['队友没在看游戏，请稍等'], before]);
  await partner.ask(Command.HeartbeatReq);
  team.startBattle();
  await world.settle();
  expect(owned()).not.toEqual(before);
  const ended = vi.fn();
  team.on(MrgEvent.TeamDisband, ended, ended);
  partner.leave();
  await world.until(() => ended.mock.calls.length > 0, 'the end of the team');
  // The price is refunded, and there is no reward for a battle that was not fought.
  expect([ended.mock.calls, owned()]).toEqual([[['队友没能进入战斗，队伍解散了']], before]);
  const gold = BagMrg.ins.getCount(ItemId.Gold);
  await world.ask(Command.FbEndReq, { sid: CO_OP, win: 1, round: 3, harm: 0 });
  expect(BagMrg.ins.getCount(ItemId.Gold)).toBe(gold);

  // While the partner is reconnecting, no battle starts and nothing is paid.
  const traveller = await Companion.enter('neighbour');
  team.createrTeam(CO_OP);
  await world.settle();
  await traveller.ask(Command.TeamJoinReq, { id: team.data!.id, sid: CO_OP });
  traveller.leave();
  await world.until(() => !world.server.world.presenceOf(world.neighbour.rid), 'the loss');
  const tokens = BagMrg.ins.getCount(32);
  texts.length = 0;
  team.startBattle();
  await world.settle();
  expect([texts, BagMrg.ins.getCount(32)]).toEqual([['队友已离线'], tokens]);

  // Two short losses are not a long one.
  const back = await Companion.enter('neighbour');
  await world.pass(29 * SECOND);
  back.leave();
  await world.until(() => !world.server.world.presenceOf(world.neighbour.rid), 'the second loss');
  await world.pass(2 * SECOND);
  expect(team.data?.members).toHaveLength(2);
  await world.pass(30 * SECOND);
  expect(team.data?.members).toHaveLength(1);
  team.leave();
  await world.settle();
});

test('a partner whose page is in the background leaves the battle, though his browser answers', async () => {
  await world.give([[32, 1]]);
  const partner = await Companion.enter('neighbour');
  TeamMrg.ins.createrTeam(CO_OP);
  await world.settle();
  const { id } = TeamMrg.ins.data!;
  await partner.ask(Command.TeamJoinReq, { id, sid: CO_OP });
  TeamMrg.ins.startBattle();
  await world.settle();
  await partner.ask(Command.EnterSceneReq, { sid: CO_OP, aid: id });
  GameClient.ins.send(Command.EnterSceneReq, { sid: CO_OP, aid: id });
  await world.settle();
  const left = vi.fn();
  GameClient.ins.onNetCmd(Command.SomeoneLiveSceneResp, left, left);
  const pass = async (seconds: number) => {
    for (let second = 0; second < seconds; second++) {
      world.server.watch();
      world.game.run(1);
      await world.settle();
    }
  };
  await pass(20);
  expect(left).not.toHaveBeenCalled();
  await pass(10);
  expect(left.mock.calls).toEqual([[{ id: world.neighbour.rid }, expect.any(Number)]]);
  TeamMrg.ins.leave();
  GameClient.ins.send(Command.LeaveSceneReq);
  await world.settle();
});

test('players are asked before inhabitants, and have the time to come', async () => {
  const team = TeamMrg.ins;
  const player = await Companion.enter('neighbour');
  team.createrTeam(CO_OP);
  await world.settle();
  const suggested = async () => (await world.ask(Command.TeamRandRoleListReq))!.l;
  expect((await suggested()).map(({ rid }) => rid).indexOf(world.neighbour.rid)).toBe(0);
  // Later chapters are for those who have come as far.
  const { id, chapterLimit } = ChapterCfg.ins.teams.at(-1)!;
  const onServer = teamOf(world.role.rid, world.server.world)!;
  onServer.sid = id;
  expect(Math.min(...(await suggested()).map(({ chapter }) => chapter))).toBeGreaterThanOrEqual(chapterLimit);
  team.recruit(team.data!.id, RecruitType.Invitation, [world.neighbour.rid]);
  await world.settle();
  await player.ask(Command.HeartbeatReq);
  const notices = player.take(Command.TeamRecruitResp);
  expect(notices.filter(({ t }) => t === RecruitType.Invitation)).toEqual([]);
  onServer.sid = CO_OP;
  team.recruit(team.data!.id, RecruitType.Public);
  await world.settle();
  await world.pass(15 * SECOND);
  expect(team.data!.members).toHaveLength(1);
  await world.pass(6 * SECOND);
  expect(team.data!.members).toHaveLength(2);
  team.leave();
  player.leave();
  await world.until(() => !world.server.world.presenceOf(world.neighbour.rid), 'the farewell');
});

test('an inhabitant is a partner who fights along', async () => {
  const team = TeamMrg.ins;
  team.createrTeam(CO_OP);
  await world.settle();
  team.recruit(team.data!.id, RecruitType.Public);
  await world.settle();
  await world.pass(10 * SECOND);
  expect(team.data!.members).toHaveLength(2);

  const heard: any[] = [];
  GameClient.ins.onNetCmd(Command.FbSyncReq, ({ msg }) => heard.push(...msg), heard);
  team.startBattle();
  await world.settle();
  GameClient.ins.send(Command.EnterSceneReq, { sid: CO_OP, aid: team.data!.id });
  const { rid } = PlayerMrg.ins;
  const monsters = [
    { aid: '2_1', team: 1 },
    { aid: '2_2', team: 0 },
  ];
  const msg = [
    { type: 0, rid, data: {} },
    { type: 2, rid, data: 1 },
    { type: 22, rid, data: monsters },
  ];
  GameClient.ins.send(Command.FbSyncReq, { msg });
  await world.settle();
  await world.pass(10 * SECOND);
  const partner = team.data!.members[1].rid;
  expect(heard.filter(record => record.rid === partner).map(({ type, data }) => [type, data])).toEqual([
    [0, {}],
    [28, {}],
    [14, { aid: '2_1', hp: 1, ohp: 1, chp: 0 }],
  ]);
  // The partner waits for a player who has switched to another app.
  const presence = world.server.world.presenceOf(rid)!;
  const dropped = vi.spyOn(presence, 'drop');
  presence.silence = 100;
  world.server.world.tick();
  expect(dropped).not.toHaveBeenCalled();
  GameClient.ins.send(Command.FbEndReq, { sid: CO_OP, win: 1, round: 3, harm: 0 });
  await world.settle();
  expect(PlayerMrg.ins.curTeamFbId).toBe(CO_OP + 1);
});
