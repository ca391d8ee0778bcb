import { Logger } from '#core/Base/Logger';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { CardCfg } from '../../../../Config/CardCfg';
import { CardLookCom } from '../../../Coms/Card/CardLookCom';

/** A hero in a pack, and how many of his shards. A tap tells about them. */
export class SalePackItemCom extends CardLookCom {
  private cardId = 0;

  setData([cardId, count]: readonly [number, number]): void {
    const card = CardCfg.ins.getDataByLevel(cardId);
    if (!card) Logger.warn(`>>>不存在Id：${cardId}卡牌`);
    this.cardId = card ? cardId : 0;
    this.part(Label, 'txtAmount').text = card ? `x${count}` : '';
    this.setCard(card);
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type !== TouchType.End || !this.enabled || !this.cardId) return;
    UIMrg.show('ItemPanel', this.cardId);
    SoundMrg.click();
    event.stopPropagation();
  }
}
