import { ItemId } from '#game/Config/Item/ItemId';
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
 * A draw goes two steps: the chances in `des` choose one of the drop groups in `groupIds`, which stand in the same
 * order, and the group a hero.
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

const groupOf = (recruit: Recruit, quality: number) => 100 * recruit.type + quality;
const anyLevel = { minLevel: 0, maxLevel: 999 };
const between = ([minNum, maxNum]: [number, number]) => ({ minNum, maxNum });

function levelRow(recruit: Recruit, level: number) {
  const progress = (level - 1) / (RECRUIT_LEVELS - 1);
  const shares = recruit.chances.map(({ quality, first, last }) => ({
    quality,
    share: Math.round((first + (last - first) * progress) * 10) / 10,
  }));
  const rest = 100 - shares.reduce((sum, { share }) => sum + share, 0);
  const hasCoins = rest > 0.05;
  return {
    id: recruit.type * 100 + level,
    lotteryType: recruit.type,
    type: 1,
    cost1: [[recruit.scroll, 1]],
    cost10: [[recruit.scroll, 10]],
    level,
    exp: recruit.exp(level),
    groupIds: [...shares.map(({ quality }) => groupOf(recruit, quality)), ...(hasCoins ? [COIN_GROUP] : [])],
    des: [
      ...shares.map(({ quality, share }) => [quality, '英雄碎片', `${share}%`]),
      ...(hasCoins ? [[1, '兑换币', `${rest.toFixed(1).replace('.0', '')}%`]] : []),
    ],
  };
}

const videoRow = ({ type, videos }: Recruit) => ({
  id: type * 100,
  lotteryType: type,
  type: 2,
  dayLimit: videos,
});

function shardRows(recruit: Recruit, { quality, shards }: Recruit['chances'][number]) {
  const groupId = groupOf(recruit, quality);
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
