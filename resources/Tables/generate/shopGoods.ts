import { readSheet } from '../../../tools/tables/readSheet';
import { dailyShards, exchangeShards, goldFor } from './shopCurves';

interface Hero {
  id: number;
  quality: number;
}

const GOLD = 1;
const EXCHANGE_COIN = 12;
const SHARDS_IN_LIMITED_PACK = 74;
const LIMITED_PACK = 8001;
/** The last chapter in which a player can buy. */
const CHAPTERS = 12;

const heroes = readSheet<Hero>('battle/source/cards');
const constants = new Map(readSheet('growth/constant').map(({ id, values }) => [id, values as number[]]));

/** Goods that there are for every hero, and gold, of which the same price buys more in later chapters. */
export function tables() {
  return {
    shop: [...heroes.map(dailyGood), ...goldGoods.map(goldGood)],
    funcShop: heroes.map(exchangeGood),
    payLimitPack: heroes.filter(({ quality }) => quality >= 3).map(limitedPack),
  };
}

function dailyGood({ id, quality }: Hero) {
  const { count, priceType, price } = dailyShards[quality];
  return {
    id: 1100 + id,
    langNameId: 400000 + id,
    background: priceType === GOLD ? 'card_blue' : 'card_yellow',
    type: 1,
    // Legends stand among the epic ones.
    kind: Math.min(quality, 4),
    priceType,
    price,
    limitNum: 1,
    itemId: id,
    itemCount: count,
  };
}

const goldGoods = [
  { id: 3001, langNameId: 398001, background: 'card_green', icon: 'gold1', priceType: 3, limitNum: 2, free: 1, hours: 2 },
  { id: 3002, langNameId: 398002, background: 'card_blue', icon: 'gold2', priceType: 2, price: 50, limitNum: 5, hours: 4 },
  { id: 3003, langNameId: 398003, background: 'card_yellow', icon: 'gold3', priceType: 2, price: 200, limitNum: 5, hours: 18 },
];

function goldGood({ hours, ...good }: (typeof goldGoods)[number]) {
  const amounts = Array.from({ length: CHAPTERS }, (_, index) => goldFor(hours, index + 1));
  const [itemCount] = amounts;
  return { ...good, type: 3, itemId: GOLD, itemCount, moneyAdd: amounts.map(amount => amount - itemCount) };
}

function exchangeGood({ id, quality }: Hero) {
  const { count, price } = exchangeShards[quality];
  return {
    id: 300 + id,
    type: 3,
    limitType: 2,
    limitNum: 5,
    currency: EXCHANGE_COIN,
    price,
    itemId: id,
    itemCount: count,
  };
}

function limitedPack({ id, quality }: Hero) {
  const counts = constants.get(SHARDS_IN_LIMITED_PACK)!;
  const count = counts[counts.findIndex((value, index) => index % 2 === 0 && value === quality) + 1];
  return { id, payId: LIMITED_PACK, quality, payItem: [[id, count]] };
}
