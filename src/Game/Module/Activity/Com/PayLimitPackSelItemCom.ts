import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { CardCfg } from '../../../Config/CardCfg';
import type { PayLimitPackData } from '../../../Config/Item/PayLimitPackData';
import { PayLimitPackCfg } from '../../../Config/PayLimitPackCfg';
import { CardLookCom } from '../../Coms/Card/CardLookCom';

/** A hero who can be chosen, with the number of shards in the pack. */
export class PayLimitPackSelItemCom extends UIComponent {
  private readonly card = this.addCom(CardLookCom.create(this.node('card')));
  data: PayLimitPackData | null = null;

  setData(data: PayLimitPackData): void {
    this.data = data;
    this.card.setCard(CardCfg.ins.getDataByLevel(data.payItem[0][0]));
    const shards = PayLimitPackCfg.ins.getShards(data.quality);
    this.part(Label, 'card/txtCount').text = `+${shards}`;
  }
}
