import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Color } from '#engine/Math/Color';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ItemCfg } from '../../../../Config/ItemCfg';
import type { ItemAmount } from '../../../../Info/ItemAmount';
import { BagMrg } from '../../../../Manager/BagMrg';
import { SHORT } from '../../../Coms/Currency/amountColors';

/** The price on a button that draws heroes: the tickets that the player has, and those that are needed. */
export class TicketPriceCom extends UIComponent {
  private readonly txtCount = this.part(Label, 'Background/layout/txtCount');
  private readonly imgIcon = this.getComponent(Sprite, 'Background/layout/imgIcon');
  private price: ItemAmount = [];

  protected override onInit(): void {
    this.follow(BagMrg.ins, BagMrg.BagChanged, this.showCount);
  }

  protected override onShow(): void {
    this.showCount();
  }

  setData(price: ItemAmount): void {
    this.price = price;
    ResMrg.loadSprite(this.imgIcon, ItemCfg.ins.getIconById(price[0][0]));
    this.showCount();
  }

  private showCount(): void {
    if (this.price.length === 0) return;
    const [[ticket, needed]] = this.price;
    const owned = BagMrg.ins.getCount(ticket);
    this.txtCount.text = `${owned}/${needed}`;
    this.txtCount.node.color = owned < needed ? SHORT : Color.WHITE;
  }
}
