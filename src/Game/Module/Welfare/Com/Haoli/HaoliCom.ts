/*
 * Lists the gifts for the total recharged and marks which are taken. The rows are filled once from
 * the config, and later changes touch just their stages. Becoming active asks WelfareMrg for a
 * refresh, and PayGiftChange brings the state to the rows.
 */
import { UIComponent } from '#core/UI/UIComponent';
import { FeatureId } from '../../../../Config/Ids/FeatureId';
import { PayGiftCfg } from '../../../../Config/PayGiftCfg';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { WelfareMrg } from '../../../../Manager/WelfareMrg';
import { RulesCom } from '../../../Coms/Button/RulesCom';
import { HaoliItemCom } from './HaoliItemCom';

/** The gifts for all that is recharged. */
export class HaoliCom extends UIComponent {
  private readonly gifts = this.rows('scrollView/view/content/Item', HaoliItemCom);

  protected override onInit(): void {
    this.addCom(RulesCom.create(this.node('title1/layout/btnDetails'), '累充规则', FeatureId.TotalRecharge));
    this.gifts.fill(PayGiftCfg.ins.list);
    this.follow(WelfareMrg.ins, MrgEvent.PayGiftChange, this.onPayGiftChange);
  }

  protected override onShow(): void {
    this.onPayGiftChange();
  }

  protected override onActive(isActive: boolean): void {
    if (isActive) WelfareMrg.ins.refreshPayGift();
  }

  private onPayGiftChange(): void {
    const { payGift } = WelfareMrg.ins;
    // Until the state is there, the rows keep the look they were filled with.
    if (!payGift) return;
    const { am: progress, ids } = payGift;
    // All rows get the same total as progress, since each gift is measured against the whole sum;
    // isTaken differs by id.
    for (const gift of this.gifts.items) gift.setStage({ progress, isTaken: ids.includes(gift.data.id) });
  }
}
