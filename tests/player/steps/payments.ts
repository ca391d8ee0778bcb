/*
 * Orders products one after another and then takes the rewards that belong to them. The payments
 * come first because the later steps draw on the cards, the fund, the battle pass and the
 * recharges they bring. Most readings copy the whole state of PayMrg, while the others read a
 * single value from PayMrg or WelfareMrg.
 */
import { PayLimitPackCfg } from '#game/Config/PayLimitPackCfg';
import { PayMrg } from '#game/Manager/PayMrg';
import { WelfareMrg } from '#game/Manager/WelfareMrg';
import type { Player, Step } from '../Player';

const pay = () => PayMrg.ins;
const welfare = () => WelfareMrg.ins;
/**
 * Copied deeply, so that a purchase that changes the state in place still differs from the reading
 * before it.
 */
const paid = () => structuredClone(pay()['state']);

/**
 * The call to pay is not awaited, so the wait gives the order time to come through before the step
 * ends. The choice stays empty except for the pack whose contents the player picks.
 */
async function order(player: Player, payId: number, choice = ''): Promise<void> {
  pay().pay(payId, choice);
  await player.wait(3);
}

/**
 * Picks the first row of each quality and joins the ids with commas, so first rows with the ids
 * 11, 21 and 31 give "11,21,31". A quality without rows would throw.
 */
const anyOfEachQuality = () =>
  PayLimitPackCfg.ins.qualitys.map(quality => PayLimitPackCfg.ins.getDataByQuality(quality)[0].id).join();

/**
 * The gift's id is 100 plus day1, so a day1 of 3 asks for gift 103. The data must have been loaded
 * before this runs.
 */
const takeRechargeOfToday = () => welfare().receivePayDayGift(100 + welfare().payDayGift!.day1);

/** Products for money, and their daily rewards. */
export const payments: readonly Step[] = [
  ['pays for diamonds', paid, player => order(player, 1001)],
  ['pays for a card without videos', paid, player => order(player, 2001)],
  ['pays for the month card', paid, player => order(player, 2002)],
  ['pays for the first recharge', paid, player => order(player, 3001)],
  ['pays for the advanced battle pass', paid, player => order(player, 4001)],
  ['pays for the luxury one', paid, player => order(player, 4002)],
  ['pays for the weekly sign-in', paid, player => order(player, 5001)],
  ['pays for the fund', paid, player => order(player, 6001)],
  ['pays for a special', () => welfare().daySpecialOffer, player => order(player, 7001)],
  [
    'pays for a pack of the choice',
    () => pay().limitPackTime,
    player => order(player, 8001, anyOfEachQuality()),
  ],
  ['pays for a pack of shards', paid, player => order(player, 9001)],

  ["takes the card's gift", () => pay().getCard(2)?.hasTodayReward(), () => pay().giveCardDailyReward(2)],
  ["takes the first recharge's gift", paid, () => pay().giveFirstDailyReward()],
  ['buys levels of the battle pass', paid, () => pay().payTokenBuyLevel(2)],
  ["takes the battle pass's rewards", paid, () => pay().givePayTokenReward()],
  ['signs in for the week', paid, () => pay().givePayWeekReward(pay().week!.day)],
  ["takes the fund's rewards", paid, () => pay().givePayFundReward()],
  ["takes the gift for today's recharge", () => welfare().payDayGift, takeRechargeOfToday],
  ['takes a gift for all recharges', () => welfare().payGift, () => welfare().receivePayGift(1)],
];
