import { afterAll, beforeAll, expect, test } from 'vitest';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { PayWay } from '#game/Config/Ids/PayWay';
import { TaskKind } from '#game/Config/Ids/TaskKind';
import { TaskState } from '#game/Info/TaskInfo';
import { FriendMrg } from '#game/Manager/FriendMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import { OnlineRewardMrg } from '#game/Manager/OnlineRewardMrg';
import { PatrolMrg } from '#game/Manager/PatrolMrg';
import { PayMrg } from '#game/Manager/PayMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { PrivilegeMrg } from '#game/Manager/PrivilegeMrg';
import { SignInMrg } from '#game/Manager/SignInMrg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import { TaskMrg } from '#game/Manager/TaskMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { WelfareMrg } from '#game/Manager/WelfareMrg';
import { expectAgreement } from './agreement';
import { Player } from './Player';
import { steps } from './steps';

const CAVE = 4;
const A_DAY = 1;
const A_WEEK = 2;
/** A pack of the week. */
const WEEKLY = 201;

const me = () => PlayerMrg.ins;
const store = () => StoreMrg.ins;
const guild = () => GangMrg.ins;
const pay = () => PayMrg.ins;
const welfare = () => WelfareMrg.ins;

const sum = (numbers: readonly number[]) => numbers.reduce((all, number) => all + number, 0);
const boughtGoods = (limitType: number) =>
  sum(
    [1, 2, 3].flatMap(shop =>
      store()
        .getFuncShopDatas(shop)!
        .filter(good => good.limitType === limitType)
        .map(({ buyTimes }) => buyTimes),
    ),
  );
const refreshesADay = () =>
  ConstantCfg.ins.getValue(Constant.StoreRefreshes) + PrivilegeMrg.ins.getDailyShopRefreshTimes();
const patrolsADay = () => PatrolMrg.ins.FreeAmount + PatrolMrg.ins.AdAmount;
const doneTasks = (type: number) =>
  TaskMrg.ins.getTaskList(type).filter(({ status }) => status === TaskState.Finish).length;
/** All that tasks count but the days with a login. */
const counted = (type: number) =>
  sum(
    TaskMrg.ins
      .getTaskList(type)
      .filter(({ taskType }) => taskType !== TaskKind.Login)
      .map(({ count }) => count),
  );

/** What a busy player has used up in the evening, and its value the next morning. */
const reset: readonly [what: string, look: () => unknown, morning: () => unknown][] = [
  [
    'stamina for diamonds',
    () => me().moneyBuyPowerCount,
    () => ConstantCfg.ins.getValue(Constant.PowerForDiamonds),
  ],
  ['stamina for videos', () => me().adBuyPowerCount, () => ConstantCfg.ins.getValue(Constant.PowerForVideos)],
  ['entries of the caves', () => me().getDungeonTimes(CAVE), () => 0],
  ['sweeps of the caves', () => me().getDungeonSweep(CAVE), () => 0],
  ['hunts', () => me().getDungeonTimes(9), () => 0],

  [
    'the goods of the day',
    () => store().type1.every(({ count, limitNum, free }) => count === limitNum + free),
    () => true,
  ],
  [
    'gold in the store',
    () => store().type3.every(({ count, limitNum, free }) => count === limitNum + free),
    () => true,
  ],
  ['draws of new goods', () => store().refreshCount, refreshesADay],
  ['purchases of a day in the other shops', () => boughtGoods(A_DAY), () => 0],
  ['recruits for videos', () => sum(store().lottery.map(({ tdc }) => tdc[2])), () => 0],
  ['packs of the day', () => sum(welfare().greatGift!.dl.map(({ c }) => c)), () => 0],
  ['specials of the day', () => sum(welfare().daySpecialOffer!.dl.map(({ c }) => c)), () => 0],
  ["today's recharge", () => welfare().payDayGift!.am, () => 0],
  ['packs of shards', () => sum(pay().salePack!.map(({ c }) => c)), () => 0],

  ["the month card's gift", () => pay().getCard(2)!.hasTodayReward(), () => true],
  ["the first recharge's gift", () => pay().firstReddot, () => true],
  ["the battle pass's experience of the day", () => pay().token!.texp, () => 0],
  ['the day of the weekly sign-in', () => pay().week!.day, () => 2],

  ['the sign-in', () => SignInMrg.ins.getSignInfo(), () => ({ day: 2, status: 0 })],
  ['rewards for time online', () => OnlineRewardMrg.ins.getOnlineInfo().rewardedIds, () => []],
  ['quick patrols', () => PatrolMrg.ins.getRemainQuickAmount(), patrolsADay],
  ['tasks of the day', () => doneTasks(TaskMrg.TYPE_DAILY), () => 0],
  ['their chests', () => [...TaskMrg.ins.getActive(TaskMrg.TYPE_DAILY).awardIds], () => []],
  ['what they count', () => counted(TaskMrg.TYPE_DAILY), () => 0],
  ["the guild's tasks", () => counted(TaskMrg.TYPE_GANG), () => 0],

  ['contributions', () => [guild().dayAdsTimes, guild().dayGoldTimes], () => [0, 0]],
  ['bargain and purchase', () => [guild().dayBargainTimes, guild().dayBuyTimes], () => [0, 0]],
  ['cheers', () => guild().dayCheerTimes, () => 0],
  ['presents to friends', () => sum(FriendMrg.ins.friends.map(({ sgc }) => sgc)), () => 0],
  ['presents of friends', () => FriendMrg.ins.receiveGiftTime, () => 0],
  ['the token for co-op', () => TeamMrg.ins.token!.c, () => 0],
];

/** Values that last longer than a day. */
const kept: readonly [what: string, look: () => unknown][] = [
  ['purchases of a week', () => boughtGoods(A_WEEK)],
  ['packs of the week', () => sum(welfare().greatGift!.wl.map(({ c }) => c))],
  ['what tasks of the week count', () => counted(TaskMrg.TYPE_WEEK)],
  ['all recharges', () => welfare().payGift!.am],
];

let player: Player;
const evening = new Map<string, unknown>();

beforeAll(async () => {
  player = await Player.enter();
  await player.play(steps);
  store().buy(store().type1[1], PayWay.Gold);
  welfare().buyGreatGift(WEEKLY);
  await player.world.settle();
  for (const [what, look] of [...reset, ...kept]) evening.set(what, look());
  await player.order('clock midnight');
  // Some managers check a minute later.
  await player.wait(110);
});

afterAll(() => player.world.close());

test.each(reset)('%s: begins anew', (what, look, morning) => {
  expect(evening.get(what)).not.toEqual(morning());
  expect(look()).toEqual(morning());
});

test.each(kept)('%s: goes on', (what, look) => {
  expect(look()).toBeGreaterThanOrEqual(1);
  expect(look()).toEqual(evening.get(what));
});

test('the server says the same', () => expectAgreement(player.world));
