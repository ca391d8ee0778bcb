import { Command } from '#core/Net/Command';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import type { RoleBrief } from '#game/Protocol/Friend';
import type { RecruitType, TeamData, TeamRecruit } from '#game/Protocol/Team';
import type { World } from '../../world/World';
import { callOff } from '../battle/entries';
import { isInhabitant } from './inhabitants';
import { findFighter, findPerson } from './people';

/** A team for co-op. */
export interface Team extends TeamData {
  /** The role ids of the members who have entered the battle; null until the leader starts it. */
  scene: Set<number> | null;
  /** Whether all members have entered the battle. */
  isFighting: boolean;
}

export const MOST_MEMBERS = 2;

/** Teams are not stored: they end with the server. */
const halls = new WeakMap<World, { teams: Team[]; nextId: number }>();

function hallOf(world: World) {
  const hall = halls.get(world) ?? { teams: [], nextId: 1 };
  halls.set(world, hall);
  return hall;
}

export function findTeam(id: number, world: World): Team | null {
  return hallOf(world).teams.find(team => team.id === id) ?? null;
}

export function teamOf(rid: number, world: World): Team | null {
  return hallOf(world).teams.find(({ members }) => members.some(member => member.rid === rid)) ?? null;
}

export function newTeam(leader: number, sid: number, world: World): Team {
  const hall = hallOf(world);
  const team: Team = {
    id: hall.nextId++,
    sid,
    leader,
    members: [briefOf(leader, world)],
    scene: null,
    isFighting: false,
  };
  hall.teams.push(team);
  return team;
}

export function endTeam(team: Team, world: World): void {
  const { teams } = hallOf(world);
  const index = teams.indexOf(team);
  if (index >= 0) teams.splice(index, 1);
}

/** The leadership goes to the player who joins an inhabitant: the leader's client runs the battle. */
export function enterTeam(team: Team, rid: number, world: World): void {
  team.members.push(briefOf(rid, world));
  if (isInhabitant(team.leader)) team.leader = rid;
  tellTeam(team, world);
}

/** The others fight on alone. */
export function leaveScene({ scene }: Team, rid: number, world: World): void {
  if (!scene?.delete(rid)) return;
  for (const other of scene) world.presenceOf(other)?.send(Command.SomeoneLiveSceneResp, { id: rid });
}

/** Removes a member. During a battle the others are not notified, since that would open the team's room. */
export function leaveTeam(rid: number, world: World): void {
  const team = teamOf(rid, world);
  if (!team) return;
  const isCalledOff = team.scene !== null && !team.isFighting;
  if (isCalledOff) {
    // He has paid for both.
    world.happen(world.findRole(team.leader)!, call => callOff(call, ChapterCfg.ins.getData(team.sid)!));
  }
  leaveScene(team, rid, world);
  team.members = team.members.filter(member => member.rid !== rid);
  const isOver =
    team.leader === rid || team.scene !== null || team.members.every(({ rid }) => isInhabitant(rid));
  if (isOver) endTeam(team, world);
  if (team.isFighting) return;
  const why = isCalledOff ? '队友没能进入战斗，队伍解散了' : '队长离开了，队伍解散了';
  if (isOver) world.tell(team.members, Command.TeamDisbandResp, { why });
  else tellTeam(team, world);
}

export function tellTeam(team: Team, world: World): void {
  world.tell(team.members, Command.TeamChangeResp, stateOf(team));
}

export function stateOf({ id, sid, leader, members }: Team): TeamData {
  return { id, sid, leader, members };
}

/** The notice for players whom a team would like to have. */
export function noticeOf({ id, sid, leader }: Team, t: RecruitType, world: World): TeamRecruit {
  const { card } = findFighter(leader, world)!;
  const cards = card.map(({ id, lv }) => ({ id, lv }));
  return { t, id, sid, leader: { ...briefOf(leader, world), card: cards } };
}

function briefOf(rid: number, world: World): RoleBrief {
  const { si, head, name, chapter } = findPerson(rid, world)!;
  return { rid, si, head, name, chapter };
}
