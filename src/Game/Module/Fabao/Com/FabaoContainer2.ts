import { UIComponent } from '#core/UI/UIComponent';
import { ItemType } from '../../../Config/Ids/ItemType';
import { BagMrg } from '../../../Manager/BagMrg';
import { ItemCom } from '../../Coms/Item/ItemCom';

/** The materials for equipment in the bag. */
export class FabaoContainer2 extends UIComponent {
  private readonly items = this.rows('view/content/ItemCom', ItemCom);

  protected override onInit(): void {
    this.followSettled(BagMrg.ins, BagMrg.BagChanged, this.upItems);
  }

  protected override onShow(): void {
    this.upItems();
  }

  private upItems(): void {
    this.items.fill(BagMrg.ins.getItemsByType(ItemType.FabaoItem).map(({ sid, count }) => [sid, count]));
  }
}
