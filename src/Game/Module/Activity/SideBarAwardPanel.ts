import { InfoEvent } from '#core/Info/InfoEvent';
import { GameSDK } from '#core/Sdks/GameSDK';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Label } from '#engine/Widgets/Label';
import { ConstantCfg } from '../../Config/ConstantCfg';
import { Constant } from '../../Config/Ids/Constant';
import { PlayerMrg } from '../../Manager/PlayerMrg';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    SideBarAwardPanel: SideBarAwardPanel;
  }
}

/** How to open the game from the host's side bar, and what the first time brings. */
export class SideBarAwardPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('SideBarAwardView', 'Activity', UILayer.PopLayer);

  static {
    ClassUtils.register('SideBarAwardPanel', this);
  }

  protected override onInit(): void {
    const [, count] = ConstantCfg.ins.getValues(Constant.SidebarAward)!;
    this.part(Label, 'root/layout/diamond/txtCount').text = `x${count}`;
    this.closeBy('root/btnClose');
    this.onClick('root/btnReceive', () => GameSDK.sidebar());
    this.follow(PlayerMrg.ins, InfoEvent.CountChanged, this.upState);
  }

  protected override onShow(): void {
    this.upState();
  }

  private upState(): void {
    const isLeft = PlayerMrg.ins.sidebarCount > 0;
    this.node('root/btnReceive').active = isLeft;
    this.node('root/txtReceive').active = !isLeft;
  }
}
