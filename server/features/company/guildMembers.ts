import { Command } from '#core/Net/Command';
import { GangJob } from '#game/Protocol/Gang';
import type { Call } from '../../world/Call';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import { read } from '../../world/read';
import type { World } from '../../world/World';
import { checkFreedom, memberIn, officeOf, setGuild } from './guild';
import { giveOffice } from './guildOffices';
import {
  addLog,
  drop,
  findGuild,
  type Guild,
  type GuildMember,
  hasGuild,
  isFull,
  Log,
  memberState,
  nameOf,
} from './guilds';
import { isInhabitant } from './inhabitants';
import { findPerson, isOnline } from './people';

/** How long inhabitants who are officers take to answer an application. */
const THINKING = 5000;

const MOST_APPLICATIONS = 50;

const LETTER = { accepted: 4, expelled: 5 };

/** Who joins a guild, and who leaves it. */
export const guildMembers: Feature = {
  load(world) {
    for (const guild of world.common.guilds) {
      for (const rid of guild.applicants) consider(guild, rid, world);
    }
  },

  commands: {
    // Joining

    [Command.GangApplyReq](call, body) {
      const { role, world } = call;
      checkFreedom(call);
      const guilds = read.ints(body, 'gids', 50).flatMap(gid => findGuild(gid, world) ?? []);
      const open = guilds.filter(guild => !isFull(guild));
      if (open.length === 0) refuse(guilds.length > 0 ? '公会人数已满' : '公会不存在');
      const free = open.find(({ approve }) => approve === 1);
      if (free) join(free, role.rid, world, call);
      else for (const guild of open) apply(guild, role.rid, world);
      const asked = open.filter(guild => guild === free || guild.applicants.includes(role.rid));
      if (asked.length === 0) refuse('申请人数已满');
      return { gids: asked.map(({ gid }) => gid) };
    },

    [Command.GangApplyListReq](call) {
      const { guild } = officeOf(call, GangJob.Elite);
      return { list: guild.applicants.map(rid => applicantState(rid, call.world)) };
    },

    [Command.GangApproveReq](call, body) {
      const { world } = call;
      const { guild } = officeOf(call, GangJob.Elite);
      const rids = read.ints(body, 'rids').filter(rid => guild.applicants.includes(rid));
      const isAccepted = read.int(body, 'reply', 0, 1) === 1;
      if (isAccepted && rids.length > 0 && isFull(guild)) refuse('公会人数已满');
      for (const rid of rids) {
        if (isAccepted) accept(guild, rid, world);
        else drop(guild.applicants, rid);
      }
      return {};
    },

    [Command.GangAutoApproveReq](call, body) {
      const { guild } = officeOf(call, GangJob.Elite);
      guild.approve = read.int(body, 'approve', 0, 1);
      const { approve } = guild;
      call.world.tell(guild.members, Command.GangAutoApproveResp, { approve }, call.role.rid);
      return { approve };
    },

    // Leaving

    [Command.GangLeaveReq](call) {
      const { world, role, now } = call;
      const { guild, member } = officeOf(call);
      const isAlone = guild.members.length === 1;
      if (member.job === GangJob.Chairman && !isAlone) refuse('公会会长退出公会前必须先转让会长！');
      role.guild.qt = now;
      if (isAlone) {
        call.push(Command.GangDisbandResp, { gid: guild.gid });
        drop(world.common.guilds, guild);
      } else {
        leave(guild, member, world);
        addLog(guild, Log.Left, { name: role.profile.name }, world);
      }
      setGuild(call, 0);
      return undefined;
    },

    [Command.GangKickReq](call, body) {
      const { world, role } = call;
      const { guild, member: officer } = officeOf(call, GangJob.ViceChairman);
      const member = memberIn(guild, read.int(body, 'rid'));
      if (member.job >= officer.job) refuse('无权请离该成员');
      leave(guild, member, world);
      addLog(guild, Log.Expelled, { name: nameOf(member.rid, world), by: role.profile.name }, world);
      const expelled = world.findRole(member.rid);
      if (expelled) {
        world.happen(expelled, theirs => {
          theirs.push(Command.GangQuitResp, { member: memberState(member, world) });
          setGuild(theirs, 0);
        });
        world.write(expelled, { mailId: LETTER.expelled, params: { gang: guild.name } });
      }
      return undefined;
    },
  },
};

/** Adds an applicant, and notifies the officers. */
export function apply(guild: Guild, rid: number, world: World): void {
  if (guild.applicants.includes(rid) || guild.applicants.length >= MOST_APPLICATIONS) return;
  guild.applicants.push(rid);
  world.tell(officersOf(guild), Command.GangApplyNoticeResp, {});
  consider(guild, rid, world);
}

/** If no player is an officer, the inhabitants accept everybody. */
function consider(guild: Guild, rid: number, world: World): void {
  if (!officersOf(guild).every(officer => isInhabitant(officer.rid))) return;
  world.after(THINKING, () => {
    const isWaiting = findGuild(guild.gid, world) === guild && guild.applicants.includes(rid);
    if (!isWaiting || isFull(guild)) return;
    accept(guild, rid, world);
  });
}

function officersOf({ members }: Guild): GuildMember[] {
  return members.filter(({ job }) => job >= GangJob.Elite);
}

function applicantState(rid: number, world: World) {
  const { si, name, head } = findPerson(rid, world)!;
  return { rid, si, name, head, on: isOnline(rid, world) ? 1 : 0 };
}

function accept(guild: Guild, rid: number, world: World): void {
  // Applicants for whom there is no room keep waiting.
  if (isFull(guild)) return;
  drop(guild.applicants, rid);
  if (hasGuild(rid, world)) return;
  join(guild, rid, world);
  const role = world.findRole(rid);
  if (role) world.write(role, { mailId: LETTER.accepted, params: { gang: guild.name } });
}

/** Removes the player, whatever their rank. */
export function takeOut(call: Call): void {
  const { guild, member } = officeOf(call);
  const isAlone = guild.members.length === 1;
  if (!isAlone) giveOffice(guild, member, GangJob.Member, call.world);
  leave(guild, member, call.world);
  if (isAlone) drop(call.world.common.guilds, guild);
  setGuild(call, 0);
}

/** `call` is that of the joining player if they have made the request. */
export function join(guild: Guild, rid: number, world: World, call?: Call): void {
  const member = { rid, job: GangJob.Member, wcb: 0 };
  guild.members.push(member);
  for (const { applicants } of world.common.guilds) drop(applicants, rid);
  addLog(guild, Log.Joined, { name: nameOf(rid, world) }, world);
  world.tell(guild.members, Command.GangJoinResp, { member: memberState(member, world) }, rid);
  const role = world.findRole(rid);
  if (call) setGuild(call, guild.gid);
  else if (role) world.happen(role, theirs => setGuild(theirs, guild.gid));
}

function leave(guild: Guild, member: GuildMember, world: World): void {
  drop(guild.members, member);
  world.tell(guild.members, Command.GangQuitResp, { member: memberState(member, world) }, member.rid);
}
