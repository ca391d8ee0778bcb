import { MaskWordCfg } from '#core/Config/MaskWordCfg';
import { Command } from '#core/Net/Command';
import { StrUtils } from '#core/Utils/StrUtils';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { GangIconCfg } from '#game/Config/GangIconCfg';
import { Constant } from '#game/Config/Ids/Constant';
import {
  GangJob,
  GUILD_NAME_WIDTH,
  GUILD_NOTICE_WIDTH,
  GUILD_PAUSE,
  GUILD_RANKS,
  type RoleGangState,
} from '#game/Protocol/Gang';
import type { Call } from '../../world/Call';
import type { Body, Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import { inAllTongues } from '../../world/tongues';
import type { World } from '../../world/World';
import { isCalled } from './friends';
import {
  addLog,
  drop,
  firstGuilds,
  type Guild,
  type GuildMember,
  guildOf,
  infoOf,
  Log,
  memberState,
  newGuild,
  rankedGuilds,
} from './guilds';
import { findPerson } from './people';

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

/**
 * Finding, founding and describing guilds. `guildMembers` is about who joins and leaves, `guildOffices` about who leads,
 * `guildWork` about what members do each day.
 */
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
  },

  login: role => ({ gang: roleState(role) }),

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

    // Founding and describing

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

export function memberIn({ members }: Guild, rid: number): GuildMember {
  return members.find(member => member.rid === rid) ?? refuse('对方不在公会中');
}

export function setGuild(call: Call, gid: number): void {
  call.role.guild.gid = gid;
  tellRoleState(call);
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

/** Refuses players who cannot found or join a guild now. */
export function checkFreedom({ role, now }: Call): void {
  if (role.guild.gid > 0) refuse('您已经加入了公会');
  if (now - role.guild.qt < GUILD_PAUSE) refuse('退出公会不足1小时，不能申请加入公会');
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
