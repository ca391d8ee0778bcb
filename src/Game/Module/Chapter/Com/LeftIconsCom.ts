/*
 * Builds the left column of icons and keeps its red dots, visibility and one countdown up to date.
 * Most icons are bound to a feature through ActionOpenMrg, while the limited pack and the sidebar
 * award are switched by conditions here. Events from four managers, and each opening, lead to the
 * same full redraw of the dots. That redraw also sets a single dot for the whole column.
 */
import { TimeMrg } from '#core/Manager/TimeMrg';
import type { PanelName } from '#core/Manager/UIMrg';
import { GameSDK } from '#core/Sdks/GameSDK';
import { SdkType } from '#core/Sdks/SdkType';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { Label } from '#engine/Widgets/Label';
import { ActivityType } from '../../../Config/Ids/ActivityType';
import { FeatureId } from '../../../Config/Ids/FeatureId';
import { ActionOpenMrg } from '../../../Manager/ActionOpenMrg';
import { ActivityMrg } from '../../../Manager/ActivityMrg';
import { CarnivalMrg } from '../../../Manager/CarnivalMrg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { PayMrg } from '../../../Manager/PayMrg';
import { TaskMrg } from '../../../Manager/TaskMrg';
import { WelfareMrg } from '../../../Manager/WelfareMrg';
import { ScreenButtonCom } from './ScreenButtonCom';
import { SidebarIconCom } from './SidebarIconCom';

/** Events and offers, at the left of the home screen. */
export class LeftIconsCom extends SidebarIconCom {
  private readonly btnFirstRecharge = this.addIcon(
    'btnFirstRecharge',
    'FirstRechargePanel',
    FeatureId.FirstRecharge,
  );
  private readonly btnDiscount = this.addIcon('btnDiscount', 'DiscountPanel', FeatureId.Discounts);
  private readonly btnWelfare = this.addIcon('btnWelfare', 'WelfarePanel', FeatureId.Welfare);
  private readonly btn7Day = this.addIcon('btn7Day', 'SevenDayGoalPanel', FeatureId.SevenDayGoals);
  private readonly btnCarnival = this.addIcon('btnCarnival', 'CarnivalPanel', FeatureId.Carnival);
  /**
   * Has no feature id, so showRedDots alone decides here whether it is visible.
   */
  private readonly btnXuangou = this.addIcon('btnXuangou', 'PayLimitPackPanel');
  private readonly txtTime = this.btnXuangou.getComponent(Label, 'imgIcon/txtTime')!;

  protected override onInit(): void {
    super.onInit();
    // The sidebar award is offered on one platform only, so the icon is switched once and needs no
    // field.
    this.addIcon('btnSidebar', 'SideBarAwardPanel').active = GameSDK.sdkType === SdkType.TikTo;
    // Carnival is registered twice, as a feature in addIcon and as an activity here.
    ActivityMrg.ins.register(this.btnCarnival, ActivityType.Carnival);

    this.follow(PayMrg.ins, MrgEvent.PayChange, this.showFirstRecharge);
    // A dot may come from any of these managers, and redrawing them all keeps the column's own dot
    // right as well.
    for (const manager of [PayMrg.ins, WelfareMrg.ins, TaskMrg.ins, CarnivalMrg.ins]) {
      this.follow(manager, MrgEvent.RedDotStateChange, this.showRedDots);
    }
  }

  /**
   * Creates the icon from a node in the scrolled content. Without a feature it is not registered,
   * and its visibility is left to the caller.
   */
  private addIcon(name: string, screen: PanelName, feature?: FeatureId): ScreenButtonCom {
    const icon = this.addCom(ScreenButtonCom.create(this.node(`scrollView/view/content/${name}`), screen));
    if (feature !== undefined) ActionOpenMrg.ins.register(feature, icon);
    return icon;
  }

  protected override onShow(): void {
    super.onShow();
    this.showFirstRecharge();
    this.showRedDots();
  }

  /** There is only one first time. */
  private showFirstRecharge(): void {
    // Asked again at each payment, so the icon's offer ends with the first completed one.
    this.btnFirstRecharge.isActivity = !PayMrg.ins.isFirstFinishPay();
  }

  private showRedDots(): void {
    // Zero means that there is no limited pack; onUpdate relies on the same rule.
    this.btnXuangou.active = PayMrg.ins.limitPackTime > 0;
    const dots: [icon: ScreenButtonCom, on: boolean][] = [
      [this.btnWelfare, WelfareMrg.ins.redDotState],
      [this.btnFirstRecharge, PayMrg.ins.firstReddot],
      [this.btnDiscount, PayMrg.ins.redDotState],
      [this.btn7Day, TaskMrg.ins.getRedDotState(TaskMrg.TYPE_7Day)],
      [this.btnCarnival, CarnivalMrg.ins.redDotState],
    ];
    for (const [icon, on] of dots) icon.setReddot(on);
    // The column's dot counts only icons that the player can see and use: a lit dot on a closed or
    // hidden icon does not raise it.
    this.setReddot(dots.some(([icon, on]) => on && icon.isOpen && icon.active));
  }

  protected override onUpdate(): void {
    const { limitPackTime } = PayMrg.ins;
    if (!this.btnXuangou.active || limitPackTime <= 0) return;
    // limitPackTime is the moment of the end, not a duration, so the server's time is taken off
    // it. With 5000 still to go the text shows 5000 converted; past the end it stays at zero
    // instead of going negative.
    this.txtTime.text = DateTimeUtils.convert3(Math.max(0, limitPackTime - TimeMrg.serverTime));
  }
}
