import { Command } from '../../src/Core/Net/Command';
import { ChapterCfg } from '../../src/Game/Config/ChapterCfg';
import { ChapterRoundCfg } from '../../src/Game/Config/ChapterRoundCfg';
import { ConstantCfg } from '../../src/Game/Config/ConstantCfg';
import { GangBargainCfg } from '../../src/Game/Config/GangBargainCfg';
import { GangBossCfg } from '../../src/Game/Config/GangBossCfg';
import { MonsterCfg } from '../../src/Game/Config/MonsterCfg';
import type { Call } from '../world/Call';
import { pick } from '../world/chance';
import type { Feature } from '../world/Feature';
import type { ItemAmount } from '../world/Purse';
import { refuse } from '../world/Refusal';
import type { Role } from '../world/Role';
import { read } from '../world/read';
import type { World } from '../world/World';
import { apply, officeOf, ownGuild, roleState } from './guild';
import {
  addLog,
  chairmanOf,
  contribute,
  type Guild,
  type GuildMember,
  guildOf,
  hasGuild,
  Log,
  nameOf,
  newBargain,
  tellMembers,
} from './guilds';
import { isInhabitant } from './inhabitants';
import { CROWD_RID, RANKS } from './ladder';
import { findPerson, isOnline } from './people';
import { payEntry } from './progress';

const DIAMOND = 2;
/** Stands for the guild's experience where rewards are shown. */
const EXPERIENCE = 8;

const CONTRIBUTION = 66;
const FREE_CONTRIBUTIONS = 67;
const PRICES = 68;
const MOST_CHEERS = 69;
const CHEST = 70;
const BOSS_GROWTH = 72;

const BOSS_CHAPTER = 9001;
const BOSS_TYPE = 9;
const CHESTS_A_DAY = 500;
/** Each cheer adds so many per cent of chests, and keeps all of them for so long. */
const CHEER_BONUS = 5;
const CHEER_TIME = 3 * 60 * 60 * 1000;
const LEFT_OVER = 7;

/** In each guild a member does something every so many seconds, on average, while a player looks on. */
const WORK_EACH = 300;

/** What the members of a guild do each day: contribute, bargain for a good, and hunt the boss. */
export const guildWork: Feature = {
  newDay(role, world) {
    beginDay(world);
    const { guild } = role;
    if (guild.boxes > 0) {
      const items = [[ConstantCfg.ins.getValue(CHEST), guild.boxes]];
      world.write(role, { mailId: LEFT_OVER, params: { n: guild.boxes }, items });
    }
    Object.assign(guild, { adCb: 0, goldCb: 0, bargain: 0, buy: 0, cheer: 0, boxes: 0, boxesToday: 0 });
  },

  tellNewDay: tellRole,

  tick(world) {
    beginDay(world);
    if (world.present.length === 0) return;
    const busy = world.common.guilds.filter(() => world.random() < 1 / WORK_EACH);
    for (const guild of busy) work(guild, world);
    if (busy.length > 0) world.saveCommon();
  },

  commands: {
    [Command.GangContributeReq](call, body) {
      const { role, purse, world } = call;
      const { guild, member } = officeOf(call);
      if (read.int(body, 't', 0, 1) === 0) {
        if (role.guild.adCb >= ConstantCfg.ins.getValue(FREE_CONTRIBUTIONS)) refuse('今日免费次数已用完');
        role.guild.adCb++;
      } else {
        const price = ConstantCfg.ins.getValues(PRICES)![role.guild.goldCb];
        if (price === undefined) refuse('今日贡献次数已用完');
        purse.spend([[DIAMOND, price]]);
        role.guild.goldCb++;
      }
      purse.grant(makeContribution(guild, member, world));
      call.note('contribute');
      world.saveCommon();
      return { gang: roleState(role) };
    },

    // The good of the day

    [Command.GangBargainInfoReq]: call => bargainState(officeOf(call).guild),

    [Command.GangBargainReq](call) {
      const { guild, member } = officeOf(call);
      if (call.role.guild.bargain > 0) refuse('您今天已经砍过价了');
      call.role.guild.bargain++;
      bargain(guild, member, call.world);
      call.note('bargain');
      tellRole(call);
      call.push(Command.GangBargainInfoResp, bargainState(guild));
      call.world.saveCommon();
      return undefined;
    },

    /** Below nothing, the shop pays. */
    [Command.GangBargainBuyReq](call) {
      const { guild } = officeOf(call);
      if (call.role.guild.bargain === 0) refuse('请先砍价');
      if (call.role.guild.buy > 0) refuse('您今天已经购买过了');
      const { item, count, gold } = GangBargainCfg.ins.getData(guild.bargain.id)!;
      const price = gold - cutOf(guild);
      call.purse.spend([[DIAMOND, price]]);
      call.purse.grant([
        [item, count],
        [DIAMOND, -price],
      ]);
      call.role.guild.buy++;
      tellRole(call);
      return undefined;
    },

    // The boss

    [Command.GangBossInfoReq]: ({ role, world }) => bossState(role, world),

    [Command.GangBossCheerReq](call) {
      const { guild } = officeOf(call);
      if (call.role.guild.cheer > 0) refuse('您今天已经助威过了');
      if (layersOf(guild, call.now) >= ConstantCfg.ins.getValue(MOST_CHEERS)) {
        refuse('助威叠加层数已最大，不能再助威');
      }
      call.role.guild.cheer++;
      cheer(guild, call.now);
      tellRole(call);
      call.push(Command.GangBossInfoResp, bossState(call.role, call.world));
      call.world.saveCommon();
      return undefined;
    },

    [Command.GangBossBoxRecordReq](call) {
      const { hunts } = officeOf(call).guild.boss;
      const records = hunts.map(({ rid, harm, box }) => ({ rn: nameOf(rid, call.world), harm, box }));
      return { box: call.role.guild.boxes, records };
    },

    [Command.GangBossBoxReq](call) {
      const { guild } = call.role;
      officeOf(call);
      if (guild.boxes === 0) refuse('没有宝箱');
      call.purse.grant([[ConstantCfg.ins.getValue(CHEST), guild.boxes]]);
      guild.boxes = 0;
      return {};
    },

    [Command.GangBossRankReq](call) {
      const { guild } = officeOf(call);
      const harms = guild.members.map(({ rid }) => ({ rid, v: harmOf(guild, rid) }));
      const ranked = harms.filter(({ v }) => v > 0).sort((a, b) => b.v - a.v);
      return {
        ranks: ranked.map(({ rid, v }, index) => {
          const { name, head } = findPerson(rid, call.world)!;
          return { rank: index + 1, rid, name, head, v };
        }),
      };
    },

    [Command.GangBossSweepReq](call) {
      const { round, harm } = call.role.guild.best;
      officeOf(call);
      if (round === 0) refuse('讨伐一次后才能扫荡');
      payEntry(call, ChapterCfg.ins.getData(BOSS_CHAPTER)!);
      call.purse.grant(hunt(call, round, harm));
      call.note('sweep', 1, BOSS_TYPE);
      return undefined;
    },
  },

  orders: {
    /** The members of the player's guild do their day's work, and somebody applies. */
    guildwork(call) {
      const { guild } = officeOf(call);
      for (const { rid } of guild.members) if (isInhabitant(rid)) work(guild, call.world);
      invite(guild, call.world);
      call.world.saveCommon();
    },
  },
};

/** The end of a battle against the boss. Returns the hunter's own reward; the chests are for the whole guild. */
export function endHunt(call: Call, round: number, harm: number): ItemAmount {
  // Who was expelled meanwhile comes back empty-handed.
  if (!guildOf(call.role, call.world)) return [];
  const reached = round + countBosses(harm);
  const { best } = call.role.guild;
  if (reached > best.round || harm > best.harm) {
    call.role.guild.best = { round: Math.max(reached, best.round), harm: Math.max(harm, best.harm) };
    tellRole(call);
  }
  return hunt(call, reached, harm);
}

function tellRole(call: Call): void {
  call.push(Command.RoleGangChangeResp, { gang: roleState(call.role) });
}

// --- The day -------------------------------------------------------------------------------------------------

function beginDay(world: World): void {
  const { common, clock } = world;
  const day = clock.day();
  if (common.guildDay === day) return;
  const isNewWeek = clock.week(day) !== clock.week(common.guildDay);
  common.guildDay = day;
  for (const guild of common.guilds) {
    guild.bargain = newBargain(world);
    guild.boss.hunts = [];
    if (!isNewWeek) continue;
    guild.wcb = 0;
    for (const member of guild.members) member.wcb = 0;
  }
  world.saveCommon();
}

// --- Contributions and bargains ------------------------------------------------------------------------------

/** Returns what the member gets for it. */
function makeContribution(guild: Guild, member: GuildMember, world: World): ItemAmount {
  const [first, experience, item, count] = ConstantCfg.ins.getValues(CONTRIBUTION)!;
  contribute(guild, member, experience, world);
  addLog(guild, Log.Contributed, { name: nameOf(member.rid, world), n: experience }, world);
  const { exp, lv, wcb } = guild;
  tellMembers(guild, Command.GangLevelExpResp, { exp, lv, wcb }, world);
  return first === EXPERIENCE ? [[item, count]] : [];
}

/** Each member cuts off about the same share of the price, some more and some less. */
function bargain(guild: Guild, { rid }: GuildMember, world: World): void {
  const { gold, per } = GangBargainCfg.ins.getData(guild.bargain.id)!;
  const n = Math.ceil(((gold * per!) / 100) * (0.5 + world.random()));
  guild.bargain.records.push({ rn: nameOf(rid, world), n });
  addLog(guild, Log.Bargained, { name: nameOf(rid, world), n }, world);
}

function cutOf({ bargain }: Guild): number {
  return bargain.records.reduce((sum, { n }) => sum + n, 0);
}

function bargainState(guild: Guild) {
  const { id, records } = guild.bargain;
  return { id, gold: cutOf(guild), records };
}

// --- The boss ------------------------------------------------------------------------------------------------

function layersOf({ boss }: Guild, now: number): number {
  return boss.until > now ? boss.layer : 0;
}

function cheer(guild: Guild, now: number): void {
  guild.boss.layer = layersOf(guild, now) + 1;
  guild.boss.until = now + CHEER_TIME;
}

function bossState(role: Role, world: World) {
  const layer = layersOf(ownGuild(role, world), world.clock.now());
  return { layer, incDmg: layer * CHEER_BONUS, box: role.guild.boxes };
}

/** The last wave comes again and again with a stronger boss: how many of them the harm was enough for. */
function countBosses(harm: number): number {
  const bossId = ChapterRoundCfg.ins.getDataByChapter(BOSS_CHAPTER).at(-1)!.bossId;
  const { hp } = MonsterCfg.ins.getData(bossId)!;
  const growth = ConstantCfg.ins.getValue(BOSS_GROWTH) / 100;
  let felled = 0;
  for (let left = harm; left >= hp * (1 + growth * felled); felled++) left -= hp * (1 + growth * felled);
  return felled;
}

function harmOf({ boss }: Guild, hunter: number): number {
  return boss.hunts.reduce((sum, { rid, harm }) => (rid === hunter ? sum + harm : sum), 0);
}

function hunt(call: Call, round: number, harm: number): ItemAmount {
  const { guild } = officeOf(call);
  const reward = shareChests(guild, call.role.rid, round, harm, call.world);
  call.world.saveCommon();
  return reward;
}

/** Brings chests for every member, and returns the hunter's own reward. */
function shareChests(guild: Guild, rid: number, round: number, harm: number, world: World): ItemAmount {
  const row = GangBossCfg.ins.list.findLast(row => row.round! <= round) ?? GangBossCfg.ins.list[0];
  const bonus = 1 + (layersOf(guild, world.clock.now()) * CHEER_BONUS) / 100;
  const box = Math.round(row.box![0][1] * bonus);
  guild.boss.hunts.push({ rid, harm, box });
  addLog(guild, Log.Hunted, { name: nameOf(rid, world), n: box }, world);
  for (const member of guild.members) {
    const role = world.findRole(member.rid);
    if (role) receiveChests(role, box, world);
  }
  return row.award!;
}

function receiveChests(role: Role, count: number, world: World): void {
  const { guild } = role;
  const received = Math.min(count, CHESTS_A_DAY - guild.boxesToday);
  guild.boxes += received;
  guild.boxesToday += received;
  world.presenceOf(role.rid)?.send(Command.GangBossInfoResp, bossState(role, world));
  world.save(role);
}

// --- Members without a player --------------------------------------------------------------------------------

/** One of them who is awake does something that the guild needs. */
function work(guild: Guild, world: World): void {
  const awake = guild.members.filter(({ rid }) => isInhabitant(rid) && isOnline(rid, world));
  if (awake.length === 0) return;
  const member = pick(awake, world);
  const name = nameOf(member.rid, world);
  if (!guild.bargain.records.some(({ rn }) => rn === name)) bargain(guild, member, world);
  else if (harmOf(guild, member.rid) === 0)
    shareChests(guild, member.rid, ...skillOf(member.rid, world), world);
  else makeContribution(guild, member, world);
  const isLedByPlayer = !isInhabitant(chairmanOf(guild).rid);
  if (isLedByPlayer) invite(guild, world);
}

/** How far an inhabitant comes against the boss, and the harm it does. */
function skillOf(rid: number, world: World): [round: number, harm: number] {
  const { chapter } = findPerson(rid, world)!;
  return [Math.ceil(chapter / 2), Math.floor(1000 * 1.5 ** chapter * (0.8 + world.random() * 0.4))];
}

/** Somebody without a guild would like to come in. */
function invite(guild: Guild, world: World): void {
  const rid = CROWD_RID + 1 + Math.floor(world.random() * RANKS);
  if (!hasGuild(rid, world)) apply(guild, rid, world);
}
