/*
 * Builds the right column of icons for tasks, mail, sign-in and online rewards. Each icon is made
 * by addIcon as the fields are set up, and onInit then follows the managers behind them. The
 * online reward has a redraw of its own because it also shows a time; the other three share one.
 */
import type { PanelName } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { Label } from '#engine/Widgets/Label';
import { FeatureId } from '../../../Config/Ids/FeatureId';
import { ActionOpenMrg } from '../../../Manager/ActionOpenMrg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { MailMrg } from '../../../Manager/MailMrg';
import { OnlineRewardMrg } from '../../../Manager/OnlineRewardMrg';
import { SignInMrg } from '../../../Manager/SignInMrg';
import { TaskMrg } from '../../../Manager/TaskMrg';
import { ScreenButtonCom } from './ScreenButtonCom';

/** What each day brings, at the right of the home screen. */
export class RightIconsCom extends UIComponent {
  private readonly btnTask = this.addIcon('btnTask', 'TaskPanel', FeatureId.Tasks);
  private readonly btnMail = this.addIcon('btnMail', 'MailPanel', FeatureId.Mail);
  private readonly btnSignIn = this.addIcon('btnSignIn', 'SignInPanel', FeatureId.SignIn);
  private readonly btnOnline = this.addIcon('btnOnline', 'OnlinePanel', FeatureId.OnlineRewards);
  private readonly txtTime = this.part(Label, 'btnOnline/txtTime');

  protected override onInit(): void {
    // Both events lead to the same method, because time and dot are read together from the
    // manager.
    this.follow(OnlineRewardMrg.ins, MrgEvent.OnlineRewardChange, this.showOnline);
    this.follow(OnlineRewardMrg.ins, MrgEvent.OnlineRewardStateChange, this.showOnline);
    this.follow(SignInMrg.ins, MrgEvent.SignInStateChange, this.showRedDots);
    this.follow(MailMrg.ins, MrgEvent.RedDotStateChange, this.showRedDots);
    this.follow(TaskMrg.ins, MrgEvent.RedDotStateChange, this.showRedDots);
  }

  /**
   * Unlike on the left, a feature is required here, so every icon of this column is registered
   * with ActionOpenMrg.
   */
  private addIcon(name: string, screen: PanelName, feature: FeatureId): ScreenButtonCom {
    const icon = this.addCom(ScreenButtonCom.create(this.node(name), screen));
    ActionOpenMrg.ins.register(feature, icon);
    return icon;
  }

  /**
   * Draws everything at each opening, without waiting for a manager to report a change.
   */
  protected override onShow(): void {
    this.showOnline();
    this.showRedDots();
  }

  private showOnline(): void {
    const { second, redDotState } = OnlineRewardMrg.ins;
    // The manager counts in seconds and the formatter is given milliseconds: 90 seconds go in as
    // 90000.
    this.txtTime.text = DateTimeUtils.formatCountdown(1000 * second, 3);
    this.btnOnline.setReddot(redDotState);
  }

  private showRedDots(): void {
    const tasks = TaskMrg.ins;
    // Daily and weekly tasks share one icon, so either is enough to light it. Guild and seven-day
    // tasks have their dots on other buttons.
    this.btnTask.setReddot(
      tasks.getRedDotState(TaskMrg.TYPE_DAILY) || tasks.getRedDotState(TaskMrg.TYPE_WEEK),
    );
    this.btnMail.setReddot(MailMrg.ins.redDotState);
    this.btnSignIn.setReddot(SignInMrg.ins.redDotState);
  }
}
