import { expect } from 'vitest';
import { PrivilegeCfg } from '#game/Config/PrivilegeCfg';
import { FriendMrg } from '#game/Manager/FriendMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import { MailMrg } from '#game/Manager/MailMrg';
import { PrivilegeMrg } from '#game/Manager/PrivilegeMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import type { GangMember } from '#game/Protocol/Gang';
import type { TestWorld } from '#kit/world';
import { guildOf } from '../../server/features/company/guilds';
import { teamOf } from '../../server/features/company/teams';
import { privilegeOf } from '../../server/world/privileges';
import { inTongue } from '../../server/world/tongues';
import { World } from '../../server/world/World';
import { heldReply } from './heldReply';

/**
 * Fails if the client's data about the player differs from the server's: the login reply, and everything that the
 * client has requested since.
 */
export function expectAgreement(world: TestWorld): void {
  const told = world.server.world.describe(world.role);
  expect(heldReply(told)).toEqual(told);
  expect(heldSociety()).toEqual(toldSociety(world));
  for (const { script } of PrivilegeCfg.ins.list) {
    const held = PrivilegeMrg.ins['values'].get(script) ?? 0;
    expect([script, held]).toEqual([script, privilegeOf(world.role, script, world.server.world)]);
  }
}

/** Fails if a restarted server would have different data about the player. */
export function expectSaved({ store, server: { world }, role }: TestWorld): void {
  const restarted = new World(store, world.features);
  restarted.clock.source = () => world.clock.now();
  // Seconds online are written down with the next request.
  const profile = { ...role.profile, onlineTime: expect.any(Number) };
  expect(restarted.findRole(role.rid)).toEqual({ ...role, profile });
  expect(restarted.common).toEqual(world.common);
}

/** Letters, friends, the guild as its screens show it, and the team. */
function heldSociety() {
  const { friends, blacks, myApplys, otherApplys, receiveGiftTime } = FriendMrg.ins;
  const { isMember, info, icon, members } = GangMrg.ins;
  return {
    mails: MailMrg.ins.list,
    gifts: receiveGiftTime,
    friends: [...friends, ...blacks, ...myApplys, ...otherApplys]
      .map(({ rid, t, favor, gc, rgc, sgc }) => ({ rid, t, favor, gc, rgc, sgc }))
      .sort(byRole),
    guild:
      isMember && info && members
        ? {
            name: info.name,
            notice: info.notice,
            icon,
            approve: info.approve,
            impTime: info.impTime,
            lv: info.lv,
            exp: info.exp,
            members: jobsOf(members),
          }
        : null,
    team: TeamMrg.ins.data?.members.map(({ rid }) => rid),
  };
}

function toldSociety({ server: { world }, role }: TestWorld): ReturnType<typeof heldSociety> {
  const { isMember, info, members } = GangMrg.ins;
  const guild = inTongue(role.language, guildOf(role, world));
  return {
    mails: role.mails,
    gifts: role.friends.collected,
    friends: Object.entries(role.friends.ties).map(([rid, tie]) => ({ rid: Number(rid), ...tie })),
    guild:
      // Not before the player has looked.
      isMember && info && members && guild
        ? {
            name: guild.name,
            notice: guild.notice,
            icon: guild.icon,
            approve: guild.approve,
            impTime: guild.impTime,
            lv: guild.lv,
            exp: guild.exp,
            members: jobsOf(guild.members),
          }
        : null,
    team: teamOf(role.rid, world)?.members.map(({ rid }) => rid),
  };
}

function jobsOf(members: readonly Pick<GangMember, 'rid' | 'job'>[]) {
  return members.map(({ rid, job }) => ({ rid, job })).sort(byRole);
}

function byRole(a: { rid: number }, b: { rid: number }): number {
  return a.rid - b.rid;
}
