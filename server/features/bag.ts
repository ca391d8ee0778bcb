import { ItemType } from '#game/Config/Ids/ItemType';
import { ItemCfg } from '#game/Config/ItemCfg';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { BagType } from '#game/Protocol/Bag';
import type { Feature } from '../world/Feature';
import { newBelongings, Purse } from '../world/Purse';
import { refuse } from '../world/Refusal';
import { read } from '../world/read';

/** What a new player owns: enough to upgrade the first heroes and the king, and to try every mode. */
const START: ItemAmount = [
  // Gold and diamonds.
  [1, 2000],
  [2, 200],
  // Tokens of the arena and of co-op.
  [31, 2],
  [32, 1],
  // King's notes, and shards of the first heroes.
  [201, 30],
  [102, 5],
  [105, 5],
  [108, 5],
];

/** The most that one command can give, and the limit for items that are created one by one. */
const MOST_AMOUNT = 100_000_000;
const MOST_SINGLE = 100;

/** Currencies and items. */
export const bag: Feature = {
  parts: {
    belongings(role, world) {
      role.belongings = newBelongings();
      new Purse(role, world).grant(START, { quiet: true });
      return role.belongings;
    },
  },

  login: ({ belongings: { currencies, bag } }) => ({
    money: currencies[1],
    gold: currencies[2],
    bag: bag.filter(item => item.t === BagType.Bag),
    data: { currency: { jade: currencies[7], gcb: currencies[9], rp: currencies[12] } },
  }),

  orders: {
    additem({ purse }, [id, count = '1']) {
      const item = ItemCfg.ins.getData(read.word(id)) ?? refuse('additem 物品 数量');
      const isMadeSingly = item.type === ItemType.Fabao || item.fun_script === 'RandomItem';
      purse.grant([[item.id, read.word(count, 1, isMadeSingly ? MOST_SINGLE : MOST_AMOUNT)]]);
    },
  },
};
