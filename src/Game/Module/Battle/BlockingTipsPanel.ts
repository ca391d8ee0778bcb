import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { RichText } from '#engine/Widgets/RichText';
import { GuideCfg } from '../../Config/GuideCfg';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    BlockingTipsPanel: BlockingTipsPanel;
  }
}

/** The guide with the text of this tip. */
const TIPS = 0;

/** Explains what monsters do when their way is barred. */
export class BlockingTipsPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('BlockingTipsView', 'Battle', UILayer.PopLayer);

  static {
    ClassUtils.register('BlockingTipsPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
  }

  protected override onLang(): void {
    const tips = GuideCfg.ins.getGuide(TIPS)?.[0].tips ?? '';
    this.part(RichText, 'root/msg/txtLabel').text = `<b>${tips}</b>`;
  }
}
