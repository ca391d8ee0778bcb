import { Command } from '#core/Net/Command';
import type { PayCardData } from '#game/Config/Item/PayCardData';
import { PayCardCfg } from '#game/Config/PayCardCfg';
import type { PayCardState } from '#game/Protocol/Pay';
import type { Feature } from '../../world/Feature';
import { refuse, refuseValue } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import type { World } from '../../world/World';

interface PayCard {
  /** The calendar day of the purchase, which is the card's first. */
  firstDay: number;
  /** The last of its days whose gift was taken. */
  taken: number;
}

declare module '../../world/Role' {
  interface Role {
    /** Cards that were bought, including expired ones. */
    payCards: Record<number, PayCard>;
  }
}

/** Cards that bring gifts and privileges for some days. */
export const payCards: Feature = {
  parts: {
    payCards: () => ({}),
  },

  login: (role, world) => ({ pay: { card: PayCardCfg.ins.list.map(row => stateOf(row, role, world)) } }),

  privileges: (role, world) =>
    PayCardCfg.ins.list.filter(row => isRunning(row, role, world)).flatMap(row => row.privileges),

  checkOrder(role, payId, _choice, world) {
    const card = PayCardCfg.ins.getCardByPayId(payId);
    if (card && isRunning(card, role, world)) refuse('这张卡还没有到期');
  },

  handOver({ role, world }, payId) {
    const card = PayCardCfg.ins.getCardByPayId(payId);
    if (card) role.payCards[card.id] = { firstDay: world.clock.day(), taken: 0 };
  },

  commands: {
    [Command.PayCardRewardReq]({ role, purse, world }, body) {
      const row = PayCardCfg.ins.getData(read.int(body, 'id')) ?? refuseValue('id');
      const { cday, rday } = stateOf(row, role, world);
      if (!isRunning(row, role, world) || rday >= cday) refuse('今日已领取');
      role.payCards[row.id].taken = cday;
      purse.grant(row.dailyItem);
      return { card: stateOf(row, role, world) };
    },
  },
};

function stateOf({ id }: PayCardData, { payCards }: Role, { clock }: World): PayCardState {
  const card = payCards[id];
  if (!card) return { id, st: 0, cday: 0, rday: 0 };
  return { id, st: 1, cday: clock.day() - card.firstDay + 1, rday: card.taken };
}

function isRunning(row: PayCardData, role: Role, world: World): boolean {
  const { st, cday } = stateOf(row, role, world);
  return st === 1 && cday <= row.day;
}
