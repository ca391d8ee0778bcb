import { MaskWordCfg } from '#core/Config/MaskWordCfg';
import { Command } from '#core/Net/Command';
import { StrUtils } from '#core/Utils/StrUtils';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { GangCfg } from '#game/Config/GangCfg';
import { GangIconCfg } from '#game/Config/GangIconCfg';
import { Constant } from '#game/Config/Ids/Constant';
import {
  CHAIRMAN_ABSENCE,
  GangJob,
  GUILD_NAME_WIDTH,
  GUILD_NOTICE_WIDTH,
  GUILD_PAUSE,
  GUILD_RANKS,
  type RoleGangState,
} from '#game/Protocol/Gang';
import type { Call } from '../../world/Call';
import { DAY } from '../../world/Clock';
import type { Body, Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import { inAllTongues } from '../../world/tongues';
import type { World } from '../../world/World';
import { isCalled } from './friends';
import {
  addLog,
  chairmanOf,
  findGuild,
  firstGuilds,
  type Guild,
  type GuildMember,
  guildOf,
  hasGuild,
  infoOf,
  isFull,
  Log,
  memberState,
  nameOf,
  newGuild,
  rankedGuilds,
} from './guilds';
import { isInhabitant } from './inhabitants';
import { awaySince, findPerson, isOnline } from './people';

/** A player's own part in the guild. */
interface RoleGuild {
  /** 0 for none. */
  gid: number;
  /** When the player left the last one. */
  qt: number;
  /** Contributions by video and paid ones, bargains, purchases and cheers of today. */
  adCb: number;
  goldCb: number;
  bargain: number;
  buy: number;
  cheer: number;
  /** Chests of the boss that can be opened, and those received today. */
  boxes: number;
  boxesToday: number;
  /** The result of the best hunt, which a sweep repeats. */
  best: { round: number; harm: number };
}

declare module '../../world/Role' {
  interface Role {
    guild: RoleGuild;
  }
}

/** How long an impeached chairman can still come back. */
const GRACE = DAY;
/** How long inhabitants who are officers take to answer an application. */
const THINKING = 5000;

const MOST_APPLICATIONS = 50;

const LETTER = { accepted: 4, expelled: 5 };
const JOBS = ['成员', '精英', '副会长', '会长'];

/** Founding, joining and leading a guild. What its members do each day is in `guildWork`. */
export const guild: Feature = {
  parts: {
    guild: () => ({
      gid: 0,
      qt: 0,
      adCb: 0,
      goldCb: 0,
      bargain: 0,
      buy: 0,
      cheer: 0,
      boxes: 0,
      boxesToday: 0,
      best: { round: 0, harm: 0 },
    }),
  },

  common: {
    guilds: firstGuilds,
    nextGuildId: ({ common }) => Math.max(...common.guilds.map(({ gid }) => gid)) + 1,
    guildDay: ({ clock }) => clock.day(),
  },

  load(world) {
    // If the shared records are lost, ids of guilds that players still refer to must not be used again.
    for (const { guild } of world.allRoles) {
      world.common.nextGuildId = Math.max(world.common.nextGuildId, guild.gid + 1);
    }
    reconcile(world);
    for (const guild of world.common.guilds) {
      for (const rid of guild.applicants) consider(guild, rid, world);
    }
  },

  login: role => ({ gang: roleState(role) }),

  tick(world) {
    for (const guild of world.common.guilds) if (guild.impTime > 0) judge(guild, world);
  },

  commands: {
    // Looking

    [Command.GangListReq]({ world }, body) {
      const search = read.text(body, 'search').trim();
      const ranked = rankedGuilds(world);
      const found = ranked.filter(({ gid, name }) => isCalled(name, search) || String(gid) === search);
      return {
        list: found.slice(0, read.int(body, 'num', 1, 50)).map(guild => infoOf(guild, world, ranked)),
      };
    },

    [Command.GangInfoReq]: ({ role, world }) => ({ gang: infoOf(ownGuild(role, world), world) }),

    [Command.GangMemberReq]: ({ role, world }) => ({
      members: ownGuild(role, world).members.map(member => memberState(member, world)),
    }),

    [Command.GangLogReq]: ({ role, world }) => ({ list: ownGuild(role, world).log }),

    [Command.GangRankReq]({ role, world }) {
      const ranked = rankedGuilds(world);
      const ranks = ranked
        .slice(0, GUILD_RANKS)
        .map(({ gid, name, lv, wcb, icon }, index) => ({ rank: index + 1, gid, name, lv, wcb, icon }));
      return { ranks, my: ranked.indexOf(ownGuild(role, world)) + 1 };
    },

    // Founding and joining

    [Command.GangCreateReq](call, body) {
      const { role, purse, world } = call;
      checkFreedom(call);
      const name = readName(body, world);
      const notice = readNotice(body);
      const icon = readIcon(body);
      const approve = read.int(body, 'approve', 0, 1);
      purse.spend([ConstantCfg.ins.getValues(Constant.GuildFounding)!]);
      const gid = world.common.nextGuildId++;
      const guild = newGuild({ gid, name, icon, notice, approve }, world);
      guild.members.push({ rid: role.rid, job: GangJob.Chairman, wcb: 0 });
      for (const { applicants } of world.common.guilds) drop(applicants, role.rid);
      addLog(guild, Log.Founded, { name: role.profile.name }, world);
      world.common.guilds.push(guild);
      // The state is sent before the reply, since the guild's screens need it when they open.
      setGuild(call, gid);
      return {};
    },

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

    // Leading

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

    [Command.GangRenameReq](call, body) {
      const { world, role, purse } = call;
      const { guild } = officeOf(call, GangJob.Chairman);
      const name = readName(body, world);
      purse.spend([ConstantCfg.ins.getValues(Constant.GuildRenaming)!]);
      guild.name = name;
      addLog(guild, Log.Renamed, { name: role.profile.name, n: name }, world);
      world.tell(guild.members, Command.GangRenameResp, { gid: guild.gid, name });
      return undefined;
    },

    [Command.GangNoticeReq](call, body) {
      const { guild } = officeOf(call, GangJob.ViceChairman);
      guild.notice = readNotice(body);
      call.world.tell(guild.members, Command.GangNoticeResp, {});
      return undefined;
    },

    [Command.GangIconReq](call, body) {
      const { guild } = officeOf(call, GangJob.ViceChairman);
      guild.icon = readIcon(body);
      call.world.tell(guild.members, Command.GangIconResp, { icon: guild.icon });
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

export function roleState({ guild }: Role): RoleGangState {
  const { gid, qt, adCb, goldCb, bargain, buy, cheer, best } = guild;
  return { gid, qt, adCb, goldCb, bargain, buy, cheer, sweep: best.round > 0 ? 1 : 0 };
}

export function tellRoleState(call: Call): void {
  call.push(Command.RoleGangChangeResp, { gang: roleState(call.role) });
}

export function ownGuild(role: Role, world: World): Guild {
  return guildOf(role, world) ?? refuse('您还没有加入公会');
}

/** The player's guild and membership. Refuses players with a lower rank. */
export function officeOf(
  { role, world }: Call,
  least = GangJob.Member,
): { guild: Guild; member: GuildMember } {
  const guild = ownGuild(role, world);
  const member = memberIn(guild, role.rid);
  return member.job >= least ? { guild, member } : refuse('您没有这个权限');
}

function memberIn({ members }: Guild, rid: number): GuildMember {
  return members.find(member => member.rid === rid) ?? refuse('对方不在公会中');
}

function setGuild(call: Call, gid: number): void {
  call.role.guild.gid = gid;
  tellRoleState(call);
}

function drop<T>(list: T[], item: T): void {
  const index = list.indexOf(item);
  if (index >= 0) list.splice(index, 1);
}

/**
 * Makes guilds and roles consistent: the guild's list of members decides, and the roles follow it. Members whose role
 * is lost are removed, and the next officer takes an empty chair.
 */
function reconcile(world: World): void {
  const { common } = world;
  const isKnown = (rid: number) => findPerson(rid, world) !== null;
  for (const guild of common.guilds) {
    guild.members = guild.members.filter(({ rid }) => isKnown(rid));
    guild.applicants = guild.applicants.filter(isKnown);
    const [first] = [...guild.members].sort((a, b) => b.job - a.job);
    if (first) first.job = GangJob.Chairman;
  }
  common.guilds = common.guilds.filter(({ members }) => members.length > 0);
  const guildOfMember = new Map(
    common.guilds.flatMap(({ gid, members }) => members.map(({ rid }) => [rid, gid])),
  );
  for (const { rid, guild } of world.allRoles) guild.gid = guildOfMember.get(rid) ?? 0;
}

// --- What players type ---------------------------------------------------------------------------------------

function readName(body: Body, { common }: World): string {
  const name = read.line(body, 'name');
  if (!name) refuse('请输入公会名');
  if (StrUtils.getLength(name, false) > GUILD_NAME_WIDTH) refuse('公会名字长度不能超过6字');
  if (MaskWordCfg.ins.isExistMaskWord(name)) refuse('公会名称包含敏感词，请重新输入。');
  if (common.guilds.some(guild => inAllTongues(guild.name).includes(name))) refuse('公会名称已被使用');
  return name;
}

function readNotice(body: Body): string {
  const notice = read.line(body, 'notice');
  if (StrUtils.getLength(notice, false) > GUILD_NOTICE_WIDTH) refuse('公会公告太长了');
  if (MaskWordCfg.ins.isExistMaskWord(notice)) refuse('公会公告包含敏感词，请重新输入。');
  return notice;
}

function readIcon(body: Body): number {
  const icon = read.int(body, 'icon');
  return GangIconCfg.ins.hasData(icon) ? icon : refuse('没有这面旗帜');
}

// --- Applications --------------------------------------------------------------------------------------------

function checkFreedom({ role, now }: Call): void {
  if (role.guild.gid > 0) refuse('您已经加入了公会');
  if (now - role.guild.qt < GUILD_PAUSE) refuse('退出公会不足1小时，不能申请加入公会');
}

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

// --- Offices -------------------------------------------------------------------------------------------------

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
