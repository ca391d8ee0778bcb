import { InfoEvent } from '#core/Info/InfoEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { pulse } from '#engine/Motion/pulse';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';

/** The purse of a battle: it holds the player's sunlight, and shows how much there is. */
export class MoneyCom extends UIComponent {
  private _money = 0;
  private readonly label = this.part(Label, 'txtMoney');

  protected override onInit(): void {
    this.label.text = '0';
  }

  get money(): number {
    return this._money;
  }

  set money(value: number) {
    if (value === this._money) return;
    this._money = value;
    this.label.text = String(value);
    pulse(this.txtMoney, 1.5);
    this.emit(InfoEvent.MoneyChanged);
  }

  /** Where coins fly to. */
  get imgIcon(): Node {
    return this.node('imgIcon');
  }

  get txtMoney(): Node {
    return this.label.node;
  }
}
