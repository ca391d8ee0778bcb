import { Command } from '#core/Net/Command';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import type { SyncBatch } from '#game/Protocol/Battle';
import type { SyncRecord } from '#game/Protocol/BattleSync';
import type { Feature } from '../../world/Feature';
import { isMap } from '../../world/maps';
import { refuse } from '../../world/Refusal';
import { read } from '../../world/read';
import type { World } from '../../world/World';
import { isInhabitant } from '../company/inhabitants';
import { findFighter } from '../company/people';
import { ledTeam } from '../company/team';
import { findTeam, leaveScene, MOST_MEMBERS, type Team, teamOf } from '../company/teams';
import { payEntry } from './entries';
import { fightAlong } from './partner';
import { enterBattle } from './progress';

/** Seconds without a message after which a player counts as gone. A heartbeat comes every ten seconds. */
const MOST_SILENCE = 25;
/** Seconds without a message after which no battle starts, since the player would not get the notice. */
const INATTENTION = 12;

/**
 * The battle of a co-op team. It is simulated by the players' clients. The server lets them in together, and relays the
 * messages of each to all of them in the same order.
 */
export const scene: Feature = {
  /** A player who switches to another app stops the battle for both. That player's own game leaves the battle later. */
  tick(world) {
    for (const presence of world.present.filter(({ silence }) => silence > MOST_SILENCE)) {
      const team = teamOf(presence.role.rid, world);
      // A computer partner waits without a limit.
      if (team?.scene && playersOf(team).length > 1) presence.drop();
    }
  },

  commands: {
    /** The leader pays for both. */
    [Command.TeamFbStartReq](call) {
      const { role, world } = call;
      const team = ledTeam(role, world);
      const chapter = ChapterCfg.ins.getData(team.sid)!;
      if (team.members.length < MOST_MEMBERS) refuse('还缺一名队友');
      // A player who is still reconnecting would miss the notice.
      if (!playersOf(team).every(rid => world.presenceOf(rid))) refuse('队友已离线');
      if (playersOf(team).some(rid => world.presenceOf(rid)!.silence > INATTENTION))
        refuse('队友没在看游戏，请稍等');
      payEntry(call, chapter);
      team.scene = new Set();
      const notice = { sid: team.sid, aid: team.id };
      world.tell(team.members, Command.EnterSceneNotifyResp, notice, role.rid);
      call.push(Command.EnterSceneNotifyResp, notice);
      return undefined;
    },

    /** Both clients build their boards from the reply, so that the first waits for the second. */
    [Command.EnterSceneReq]({ role, world }, body) {
      const team = findTeam(read.int(body, 'aid'), world);
      const isMember = team?.members.some(({ rid }) => rid === role.rid);
      // In a running battle, another opening message would take everybody back to the start.
      if (!team?.scene || team.isFighting || !isMember) return refuse('战斗已经结束');
      team.scene.add(role.rid);
      if (playersOf(team).every(rid => team.scene!.has(rid))) openScene(team, world);
      return undefined;
    },

    [Command.SoulCardSelectReq]({ role, world }, body) {
      const chosen = { rid: role.rid, ids: read.ints(body, 'ids', 10) };
      const team = teamOf(role.rid, world);
      if (team) world.tell(team.members, Command.SoulCardSelectResp, chosen, role.rid);
      return undefined;
    },

    [Command.LeaveSceneReq]({ role, world }) {
      const team = teamOf(role.rid, world);
      if (team) leaveScene(team, role.rid, world);
      return {};
    },
  },

  relays: {
    [Command.FbSyncReq]({ rid }, { msg }, world) {
      const team = teamOf(rid, world);
      if (!team?.isFighting || !team.scene?.has(rid)) return;
      // Clients trust the sender in a record, so nobody may send records for somebody else.
      const records = readRecords(msg).filter(record => record.rid === rid);
      if (records.length === 0) return;
      tellScene(team, { msg: records }, world);
      const partner = team.members.find(member => isInhabitant(member.rid));
      if (partner) fightAlong(partner.rid, records, world, told => tellScene(team, { msg: told }, world));
    },
  },
};

function playersOf({ members }: Team): number[] {
  return members.map(({ rid }) => rid).filter(rid => !isInhabitant(rid));
}

function openScene(team: Team, world: World): void {
  team.isFighting = true;
  const chapter = ChapterCfg.ins.getData(team.sid)!;
  world.happen(world.findRole(team.leader)!, call => call.note('spendPower', chapter.vit));
  for (const rid of team.scene!) {
    const role = world.findRole(rid)!;
    // Not before: a member may still be in a battle of his own.
    enterBattle(role, chapter);
    world.save(role);
    const others = team.members.filter(member => member.rid !== rid);
    const rl = others.map(other => findFighter(other.rid, world)!);
    world.presenceOf(rid)?.send(Command.EnterSceneResp, { rl });
  }
}

function tellScene({ scene }: Team, body: SyncBatch, world: World): void {
  const players = [...scene!].map(rid => ({ rid }));
  world.tell(players, Command.FbSyncReq, body);
}

function readRecords(msg: unknown): SyncRecord[] {
  return Array.isArray(msg) ? msg.filter(isMap).map(record => record as SyncRecord) : [];
}
