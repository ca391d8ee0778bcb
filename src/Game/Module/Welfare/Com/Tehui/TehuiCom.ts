/*
 * Lists the configured offers of the day and keeps their purchase counts current. The rows are
 * filled once at initialization; afterwards only the counts are passed on, when the component is
 * shown and when the manager reports a change.
 */
import { UIComponent } from '#core/UI/UIComponent';
import { DaySpecialOfferCfg } from '../../../../Config/DaySpecialOfferCfg';
import { FeatureId } from '../../../../Config/Ids/FeatureId';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { WelfareMrg } from '../../../../Manager/WelfareMrg';
import { RulesCom } from '../../../Coms/Button/RulesCom';
import { TimeLeftCom } from '../../../Coms/TimeLeftCom';
import { TehuiItemCom } from './TehuiItemCom';

/** The offers of the day. */
export class TehuiCom extends UIComponent {
  private readonly offers = this.rows('scrollView/view/content/Item', TehuiItemCom);

  protected override onInit(): void {
    // The end time is passed as a function, so it can be read after the offer data arrives; until
    // then it yields undefined.
    this.addCom(TimeLeftCom.create(this.node('title1/timeLeft'), () => WelfareMrg.ins.daySpecialOffer?.ed));
    this.addCom(
      RulesCom.create(this.node('title1/layout/btnDetails'), '每日特惠规则', FeatureId.DailyOffers),
    );
    // The rows need their data before any count is passed, since onOfferChange looks counts up by
    // each row's offer id.
    this.offers.fill(DaySpecialOfferCfg.ins.list);
    this.follow(WelfareMrg.ins, MrgEvent.DaySpecialOfferChange, this.onOfferChange);
  }

  protected override onShow(): void {
    this.onOfferChange();
  }

  protected override onActive(isActive: boolean): void {
    if (isActive) WelfareMrg.ins.refreshDaySpecialOffer();
  }

  private onOfferChange(): void {
    for (const offer of this.offers.items)
      offer.setBuyTimes(WelfareMrg.ins.getDaySpecialTimes(offer.data.id));
  }
}
