import { TimeMrg } from '#core/Manager/TimeMrg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { DaySpecialOfferCfg } from '#game/Config/DaySpecialOfferCfg';
import { GreatGiftCfg } from '#game/Config/GreatGiftCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { FeatureId } from '#game/Config/Ids/FeatureId';
import { GiftCost } from '#game/Config/Ids/GiftCost';
import { OnlineCfg } from '#game/Config/OnlineCfg';
import { PayDayGiftCfg } from '#game/Config/PayDayGiftCfg';
import { PayGiftCfg } from '#game/Config/PayGiftCfg';
import { TaskActiveCfg } from '#game/Config/TaskActiveCfg';
import { TaskState } from '#game/Info/TaskInfo';
import { CarnivalMrg } from '#game/Manager/CarnivalMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import { MailMrg } from '#game/Manager/MailMrg';
import { OnlineRewardMrg } from '#game/Manager/OnlineRewardMrg';
import { PatrolMrg } from '#game/Manager/PatrolMrg';
import { PayMrg } from '#game/Manager/PayMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { SignInMrg } from '#game/Manager/SignInMrg';
import { TaskMrg } from '#game/Manager/TaskMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { WelfareMrg } from '#game/Manager/WelfareMrg';
import { type Habit, habit, videoHabit } from './habit';

/** The patrol is not collected before it has earned something. */
const PATROL_TIME = 600_000;
const QUICK_PATROL = 5;
const SIGNED_IN = 1;

const packFor = (cost: GiftCost) => () =>
  GreatGiftCfg.ins.list.find(
    pack => pack.costType === cost && WelfareMrg.ins.getGreatGiftTimes(pack) < pack.limit,
  );

const LISTS = [
  { type: TaskMrg.TYPE_DAILY, feature: FeatureId.Tasks },
  { type: TaskMrg.TYPE_WEEK, feature: FeatureId.Tasks },
  { type: TaskMrg.TYPE_GANG, feature: FeatureId.Guild },
  { type: TaskMrg.TYPE_7Day, feature: FeatureId.SevenDayGoals },
];

const tasks = LISTS.flatMap(({ type, feature }) => {
  const isThere = () => type !== TaskMrg.TYPE_GANG || GangMrg.ins.isMember;
  return [
    habit(
      feature,
      () =>
        isThere() &&
        TaskMrg.ins
          .getTaskList(type)
          .find(({ status, data }) => status === TaskState.Complete && data.day <= PlayerMrg.ins.existDay),
      ({ id }) => TaskMrg.ins.giveTaskAward(id),
    ),
    habit(
      feature,
      () => {
        const { active, awardIds } = TaskMrg.ins.getActive(type);
        const chests = TaskActiveCfg.ins.getDataByType(type);
        return isThere() && chests.find(row => row.active <= active && !awardIds.includes(row.id));
      },
      ({ id }) => TaskMrg.ins.giveTaskActiveAward(id),
    ),
  ];
});

/** Everything that is free. */
export const GIFTS: readonly Habit[] = [
  habit(
    FeatureId.Mail,
    () => MailMrg.ins.redDotState,
    () => MailMrg.ins.extractAll(),
  ),
  habit(
    FeatureId.King,
    () => ChapterCfg.ins.list.some(({ id }) => id < 100 && PlayerMrg.ins.checkChapterRedDotState(id)),
    () => PlayerMrg.ins.receiveChapterAward(0),
  ),
  habit(
    FeatureId.SignIn,
    () => SignInMrg.ins.getSignInfo().status < SIGNED_IN,
    () => SignInMrg.ins.signIn(false),
  ),
  videoHabit(
    FeatureId.SignIn,
    () => SignInMrg.ins.getSignInfo().status === SIGNED_IN,
    () => SignInMrg.ins.signIn(true),
  ),
  habit(
    FeatureId.OnlineRewards,
    () => {
      const { second, rewardedIds } = OnlineRewardMrg.ins.getOnlineInfo();
      return OnlineCfg.ins.list.find(({ id, param }) => second >= param * 60 && !rewardedIds.includes(id));
    },
    ({ id }) => OnlineRewardMrg.ins.giveReward(id),
  ),
  habit(
    FeatureId.Patrol,
    () => PatrolMrg.ins.awards.length > 0 && PatrolMrg.ins.time > PATROL_TIME,
    () => PatrolMrg.ins.receive(),
  ),
  habit(
    FeatureId.Patrol,
    () => PatrolMrg.ins.freeReddotState && PlayerMrg.ins.power >= QUICK_PATROL,
    () => PatrolMrg.ins.freeReceive(),
  ),
  ...tasks,
  habit(FeatureId.GiftPacks, packFor(GiftCost.Free), ({ id }) => WelfareMrg.ins.buyGreatGift(id)),
  videoHabit(FeatureId.GiftPacks, packFor(GiftCost.Video), ({ id }) => WelfareMrg.ins.buyGreatGift(id)),
  habit(
    FeatureId.DailyOffers,
    () =>
      DaySpecialOfferCfg.ins.list.find(
        ({ id, payId, limit }) => payId === 0 && WelfareMrg.ins.getDaySpecialTimes(id) < limit,
      ),
    ({ id }) => WelfareMrg.ins.buyDaySpecialOffer(id),
  ),
  habit(
    FeatureId.DailyRecharge,
    () => {
      const { am = 0, ids = [] } = WelfareMrg.ins.payDayGift ?? {};
      return PayDayGiftCfg.ins.list.find(
        ({ id, type, day, amount }) =>
          day <= WelfareMrg.ins.getPayDay(type) && amount <= am && !ids.includes(id),
      );
    },
    ({ id }) => WelfareMrg.ins.receivePayDayGift(id),
  ),
  habit(
    FeatureId.TotalRecharge,
    () => {
      const { am = 0, ids = [] } = WelfareMrg.ins.payGift ?? {};
      return PayGiftCfg.ins.list.find(({ id, amount }) => amount <= am && !ids.includes(id));
    },
    ({ id }) => WelfareMrg.ins.receivePayGift(id),
  ),
  habit(
    FeatureId.FirstRecharge,
    () => PayMrg.ins.firstReddot,
    () => PayMrg.ins.giveFirstDailyReward(),
  ),
  habit(
    FeatureId.BattlePass,
    () => PayMrg.ins.tokenReddot,
    () => PayMrg.ins.givePayTokenReward(),
  ),
  habit(
    FeatureId.Fund,
    () => PayMrg.ins.fundReddot,
    () => PayMrg.ins.givePayFundReward(),
  ),
  habit(
    FeatureId.MonthCard,
    () => PayMrg.ins.getCardList().find(card => card.hasTodayReward()),
    ({ data }) => PayMrg.ins.giveCardDailyReward(data!.id),
  ),
  habit(
    FeatureId.Carnival,
    () => CarnivalMrg.ins.getCarnivals().some(({ status }) => status === TaskState.Complete),
    () => CarnivalMrg.ins.receiveReward(),
  ),
  habit(
    FeatureId.Carnival,
    () => CarnivalMrg.ins.redDotState,
    () => CarnivalMrg.ins.receiveRoundReward(),
  ),
  habit(
    FeatureId.Coop,
    () => {
      const { nt, c } = TeamMrg.ins.token!;
      return nt < TimeMrg.serverTime && c < ConstantCfg.ins.getValue(Constant.CoopTokens, 3);
    },
    () => TeamMrg.ins.receiveToken(),
  ),
];
