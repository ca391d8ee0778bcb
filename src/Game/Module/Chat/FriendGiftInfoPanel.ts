import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import type { ItemData } from '../../Config/Item/ItemData';
import { ItemPanel } from '../Item/ItemPanel';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    FriendGiftInfoPanel: FriendGiftInfoPanel;
  }
}

/** What friends give each other. */
export class FriendGiftInfoPanel extends ItemPanel {
  static override readonly RES = new UIViewRes('FriendGiftInfoView', 'Chat', UILayer.ItemInfoLayer);

  static {
    ClassUtils.register('FriendGiftInfoPanel', this);
  }

  static override show(item: ItemData | number): void {
    UIMrg.show(FriendGiftInfoPanel, item);
  }
}
