import { Command } from '#core/Net/Command';
import { FuncShopCfg } from '#game/Config/FuncShopCfg';
import { FuncShopType } from '#game/Config/Ids/FuncShopType';
import type { FuncShopData } from '#game/Config/Item/FuncShopData';
import type { Bought } from '#game/Protocol/Store';
import { getTotalPrice } from '#game/Utils/goodPrice';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import type { World } from '../../world/World';
import { gradeAt } from '../battle/ladder';
import { guildLevelOf } from '../company/guilds';

declare module '../../world/Role' {
  interface Role {
    /** Purchases in the function shops since the last reset, by good. */
    funcShops: Record<number, number>;
  }
}

enum Limit {
  None,
  Day,
  Week,
}

const MOST_AT_ONCE = 10_000;

/** The shops of the arena, of the guild, and the exchange of heroes. */
export const funcShops: Feature = {
  parts: {
    funcShops: () => ({}),
  },

  login: ({ funcShops }) => ({ data: { funcShop: allCounts(funcShops) } }),

  newDay({ funcShops, day }, { clock }) {
    const isNewWeek = clock.isNewWeek(day);
    for (const { id, limitType } of FuncShopCfg.ins.list) {
      if (limitType === Limit.Day || isNewWeek) delete funcShops[id];
    }
  },

  tellNewDay: call => call.push(Command.FuncShonInfoResp, { funcShop: allCounts(call.role.funcShops) }),

  commands: {
    [Command.FuncShopBuyReq](call, body) {
      const { role, purse, world } = call;
      const good = FuncShopCfg.ins.getData(read.int(body, 'id')) ?? refuse('商品已经下架');
      const num = read.int(body, 'num', 1, MOST_AT_ONCE);
      const made = role.funcShops[good.id] ?? 0;
      if (isLocked(good, role, world)) refuse('商品尚未解锁');
      if (good.limitType !== Limit.None && made + num > good.limitNum) refuse('超出限购次数');
      purse.spend([[good.currency, getTotalPrice(good, made, num)]]);
      purse.grant([[good.itemId, good.itemCount]], { times: num });
      role.funcShops[good.id] = made + num;
      call.note('buyFuncGoods', num, good.type);
      return { id: good.id, c: made + num };
    },
  },
};

/** Items without a purchase are included, so that the client resets their counts. */
function allCounts(counts: Readonly<Record<number, number>>): Bought[] {
  return FuncShopCfg.ins.list.map(({ id }) => ({ id, c: counts[id] ?? 0 }));
}

function isLocked({ type, limit, itemId }: FuncShopData, role: Role, world: World): boolean {
  if (type === FuncShopType.Arena) return gradeAt(role.arena.points) < limit;
  if (type === FuncShopType.Guild) return guildLevelOf(role, world) < limit;
  return type === FuncShopType.Exchange && !role.cards.some(({ id }) => id === itemId);
}
