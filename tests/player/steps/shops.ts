import type { StoreInfo } from '#game/Info/StoreInfo';
import { CarnivalMrg } from '#game/Manager/CarnivalMrg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import { WelfareMrg } from '#game/Manager/WelfareMrg';
import type { Player, Step } from '../Player';

const FOR_VIDEO = 3;
const FREE = 0;

const Recruit = { Common: 1, Golden: 2 } as const;
const By = { Tickets: 1, Video: 2 } as const;
/** Draws of ten that fill a round of the carnival. */
const MOST_DRAWS = 12;

const store = () => StoreMrg.ins;
const stock = (goods: readonly StoreInfo[]) => goods.map(({ id, count }) => [id, count]);
const draws = () => structuredClone(store().lottery);

/** The first good of a section that is left. */
function buyFrom(goods: readonly StoreInfo[]): void {
  const good = goods.find(({ count }) => count > 0) ?? null;
  const isFree = good?.priceType === FOR_VIDEO && good.count > good.limitNum;
  store().buy(good, isFree ? FREE : (good?.priceType ?? FREE));
}

const funcStock = (shop: number) =>
  store()
    .getFuncShopDatas(shop)!
    .map(({ time }) => time);

function buyFromFunc(shop: number): void {
  const good = store()
    .getFuncShopDatas(shop)!
    .find(good => !good.isLocked() && good.time > 0);
  if (good) store().funcShopBuy(good);
}

async function finishRound(player: Player): Promise<void> {
  const { round } = CarnivalMrg.ins.data!;
  for (let left = MOST_DRAWS; left > 0 && CarnivalMrg.ins.data!.round === round; left--) {
    store().lotteryByTypeAndTimes(Recruit.Golden, By.Tickets, 10);
    await player.world.settle();
    if (!CarnivalMrg.ins.redDotState) continue;
    CarnivalMrg.ins.receiveReward();
    await player.world.settle();
    if (CarnivalMrg.ins.redDotState) CarnivalMrg.ins.receiveRoundReward();
    await player.world.settle();
  }
}

const packs = () => [WelfareMrg.ins.greatGift, WelfareMrg.ins.daySpecialOffer];

/** Everything that is free, or sold for the game's currencies. */
export const shops: readonly Step[] = [
  ['buys a good of the day', () => stock(store().type1), () => buyFrom(store().type1)],
  ['buys gold', () => stock(store().type3), () => buyFrom(store().type3)],
  ['has the goods of the day drawn anew', () => store().refreshCount, () => store().refreshDayStore(false)],
  ["buys in the arena's shop", () => funcStock(1), () => buyFromFunc(1)],
  ['exchanges shards', () => funcStock(3), () => buyFromFunc(3)],
  [
    'buys the pack of a chapter',
    () => store()['chapterGifts'],
    () => store().buyChapterGift(store()['chapterGifts'].length + 1),
  ],

  ['recruits a hero', draws, () => store().lotteryByTypeAndTimes(Recruit.Common, By.Tickets, 1)],
  ['recruits ten', draws, () => store().lotteryByTypeAndTimes(Recruit.Common, By.Tickets, 10)],
  ['recruits for a video', draws, () => store().lotteryByTypeAndTimes(Recruit.Common, By.Video, 1)],
  ['finishes a round of the carnival', () => CarnivalMrg.ins.data?.round, finishRound],

  ['takes the pack of the day', packs, () => WelfareMrg.ins.buyGreatGift(101)],
  ['buys another pack', packs, () => WelfareMrg.ins.buyGreatGift(103)],
  ['takes the special of the day', packs, () => WelfareMrg.ins.buyDaySpecialOffer(1001)],
];
