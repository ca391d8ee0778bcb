/*
 * Shows the store's two pages behind tabs and brings the general page to a wanted place. Numeric
 * data given when the panel is shown picks the start in onShow, while other callers use the static
 * scroll methods. Those go through showAt to the instance method of the same name, which selects
 * the first tab and hands the scrolling to the general page. The salepack page is reached through
 * its tab alone.
 */
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { AbsMainPanel } from '../Coms/AbsMainPanel';
import { TabsCom } from '../Coms/Button/TabsCom';
import { PropertyCom } from '../Coms/Currency/PropertyCom';
import { StoreGeneralPanel } from './Com/StoreGeneralPanel';
import { StoreSalepackPanel } from './Com/StoreSalepackPanel';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    StorePanel: StorePanel;
  }
}

/** Where a store that is shown with data begins. */
enum Start {
  Top = 1,
  Gold = 2,
}

/**
 * The store: a long page with everything that is always sold, and one with packs for real money. To open it at a
 * certain place, call the method for that place first: `StorePanel.scrollToGold()`.
 */
export class StorePanel extends AbsMainPanel<number> {
  static override readonly RES = new UIViewRes('StoreView', 'Store', UILayer.BackLayer);

  private readonly general = this.addCom(StoreGeneralPanel.create(this.node('general')));
  private readonly salepack = this.addCom(StoreSalepackPanel.create(this.node('salepack')));
  /**
   * Pages and features are matched by index, so a page added to one list needs an entry at the
   * same place in the other. The general page has null, as no feature is tied to it.
   */
  private readonly tabs = this.addCom(
    TabsCom.create(this.node('tabs'), 'StorePanel', {
      pages: [this.general, this.salepack],
      features: [null, FeatureId.SalePacks],
      others: ['#9A919E', '#322736'],
      selected: ['#FFFFFF', '#9B3701'],
    }),
  );

  static {
    ClassUtils.register('StorePanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.addCom(PropertyCom.create(this.node('property')));
  }

  protected override onShow(): void {
    super.onShow();
    // Data that is neither 1 nor 2 starts no scrolling here, so the page stays where an earlier
    // call left it.
    if (this.getData() === Start.Top) this.scrollToTop();
    if (this.getData() === Start.Gold) this.scrollToGold();
  }

  /** The general page, which comes to the front. */
  private get front(): StoreGeneralPanel {
    // The tab is selected before the page is returned, so a scroll asked for while the packs are
    // in front doesn't happen out of sight.
    this.tabs.select(0);
    return this.general;
  }

  scrollToTop(): void {
    this.front.scrollToTop();
  }

  scrollToRecruit(): void {
    this.front.scrollToRecruit();
  }

  scrollToChapter(): void {
    this.front.scrollToChapter();
  }

  scrollToDay(): void {
    this.front.scrollToDay();
  }

  scrollToGold(): void {
    this.front.scrollToGold();
  }

  scrollToDiamond(): void {
    this.front.scrollToDiamond();
  }

  scrollToBottom(): void {
    this.front.scrollToBottom();
  }

  // Also opens the store.

  static scrollToTop(): void {
    StorePanel.showAt('scrollToTop');
  }

  static scrollToRecruit(): void {
    StorePanel.showAt('scrollToRecruit');
  }

  static scrollToChapter(): void {
    StorePanel.showAt('scrollToChapter');
  }

  static scrollToDay(): void {
    StorePanel.showAt('scrollToDay');
  }

  static scrollToGold(): void {
    StorePanel.showAt('scrollToGold');
  }

  static scrollToDiamond(): void {
    StorePanel.showAt('scrollToDiamond');
  }

  static scrollToBottom(): void {
    StorePanel.showAt('scrollToBottom');
  }

  /**
   * The key type admits just the public scroll methods, so a wrong name fails to compile.
   * Scrolling comes before showing and is skipped if the manager has no such panel yet.
   */
  private static showAt(scroll: keyof StorePanel & `scrollTo${string}`): void {
    UIMrg.getPanel('StorePanel')?.[scroll]();
    UIMrg.show('StorePanel');
  }
}
