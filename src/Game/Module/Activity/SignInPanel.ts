import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { SignInCfg } from '../../Config/SignInCfg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { SignInMrg } from '../../Manager/SignInMrg';
import { SignInCom } from './Com/SignInCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    SignInPanel: SignInPanel;
  }
}

/** Seven days, each with a reward for coming by, and another one for a video. */
export class SignInPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('SignInView', 'Activity', UILayer.PopLayer);

  private readonly days = this.rows('root/layout/ItemComView', SignInCom);

  static {
    ClassUtils.register('SignInPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.days.fill(SignInCfg.ins.list);
    this.follow(SignInMrg.ins, MrgEvent.SignInStateChange, this.upState);
  }

  protected override onShow(): void {
    this.upState();
  }

  private upState(): void {
    const info = SignInMrg.ins.getSignInfo();
    for (const day of this.days.items) day.setState(info);
  }
}
