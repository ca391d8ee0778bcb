import { Command } from '#core/Net/Command';
import type { PayOrder } from '#core/Sdks/PayOrder';
import { ItemId } from '#game/Config/Ids/ItemId';
import { PayCfg } from '#game/Config/PayCfg';
import type { Call } from '../../world/Call';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import { read } from '../../world/read';

/** An order that waits for its payment. */
interface OpenOrder {
  payId: number;
  choice: string;
  /** When it will be paid. */
  due: number;
}

interface Payments {
  /** Everything that was ever paid. */
  total: number;
  /** Products whose bonus for the first purchase was given. */
  bonuses: number[];
  order: OpenOrder | null;
}

declare module '../../world/Role' {
  interface Role {
    payments: Payments;
  }
}

/** There is no real payment here: orders are paid automatically after this many milliseconds. */
const PAYING = 1000;

/** Orders of products for money. Everything beyond diamonds and items is handled by the feature of the product. */
export const pay: Feature = {
  parts: {
    payments: () => ({ total: 0, bonuses: [], order: null }),
  },

  login: ({ payments }) => ({ pay: { total: payments.total, first_gold_ids: payments.bonuses } }),

  tellNewDay: tellPayments,

  tick(world) {
    for (const { role } of world.present) {
      const { order } = role.payments;
      if (!order || order.due > world.clock.now()) continue;
      role.payments.order = null;
      if (!world.switches.unpaid) world.happen(role, call => settle(call, order));
    }
  },

  commands: {
    [Command.PayInfoReq]: ({ role, world }) => ({ pay: world.describe(role).pay }),

    [Command.PayReq]({ role, world, now }, body): PayOrder {
      const payId = read.int(body, 'pay_id');
      const choice = read.text(body, 'ext');
      const product = PayCfg.ins.getDataByPayId(payId, role.channel) ?? refuse('商品已经下架');
      if (role.payments.order) refuse('上一笔订单正在处理，请稍候');
      for (const feature of world.features) feature.checkOrder?.(role, payId, choice, world);
      role.payments.order = { payId, choice, due: now + PAYING };
      return {
        pay_id: payId,
        order_id: `${role.rid}-${now}`,
        pay_name: product.name,
        amount: product.amount,
        ext_info: choice,
      };
    },
  },

  orders: {
    /** Orders are no longer paid until the command is used again. */
    unpaid({ world: { switches } }) {
      switches.unpaid = !switches.unpaid;
    },

    /** Delivers a product as if it had been ordered and paid: "paid 2001". */
    paid(call, [payId]) {
      const id = read.word(payId);
      if (!PayCfg.ins.getDataByPayId(id, call.role.channel)) refuse('paid 2001');
      settle(call, { payId: id, choice: '', due: 0 });
    },
  },
};

function settle(call: Call, { payId, choice }: OpenOrder): void {
  const { role, purse, world } = call;
  const { amount, gold, firstGold, payItem } = PayCfg.ins.getDataByPayId(payId, role.channel)!;
  const hasBonus = firstGold > 0 && !role.payments.bonuses.includes(payId);
  if (hasBonus) role.payments.bonuses.push(payId);
  purse.grant([[ItemId.Diamond, gold + (hasBonus ? firstGold : 0)], ...payItem]);
  for (const feature of world.features) feature.handOver?.(call, payId, choice);
  role.payments.total += amount;
  call.note('pay', amount);
  tellPayments(call);
}

/** With the shares of all features that sell something. */
function tellPayments(call: Call): void {
  call.push(Command.PayInfoResp, { pay: call.world.describe(call.role).pay });
}
