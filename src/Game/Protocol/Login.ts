import type { LanguageEnum } from '#core/LanguageEnum';
import type { Command } from '#core/Net/Command';
import type { ActivityEntry, CarnivalProgress } from './Activity';
import type { CurrencyState, NetItem } from './Bag';
import type { ChapterCorrectionState, FbState } from './Battle';
import type { CardState } from './Card';
import type { RoleGangState } from './Gang';
import type { ArtifactState, FabaoSlotState, FashionState, FormationState } from './Hero';
import type { PatrolState } from './Patrol';
import type { PayState } from './Pay';
import type { PetState } from './Pet';
import type { PowerState } from './Role';
import type { OnlineRewardState, SignInState } from './SignIn';
import type { Bought, ChapterGiftEntry, LotteryInfo, ShopState } from './Store';
import type { TaskListState } from './Task';
import type { TeamTokenState } from './Team';
import type { DaySpecialState, GreatGiftState, PayDayGiftState, PayGiftState } from './Welfare';

/** Players on these channels get the test tools, and may use their commands. */
export const TEST_CHANNELS = ['test', 'test-v'];

/** The whole state of a role. Later replies and pushes bring the same records. */
export interface LoginRespData {
  rid: number;
  account: string;
  channel: string;
  name: string;
  head: number;
  /** The current server, and the one on which the role was created. */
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
  /** 1 if the role has just been created. */
  newbie: number;
  data: LoginMoreData;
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

declare module '#core/Net/Protocol' {
  interface Requests {
    /** With the data from the login centre, and the language for the name of a new player. */
    [Command.LoginReq]: { token: string; account: string; server_id: number; lang?: LanguageEnum };
  }

  interface Replies {
    [Command.LoginResp]: LoginRespData;
  }
}
