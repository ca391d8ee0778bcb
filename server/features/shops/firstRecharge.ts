import { Command } from '#core/Net/Command';
import { ProductType } from '#game/Config/Ids/ProductType';
import { PayCfg } from '#game/Config/PayCfg';
import { PayFirstCfg } from '#game/Config/PayFirstCfg';
import type { FirstPayState } from '#game/Protocol/Pay';
import type { Feature } from '../../world/Feature';
import { refuse, refuseValue } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';

interface FirstRecharge {
  isPaid: boolean;
  /** How many days were taken, and whether one of them was taken today. */
  taken: number;
  isTakenToday: boolean;
}

declare module '../../world/Role' {
  interface Role {
    firstRecharge: FirstRecharge;
  }
}

enum Status {
  Open,
  Paid,
  Finished,
}

/** The pack for the first recharge, with gifts on the days that follow. A day that is missed is not lost. */
export const firstRecharge: Feature = {
  parts: {
    firstRecharge: () => ({ isPaid: false, taken: 0, isTakenToday: false }),
  },

  login: role => ({ pay: { first: stateOf(role) } }),

  privileges: ({ firstRecharge }) =>
    firstRecharge.isPaid ? PayFirstCfg.ins.list.flatMap(row => row.privileges) : [],

  newDay({ firstRecharge }) {
    firstRecharge.isTakenToday = false;
  },

  checkOrder({ firstRecharge }, payId) {
    if (isProduct(payId) && firstRecharge.isPaid) refuse('已购买');
  },

  handOver({ role }, payId) {
    if (isProduct(payId)) role.firstRecharge.isPaid = true;
  },

  commands: {
    [Command.PayFirstRewardReq]({ role, purse }, body) {
      const { st, cday } = stateOf(role);
      const row = PayFirstCfg.ins.list.find(({ day }) => day === cday);
      if (st !== Status.Paid || role.firstRecharge.isTakenToday) refuse('今日已领取');
      if (!row || read.int(body, 'day') !== cday) return refuseValue('day');
      role.firstRecharge.taken = cday;
      role.firstRecharge.isTakenToday = true;
      purse.grant(row.payItem);
      return { first: stateOf(role) };
    },
  },
};

function isProduct(payId: number): boolean {
  return PayCfg.ins.list.some(
    product => product.payId === payId && product.type === ProductType.FirstRecharge,
  );
}

function stateOf({ firstRecharge: { isPaid, taken, isTakenToday } }: Role): FirstPayState {
  const isFinished = taken === PayFirstCfg.ins.list.length;
  return {
    st: isFinished ? Status.Finished : isPaid ? Status.Paid : Status.Open,
    days: Array.from({ length: taken }, (_, index) => index + 1),
    cday: isTakenToday ? taken : taken + 1,
  };
}
