import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { PayLimitPackCfg } from '../../Config/PayLimitPackCfg';
import type { PayLimitPackItemCom } from './Com/PayLimitPackItemCom';
import { PayLimitPackSelItemCom } from './Com/PayLimitPackSelItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    PayLimitPackSelPanel: PayLimitPackSelPanel;
  }
}

/** The heroes of one quality, of whom the player chooses one for the slot that the panel is shown with. */
export class PayLimitPackSelPanel extends UIPopupPanel<PayLimitPackItemCom> {
  static override readonly RES = new UIViewRes('PayLimitPackSelView', 'Activity', UILayer.TopLayer1);

  private readonly heroes = this.rows(
    'root/scroll/view/content/GodItem',
    PayLimitPackSelItemCom,
    this.choose,
  );

  static {
    ClassUtils.register('PayLimitPackSelPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
  }

  protected override onShow(): void {
    this.heroes.fill(PayLimitPackCfg.ins.getDataByQuality(this.getData()!.quality));
  }

  private choose(hero: PayLimitPackSelItemCom): void {
    this.getData()!.data = hero.data;
    this.closeSelf();
  }
}
