import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { StrongerCfg } from '../../Config/StrongerCfg';
import { StrongerCom } from './Com/StrongerCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    StrongerPanel: StrongerPanel;
  }
}

/** After a lost battle: where the player can grow. */
export class StrongerPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('StrongerView', 'Battle', UILayer.TopLayer1);

  private readonly hints = this.rows<StrongerCom>('root/scrollView/view/content/Item', StrongerCom);

  static {
    ClassUtils.register('StrongerPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/txtClose');
  }

  /** Features may have opened since it was shown last. */
  protected override onShow(): void {
    this.hints.fill(StrongerCfg.ins.getSortList());
  }
}
