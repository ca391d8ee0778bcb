import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import type { ItemAmount } from '../../../Info/ItemAmount';
import { BagMrg } from '../../../Manager/BagMrg';
import { ExpendItemCom } from './ExpendItemCom';

/** What something costs, beside what the player has. Tells by `Changed` when the whole price can or cannot be paid. */
export class ExpendsCom extends UIComponent {
  private readonly costs = this.rows('ExpendItem', ExpendItemCom);
  private price: ItemAmount = [];
  private _qualified: boolean | null = null;

  /** Whether everything can be paid. */
  get qualified(): boolean {
    return this._qualified ?? false;
  }

  /** Whether the player can pay; if not, he is told what is short. */
  pay(): boolean {
    return BagMrg.ins.checkUseItems(this.price);
  }

  setData(costs: ItemAmount): void {
    this.price = costs;
    this.costs.setCount(costs.length).forEach((item, index) => {
      item.on(BagMrg.BagChanged, this.check, this);
      item.setData(costs[index][0], costs[index][1]);
    });
    // Without a price there is no line that would do this.
    this.check();
    ComUtils.allLayoutUpdate(this.view);
  }

  private check(): void {
    const isMet = this.costs.items.every(item => item.isMet);
    if (isMet === this._qualified) return;
    this._qualified = isMet;
    this.emit(UIEvent.Changed);
  }
}
