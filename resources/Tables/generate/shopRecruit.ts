import { ItemId } from '#game/Config/Ids/ItemId';
import { readSheet } from '../../../tools/tables/readSheet';
import { levels } from './levels';
import {
  advancedChances,
  advancedExp,
  coins,
  RECRUIT_LEVELS,
  recruitChances,
  recruitExp,
} from './shopCurves';

interface Hero {
  id: number;
  quality: number;
}

const COIN_GROUP = 1;

const recruits = [
  { type: 1, scroll: ItemId.RecruitTicket, chances: recruitChances, exp: recruitExp, videos: 3 },
  { type: 2, scroll: ItemId.GoldenTicket, chances: advancedChances, exp: advancedExp, videos: 1 },
];

type Recruit = (typeof recruits)[number];

const heroes = readSheet<Hero>('battle/source/cards');

/**
 * A draw has two steps: first one of the drop groups in `groupIds` is chosen with the chances in `des`, which have the
 * same order, then a hero from the group.
 */
export function tables() {
  return {
    lottery: recruits.flatMap(recruit => [
      ...levels(1, RECRUIT_LEVELS).map(level => levelRow(recruit, level)),
      videoRow(recruit),
    ]),
    drop: [
      {
        id: COIN_GROUP,
        groupId: COIN_GROUP,
        itemId: ItemId.ExchangeCoin,
        ...anyLevel,
        ...between(coins),
        rand: 1,
      },
      ...recruits.flatMap(recruit => recruit.chances.flatMap(chance => shardRows(recruit, chance))),
    ],
  };
}

const groupOf = (type: number, quality: number) => 100 * type + quality;
const anyLevel = { minLevel: 0, maxLevel: 999 };
const between = ([minNum, maxNum]: [number, number]) => ({ minNum, maxNum });

function levelRow({ type, scroll, chances, exp }: Recruit, level: number) {
  const progress = (level - 1) / (RECRUIT_LEVELS - 1);
  const [common, ...better] = chances.map(({ quality, first, last }) => ({
    group: groupOf(type, quality),
    quality,
    thing: '英雄碎片',
    share: toTenths(first + (last - first) * progress),
  }));
  const rest = toTenths(100 - sum(chances.map(({ first }) => first)));
  const coins = rest > 0 ? [{ group: COIN_GROUP, quality: 1, thing: '兑换币', share: rest }] : [];
  // The most common heroes get the rest from rounding, so that the chances add up to 100 %.
  const odds = [common, ...better, ...coins];
  common.share = toTenths(100 - sum(odds.slice(1).map(({ share }) => share)));
  return {
    id: type * 100 + level,
    lotteryType: type,
    type: 1,
    cost1: [[scroll, 1]],
    cost10: [[scroll, 10]],
    level,
    exp: exp(level),
    groupIds: odds.map(({ group }) => group),
    des: odds.map(({ quality, thing, share }) => [quality, thing, `${share}%`]),
  };
}

const toTenths = (share: number) => Math.round(share * 10) / 10;
const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

const videoRow = ({ type, videos }: Recruit) => ({
  id: type * 100,
  lotteryType: type,
  type: 2,
  dayLimit: videos,
});

function shardRows(recruit: Recruit, { quality, shards }: Recruit['chances'][number]) {
  const groupId = groupOf(recruit.type, quality);
  return heroes
    .filter(hero => hero.quality === quality)
    .map(({ id }) => ({
      id: groupId * 1000 + id,
      groupId,
      itemId: id,
      ...anyLevel,
      ...between(shards),
      rand: 1,
    }));
}
