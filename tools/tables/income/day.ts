import { ActionOpenCfg } from '#game/Config/ActionOpenCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { DropCfg } from '#game/Config/DropCfg';
import { FuncShopCfg } from '#game/Config/FuncShopCfg';
import { GreatGiftCfg } from '#game/Config/GreatGiftCfg';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { Constant } from '#game/Config/Ids/Constant';
import { FeatureId } from '#game/Config/Ids/FeatureId';
import { FuncShopType } from '#game/Config/Ids/FuncShopType';
import { ItemId } from '#game/Config/Ids/ItemId';
import { LotteryCfg } from '#game/Config/LotteryCfg';
import { OnlineCfg } from '#game/Config/OnlineCfg';
import { PayCardCfg } from '#game/Config/PayCardCfg';
import { ShopCfg } from '#game/Config/ShopCfg';
import { TaskActiveCfg } from '#game/Config/TaskActiveCfg';
import { TaskCfg } from '#game/Config/TaskCfg';
import { floorChapter } from '../../../resources/Tables/generate/battleCurves';
import { Stock } from './Stock';

const MAIN_BATTLES = 8;
const QUICK_PATROLS = { without: 4, with: 12 };
/** The part of the day's gold that goes into the daily store. */
const GOLD_FOR_SHARDS = 0.6;
/** The least an hour in the arena brings. */
const JADE_AN_HOUR = 380;
/** The recruit level that a player keeps on average. */
const RECRUIT_LEVEL = 4;

const DAILY_GOODS = 1;
/** The places of the daily store that hold shards of heroes. */
const SHARD_KINDS = [4, 5, 6];
const VIDEO = 3;
const MONTH_CARD = 2;

/** What a day in a chapter brings to somebody who does it all in an hour or two, with the month card or without. */
export function incomeIn(chapter: number, hasCard: boolean): Stock {
  const income = new Stock();
  addBattles(income, chapter, hasCard);
  addTasks(income, chapter);
  addGifts(income, chapter, hasCard);
  if (chapter > ActionOpenCfg.ins.getOpenLevel(FeatureId.Arena))
    income.add([[ItemId.Jade, 24 * JADE_AN_HOUR]]);
  spend(income, FuncShopType.Arena, ItemId.Jade);
  spend(income, FuncShopType.Guild, ItemId.GuildCoin);
  addHeroes(income, hasCard);
  return income;
}

function addBattles(income: Stock, chapter: number, hasCard: boolean): void {
  const passed = ChapterCfg.ins.getData(Math.max(chapter - 1, 1))!;
  const hours = 24 + (hasCard ? QUICK_PATROLS.with : QUICK_PATROLS.without);
  for (const [seconds, item, count] of passed.reward0) income.add([[item, (count * hours * 3600) / seconds]]);
  const times = hasCard ? 2 : 1;
  income.add(passed.reward, MAIN_BATTLES * times);

  const open = ChapterCfg.ins.list.filter(({ chapterLimit }) => chapterLimit < chapter);
  const coop = open.filter(({ type }) => type === ChapterType.Coop).at(-1);
  if (coop) income.add(coop.reward, ConstantCfg.ins.getValue(Constant.CoopTokens, 3) * times);
  for (const dungeon of ConstantCfg.ins.getValues(Constant.Dungeons)!) {
    const floors = open.filter(({ type }) => type === dungeon);
    const best = floors.findLast(({ chapterLimit, part }) => floorChapter(chapterLimit, part) <= chapter);
    if (!best) continue;
    income.add(best.reward, best.times);
    income.add(best.reward1, best.sweep);
  }
}

function addTasks(income: Stock, chapter: number): void {
  const lists = [
    { type: 1, days: 1 },
    { type: 2, days: 7 },
    ...(chapter > ActionOpenCfg.ins.getOpenLevel(FeatureId.Guild) ? [{ type: 3, days: 1 }] : []),
  ];
  for (const { type, days } of lists) {
    const rewards = [
      ...TaskCfg.ins.list.filter(task => task.type === type),
      ...TaskActiveCfg.ins.getDataByType(type),
    ];
    for (const { reward } of rewards) income.add(reward, 1 / days);
  }
}

function addGifts(income: Stock, chapter: number, hasCard: boolean): void {
  for (const { reward } of OnlineCfg.ins.list) income.add(reward);
  for (const { costType, type, payItem } of GreatGiftCfg.ins.list) {
    if (costType !== 1) income.add(payItem, type === 1 ? 1 : 1 / 7);
  }
  if (hasCard) income.add(PayCardCfg.ins.getData(MONTH_CARD)!.dailyItem);

  const goods = ShopCfg.ins.list.filter(({ priceType }) => priceType === VIDEO);
  for (const { type, itemId, itemCount, moneyAdd, limitNum, free } of goods) {
    const count = itemCount + (moneyAdd[chapter - 1] ?? 0);
    const seen = type === DAILY_GOODS ? looks(hasCard) / goods.filter(good => good.type === type).length : 1;
    income.add([[itemId, count]], seen * (limitNum + free));
  }
}

/** How often a day the player sees new goods in the daily store. */
const looks = (hasCard: boolean) => 1 + ConstantCfg.ins.getValue(Constant.StoreRefreshes) + (hasCard ? 3 : 0);

/** Buys the daily goods of a function shop, from the first on, as long as there is something left. */
function spend(income: Stock, shop: number, currency: number): void {
  let left = income.count(currency);
  for (const good of FuncShopCfg.ins.list.filter(({ type, limitType }) => type === shop && limitType === 1)) {
    const times = Math.min(good.limitNum, Math.floor(left / good.price));
    left -= times * good.price;
    income.add([[good.itemId, good.itemCount]], times);
  }
}

/** Shards that are drawn, and those bought for gold when the store shows them. Diamonds go into scrolls. */
function addHeroes(income: Stock, hasCard: boolean): void {
  const [, scrollPrice] = ConstantCfg.ins.getValues(Constant.RecruitTicket)!;
  const videos = (type: number) => LotteryCfg.ins.getAdsDataByType(type)!.dayLimit;
  draw(
    income,
    1,
    income.count(ItemId.RecruitTicket) + videos(1) + income.count(ItemId.Diamond) / scrollPrice,
  );
  draw(income, 2, income.count(ItemId.GoldenTicket) + videos(2));

  const shelf = ShopCfg.ins.list.filter(
    ({ type, kind, priceType }) =>
      type === DAILY_GOODS && SHARD_KINDS.includes(kind!) && priceType === ItemId.Gold,
  );
  const seen = (kind?: number) => looks(hasCard) / shelf.filter(good => good.kind === kind).length;
  const dear = shelf.reduce((sum, { kind, price }) => sum + price * seen(kind), 0);
  const bought = Math.min((income.count(ItemId.Gold) * GOLD_FOR_SHARDS) / dear, 1);
  for (const { kind, itemId, itemCount } of shelf) income.add([[itemId, itemCount]], seen(kind) * bought);
  income.add([[ItemId.Gold, -dear * bought]]);
}

function draw(income: Stock, type: number, times: number): void {
  const { groupIds, des } = LotteryCfg.ins.getDataByTypeAndLevel(type, RECRUIT_LEVEL)!;
  for (const [index, [, , chance]] of des.entries()) {
    const group = DropCfg.ins.list.filter(({ groupId }) => groupId === groupIds![index]);
    const share = (times * Number.parseFloat(chance)) / 100 / group.length;
    for (const { itemId, minNum, maxNum } of group) income.add([[itemId, (minNum + maxNum) / 2]], share);
  }
}

/** Shards that the day's exchange coins buy of a hero. */
export function exchanged(hero: number, income: Stock): number {
  const good = FuncShopCfg.ins.list.find(
    ({ type, itemId }) => type === FuncShopType.Exchange && itemId === hero,
  )!;
  return (income.count(ItemId.ExchangeCoin) / good.price) * good.itemCount;
}
