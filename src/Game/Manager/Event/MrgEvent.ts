import type { SkinInfo } from '../../Info/SkinInfo';
import type { ChatMessage } from '../../Protocol/Chat';
import type { FriendEntry } from '../../Protocol/Friend';
import type { GangJob } from '../../Protocol/Gang';
import type { PayState } from '../../Protocol/Pay';
import type { TeamRecruit } from '../../Protocol/Team';

/** The events of managers, for screens. */
export const MrgEvent = {
  TimesChange: 'MrgEvent_TimesChange',
  ActivityChange: 'MrgEvent_ActivityChange',
  PlayerNameChange: 'MrgEvent_PlayerNameChange',
  PlayerHeadChange: 'MrgEvent_PlayerHeadChange',
  RedDotStateChange: 'MrgEvent_RedDotStateChange',
  ChapterChange: 'MrgEvent_ChapterChange',
  DungeonChange: 'MrgEvent_DungeonChange',
  StoreChange: 'MrgEvent_StoreChange',
  ChapterGiftChange: 'MrgEvent_ChapterGiftChange',
  LotteryChange: 'MrgEvent_LotteryChange',
  HeroLevelChange: 'MrgEvent_HeroLevelChange',
  HeroSkinChange: 'MrgEvent_HeroSkinChange',
  HeroFabaoChange: 'MrgEvent_HeroFabaoChange',
  ArtifactLevelChange: 'MrgEvent_ArtifactLevelChange',
  FormationLevelChange: 'MrgEvent_FormationLevelChange',
  CardStateChange: 'MrgEvent_CardStateChange',
  PetStateChange: 'MrgEvent_PetStateChange',
  PatrolAwardChange: 'MrgEvent_PatrolAwardChange',
  PatrolTimeChange: 'MrgEvent_PatrolTimeChange',
  SignInStateChange: 'MrgEvent_SignInStateChange',
  OnlineRewardChange: 'MrgEvent_OnlineRewardChange',
  OnlineRewardStateChange: 'MrgEvent_OnlineRewardStateChange',
  MailChange: 'MrgEvent_MailChange',
  MailStateChange: 'MrgEvent_MailStateChange',
  ChatMessageChange: 'MrgEvent_ChatMessageChange',
  ChatPrivateChange: 'MrgEvent_ChatPrivateChange',
  PayChange: 'MrgEvent_PayChange',
  GreatGiftChange: 'MrgEvent_GreatGiftChange',
  DaySpecialOfferChange: 'MrgEvent_DaySpecialOfferChange',
  PayDayGiftChange: 'MrgEvent_PayDayGiftChange',
  PayGiftChange: 'MrgEvent_PayGiftChange',
  FriendChange: 'MrgEvent_FriendChange',
  FriendGiftChange: 'MrgEvent_FriendGiftChange',
  FriendApplyChange: 'MrgEvent_FriendApplyChange',
  BlacklistChange: 'MrgEvent_BlacklistChange',
  ReceiveFriendGiftTimeChange: 'MrgEvent_ReceiveFriendGiftTimeChange',
  TeamMemberChange: 'MrgEvent_TeamMemberChange',
  InvitationChange: 'MrgEvent_InvitationChange',
  RecruitChange: 'MrgEvent_RecruitChange',
  TeamDisband: 'MrgEvent_TeamDisband',
  JointTeam: 'MrgEvent_JointTeam',
  TeamTokenChange: 'MrgEvent_TeamTokenChange',
  GangCreate: 'MrgEvent_GangCreate',
  GangJoin: 'MrgEvent_GangJoin',
  GangMemberJoin: 'MrgEvent_GangMemberJoin',
  GangLeave: 'MrgEvent_GangLeave',
  GangInfoChange: 'MrgEvent_GangInfoChange',
  GangJobChange: 'MrgEvent_GangJobChange',
  GangIconChange: 'MrgEvent_GangIconChange',
  GangMemberChange: 'MrgEvent_GangMemberChange',
  GangNameChange: 'MrgEvent_GangNameChange',
  GangApplyChange: 'MrgEvent_GangApplyChange',
  GangMyApplyChange: 'MrgEvent_GangMyApplyChange',
  GangLogChange: 'MrgEvent_GangLogChange',
  BargainChange: 'MrgEvent_BargainChange',
  BargainTimeChange: 'MrgEvent_BargainTimeChange',
  GangBossInfoChange: 'MrgEvent_GangBossInfoChange',
  GangBossBoxChange: 'MrgEvent_GangBossBoxChange',
  GangRankChange: 'MrgEvent_GangRankChange',
  TaskInfoChange: 'MrgEvent_TaskInfoChange',
  TaskAwardChange: 'MrgEvent_TaskStateChange',
} as const;

declare module '#core/Base/AbsObject' {
  interface ObjectEvents {
    /** The dressed skin. */
    [MrgEvent.HeroSkinChange]: [skin: SkinInfo | null];
    [MrgEvent.ChatMessageChange]: [message: ChatMessage];
    /** Nothing when the player's message to an offline role was not stored. */
    [MrgEvent.ChatPrivateChange]: [message?: ChatMessage];
    /** The reply. */
    [MrgEvent.PayChange]: [body: { pay: PayState } | Partial<PayState>];
    /** The received entries. */
    [MrgEvent.FriendApplyChange]: [entries: FriendEntry[]];
    [MrgEvent.BlacklistChange]: [entries: FriendEntry[]];
    [MrgEvent.InvitationChange]: [invitation: TeamRecruit];
    [MrgEvent.RecruitChange]: [recruit: TeamRecruit];
    [MrgEvent.TeamDisband]: [why: string];
    /** The player's new job. */
    [MrgEvent.GangJobChange]: [job: GangJob];
    /** Milliseconds left to the next guild day. */
    [MrgEvent.BargainTimeChange]: [time: number];
  }
}
