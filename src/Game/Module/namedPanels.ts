import type { UIPanel } from '#core/UI/UIPanel';

/**
 * What others expect of the panels that they open by name and that are still to come. Whoever writes one declares
 * its class in `Panels` and takes it out here.
 */
interface NamedPanels {
  // Goods and rewards
  RecruitShopPanel: UIPanel;
  WelfarePanel: UIPanel;
  PatrolPanel: UIPanel;
  OnlinePanel: UIPanel;
  SignInPanel: UIPanel;
  TaskPanel: UIPanel;
  CarnivalPanel: UIPanel;
  PayLimitPackPanel: UIPanel;
  SevenDayGoalPanel: UIPanel;
  SideBarAwardPanel: UIPanel;

  // Company
  ChatPanel: UIPanel<any>;
  MailPanel: UIPanel;
  GangPanel: UIPanel;
  GangListPanel: UIPanel;
  GangBargainPanel: UIPanel;
  GangBossPanel: UIPanel;
  GangContributePanel: UIPanel;
  GangShopPanel: UIPanel;
  GangTaskPanel: UIPanel;
  GangFindPanel: UIPanel;
  /** 1 for the flag of a guild to be founded, 2 for that of the player's own. */
  GangIconPanel: UIPanel<{ type: number; callback: ((icon: number) => void) | null; target: unknown }>;

  // Tutorial
  /** The guide's id. */
  GuidePanel: UIPanel<number>;
  WeakGuidePanel: UIPanel;
}

declare module '#core/Manager/UIMrg' {
  interface Panels extends NamedPanels {}
}
