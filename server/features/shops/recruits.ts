import { Command } from '#core/Net/Command';
import type { LotteryData } from '#game/Config/Item/LotteryData';
import { LotteryCfg } from '#game/Config/LotteryCfg';
import type { ItemAmount } from '#game/Info/ItemAmount';
import type { LotteryInfo } from '#game/Protocol/Store';
import type { Call } from '../../world/Call';
import { pickByWeight } from '../../world/chance';
import { drawDrop } from '../../world/drops';
import type { Feature } from '../../world/Feature';
import { refuse, refuseValue } from '../../world/Refusal';
import { read } from '../../world/read';

declare module '../../world/Role' {
  interface Role {
    recruits: LotteryInfo[];
  }
}

enum Way {
  Tickets = 1,
  Video,
}

const NO_DRAWS = { [Way.Tickets]: 0, [Way.Video]: 0 };

const MANY = 10;

/** Random draws of heroes. Each draw gives experience, and higher levels give better heroes. */
export const recruits: Feature = {
  parts: {
    recruits: () => [1, 2].map(lt => ({ lt, lv: 1, exp: 0, tdc: { ...NO_DRAWS } })),
  },

  login: ({ recruits }) => ({ data: { lottery: recruits } }),

  newDay({ recruits }) {
    for (const recruit of recruits) recruit.tdc = { ...NO_DRAWS };
  },

  tellNewDay: tellRecruits,

  commands: {
    [Command.LotteryReq](call, body) {
      const recruit = call.role.recruits.find(({ lt }) => lt === body.lt) ?? refuseValue('lt');
      const way = read.int(body, 't', Way.Tickets, Way.Video);
      const times = read.int(body, 'times', 1, MANY);
      if (times !== 1 && (times !== MANY || way === Way.Video)) refuseValue('times');
      if (way === Way.Video) spendVideoDraw(recruit);
      else spendTickets(call, recruit, times);
      for (let draw = 0; draw < times; draw++) call.purse.grant(drawHero(call, recruit));
      recruit.tdc[way] += times;
      call.note('recruit', times, recruit.lt);
      tellRecruits(call);
      return undefined;
    },
  },
};

function tellRecruits(call: Call): void {
  call.push(Command.LotteryInfoResp, { lottery: call.role.recruits });
}

function spendVideoDraw({ lt, tdc }: LotteryInfo): void {
  if (tdc[Way.Video] >= (LotteryCfg.ins.getAdsDataByType(lt)?.dayLimit ?? 0)) refuse('今日免费次数已用完');
}

/** Missing tickets are paid with diamonds. */
function spendTickets({ purse }: Call, recruit: LotteryInfo, times: number): void {
  const level = levelOf(recruit);
  const [[ticket, needed]] = level.costOf(times);
  const missing = Math.max(0, needed - purse.count(ticket));
  const [currency, price] = level.ticketPrice;
  purse.spend([
    [ticket, needed - missing],
    [currency, missing * price],
  ]);
}

/** The group is drawn by the chances that the player can read, then the hero from the group. */
function drawHero({ role, world }: Call, recruit: LotteryInfo): ItemAmount {
  const { groupIds, des } = levelOf(recruit);
  const chances = des.map(([, , chance], index) => ({
    group: groupIds![index],
    weight: Number.parseFloat(chance),
  }));
  const { group } = pickByWeight(chances, ({ weight }) => weight, world)!;
  gainExperience(recruit);
  return drawDrop(group, role, world);
}

function gainExperience(recruit: LotteryInfo): void {
  const { exp } = levelOf(recruit);
  recruit.exp = Math.min(recruit.exp + 1, exp);
  if (recruit.exp < exp || !LotteryCfg.ins.getDataByTypeAndLevel(recruit.lt, recruit.lv + 1)) return;
  recruit.exp -= exp;
  recruit.lv++;
}

function levelOf({ lt, lv }: LotteryInfo): LotteryData {
  return LotteryCfg.ins.getDataByTypeAndLevel(lt, lv)!;
}
