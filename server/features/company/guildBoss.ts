import { Command } from '#core/Net/Command';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { GangBossCfg } from '#game/Config/GangBossCfg';
import { ChapterId } from '#game/Config/Ids/ChapterId';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { Constant } from '#game/Config/Ids/Constant';
import { MonsterCfg } from '#game/Config/MonsterCfg';
import type { ItemAmount } from '#game/Info/ItemAmount';
import type { Call } from '../../world/Call';
import { HOUR } from '../../world/Clock';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import type { World } from '../../world/World';
import { payEntry } from '../battle/entries';
import { officeOf, ownGuild, tellRoleState } from './guild';
import { addLog, type Guild, guildOf, Log, nameOf } from './guilds';
import { findPerson } from './people';

/** The maximum number of bosses in a hunt, whatever a client reports. */
const MOST_FELLED = 100;
const CHESTS_A_DAY = 500;
/** The percentage that each cheer adds to damage and chests, and how long it extends all of them. */
const CHEER_BONUS = 5;
const CHEER_TIME = 3 * HOUR;
/** The mail with the chests of the previous day. */
const LEFT_OVER = 7;

/** The hunt for the guild's boss. Damage earns chests for all members, and cheers increase their number. */
export const guildBoss: Feature = {
  newDay(role, world) {
    const { guild } = role;
    if (guild.boxes > 0) {
      const items = [[ConstantCfg.ins.getValue(Constant.GuildBossBox), guild.boxes]];
      world.write(role, { mailId: LEFT_OVER, params: { n: guild.boxes }, items });
    }
    Object.assign(guild, { cheer: 0, boxes: 0, boxesToday: 0 });
  },

  commands: {
    [Command.GangBossInfoReq]: ({ role, world }) => bossState(role, world),

    [Command.GangBossCheerReq](call) {
      const { guild } = officeOf(call);
      if (call.role.guild.cheer > 0) refuse('您今天已经助威过了');
      if (layersOf(guild, call.now) >= ConstantCfg.ins.getValue(Constant.MostGuildCheers)) {
        refuse('助威叠加层数已最大，不能再助威');
      }
      call.role.guild.cheer++;
      cheer(guild, call.now);
      tellRoleState(call);
      call.push(Command.GangBossInfoResp, bossState(call.role, call.world));
      for (const { rid } of guild.members) if (rid !== call.role.rid) tellBoss(rid, call.world);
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
      call.purse.grant([[ConstantCfg.ins.getValue(Constant.GuildBossBox), guild.boxes]]);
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
      const { guild } = officeOf(call);
      if (round === 0) refuse('讨伐一次后才能扫荡');
      payEntry(call, ChapterCfg.ins.getData(ChapterId.GuildBoss)!);
      call.purse.grant(shareChests(guild, call.role.rid, round, harm, call.world));
      call.note('sweep', 1, ChapterType.GuildBoss);
      return undefined;
    },
  },
};

/** The end of a battle against the boss. Returns the hunter's own reward; the chests are for the whole guild. */
export function endHunt(call: Call, round: number, toldHarm: number): ItemAmount {
  const guild = guildOf(call.role, call.world) ?? refuse('您已被请离公会');
  const { felled, harm } = countBosses(Math.floor(cheered(toldHarm, guild, call.now)));
  const reached = round + felled;
  const { best } = call.role.guild;
  if (reached > best.round || harm > best.harm) {
    call.role.guild.best = { round: Math.max(reached, best.round), harm: Math.max(harm, best.harm) };
    tellRoleState(call);
  }
  return shareChests(guild, call.role.rid, reached, harm, call.world);
}

function layersOf({ boss }: Guild, now: number): number {
  return boss.until > now ? boss.layer : 0;
}

/** An amount, including the bonus for cheers. */
function cheered(amount: number, guild: Guild, now: number): number {
  return (amount * (100 + layersOf(guild, now) * CHEER_BONUS)) / 100;
}

function cheer(guild: Guild, now: number): void {
  guild.boss.layer = layersOf(guild, now) + 1;
  guild.boss.until = now + CHEER_TIME;
}

function bossState(role: Role, world: World) {
  const layer = layersOf(ownGuild(role, world), world.clock.now());
  return { layer, incDmg: layer * CHEER_BONUS, box: role.guild.boxes };
}

/** The last wave is repeated with ever stronger bosses. Returns how many of them the damage was enough for. */
function countBosses(toldHarm: number): { felled: number; harm: number } {
  const { bossId, monsterGrowth } = ChapterRoundCfg.ins.getDataByChapter(ChapterId.GuildBoss).at(-1)!;
  const { hp } = MonsterCfg.ins.getData(bossId)!;
  const growth = ConstantCfg.ins.getValue(Constant.GuildBossGrowth) / 100;
  let felled = 0;
  let left = toldHarm;
  for (; felled < MOST_FELLED && left >= hp * (monsterGrowth + growth * felled); felled++) {
    left -= hp * (monsterGrowth + growth * felled);
  }
  // Nobody is left for the rest.
  return { felled, harm: felled < MOST_FELLED ? toldHarm : Math.floor(toldHarm - left) };
}

/** How far a hunt with this much damage gets. */
export function roundOf(harm: number): number {
  return ChapterRoundCfg.ins.getDataByChapter(ChapterId.GuildBoss).length + countBosses(harm).felled;
}

export function harmOf({ boss }: Guild, hunter: number): number {
  return boss.hunts.reduce((sum, { rid, harm }) => (rid === hunter ? sum + harm : sum), 0);
}

/** Gives chests to every member, and returns the hunter's own reward. */
export function shareChests(
  guild: Guild,
  rid: number,
  round: number,
  harm: number,
  world: World,
): ItemAmount {
  const row = GangBossCfg.ins.list.findLast(row => row.round! <= round) ?? GangBossCfg.ins.list[0];
  // Rounded up, since otherwise the first cheer would add nothing to most hunts.
  const box = Math.ceil(cheered(row.box![0][1], guild, world.clock.now()));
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
  tellBoss(role.rid, world);
  world.save(role);
}

function tellBoss(rid: number, world: World): void {
  const presence = world.presenceOf(rid);
  presence?.send(Command.GangBossInfoResp, bossState(presence.role, world));
}
