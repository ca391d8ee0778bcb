import { GangBargainCfg } from '#game/Config/GangBargainCfg';
import { GangCfg } from '#game/Config/GangCfg';
import { type GangInfo, GangJob, type GangLogEntry, type GangMember } from '#game/Protocol/Gang';
import { pickByWeight } from '../../world/chance';
import type { Role } from '../../world/Role';
import type { World } from '../../world/World';
import { FIRST_GUILDS } from './firstGuilds';
import { awaySince, findPerson, isOnline } from './people';

export interface GuildMember {
  rid: number;
  job: GangJob;
  /** Contributed this week. */
  wcb: number;
}

export interface Guild {
  gid: number;
  name: string;
  icon: number;
  notice: string;
  lv: number;
  exp: number;
  /** 1 if everybody who applies is accepted at once. */
  approve: number;
  /** Contributed this week, including members who have left. */
  wcb: number;
  members: GuildMember[];
  /** The role ids of the applicants. */
  applicants: number[];
  /** When and by whom the chairman was impeached; 0 for not at all. */
  impTime: number;
  impeacher: number;
  /** The newest first. */
  log: GangLogEntry[];
  /** The item of the day, and the discounts of the members. */
  bargain: { id: number; records: { rn: string; n: number }[] };
  /** Cheers against the boss and when they end; today's hunts. */
  boss: { layer: number; until: number; hunts: { rid: number; harm: number; box: number }[] };
}

declare module '../../world/World' {
  interface Common {
    guilds: Guild[];
    nextGuildId: number;
    /** The day on which the guilds were last brought up to date. */
    guildDay: number;
  }
}

/** Lines of the table gangLog. */
export const Log = {
  Founded: 1,
  Joined: 2,
  Left: 3,
  Expelled: 4,
  Appointed: 5,
  LevelUp: 6,
  Contributed: 7,
  Hunted: 8,
  Bargained: 9,
  Renamed: 10,
  Impeached: 11,
} as const;

const LOG_LINES = 50;
/** The experience for one contribution of a member. */
const CONTRIBUTION = 100;

// --- Finding -------------------------------------------------------------------------------------------------

export function findGuild(gid: number, { common }: World): Guild | null {
  return common.guilds.find(guild => guild.gid === gid) ?? null;
}

/** The guild of a player. */
export function guildOf(role: Role, world: World): Guild | null {
  return findGuild(role.guild.gid, world);
}

/** 0 without a guild. */
export function guildLevelOf(role: Role, world: World): number {
  return guildOf(role, world)?.lv ?? 0;
}

/** Whether somebody is in any guild. */
export function hasGuild(rid: number, { common }: World): boolean {
  return common.guilds.some(({ members }) => members.some(member => member.rid === rid));
}

export function chairmanOf({ members }: Guild): GuildMember {
  return members.find(({ job }) => job === GangJob.Chairman)!;
}

export function isFull({ lv, members }: Guild): boolean {
  return members.length >= GangCfg.ins.getDataByLevel(lv)!.member;
}

/** Sorted by this week's contributions. */
export function rankedGuilds({ common }: World): Guild[] {
  return [...common.guilds].sort((a, b) => b.wcb - a.wcb || b.lv - a.lv || b.exp - a.exp);
}

// --- Making and changing -------------------------------------------------------------------------------------

/** The guilds that exist before the first player. */
export function firstGuilds(world: World): Guild[] {
  return FIRST_GUILDS.map(({ members: rids, ...plan }, index) => {
    const members = rids.map((rid, place) => ({
      rid,
      job: [GangJob.Chairman, GangJob.ViceChairman, GangJob.Elite][place] ?? GangJob.Member,
      // The larger a guild, the busier.
      wcb: CONTRIBUTION * (((rid * 7) % 5) + Math.floor(plan.lv / 2)),
    }));
    const wcb = members.reduce((sum, member) => sum + member.wcb, 0);
    // The level was reached a week ago or longer.
    const exp = wcb + CONTRIBUTION * 3 * index;
    return { ...newGuild({ gid: index + 1, ...plan }, world), members, wcb, exp };
  });
}

type GuildPlan = Pick<Guild, 'gid' | 'name' | 'icon' | 'notice' | 'approve'> & Partial<Guild>;

export function newGuild(plan: GuildPlan, world: World): Guild {
  return {
    lv: 1,
    exp: 0,
    wcb: 0,
    members: [],
    applicants: [],
    impTime: 0,
    impeacher: 0,
    log: [],
    bargain: newBargain(world),
    boss: { layer: 0, until: 0, hunts: [] },
    ...plan,
  };
}

export function newBargain(world: World): Guild['bargain'] {
  const { id } = pickByWeight(GangBargainCfg.ins.list, ({ weight }) => weight!, world)!;
  return { id, records: [] };
}

export function addLog(guild: Guild, log: number, p: GangLogEntry['p'], { clock }: World): void {
  guild.log = [{ log, p, ts: clock.now() }, ...guild.log].slice(0, LOG_LINES);
}

/** Adds the experience of a contribution. Higher levels have room for more members. */
export function contribute(guild: Guild, member: GuildMember, exp: number, world: World): void {
  member.wcb += exp;
  guild.wcb += exp;
  guild.exp += exp;
  const { exp: needed } = GangCfg.ins.getDataByLevel(guild.lv)!;
  if (guild.exp < needed || !GangCfg.ins.getDataByLevel(guild.lv + 1)) return;
  guild.exp -= needed;
  guild.lv++;
  addLog(guild, Log.LevelUp, { n: guild.lv }, world);
}

export function drop<T>(list: T[], item: T): void {
  const index = list.indexOf(item);
  if (index >= 0) list.splice(index, 1);
}

// --- Telling -------------------------------------------------------------------------------------------------

export function nameOf(rid: number, world: World): string {
  return findPerson(rid, world)?.name ?? '';
}

export function infoOf(guild: Guild, world: World, ranked = rankedGuilds(world)): GangInfo {
  const { gid, name, lv, exp, icon, notice, approve, impTime, wcb, members } = guild;
  const { rid } = chairmanOf(guild);
  return {
    gid,
    name,
    lv,
    exp,
    icon,
    notice,
    approve,
    impTime,
    wcb,
    mc: members.length,
    ldOff: awaySince(rid, world),
    ldName: nameOf(rid, world),
    myRank: ranked.indexOf(guild) + 1,
  };
}

export function memberState({ rid, job, wcb }: GuildMember, world: World): GangMember {
  const { si, name, head, fashion } = findPerson(rid, world)!;
  return { rid, si, name, head, job, on: isOnline(rid, world) ? 1 : 0, wcb, fashion };
}
