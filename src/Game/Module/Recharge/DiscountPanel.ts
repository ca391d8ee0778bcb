/*
 * Gathers four recharge pages behind one row of tabs and keeps the red dots of those tabs in step
 * with PayMrg. The tab row and its pages are built with the panel; onInit then ties two tabs to
 * their activities and follows the red dot event. Each showing may pick a page by number and
 * redraws the dots.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ActivityType } from '../../Config/Ids/ActivityType';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { ActivityMrg } from '../../Manager/ActivityMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { PayMrg } from '../../Manager/PayMrg';
import { TabsCom } from '../Coms/Button/TabsCom';
import { JijingCom } from './Com/Jijing/JijingCom';
import { QiandaoCom } from './Com/Qiandao/QiandaoCom';
import { MonthCardCom } from './Com/Yueka/MonthCardCom';
import { ZhanlingCom } from './Com/Zhanling/ZhanlingCom';

declare module '#core/Manager/UIMrg' {
  // Merges the panel into the Panels interface of UIMrg, for the type checker alone; nothing of it
  // runs.
  interface Panels {
    DiscountPanel: DiscountPanel;
  }
}

/**
 * The values are positions in the row of tabs, so their order has to match both the features and
 * the pages given to TabsCom below. A new tab needs an entry in the same place in all three.
 */
enum Tab {
  Cards,
  BattlePass,
  WeekSignIn,
  Fund,
}

/** The king's privileges: cards, battle pass, weekly sign-in and fund. Shown with a page, from 1, else with the last one. */
export class DiscountPanel extends UIPanel<number> {
  static override readonly RES = new UIViewRes('DiscountView', 'Recharge', UILayer.PopLayer);

  private readonly tabs = this.addCom(
    TabsCom.create(this.node('mask/bottom/layout'), 'DiscountPanel', {
      features: [FeatureId.MonthCard, FeatureId.BattlePass, FeatureId.WeekSignIn, FeatureId.Fund],
      pages: [
        this.addCom(MonthCardCom.create(this.node('root/yueka'))),
        this.addCom(ZhanlingCom.create(this.node('root/zhanliing'))),
        this.addCom(QiandaoCom.create(this.node('root/qiandao'))),
        this.addCom(JijingCom.create(this.node('root/jijing'))),
      ],
    }),
  );

  static {
    ClassUtils.register('DiscountPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('mask/bottom/btnExit');
    // The items of the row are found by position here, so a wrong Tab value would tie the activity
    // to another tab.
    ActivityMrg.ins.register(this.tabs.items[Tab.BattlePass], ActivityType.BattlePass);
    ActivityMrg.ins.register(this.tabs.items[Tab.WeekSignIn], ActivityType.WeekSignin);
    this.follow(PayMrg.ins, MrgEvent.RedDotStateChange, this.onReddotHandler);
  }

  protected override onShow(): void {
    const page = this.getData();
    // Pages count from 1 and tabs from 0: page 3 selects index 2, the weekly sign-in. With null no
    // tab is selected here, which leaves the row as it was.
    if (page !== null) this.tabs.select(page - 1);
    // Draws the dots from the present state, without waiting for the next event.
    this.onReddotHandler();
  }

  private onReddotHandler(): void {
    const { cardReddot, tokenReddot, weekReddot, fundReddot } = PayMrg.ins;
    this.tabs.setReddot(Tab.Cards, cardReddot);
    this.tabs.setReddot(Tab.BattlePass, tokenReddot);
    this.tabs.setReddot(Tab.WeekSignIn, weekReddot);
    this.tabs.setReddot(Tab.Fund, fundReddot);
  }
}
