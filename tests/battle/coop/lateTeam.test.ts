import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import '#game/modules';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { CardMrg } from '#game/Manager/CardMrg';
import { SceneMrg } from '#game/Manager/SceneMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { openBattles } from '#kit/battle/openBattles';
import { Companion } from '#kit/company/companion';
import { openWithNeighbour } from '#kit/company/neighbour';
import { clearScreen } from '#kit/showSample';
import type { TestWorld } from '#kit/world';
import { teamOf } from '../../../server/features/company/teams';

const ARCHER = 110;

let world: TestWorld;
let neighbour: Companion;

beforeAll(async () => {
  [world, neighbour] = await openWithNeighbour();
  openBattles();
  for (const order of ['chapter 4', 'cards 1']) await world.order(order);
  for (const order of ['chapter 4', 'additem 32 9']) await neighbour.order(order);
  CardMrg.ins.execute(CardMrg.ins.getInfo(ARCHER), null);
  await world.settle();
});

afterAll(() => world.close());

test.each(['before', 'after'])('a team that answers %s another battle begins is left', async order => {
  clearScreen();
  const [{ id: sid }] = ChapterCfg.ins.teams;
  await neighbour.ask(Command.TeamCreateReq, { sid });
  const { id } = neighbour.take(Command.TeamChangeResp).at(-1)!;
  const steps = [() => TeamMrg.ins.joinTeam(id, sid), () => SceneMrg.ins.enterScene(1)];
  for (const step of order === 'before' ? steps : steps.reverse()) step();
  await world.until(() => UIMrg.isShowPanel('BattlePanel'), 'the battle');
  await world.settle();
  const { enemyOpr } = UIMrg.getPanel('BattlePanel')!.battle!;
  // Members of a team wait for the monsters of its leader.
  expect([enemyOpr!.isAuto, UIMrg.isShowPanel('MatchingPanel'), TeamMrg.ins.data]).toEqual([
    true,
    false,
    null,
  ]);
  await neighbour.ask(Command.TeamLeaveReq);
});

test.each(['goes home', 'fights alone'])('who has left a team %s, although its battle begins', async what => {
  clearScreen();
  const [{ id: sid }] = ChapterCfg.ins.teams;
  await neighbour.ask(Command.TeamCreateReq, { sid });
  const { id: aid } = neighbour.take(Command.TeamChangeResp).at(-1)!;
  TeamMrg.ins.joinTeam(aid, sid);
  await world.settle();
  await neighbour.ask(Command.TeamFbStartReq);
  if (what === 'goes home') {
    // Both are let in, but the player does not know yet.
    await world.settle();
    await neighbour.ask(Command.EnterSceneReq, { sid, aid });
    TeamMrg.ins.leave();
  } else {
    SceneMrg.ins.enterScene(1);
    await world.until(() => UIMrg.isShowPanel('BattlePanel'), 'the battle');
  }
  await world.settle();
  const battle = UIMrg.isShowPanel('BattlePanel') ? UIMrg.getPanel('BattlePanel')!.battle : null;
  const isAlone = what === 'fights alone';
  expect([battle?.chapter.id, world.role.progress.entered === 1]).toEqual([isAlone ? 1 : undefined, isAlone]);
  await neighbour.ask(Command.TeamLeaveReq);
});

test.each(['before', 'after'])('a battle that is entered %s a team calls the player counts', async order => {
  clearScreen();
  const [{ id: sid }] = ChapterCfg.ins.teams;
  await neighbour.ask(Command.TeamCreateReq, { sid });
  const { id } = neighbour.take(Command.TeamChangeResp).at(-1)!;
  TeamMrg.ins.joinTeam(id, sid);
  await vi.waitUntil(() => teamOf(world.role.rid, world.server.world));
  const enter = () => {
    SceneMrg.ins.enterScene(1);
    return vi.waitUntil(() => world.role.progress.entered === 1);
  };
  const steps = [enter, () => neighbour.ask(Command.TeamFbStartReq)];
  for (const step of order === 'before' ? steps : steps.reverse()) await step();
  await world.until(() => UIMrg.getPanel('BattlePanel')?.battle?.chapter.id === 1, 'the battle');
  await world.settle();
  const end = await world.ask(Command.FbEndReq, { sid: 1, win: 1, round: 1, harm: 0 });
  expect(end!.list).not.toEqual([]);
  await neighbour.ask(Command.TeamLeaveReq);
});

test('a room that was left stays closed, though somebody has joined at that moment', async () => {
  clearScreen();
  const [{ id: sid }] = ChapterCfg.ins.teams;
  TeamMrg.ins.createrTeam(sid);
  await world.settle();
  await neighbour.ask(Command.TeamJoinReq, { id: TeamMrg.ins.data!.id, sid });
  TeamMrg.ins.leave();
  await world.settle();
  expect(TeamMrg.ins.data).toBeNull();
});

test('a room that was made on another device is shown here', async () => {
  clearScreen();
  // As after every battle.
  TeamMrg.ins.leave();
  const phone = await Companion.enter('tester');
  await world.until(() => !GameClient.ins.connected, 'the farewell');
  await phone.ask(Command.TeamCreateReq, { sid: ChapterCfg.ins.teams[0].id });
  await world.logIn();
  await world.settle();
  expect(UIMrg.isShowPanel('MatchingPanel')).toBe(true);
});
