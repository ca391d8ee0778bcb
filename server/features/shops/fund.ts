import { Command } from '#core/Net/Command';
import { ProductId } from '#game/Config/Ids/ProductId';
import { PayFundCfg } from '#game/Config/PayFundCfg';
import type { FundState } from '#game/Protocol/Pay';
import type { Feature } from '../../world/Feature';
import { mainChapter } from '../../world/mainChapter';
import { refuse } from '../../world/Refusal';

declare module '../../world/Role' {
  interface Role {
    fund: FundState;
  }
}

/** The diamond fund: rewards for cleared chapters, and additional ones for its owners. */
export const fund: Feature = {
  parts: {
    fund: () => ({ pay: 0, l1: [], l2: [] }),
  },

  login: ({ fund }) => ({ pay: { fund } }),

  checkOrder({ fund }, payId) {
    if (payId === ProductId.Fund && fund.pay === 1) refuse('已购买');
  },

  handOver({ role }, payId) {
    if (payId === ProductId.Fund) role.fund.pay = 1;
  },

  commands: {
    [Command.PayFundRewardReq]({ role, purse }) {
      const { fund } = role;
      const passed = PayFundCfg.ins.list.filter(({ chapter }) => chapter < mainChapter(role));
      const free = passed.filter(({ chapter }) => !fund.l1.includes(chapter));
      const paid = fund.pay === 1 ? passed.filter(({ chapter }) => !fund.l2.includes(chapter)) : [];
      if (free.length + paid.length === 0) refuse('没有可领取的奖励');
      fund.l1.push(...free.map(({ chapter }) => chapter));
      fund.l2.push(...paid.map(({ chapter }) => chapter));
      purse.grant([...free.flatMap(row => row.payItem1), ...paid.flatMap(row => row.payItem2)]);
      return { fund };
    },
  },
};
