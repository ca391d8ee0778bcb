/*
 * Decides what a player draws and buys, as an ordered list of habits over the shops' current
 * state. Chapter packs come first, then draws, gifts, the daily goods, their renewal and the shops
 * of single features. Sensible players keep a reserve of gold, skip shards of heroes who don't
 * fight and save for new things, while wasteful ones pass over these limits. Each search returns
 * the good itself, or just true where the action needs no target.
 */
import { ChapterGiftCfg } from '#game/Config/ChapterGiftCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { FeatureId } from '#game/Config/Ids/FeatureId';
import { FuncShopType } from '#game/Config/Ids/FuncShopType';
import { ItemId } from '#game/Config/Ids/ItemId';
import { ItemType } from '#game/Config/Ids/ItemType';
import { PayWay } from '#game/Config/Ids/PayWay';
import { ItemCfg } from '#game/Config/ItemCfg';
import { LotteryCfg } from '#game/Config/LotteryCfg';
import type { FuncShopInfo } from '#game/Info/FuncShopInfo';
import { BagMrg } from '#game/Manager/BagMrg';
import { CardMrg } from '#game/Manager/CardMrg';
import { HeroMrg } from '#game/Manager/HeroMrg';
import { PetMrg } from '#game/Manager/PetMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import { type Habit, habit, videoHabit } from './habit';
import type { Person } from './Person';

/** Ways to pay for a draw. */
const TICKET = 1;
/**
 * Serves both as the way to pay and as the index of the counter of draws made that way.
 */
const VIDEO = 2;
/**
 * The price here is the id of a constant, not an amount; the diamonds for one missing ticket are
 * looked up when a draw is considered.
 */
const RECRUITS = [
  { type: 1, ticket: ItemId.RecruitTicket, price: Constant.RecruitTicket },
  { type: 2, ticket: ItemId.GoldenTicket, price: Constant.GoldenRecruitTicket },
];
const MANY = 10;
/** The number of levels of the king for which gold is saved. */
const SAVED_LEVELS = 3;
/**
 * Multiplied by the chapter's number, so the reserve grows as the player advances: 4000 in chapter
 * 4.
 */
const SAVED_A_CHAPTER = 1000;

const have = (item: number) => BagMrg.ins.getCount(item);
const goods = () => [...StoreMrg.ins.type1, ...StoreMrg.ins.type2, ...StoreMrg.ins.type3];

/** The gold that a sensible player saves for the king and the next chapter's pack. */
function savings(): number {
  // A level that costs no gold counts as 0, which leaves only the chapter's part. If the next
  // level costs 500 in chapter 4, the savings are 3 * 500 + 4000 = 5500.
  const price = HeroMrg.ins.level.costChip.find(([item]) => item === ItemId.Gold)?.[1] ?? 0;
  return SAVED_LEVELS * price + SAVED_A_CHAPTER * PlayerMrg.ins.chapter.id;
}

/** Whether the player needs the item now. Only shards of deployed heroes count. */
function isUseful(item: number): boolean {
  // Whatever isn't a hero's shard counts as useful, even an item that the table doesn't know. A
  // shard without a known hero doesn't.
  return ItemCfg.ins.getData(item)?.type !== ItemType.Card || (CardMrg.ins.getInfo(item)?.isBattle ?? false);
}

const recruiting = RECRUITS.flatMap(({ type, ticket, price }) => [
  videoHabit(
    FeatureId.Store,
    () => {
      // No record of draws counts as none drawn, while a missing limit below counts as 0 and so
      // forbids the draw.
      const drawn = StoreMrg.ins.lottery.find(({ lt }) => lt === type)?.tdc[VIDEO] ?? 0;
      return drawn < (LotteryCfg.ins.getAdsDataByType(type)?.dayLimit ?? 0);
    },
    () => StoreMrg.ins.lotteryByTypeAndTimes(type, VIDEO, 1),
  ),
  // Diamonds are spent on ten ordinary draws. Wasteful players pay any price.
  habit(
    FeatureId.Store,
    ({ habits: { isWasteful } }) => {
      // Diamonds replace only the missing tickets: with 7 tickets and a price of 100, 300 diamonds
      // are enough. With ten or more tickets none are needed.
      const missing = Math.max(MANY - have(ticket), 0);
      const [, diamonds] = ConstantCfg.ins.getValues(price)!;
      // For the second kind a sensible player makes ten draws only when all the tickets are there;
      // fewer are used one at a time by the next habit.
      const spares = isWasteful || type === 1 || missing === 0;
      return spares && have(ItemId.Diamond) >= missing * diamonds;
    },
    () => StoreMrg.ins.lotteryByTypeAndTimes(type, TICKET, MANY),
  ),
  habit(
    FeatureId.Store,
    () => have(ticket) > 0,
    () => StoreMrg.ins.lotteryByTypeAndTimes(type, TICKET, 1),
  ),
]);

/** The shards of all weapons, charts, skins and pets that the player owns. */
function treasures(): Set<number> {
  const { artifact, formation, skins } = HeroMrg.ins;
  const { pets } = PetMrg.ins;
  // Each kind has its own range of ids, so the sum gives the id of the shard: pet 7 becomes 20007.
  // Level 0 means that the thing isn't owned yet.
  return new Set([
    ...pets.flatMap(({ level, petId }) => (level > 0 ? 20_000 + petId : [])),
    ...artifact.flatMap(({ level, id }) => (level.level > 0 ? 30_000 + id : [])),
    ...formation.flatMap(({ level, id }) => (level.level > 0 ? 40_000 + id : [])),
    ...skins.flatMap(({ level, fashionId }) => (level > 0 ? 50_000 + fashionId : [])),
  ]);
}

/** Saves for things that the player does not own yet. Wasteful players buy anything. */
function choose(shop: FuncShopType, { habits }: Person): FuncShopInfo | undefined {
  const goods = StoreMrg.ins
    .getFuncShopDatas(shop)!
    .filter(good => !good.isLocked() && good.time > 0 && isUseful(good.itemId));
  const owned = treasures();
  // Only ids within those ranges can be new, so a hero's shards are never saved for.
  const isNew = ({ itemId }: FuncShopInfo) => itemId > 20_000 && itemId < 60_000 && !owned.has(itemId);
  const canPay = (good: FuncShopInfo) => have(good.currency) >= good.getCurPrice();
  const wish = habits.isWasteful ? undefined : goods.find(isNew);
  // A wish that is too dear stands alone in the list, so nothing is bought. With 300 coins, a wish
  // for 500 blocks even a useful good for 100. Without a wish the first good that can be paid is
  // taken.
  return (wish ? [wish] : goods).find(canPay);
}

const functionShops = [
  { feature: FeatureId.Arena, shop: FuncShopType.Arena },
  { feature: FeatureId.Guild, shop: FuncShopType.Guild },
  { feature: FeatureId.HeroExchange, shop: FuncShopType.Exchange },
].map(({ feature, shop }) =>
  habit(
    feature,
    person => choose(shop, person),
    good => StoreMrg.ins.funcShopBuy(good),
  ),
);

/** The player's habits in the shops. */
export const SHOPPING: readonly Habit[] = [
  habit(
    FeatureId.Store,
    ({ habits }) =>
      !habits.isWasteful &&
      ChapterGiftCfg.ins.list.find(
        ({ chapter, cost }) =>
          chapter < PlayerMrg.ins.chapter.id &&
          !StoreMrg.ins.getChapterGiftInfo(chapter) &&
          BagMrg.ins.checkUseItems(cost, false),
      ),
    ({ chapter }) => StoreMrg.ins.buyChapterGift(chapter),
  ),
  ...recruiting,
  habit(
    FeatureId.Store,
    () => goods().find(good => good.isGift && good.payWay === PayWay.Free),
    good => StoreMrg.ins.buy(good, PayWay.Free),
  ),
  videoHabit(
    FeatureId.Store,
    () => goods().find(good => good.isGift && good.payWay === PayWay.Video),
    good => StoreMrg.ins.buy(good, PayWay.Video),
  ),
  habit(
    FeatureId.Store,
    ({ habits: { isWasteful } }) =>
      StoreMrg.ins.type1.find(({ count, priceType, price, itemId }) => {
        // The way to pay is also the id of the item that is paid with, which is why the next line
        // can count it in the bag.
        if (count <= 0 || ![PayWay.Gold, PayWay.Diamond].includes(priceType)) return false;
        if (isWasteful) return have(priceType) >= price;
        // The reserve must remain after the purchase: with savings of 5500, a good for 2000 needs
        // 7500 gold.
        return priceType === PayWay.Gold && isUseful(itemId) && have(ItemId.Gold) >= price + savings();
      }),
    good => StoreMrg.ins.buy(good, good.priceType),
  ),
  // New goods for a video, after buying the useful ones.
  videoHabit(
    FeatureId.Store,
    () => StoreMrg.ins.refreshCount > 0 && !goods().some(good => good.isGift),
    () => StoreMrg.ins.refreshDayStore(true),
  ),
  ...functionShops,
];
