import type { NetItem } from '../Info/NetItem';

// The state of a role as the server tells it at login. Later replies and pushes bring the same records.

export interface PowerState {
  /** Stamina. */
  v: number;
  /** Purchases with diamonds, and by video, today. */
  bc: number;
  vc: number;
  /** When the next point comes back. */
  it: number;
}

/** The progress in one chapter type. */
export interface FbTypeState {
  t: number;
  /** The chapter that is open. */
  sid: number;
  /** The chapter cleared last. */
  pid: number;
  /** Free sweeps, and entries, used today. */
  sweep: number;
  times: number;
}

export interface FbState {
  tl: FbTypeState[];
  maxRound: number;
  /** Rounds whose box was taken. */
  raws: number[];
}

/** The row of the table chapterCorrection that is in force for a chapter. */
export interface ChapterCorrectionState {
  id: number;
  cid: number;
}

export interface CurrencyState {
  jade: number;
  /** Guild currency. */
  gcb: number;
  /** Exchange currency. */
  rp: number;
}

export interface CardState {
  id: number;
  lv: number;
  /** The battle slot, 0 for none. */
  slot: number;
}

export interface PetState {
  pid: number;
  lv: number;
  stage: number;
  slot: number;
}

export interface FabaoSlotState {
  slv: number;
  item?: NetItem;
}

export interface ArtifactState {
  aid: number;
  lv: number;
  stage: number;
}

export interface FormationState {
  fid: number;
  lv: number;
  stage: number;
}

export interface FashionState {
  /** The skin that is worn. */
  id: number;
  l: { id: number; lv: number }[];
}

/** How often something was bought. */
export interface Bought {
  id: number;
  c: number;
}

/** A good of the store. */
export interface ShopEntry extends Bought {
  /** When one that is used up can be had again. */
  time: number;
}

export interface ShopState {
  /** Refreshes used today. */
  rc: number;
  /** The goods of the day, the boxes, and the fixed goods. */
  t1: ShopEntry[];
  t2: ShopEntry[];
  t3: ShopEntry[];
}

export interface ActivityEntry {
  id: number;
  /** When it ends. */
  et: number;
}

export interface PayCardState {
  id: number;
  /** Above 0 once it was bought. */
  st: number;
  /** The day it is in, and the last one whose gift was taken. */
  cday: number;
  rday: number;
}

export interface FirstPayState {
  /** 0 not paid, 1 paid, 2 all days taken. */
  st: number;
  /** The days whose gifts were taken, and today's number. */
  days: number[];
  cday: number;
}

export interface BattlePassState {
  /** The season, which the weekly sign-in follows too. */
  group: number;
  lv: number;
  exp: number;
  /** Experience gained today. */
  texp: number;
  /** 1 once the advanced or the luxury track was bought. */
  pay1: number;
  pay2: number;
  /** Levels taken on the free, the advanced and the luxury track. */
  l1: number[];
  l2: number[];
  l3: number[];
}

export interface WeekSignState {
  day: number;
  pay: number;
  /** Days taken on the free and on the paid track. */
  l1: number[];
  l2: number[];
}

export interface FundState {
  pay: number;
  /** Chapters taken on the free and on the paid track. */
  l1: number[];
  l2: number[];
}

export interface PayState {
  /** When the limited pack ends; 0 for none. */
  limitPack: number;
  first: FirstPayState;
  /** Everything that was ever paid. */
  total: number;
  token: BattlePassState;
  week: WeekSignState;
  fund: FundState;
  salePack?: Bought[];
  /** Products whose bonus for the first purchase was given. */
  first_gold_ids: number[];
  card: PayCardState[];
}

export interface PatrolState {
  /** Quick patrols used today. */
  qc: number;
  /** When the rewards were collected last. */
  rt: number;
  chapter: number;
}

export interface TaskProgress {
  id: number;
  st: number;
  c: number;
}

export interface TaskActiveState {
  t: number;
  ac: number;
  ids: number[];
}

export interface TaskListState {
  tasks: TaskProgress[];
  al: TaskActiveState[];
  t4?: number;
}

/** The player's own part in a guild. */
export interface RoleGangState {
  gid: number;
  /** When the player left the last one. */
  qt: number;
  adCb: number;
  goldCb: number;
  sweep: number;
  bargain: number;
  buy: number;
  cheer: number;
}

export interface SignInState {
  /** When the last day was taken, 0 for never. */
  time: number;
  day: number;
  /** 1 taken, 2 taken once more for a video. */
  status: number;
}

export interface OnlineRewardState {
  /** Seconds online today. */
  second: number;
  ids: number[];
}

export interface TeamTokenState {
  c: number;
  nt: number;
}

export interface CarnivalProgress {
  /** 0 before the first. */
  round: number;
  /** Points in this round. */
  am: number;
  /** Goals whose reward was taken. */
  rwIds: number[];
  /** 1 once the reward for the whole round was taken. */
  roundRw: number;
}

export interface GreatGiftState {
  /** Packs of the day and of the week, and the ends of both. */
  dl: Bought[];
  wl: Bought[];
  ed: number;
  ew: number;
}

export interface DaySpecialState {
  dl: Bought[];
  ed: number;
}

export interface PayDayGiftState {
  /** The days reached in the two series. */
  day1: number;
  day2: number;
  /** Paid today. */
  am: number;
  ids: number[];
  expire: number;
}

export interface PayGiftState {
  /** Paid during the event. */
  am: number;
  ids: number[];
}

export interface ChapterGiftEntry {
  chapter: number;
  c: number;
}

export interface LotteryInfo {
  lt: number;
  lv: number;
  exp: number;
  /** Draws today by the way of paying. */
  tdc: Record<string, number>;
}

export interface LoginMoreData {
  currency: CurrencyState;
  artifact: ArtifactState[];
  formation: FormationState[];
  fashion: FashionState;
  signIn: SignInState;
  onlineReward: OnlineRewardState;
  teamToken: TeamTokenState;
  carnival: CarnivalProgress;
  greatGift: GreatGiftState;
  daySp: DaySpecialState;
  payDayGift: PayDayGiftState;
  payGift: PayGiftState;
  chapterGift: ChapterGiftEntry[];
  lottery: LotteryInfo[];
  funcShop: Bought[];
}

export interface LoginRespData {
  rid: number;
  account: string;
  channel: string;
  name: string;
  head: number;
  /** The server that is played on, and the one the role was made on. */
  si: number;
  rsi: number;
  createTime: number;
  /** Milliseconds online today. */
  onlineTime: number;
  power: PowerState;
  fb: FbState;
  /** Gold coins; `gold` are the diamonds. */
  money: number;
  gold: number;
  /** The king's level. */
  lv: number;
  bag: NetItem[];
  fabao: FabaoSlotState[];
  card: CardState[];
  pet: PetState[];
  shop: ShopState;
  activity: ActivityEntry[];
  pay: PayState;
  patrol: PatrolState;
  chapterC: ChapterCorrectionState[];
  task: TaskListState;
  gang: RoleGangState;
  cross: string;
  openTime: number;
  /** 1 when the role was made just now. */
  newbie: number;
  data: LoginMoreData;
}
