import { Command } from '#core/Net/Command';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { GangBargainCfg } from '#game/Config/GangBargainCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { ItemId } from '#game/Config/Ids/ItemId';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { ContributionWay } from '#game/Protocol/Gang';
import { pick } from '../../world/chance';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import { read } from '../../world/read';
import type { World } from '../../world/World';
import { CROWD_RID, RANKS } from '../battle/ladder';
import { officeOf, roleState, tellRoleState } from './guild';
import { harmOf, roundOf, shareChests } from './guildBoss';
import { apply } from './guildMembers';
import {
  addLog,
  chairmanOf,
  contribute,
  type Guild,
  type GuildMember,
  hasGuild,
  Log,
  nameOf,
  newBargain,
} from './guilds';
import { isInhabitant } from './inhabitants';
import { findPerson, isOnline } from './people';

/** The average number of seconds between two actions of members in a guild, while a player is online. */
const WORK_EACH = 300;
/** The maximum number of applicants for a player's guild. */
const MOST_INVITED = 5;

/** What the members of a guild do each day: contribute, and bargain for a good. The hunt is in `guildBoss`. */
export const guildWork: Feature = {
  newDay(role, world) {
    beginDay(world);
    Object.assign(role.guild, { adCb: 0, goldCb: 0, bargain: 0, buy: 0 });
  },

  tellNewDay: tellRoleState,

  tick(world) {
    beginDay(world);
    if (world.present.length === 0) return;
    const busy = world.common.guilds.filter(() => world.random() < 1 / WORK_EACH);
    for (const guild of busy) work(guild, world);
  },

  commands: {
    [Command.GangContributeReq](call, body) {
      const { role, purse, world } = call;
      const { guild, member } = officeOf(call);
      if (read.int(body, 't', ContributionWay.Video, ContributionWay.Diamonds) === ContributionWay.Video) {
        if (role.guild.adCb >= ConstantCfg.ins.getValue(Constant.FreeGuildContributions))
          refuse('今日免费次数已用完');
        role.guild.adCb++;
      } else {
        const price = ConstantCfg.ins.getValues(Constant.GuildContributionPrices)![role.guild.goldCb];
        if (price === undefined) refuse('今日贡献次数已用完');
        purse.spend([[ItemId.Diamond, price]]);
        role.guild.goldCb++;
      }
      purse.grant(makeContribution(guild, member, world));
      call.note('contribute');
      return { gang: roleState(role) };
    },

    [Command.GangBargainInfoReq]: call => bargainState(officeOf(call).guild),

    [Command.GangBargainReq](call) {
      const { guild, member } = officeOf(call);
      if (call.role.guild.bargain > 0) refuse('您今天已经砍过价了');
      call.role.guild.bargain++;
      bargain(guild, member, call.world);
      call.note('bargain');
      tellRoleState(call);
      call.push(Command.GangBargainInfoResp, bargainState(guild));
      return undefined;
    },

    /** The price may become negative: then the player is paid. */
    [Command.GangBargainBuyReq](call) {
      const { guild } = officeOf(call);
      if (call.role.guild.bargain === 0) refuse('请先砍价');
      if (call.role.guild.buy > 0) refuse('您今天已经购买过了');
      const { item, count, gold } = GangBargainCfg.ins.getData(guild.bargain.id)!;
      const price = gold - cutOf(guild);
      call.purse.spend([[ItemId.Diamond, price]]);
      call.purse.grant([
        [item, count],
        [ItemId.Diamond, -price],
      ]);
      call.role.guild.buy++;
      tellRoleState(call);
      return undefined;
    },
  },

  orders: {
    /** Lets the members of the player's guild do their daily activities, and adds an applicant. */
    guildwork(call) {
      const { guild } = officeOf(call);
      for (const { rid } of guild.members) if (isInhabitant(rid)) work(guild, call.world);
      invite(guild, call.world);
    },
  },
};

// --- The day -------------------------------------------------------------------------------------------------

function beginDay(world: World): void {
  const { common, clock } = world;
  const day = clock.day();
  if (common.guildDay === day) return;
  const isNewWeek = clock.isNewWeek(common.guildDay);
  common.guildDay = day;
  for (const guild of common.guilds) {
    guild.bargain = newBargain(world);
    guild.boss.hunts = [];
    if (!isNewWeek) continue;
    guild.wcb = 0;
    for (const member of guild.members) member.wcb = 0;
  }
}

// --- Contributions and bargains ------------------------------------------------------------------------------

/** Returns what the member gets for it. */
function makeContribution(guild: Guild, member: GuildMember, world: World): ItemAmount {
  const [first, firstCount, second, secondCount] = ConstantCfg.ins.getValues(Constant.GuildContribution)!;
  const rewards = [
    [first, firstCount],
    [second, secondCount],
  ];
  const experience = rewards.find(([item]) => item === ItemId.GuildStone)?.[1] ?? 0;
  contribute(guild, member, experience, world);
  addLog(guild, Log.Contributed, { name: nameOf(member.rid, world), n: experience }, world);
  const { exp, lv, wcb } = guild;
  world.tell(guild.members, Command.GangLevelExpResp, { exp, lv, wcb });
  return rewards.filter(([item]) => item !== ItemId.GuildStone);
}

/** Each member gets about the same share of the discount, with some variation. */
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

// --- Members without a player --------------------------------------------------------------------------------

/** Lets one of the members who are awake do something useful for the guild. */
function work(guild: Guild, world: World): void {
  const isLedByPlayer = !isInhabitant(chairmanOf(guild).rid);
  if (isLedByPlayer && guild.applicants.length < MOST_INVITED) invite(guild, world);
  const awake = guild.members.filter(({ rid }) => isInhabitant(rid) && isOnline(rid, world));
  if (awake.length === 0) return;
  const member = pick(awake, world);
  const name = nameOf(member.rid, world);
  if (!guild.bargain.records.some(({ rn }) => rn === name)) bargain(guild, member, world);
  else if (harmOf(guild, member.rid) === 0) hunt(guild, member.rid, world);
  else makeContribution(guild, member, world);
}

/** An inhabitant fights the boss, with somewhat less damage than a player of the same chapter. */
function hunt(guild: Guild, rid: number, world: World): void {
  const { chapter } = findPerson(rid, world)!;
  const harm = Math.floor(4000 * 2 ** chapter * (0.8 + world.random() * 0.4));
  shareChests(guild, rid, roundOf(harm), harm, world);
}

/** Somebody without a guild applies. */
function invite(guild: Guild, world: World): void {
  const rid = CROWD_RID + 1 + Math.floor(world.random() * RANKS);
  if (!hasGuild(rid, world)) apply(guild, rid, world);
}
