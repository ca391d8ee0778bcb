import { Command } from '#core/Net/Command';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { GangCfg } from '#game/Config/GangCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { CHAIRMAN_ABSENCE, GangJob } from '#game/Protocol/Gang';
import { DAY } from '../../world/Clock';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import { read } from '../../world/read';
import type { World } from '../../world/World';
import { memberIn, officeOf } from './guild';
import { addLog, chairmanOf, type Guild, type GuildMember, Log, nameOf } from './guilds';
import { awaySince, isOnline } from './people';

/** How long an impeached chairman can still come back. */
const GRACE = DAY;

const JOBS = ['成员', '精英', '副会长', '会长'];

/** Who leads a guild: appointing officers, and impeaching a chairman who stays away. */
export const guildOffices: Feature = {
  tick(world) {
    for (const guild of world.common.guilds) if (guild.impTime > 0) judge(guild, world);
  },

  commands: {
    [Command.GangAppointReq](call, body) {
      const { world } = call;
      const { guild, member: chairman } = officeOf(call, GangJob.Chairman);
      const member = memberIn(guild, read.int(body, 'rid'));
      const job = read.int(body, 'job', GangJob.Member, GangJob.Chairman) as GangJob;
      if (member === chairman) refuse('不能任命自己');
      checkRoom(guild, job);
      if (job === GangJob.Chairman) replaceChairman(guild, member, world);
      else appoint(guild, [[member, job]], world);
      return undefined;
    },

    [Command.GangImpeachReq](call) {
      const { world, role, purse, now } = call;
      const { guild, member } = officeOf(call);
      const { rid } = chairmanOf(guild);
      if (member.rid === rid) refuse('不能弹劾自己');
      if (guild.impTime > 0) refuse('会长已被弹劾！');
      const away = awaySince(rid, world);
      if (away === 0 || now - away < CHAIRMAN_ABSENCE) refuse('会长离线>2天才能申请弹劾哦！');
      purse.spend([ConstantCfg.ins.getValues(Constant.GuildImpeaching)!]);
      guild.impTime = now;
      guild.impeacher = role.rid;
      world.tell(guild.members, Command.GangImpeachResp, { impTime: now });
      return undefined;
    },
  },
};

/** The number of officers grows with the guild's level. */
function checkRoom({ lv, members }: Guild, job: GangJob): void {
  const { viceLeader, elder } = GangCfg.ins.getDataByLevel(lv)!;
  const holders = members.filter(member => member.job === job).length;
  if (job === GangJob.ViceChairman && holders >= viceLeader!) refuse('副会长人数已满');
  if (job === GangJob.Elite && holders >= elder!) refuse('精英人数已满');
}

function appoint(guild: Guild, changes: [member: GuildMember, job: GangJob][], world: World): void {
  for (const [member, job] of changes) {
    member.job = job;
    if (job > GangJob.Member)
      addLog(guild, Log.Appointed, { name: nameOf(member.rid, world), job: JOBS[job] }, world);
  }
  const list = changes.map(([{ rid, job }]) => ({ rid, job, on: isOnline(rid, world) ? 1 : 0 }));
  world.tell(guild.members, Command.GangAppointResp, { list });
}

function replaceChairman(guild: Guild, successor: GuildMember, world: World): void {
  appoint(
    guild,
    [
      [chairmanOf(guild), GangJob.Member],
      [successor, GangJob.Chairman],
    ],
    world,
  );
}

/** Gives a member a rank, even if somebody else holds it. A chairman who steps down is replaced by the next officer. */
export function giveOffice(guild: Guild, member: GuildMember, job: GangJob, world: World): void {
  if (member.job === job) return;
  if (job === GangJob.Chairman) {
    replaceChairman(guild, member, world);
    return;
  }
  const [next] = guild.members.filter(other => other !== member).sort((a, b) => b.job - a.job);
  if (member.job === GangJob.Chairman) replaceChairman(guild, next ?? refuse('对方不在公会中'), world);
  appoint(guild, [[member, job]], world);
}

/**
 * A chairman who comes back in time keeps the chair. Otherwise it goes to the member who has started the impeachment.
 */
function judge(guild: Guild, world: World): void {
  const { rid } = chairmanOf(guild);
  const isBack = isOnline(rid, world);
  if (!isBack && world.clock.now() - guild.impTime < GRACE) return;
  guild.impTime = 0;
  const successor = guild.members.find(member => member.rid === guild.impeacher);
  if (!isBack && successor) {
    const name = nameOf(successor.rid, world);
    addLog(guild, Log.Impeached, { name, by: name }, world);
    replaceChairman(guild, successor, world);
  }
  world.tell(guild.members, Command.GangImpeachResp, { impTime: 0 });
}
