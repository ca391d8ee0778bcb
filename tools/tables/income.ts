import { ConfigData } from '#core/Config/ConfigData';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { ItemId } from '#game/Config/Ids/ItemId';
import { ItemCfg } from '#game/Config/ItemCfg';
import { heroesAt } from './balance/plan';
import { readGameTables } from './gameTables';
import { exchanged, incomeIn } from './income/day';
import { costOf } from './income/growth';
import { Stock } from './income/Stock';
import { packArchives } from './pack';

/**
 * Tells how long the growth takes that the balance counts on: `npx tsx tools/tables/income.ts`. For each main chapter it
 * prints the income of a day, the day on which the next chapter's growth is paid, and what was waited for.
 */
/** Shards of weapons and charts are needed once, and everybody is given the first. */
const isShardOfTreasure = (item: number) => item > 30000 && item < 50000;

ConfigData.init(packArchives(readGameTables()).data);

for (const hasCard of [false, true]) {
  console.log(`${hasCard ? '\nmonth card' : 'free'}\nchapter  gold      diamonds  day    waited for`);
  play(hasCard);
}

function play(hasCard: boolean): void {
  const owned = new Stock();
  let day = 0;
  for (const { id: chapter } of ChapterCfg.ins.list
    .filter(({ type }) => type === ChapterType.Main)
    .slice(0, -1)) {
    const income = incomeIn(chapter, hasCard);
    const waits = findWaits(chapter + 1, owned, income);
    const days = Math.max(waits[0].days, 0);
    owned.add([...income.counts], days);
    day += days;
    const cells = [
      chapter,
      Math.round(income.count(ItemId.Gold)),
      Math.round(income.count(ItemId.Diamond)),
      day.toFixed(1),
    ];
    const reasons = waits.slice(0, 3).map(wait => `${wait.name} ${wait.days.toFixed(1)}`);
    console.log(
      [9, 10, 10, 7].map((width, i) => String(cells[i]).padEnd(width)).join('') + reasons.join(', '),
    );
  }
}

/** How many more days of income each part of the growth takes, the longest first. */
function findWaits(chapter: number, owned: Stock, income: Stock): { name: string; days: number }[] {
  const cost = costOf(chapter);
  const heroes = heroesAt(chapter);
  const sum = (count: (hero: number) => number) => heroes.reduce((total, hero) => total + count(hero), 0);
  const shards = sum(hero => cost.count(hero) - owned.count(hero));
  const shardsADay = sum(hero => income.count(hero) + exchanged(hero, income) / heroes.length);
  const things = [...cost.counts.keys()].filter(id => !isShardOfTreasure(id) && !heroes.includes(id));
  return [
    { name: '英雄碎片', days: shards / shardsADay },
    ...things.map(id => ({
      name: ItemCfg.ins.getData(id)!.name,
      days: (cost.count(id) - owned.count(id)) / income.count(id),
    })),
  ].sort((a, b) => b.days - a.days);
}
