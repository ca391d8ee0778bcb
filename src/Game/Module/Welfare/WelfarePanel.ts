/*
 * Hosts the four welfare pages behind a row of tabs and marks the tabs with red dots. The pages
 * are created together with the panel and handed to the tab component, which pairs them with
 * features. The state of the dots lives in the welfare manager; the panel only copies it, each
 * time it is shown and whenever the manager reports a change.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { WelfareMrg } from '../../Manager/WelfareMrg';
import { TabsCom } from '../Coms/Button/TabsCom';
import { ChongzhiCom } from './Com/Chongzhi/ChongzhiCom';
import { HaoliCom } from './Com/Haoli/HaoliCom';
import { LibaoCom } from './Com/Libao/LibaoCom';
import { TehuiCom } from './Com/Tehui/TehuiCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    WelfarePanel: WelfarePanel;
  }
}

/**
 * The values are positions in the lists of features and pages below: DailyRecharge is 2, the third
 * entry in both. A tab that is added or moved must change in all three places, or a dot lands on
 * the wrong tab.
 */
enum Tab {
  GiftPacks,
  DailyOffers,
  DailyRecharge,
  TotalRecharge,
}

/** Welfare: gift packs, offers of the day, and the gifts for recharging, each day and in all. */
export class WelfarePanel extends UIPanel {
  static override readonly RES = new UIViewRes('WelfareView', 'Welfare', UILayer.PopLayer);

  private readonly tabs = this.addCom(
    TabsCom.create(this.node('mask/bottom/layout'), 'WelfarePanel', {
      features: [
        FeatureId.GiftPacks,
        FeatureId.DailyOffers,
        FeatureId.DailyRecharge,
        FeatureId.TotalRecharge,
      ],
      pages: [
        this.addCom(LibaoCom.create(this.node('root/libao'))),
        this.addCom(TehuiCom.create(this.node('root/tehui'))),
        this.addCom(ChongzhiCom.create(this.node('root/chongzhi'))),
        this.addCom(HaoliCom.create(this.node('root/haoli'))),
      ],
    }),
  );

  static {
    // The recharge rows close the panel by this same name, and it is also the key declared in
    // Panels, so the three must agree.
    ClassUtils.register('WelfarePanel', this);
  }

  protected override onInit(): void {
    this.closeBy('mask/bottom/btnExit');
    this.follow(WelfareMrg.ins, MrgEvent.RedDotStateChange, this.onReddotHandler);
  }

  protected override onShow(): void {
    // Brings the dots up to date at once, without waiting for the next change event.
    this.onReddotHandler();
  }

  private onReddotHandler(): void {
    const { greatReddot, daySpecialReddot, payDayReddot, payReddot } = WelfareMrg.ins;
    this.tabs.setReddot(Tab.GiftPacks, greatReddot);
    this.tabs.setReddot(Tab.DailyOffers, daySpecialReddot);
    this.tabs.setReddot(Tab.DailyRecharge, payDayReddot);
    this.tabs.setReddot(Tab.TotalRecharge, payReddot);
  }
}
