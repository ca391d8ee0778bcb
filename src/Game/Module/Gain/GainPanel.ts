import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { stopTweens, tween } from '#engine/Motion/Tween';
import { ScrollView } from '#engine/Widgets/ScrollView';
import type { ItemEntry } from '../../Info/ItemAmount';
import { ItemContainer } from '../Coms/Item/ItemContainer';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GainPanel: GainPanel;
  }
}

/** A longer list scrolls. */
const MOST_HEIGHT = 280;
/** Seconds that each item takes to come. */
const STEP_TIME = 0.1;

/** What the player has just received. The items come one after the other. */
export class GainPanel extends UIPopupPanel<readonly ItemEntry[]> {
  static override readonly RES = new UIViewRes('GainView', 'Gain', UILayer.TopLayer2);

  private readonly txtTips = this.node('txtTips');
  private readonly scrollView = this.part(ScrollView, 'root/scrollView');
  private readonly container = this.addCom(
    ItemContainer.create(this.node('root/scrollView/view/content/container'), STEP_TIME),
  );

  static {
    ClassUtils.register('GainPanel', this);
  }

  protected override onShow(): void {
    const items = this.getData() ?? [];
    this.container.setData(items);
    this.scrollView.node.height = Math.min(MOST_HEIGHT, this.container.view.height);
    stopTweens(this.txtTips);
    this.txtTips.opacity = 0;
    tween(this.txtTips)
      .delay(STEP_TIME * items.length)
      .to(0.5, { opacity: 255 })
      .start();
  }

  protected override onClose(): void {
    this.scrollView.scrollToTop();
    this.container.removeComs();
  }
}
