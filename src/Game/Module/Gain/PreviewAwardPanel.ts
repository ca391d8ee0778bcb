import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import type { ItemEntry } from '../../Info/ItemAmount';
import { ItemContainer } from '../Coms/Item/ItemContainer';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    PreviewAwardPanel: PreviewAwardPanel;
  }
}

/** The frame around the items, both sides together. */
const FRAME = 60;

/** What the player could receive. */
export class PreviewAwardPanel extends UIPanel<readonly ItemEntry[]> {
  static override readonly RES = new UIViewRes('PreviewAwardView', 'Gain', UILayer.PopLayer);

  private readonly root = this.node('root');
  private readonly container = this.addCom(ItemContainer.create(this.node('root/container')));

  static {
    ClassUtils.register('PreviewAwardPanel', this);
  }

  protected override onShow(): void {
    const items = this.getData() ?? [];
    this.root.width = this.container.ItemNode.width * items.length + FRAME;
    this.container.setData(items);
  }

  /** A touch beside the items closes the preview and goes on to what lies beneath. */
  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type === TouchType.Start) {
      const isInside = this.root.worldBox().contains(event.location);
      ComUtils.setSwallowTouches(this.view, isInside);
      if (!isInside) UIMrg.close(this);
    } else if (event.type === TouchType.End) {
      if (!this.container.view.worldBox().contains(event.location)) UIMrg.close(this);
    }
  }
}
