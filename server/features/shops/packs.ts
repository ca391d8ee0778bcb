import type { PayLimitPackData } from '#game/Config/Item/PayLimitPackData';
import { PayLimitPackCfg } from '#game/Config/PayLimitPackCfg';
import { PaySalePackCfg } from '#game/Config/PaySalePackCfg';
import type { Feature } from '../../world/Feature';
import { refuse, refuseValue } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import type { World } from '../../world/World';

interface Packs {
  /** Purchases of the store's packs today. */
  sold: Record<number, number>;
  /** Whether the pack for new players was bought. */
  hasLimited: boolean;
}

declare module '../../world/Role' {
  interface Role {
    packs: Packs;
  }
}

/** The limited pack is offered on the first days of a role. */
const LIMITED_DAYS = 3;

/** Packs of shards for money: those of the store, and one for new players, who choose its contents. */
export const packs: Feature = {
  parts: {
    packs: () => ({ sold: {}, hasLimited: false }),
  },

  login: (role, world) => ({
    pay: {
      salePack: PaySalePackCfg.ins.list.map(({ id }) => ({ id, c: role.packs.sold[id] ?? 0 })),
      limitPack: limitedUntil(role, world),
    },
  }),

  newDay({ packs }) {
    packs.sold = {};
  },

  checkOrder(role, payId, choice, world) {
    const pack = PaySalePackCfg.ins.list.find(pack => pack.payId === payId);
    if (pack && (role.packs.sold[pack.id] ?? 0) >= pack.limit) refuse('次数已用完');
    if (!PayLimitPackCfg.ins.list.some(pack => pack.payId === payId)) return;
    if (limitedUntil(role, world) <= world.clock.now()) refuse('该活动已经结束');
    if (!isWhole(chosenPacks(choice))) refuseValue('ext');
  },

  handOver({ role, purse }, payId, choice) {
    const pack = PaySalePackCfg.ins.list.find(pack => pack.payId === payId);
    if (pack) {
      role.packs.sold[pack.id] = (role.packs.sold[pack.id] ?? 0) + 1;
      purse.grant(pack.payItem);
    }
    if (PayLimitPackCfg.ins.list.some(pack => pack.payId === payId)) {
      role.packs.hasLimited = true;
      purse.grant(chosenPacks(choice).flatMap(({ payItem }) => payItem));
    }
  },
};

function limitedUntil({ createdAt, packs }: Role, { clock }: World): number {
  return packs.hasLimited ? 0 : clock.midnight(createdAt, LIMITED_DAYS);
}

function chosenPacks(choice: string): PayLimitPackData[] {
  const ids = choice.split(',').map(Number);
  return PayLimitPackCfg.ins.list.filter(({ id }) => ids.includes(id));
}

/** One of each quality. */
function isWhole(chosen: readonly PayLimitPackData[]): boolean {
  const { qualitys } = PayLimitPackCfg.ins;
  return (
    chosen.length === qualitys.length &&
    qualitys.every(quality => chosen.some(pack => pack.quality === quality))
  );
}
