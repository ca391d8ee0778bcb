import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ArenaRecordPanel: ArenaRecordPanel;
  }
}

/** The player's past fights. Nobody writes them down yet. */
export class ArenaRecordPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('ArenaRecordView', 'Arena', UILayer.TopLayer);

  static {
    ClassUtils.register('ArenaRecordPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.node('root/scrollView/view/content/Item').destroy();
  }
}
