import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { HeroMrg } from '../../Manager/HeroMrg';
import { TabsCom } from '../Coms/Button/TabsCom';
import { PropertyCom } from '../Coms/Currency/PropertyCom';
import { FabaoBagPanel } from './Com/FabaoBagPanel';
import { FabaoIntensifyPanel } from './Com/FabaoIntensifyPanel';
import { FabaoRefinePanel } from './Com/FabaoRefinePanel';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    FabaoPanel: FabaoPanel;
  }
}

enum Tab {
  Bag,
  Intensify,
}

/** The king's equipment: the bag, and where places and pieces are improved. Shown with a tab, else with the last one. */
export class FabaoPanel extends UIPopupPanel<number> {
  static override readonly RES = new UIViewRes('FabaoView', 'Fabao', UILayer.PopLayer);

  private readonly tabs = this.addCom(
    TabsCom.create(this.node('bottom/layout'), 'FabaoPanel', {
      features: FeatureId.King,
      pages: [
        this.addCom(FabaoBagPanel.create(this.node('bag'))),
        this.addCom(FabaoIntensifyPanel.create(this.node('intensify'))),
        this.addCom(FabaoRefinePanel.create(this.node('refine'))),
      ],
    }),
  );

  static {
    ClassUtils.register('FabaoPanel', this);
  }

  protected override onInit(): void {
    this.addCom(PropertyCom.create(this.node('property'), this));
    this.closeBy('bottom/btnExit');
    this.follow(HeroMrg.ins, MrgEvent.RedDotStateChange, this.checkRedDot);
  }

  protected override onShow(): void {
    const tab = this.getData();
    if (tab !== null) this.tabs.select(tab);
    this.checkRedDot();
  }

  private checkRedDot(): void {
    this.tabs.setReddot(Tab.Bag, HeroMrg.ins.fbRedDotState);
    this.tabs.setReddot(Tab.Intensify, HeroMrg.ins.fbsRedDotState);
  }
}
