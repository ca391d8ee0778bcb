import type { PanelName } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { Label } from '#engine/Widgets/Label';
import { FeatureId } from '../../../Config/Ids/FeatureId';
import { ActionOpenMrg } from '../../../Manager/ActionOpenMrg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { MailMrg } from '../../../Manager/MailMrg';
import { OnlineRewardMrg } from '../../../Manager/OnlineRewardMrg';
import { TaskMrg } from '../../../Manager/TaskMrg';
import { ScreenButtonCom } from './ScreenButtonCom';

/** What each day brings, at the right of the home screen. */
export class RightIconsCom extends UIComponent {
  private readonly btnTask = this.addIcon('btnTask', 'TaskPanel', FeatureId.Tasks);
  private readonly btnMail = this.addIcon('btnMail', 'MailPanel', FeatureId.Mail);
  private readonly txtTime = this.part(Label, 'btnOnline/txtTime');

  protected override onInit(): void {
    this.addIcon('btnSignIn', 'SignInPanel', FeatureId.SignIn);
    this.addIcon('btnOnline', 'OnlinePanel', FeatureId.OnlineRewards);

    this.follow(OnlineRewardMrg.ins, MrgEvent.OnlineRewardChange, this.showOnlineTime);
    this.follow(MailMrg.ins, MrgEvent.RedDotStateChange, this.showRedDots);
    this.follow(TaskMrg.ins, MrgEvent.RedDotStateChange, this.showRedDots);
  }

  private addIcon(name: string, screen: PanelName, feature: FeatureId): ScreenButtonCom {
    const icon = this.addCom(ScreenButtonCom.create(this.node(name), screen));
    ActionOpenMrg.ins.register(feature, icon);
    return icon;
  }

  protected override onShow(): void {
    this.showOnlineTime();
    this.showRedDots();
  }

  private showOnlineTime(): void {
    this.txtTime.text = DateTimeUtils.formatCountdown(1000 * OnlineRewardMrg.ins.second, 3);
  }

  private showRedDots(): void {
    const tasks = TaskMrg.ins;
    this.btnTask.setReddot(
      tasks.getRedDotState(TaskMrg.TYPE_DAILY) || tasks.getRedDotState(TaskMrg.TYPE_WEEK),
    );
    this.btnMail.setReddot(MailMrg.ins.redDotState);
  }
}
