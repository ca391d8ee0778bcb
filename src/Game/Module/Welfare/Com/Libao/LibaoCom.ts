/*
 * Lists the packs of the chosen period with the number of times each was bought. A tab choice sets
 * the period, which decides both the packs listed and the end that the countdown reads. Refilling
 * the rows is followed by applying the counts, and a GreatGiftChange event applies the counts
 * alone.
 */
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { GreatGiftCfg } from '../../../../Config/GreatGiftCfg';
import { GiftPeriod } from '../../../../Config/Ids/GiftPeriod';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { WelfareMrg } from '../../../../Manager/WelfareMrg';
import { TabsCom } from '../../../Coms/Button/TabsCom';
import { TimeLeftCom } from '../../../Coms/TimeLeftCom';
import { LibaoItemCom } from './LibaoItemCom';

/** The periods in the order of their tabs. */
const PERIODS = [GiftPeriod.Day, GiftPeriod.Week];

/** Gift packs of the day and of the week. */
export class LibaoCom extends UIComponent {
  private readonly packs = this.rows('scrollView/view/content/Item', LibaoItemCom);
  private readonly tabs = this.addCom(
    TabsCom.create(this.node('layout'), 'LibaoCom', { others: ['#BFA48F'], selected: ['#99582D'] }),
  );
  private period = GiftPeriod.Day;

  protected override onInit(): void {
    this.addCom(TimeLeftCom.create(this.node('title1/timeLeft'), () => this.end));
    // The listener has to be there before the first selection, which then sets the period and
    // fills the rows.
    this.tabs.on(UIEvent.Selected, this.onSelectedHandler, this);
    this.tabs.select(0);
    this.follow(WelfareMrg.ins, MrgEvent.GreatGiftChange, this.onGreatGiftChange);
    this.follow(WelfareMrg.ins, MrgEvent.RedDotStateChange, this.onReddotHandler);
  }

  protected override onShow(): void {
    this.refresh();
    this.onReddotHandler();
  }

  protected override onActive(isActive: boolean): void {
    if (isActive) WelfareMrg.ins.refreshGreatGif();
  }

  private get end(): number | undefined {
    const { greatGift } = WelfareMrg.ins;
    // Follows the chosen tab: ed for the day, ew for the week, and undefined while greatGift isn't
    // there.
    return this.period === GiftPeriod.Day ? greatGift?.ed : greatGift?.ew;
  }

  private onSelectedHandler(index: number): void {
    this.period = PERIODS[index];
    this.refresh();
  }

  private refresh(): void {
    this.packs.fill(GreatGiftCfg.ins.getDatasByType(this.period) ?? []);
    this.part(ScrollView, 'scrollView').scrollToTop();
    // Must follow the filling: a row that gets another pack starts with 0 purchases and needs its
    // real count.
    this.onGreatGiftChange();
  }

  private onGreatGiftChange(): void {
    for (const pack of this.packs.items) pack.setBuyTimes(WelfareMrg.ins.getGreatGiftTimes(pack.data));
  }

  private onReddotHandler(): void {
    const { greatReddot } = WelfareMrg.ins;
    for (const [index, period] of PERIODS.entries()) {
      // The index is the tab's and the period comes from PERIODS, so the dots keep to the order of
      // the tabs. When greatReddot is false, both go out.
      this.tabs.setReddot(index, greatReddot && WelfareMrg.ins.hasGreatGift(period));
    }
  }
}
