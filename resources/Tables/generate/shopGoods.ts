import { ItemId } from '#game/Config/Ids/ItemId';
import { readSheet } from '../../../tools/tables/readSheet';
import { levels } from './levels';
import { dailyShards, exchangeShards, goldFor } from './shopCurves';

interface Hero {
  id: number;
  quality: number;
}

interface GoldGood {
  id: number;
  hours: number;
}

const SHARDS_IN_LIMITED_PACK = 74;
const LIMITED_PACK = 8001;
/** The last chapter in which a player can buy. */
const CHAPTERS = 12;

const heroes = readSheet<Hero>('battle/source/cards');
const constants = new Map(readSheet('growth/constant').map(({ id, values }) => [id, values as number[]]));

/** Goods that exist for every hero, and gold, of which the same price buys more in later chapters. */
export function tables() {
  return {
    shop: [...heroes.map(dailyGood), ...readSheet<GoldGood>('shop/source/gold').map(goldGood)],
    funcShop: heroes.map(exchangeGood),
    payLimitPack: heroes.filter(({ quality }) => quality >= 3).map(limitedPack),
  };
}

/** The places 4 to 6 of the daily store are for fine, rare and better heroes. */
const placeOf = (quality: number) => Math.min(quality + 2, 6);

function dailyGood({ id, quality }: Hero) {
  const { count, priceType, price } = dailyShards[quality];
  return {
    id: 1100 + id,
    langNameId: 400000 + id,
    background: priceType === ItemId.Gold ? 'card_blue' : 'card_yellow',
    type: 1,
    kind: placeOf(quality),
    priceType,
    price,
    limitNum: 1,
    itemId: id,
    itemCount: count,
  };
}

function goldGood({ hours, ...good }: GoldGood) {
  const amounts = levels(1, CHAPTERS).map(chapter => goldFor(hours, chapter));
  const [itemCount] = amounts;
  return {
    ...good,
    type: 3,
    itemId: ItemId.Gold,
    itemCount,
    moneyAdd: amounts.map(amount => amount - itemCount),
  };
}

function exchangeGood({ id, quality }: Hero) {
  const { count, price } = exchangeShards[quality];
  return {
    id: 300 + id,
    type: 3,
    limitType: 2,
    limitNum: 5,
    currency: ItemId.ExchangeCoin,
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
