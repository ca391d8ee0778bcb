import { TimeMrg } from '#core/Manager/TimeMrg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { ActivityType } from '#game/Config/Ids/ActivityType';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { Constant } from '#game/Config/Ids/Constant';
import { ItemType } from '#game/Config/Ids/ItemType';
import type { ItemInfo } from '#game/Info/ItemInfo';
import type { StoreInfo } from '#game/Info/StoreInfo';
import { ActivityMrg } from '#game/Manager/ActivityMrg';
import { BagMrg } from '#game/Manager/BagMrg';
import { CardMrg } from '#game/Manager/CardMrg';
import { CarnivalMrg } from '#game/Manager/CarnivalMrg';
import { ChapterCorrectionMrg } from '#game/Manager/ChapterCorrectionMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import { HeroMrg } from '#game/Manager/HeroMrg';
import { LoginMrg } from '#game/Manager/LoginMrg';
import { OnlineRewardMrg } from '#game/Manager/OnlineRewardMrg';
import { PatrolMrg } from '#game/Manager/PatrolMrg';
import { PayMrg } from '#game/Manager/PayMrg';
import { PetMrg } from '#game/Manager/PetMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { PrivilegeMrg } from '#game/Manager/PrivilegeMrg';
import { SignInMrg } from '#game/Manager/SignInMrg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import { TaskMrg } from '#game/Manager/TaskMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { WelfareMrg } from '#game/Manager/WelfareMrg';
import type { NetItem } from '#game/Protocol/Bag';
import type { FbTypeState } from '#game/Protocol/Battle';
import type { LoginMoreData, LoginRespData } from '#game/Protocol/Login';
import type { PayState } from '#game/Protocol/Pay';
import type { PowerState } from '#game/Protocol/Role';
import type { ShopEntry, ShopState } from '#game/Protocol/Store';
import type { TaskListState } from '#game/Protocol/Task';

/** How many seconds the two sides may differ, since both count them. */
const LENIENCY = 3;

/**
 * The managers' data in the form of a login reply. Values that no manager keeps are taken from `told`, the server's
 * reply, so that they always agree.
 */
export function heldReply(told: LoginRespData): Omit<LoginRespData, 'newbie'> {
  const { account, onlineTime } = told;
  const player = PlayerMrg.ins;
  return {
    account,
    onlineTime,
    rid: player.rid,
    channel: player.channel,
    name: player.name,
    head: player.head,
    si: player.serverId,
    rsi: player.realServerId,
    createTime: player.createTime,
    cross: LoginMrg.ins.getCrossName(),
    openTime: LoginMrg.ins.serverOpenTime,
    power: heldPower(),
    fb: {
      tl: told.fb.tl.map(heldProgress),
      maxRound: player.maxRound?.id ?? 0,
      raws: [...player['takenBoxes']],
    },
    chapterC: [...ChapterCorrectionMrg.ins['corrections']].map(([cid, { id }]) => ({ id, cid })),
    money: BagMrg.ins.getCount(BagMrg.GOLD),
    gold: BagMrg.ins.getCount(BagMrg.DIAMOND),
    bag: BagMrg.ins['items'].filter(({ type }) => type !== ItemType.Currency).map(netItem),
    lv: HeroMrg.ins.level.id,
    fabao: HeroMrg.ins.fabaos.map(({ level, fabao }) => ({
      slv: level,
      item: fabao ? netItem(fabao) : undefined,
    })),
    card: heldCards(told),
    pet: PetMrg.ins.pets.map(({ petId, level, stage, slot }) => ({
      pid: petId,
      lv: level,
      stage: stage?.stage ?? 0,
      slot,
    })),
    shop: heldShop(),
    activity: [ActivityType.BattlePass, ActivityType.WeekSignin, ActivityType.Carnival].flatMap(
      type => ActivityMrg.ins.getActivityInfo(type) ?? [],
    ),
    pay: heldPayments(told.pay),
    patrol: {
      qc: PatrolMrg.ins['quickUsed'],
      rt: near(PatrolMrg.ins['collectedAt'], told.patrol.rt, LENIENCY * 1000),
      chapter: PatrolMrg.ins['chapter']!.id,
    },
    task: heldTasks(told.task),
    gang: { ...GangMrg.ins['state'], gid: GangMrg.ins.id },
    data: heldMore(told.data),
  };
}

function netItem({ id, sid, count, bagType, position, ext }: ItemInfo): NetItem {
  return { id, sid, c: count, t: bagType, p: position, ...(ext && { ext }) };
}

function heldPower(): PowerState {
  const { power, moneyBuyPowerCount, adBuyPowerCount, powerRecoverTime } = PlayerMrg.ins;
  return {
    v: power,
    bc: ConstantCfg.ins.getValue(Constant.PowerForDiamonds) - moneyBuyPowerCount,
    vc: ConstantCfg.ins.getValue(Constant.PowerForVideos) - adBuyPowerCount,
    it: powerRecoverTime,
  };
}

/** Of the main story and of co-op the client keeps no more than the open chapter. */
function heldProgress(told: FbTypeState): FbTypeState {
  const player = PlayerMrg.ins;
  const { t } = told;
  if (t === ChapterType.Main) return { ...told, sid: player.chapter.id };
  if (t === ChapterType.Coop) return { ...told, sid: player.curTeamFbId };
  return {
    t,
    // The parts of a dungeon follow each other, as their ids do.
    sid: t * 1000 + player.getDungeonPart(t),
    pid: player.getDungeonPass(t),
    sweep: player.getDungeonSweep(t),
    times: player.getDungeonTimes(t),
  };
}

/** In the order of the told ones; those that the server does not know come last. */
function heldCards({ card: told }: LoginRespData) {
  const { items, slots } = CardMrg.ins;
  const order = told.map(({ id }) => id);
  const place = (id: number) => (order.includes(id) ? order.indexOf(id) : order.length);
  return items
    .filter(({ own }) => own)
    .map(card => ({ id: card.cardId, lv: card.level, slot: slots.findIndex(slot => slot.card === card) + 1 }))
    .sort((a, b) => place(a.id) - place(b.id));
}

function heldShop(): ShopState {
  const { refreshCount, type1, type2, type3 } = StoreMrg.ins;
  const refreshes =
    ConstantCfg.ins.getValue(Constant.StoreRefreshes) + PrivilegeMrg.ins.getDailyShopRefreshTimes();
  return {
    rc: refreshes - refreshCount,
    t1: type1.map(shopEntry),
    t2: type2.map(shopEntry),
    t3: type3.map(shopEntry),
  };
}

function shopEntry({ id, limitNum, free, count, time }: StoreInfo): ShopEntry {
  return { id, c: limitNum + free - count, time };
}

function heldPayments({ limitPack }: PayState): PayState {
  const pay = PayMrg.ins;
  const { total, first_gold_ids } = pay['state']!;
  return {
    total,
    first_gold_ids,
    // An offer that has ended is as good as none.
    limitPack: pay.limitPackTime > 0 || limitPack > TimeMrg.serverTime ? pay.limitPackTime : limitPack,
    first: pay.firstPay!,
    token: pay.token!,
    week: pay.week!,
    fund: pay.fund!,
    salePack: [...pay.salePack!],
    card: pay.getCardList().map(card => ({ id: card.data!.id, ...card['state']! })),
  };
}

function heldTasks({ t4 }: TaskListState): TaskListState {
  const tasks = TaskMrg.ins;
  return {
    tasks: [...tasks['tasks'].values()].map(({ id, status, count }) => ({ id, st: status, c: count })),
    al: [...tasks['actives'].values()].map(({ type, active, awardIds }) => ({
      t: type,
      ac: active,
      ids: [...awardIds],
    })),
    // The goals of the first days end for the client with its next login.
    t4: tasks.has7DayTask ? t4 : 1,
  };
}

function heldMore(told: LoginMoreData): LoginMoreData {
  const { artifact, formation, skins, skin } = HeroMrg.ins;
  const store = StoreMrg.ins;
  const welfare = WelfareMrg.ins;
  const { second, rewardedIds } = OnlineRewardMrg.ins.getOnlineInfo();
  return {
    currency: {
      jade: BagMrg.ins.getCount(BagMrg.JADE),
      gcb: BagMrg.ins.getCount(BagMrg.GCB),
      rp: BagMrg.ins.getCount(BagMrg.RP),
    },
    artifact: artifact.map(({ id, level, stage }) => ({
      aid: id,
      lv: level.level,
      stage: stage?.stage ?? 0,
    })),
    formation: formation.map(({ id, level, stage }) => ({
      fid: id,
      lv: level.level,
      stage: stage?.stage ?? 0,
    })),
    fashion: {
      id: skin!.fashionId,
      l: skins
        .filter(({ isActive }) => isActive)
        .map(({ fashionId, level }) => ({ id: fashionId, lv: level })),
    },
    signIn: SignInMrg.ins['state'],
    onlineReward: { second: near(second, told.onlineReward.second, LENIENCY), ids: [...rewardedIds] },
    teamToken: TeamMrg.ins.token!,
    carnival: CarnivalMrg.ins.data!,
    greatGift: welfare.greatGift!,
    daySp: welfare.daySpecialOffer!,
    payDayGift: welfare.payDayGift!,
    payGift: welfare.payGift!,
    chapterGift: [...store['chapterGifts']],
    lottery: [...store.lottery],
    funcShop: [1, 2, 3].flatMap(shop =>
      store.getFuncShopDatas(shop)!.map(({ id, buyTimes }) => ({ id, c: buyTimes })),
    ),
  };
}

/** The told time, if the held one is close enough to it. */
function near(held: number, told: number, leniency: number): number {
  return Math.abs(held - told) <= leniency ? told : held;
}
