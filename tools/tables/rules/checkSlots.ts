import { ChapterType } from '#game/Config/Ids/ChapterType';
import { Constant } from '#game/Config/Ids/Constant';
import { complain, type TypedTables } from '../TypedTables';

type Items = readonly (readonly [id: number, count: number])[];

/**
 * No battle can be entered while an open slot has no hero. So the victory that opens a slot must also bring a hero for
 * it, even for players who have spent everything.
 */
export function checkSlots(tables: TypedTables): string[] {
  const slots = tables.rows('constant').find(({ data }) => data.id === Constant.CardSlots);
  const openers: number[] = slots?.data.values.filter((chapter: number) => chapter > 0) ?? [];
  const prices: Items = tables
    .rows('card')
    .filter(({ data }) => data.level === 0)
    .flatMap(({ data }) => data.levelUp.slice(0, 1));
  const bringsHero = (reward: Items) =>
    reward.some(([id, count]) => prices.some(([shard, price]) => shard === id && price <= count));
  return tables
    .rows('chapter')
    .filter(({ data }) => data.type === ChapterType.Main && openers.includes(data.id))
    .filter(({ data }) => !bringsHero(data.reward))
    .map(row => complain('chapter', row, 'reward', 'it opens a slot, but brings no hero for it'));
}
