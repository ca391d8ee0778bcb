import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { CardCfg } from '../../../Config/CardCfg';
import type { PayLimitPackData } from '../../../Config/Item/PayLimitPackData';
import { PayLimitPackCfg } from '../../../Config/PayLimitPackCfg';
import { QualityCfg } from '../../../Config/QualityCfg';
import { CardLookCom } from '../../Coms/Card/CardLookCom';

/** The slot for one quality in the pack, with the hero that the player has chosen for it. */
export class PayLimitPackItemCom extends UIComponent {
  private readonly card = this.addCom(CardLookCom.create(this.node('item/card')));
  private _quality = 0;
  private _data: PayLimitPackData | null = null;

  protected override onLang(): void {
    if (this._quality) this.showQuality();
  }

  get quality(): number {
    return this._quality;
  }

  set quality(quality: number) {
    this._quality = quality;
    const shards = PayLimitPackCfg.ins.getShards(quality);
    this.part(Label, 'item/txtCount').text = `+${shards}`;
    ResMrg.loadSprite(this.part(Sprite, 'item/empty'), `Atlas/Recharge/pay_limit_pack_${quality}`);
    this.showQuality();
    this.showCard();
  }

  get data(): PayLimitPackData | null {
    return this._data;
  }

  set data(data: PayLimitPackData | null) {
    if (data === this._data) return;
    this._data = data;
    this.showCard();
    this.emit(UIEvent.DataChanged, this);
  }

  private showQuality(): void {
    const { langEquipQualityId, cardQuality, cardColor } = QualityCfg.ins.getData(this._quality)!;
    const txtQuality = this.part(Label, 'item/txtQuality');
    txtQuality.text = LangCfg.ins.getConfContent(langEquipQualityId, cardQuality);
    txtQuality.node.color = cardColor[1];
  }

  private showCard(): void {
    this.node('item/empty').active = this._data === null;
    this.card.active = this._data !== null;
    if (this._data) this.card.setCard(CardCfg.ins.getDataByLevel(this._data.payItem[0][0]));
  }
}
