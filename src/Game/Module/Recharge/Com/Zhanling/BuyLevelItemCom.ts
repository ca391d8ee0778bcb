import { UIComponent } from '#core/UI/UIComponent';
import type { ItemAmount } from '../../../../Info/ItemAmount';
import { ItemCom } from '../../../Coms/Item/ItemCom';

/** What the bought levels bring on one track of the battle pass. */
export class BuyLevelItemCom extends UIComponent {
  private readonly items = this.rows('scrollView/view/content/ItemCom', ItemCom);

  /** The track has to be bought first. */
  setLock(isLocked: boolean): void {
    for (const cover of ['ndBlack', 'ndLock']) this.node(cover).active = isLocked;
  }

  addItem(items: ItemAmount): void {
    this.items.fill(items);
  }
}
