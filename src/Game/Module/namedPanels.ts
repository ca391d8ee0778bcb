import type { UIPanel } from '#core/UI/UIPanel';
import type { ChapterData } from '../Config/Item/ChapterData';
import type { ItemData } from '../Config/Item/ItemData';
import type { BattleUnit } from '../Info/BattleUnit';
import type { UpgradeType } from './Tips/UpgradeType';

/**
 * What others expect of the panels that they open by name. A panel that is written declares its own class in
 * `Panels`; the compiler then holds it to what stands here.
 */
interface NamedPanels {
  // The tabs of the main screen
  MainPanel: UIPanel;
  ChapterPanel: UIPanel;
  HeroPanel: UIPanel;
  CardPanel: UIPanel;
  PetPanel: UIPanel;
  StorePanel: UIPanel & { scrollToTop(): void; scrollToDay(): void; scrollToGold(): void };

  // Battle and its places
  BattlePanel: UIPanel<any> & { getSelfHero(): BattleUnit | null; getEnemyHero(): BattleUnit | null };
  BattleResultPanel: UIPanel<any>;
  PausePanel: UIPanel<any>;
  StrongerPanel: UIPanel;
  DungeonsPanel: UIPanel;
  /** All chapters of one dungeon; without them the dungeon shown last. */
  DungeonInfoPanel: UIPanel<readonly ChapterData[]>;
  JointPanel: UIPanel;
  /** A chapter to make a team for; without one the team that the player is in. */
  MatchingPanel: UIPanel<ChapterData>;
  ArenaPanel: UIPanel;

  // Growth
  CardInfoPanel: UIPanel<any>;
  ShenBingPanel: UIPanel;
  ZhenFaPanel: UIPanel;
  /** The tab: 0 bag, 1 intensify, 2 refine. */
  FabaoPanel: UIPanel<number>;
  UpgradeSucceed: UIPanel<UpgradeType>;

  // Goods and rewards
  /** Items, with or without a count. */
  GainPanel: UIPanel<readonly (number | readonly number[])[]>;
  /** An item, by its id or its row. */
  ItemPanel: UIPanel<number | ItemData>;
  BuyVitPanel: UIPanel;
  StoreRecruitPanel: UIPanel<any>;
  /** The page to begin with. */
  DiscountPanel: UIPanel<number>;
  BuyLevelPanel: UIPanel;
  FirstRechargePanel: UIPanel;
  WelfarePanel: UIPanel;
  PatrolPanel: UIPanel;
  OnlinePanel: UIPanel;
  SignInPanel: UIPanel;
  TaskPanel: UIPanel;

  // Company
  ChatPanel: UIPanel<any>;
  MailPanel: UIPanel;
  GangPanel: UIPanel;
  GangBargainPanel: UIPanel;
  GangBossPanel: UIPanel;
  GangContributePanel: UIPanel;
  GangShopPanel: UIPanel;

  // Tutorial
  /** The guide's id. */
  GuidePanel: UIPanel<number>;
  WeakGuidePanel: UIPanel;
}

declare module '#core/Manager/UIMrg' {
  interface Panels extends NamedPanels {}
}
