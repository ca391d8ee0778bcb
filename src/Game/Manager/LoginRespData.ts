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

/** Something that is sold in limited numbers. */
export interface SoldState {
  id: number;
  c: number;
  time: number;
}

export interface ShopState {
  /** Refreshes used today. */
  rc: number;
  t1: SoldState[];
  t2: SoldState[];
  t3: SoldState[];
}

export interface ActivityState {
  id: number;
  /** When it ends. */
  et: number;
}

export interface PayCardState {
  id: number;
  st: number;
  cday: number;
  rday: number;
}

export interface PayFirstState {
  st: number;
  days: number[];
  cday: number;
}

export interface PayTokenState {
  group: number;
  lv: number;
  exp: number;
  texp: number;
  pay1: number;
  pay2: number;
  l1: number[];
  l2: number[];
  l3: number[];
}

export interface PayWeekState {
  day: number;
  pay: number;
  l1: number[];
  l2: number[];
}

export interface PayFundState {
  pay: number;
  l1: number[];
  l2: number[];
}

export interface PayState {
  limitPack: number;
  first: PayFirstState;
  total: number;
  token: PayTokenState;
  week: PayWeekState;
  fund: PayFundState;
  salePack: any[];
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

export interface TaskState {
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
  tasks: TaskState[];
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
  time: number;
  day: number;
  status: number;
}

export interface OnlineRewardState {
  second: number;
  ids: number[];
}

export interface TeamTokenState {
  c: number;
  nt: number;
}

export interface CarnivalState {
  round: number;
  am: number;
  rwIds: number[];
  roundRw: number;
}

export interface GreatGiftState {
  dl: any[];
  wl: any[];
  ed: number;
  ew: number;
}

export interface DaySpState {
  dl: any[];
  ed: number;
}

export interface PayDayGiftState {
  day1: number;
  day2: number;
  am: number;
  ids: number[];
  expire: number;
}

export interface PayGiftState {
  am: number;
  ids: number[];
}

export interface ChapterGiftState {
  chapter: number;
  c: number;
}

export interface LotteryState {
  lt: number;
  lv: number;
  exp: number;
  /** Draws today by the way of paying. */
  tdc: Record<string, number>;
}

export interface FuncShopState {
  id: number;
  c: number;
}

export interface LoginMoreData {
  currency: CurrencyState;
  artifact: ArtifactState[];
  formation: FormationState[];
  fashion: FashionState;
  signIn: SignInState;
  onlineReward: OnlineRewardState;
  teamToken: TeamTokenState;
  carnival: CarnivalState;
  greatGift: GreatGiftState;
  daySp: DaySpState;
  payDayGift: PayDayGiftState;
  payGift: PayGiftState;
  chapterGift: ChapterGiftState[];
  lottery: LotteryState[];
  funcShop: FuncShopState[];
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
  activity: ActivityState[];
  pay: PayState;
  patrol: PatrolState;
  chapterC: any[];
  task: TaskListState;
  gang: RoleGangState;
  cross: string;
  openTime: number;
  /** 1 when the role was made just now. */
  newbie: number;
  data: LoginMoreData;
}
