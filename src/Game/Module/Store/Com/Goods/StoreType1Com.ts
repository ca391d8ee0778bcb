import { LangCfg } from '#core/Config/LangCfg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { ComUtils } from '#core/Utils/ComUtils';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import type { StoreInfo } from '../../../../Info/StoreInfo';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { PayMrg } from '../../../../Manager/PayMrg';
import { StoreMrg } from '../../../../Manager/StoreMrg';
import { AbsGoodsCom } from './AbsGoodsCom';

enum Text {
  NoRefreshLeft = 1014,
  Title = 200300,
  RefreshesLeft = 200303,
  Refresh = 200304,
}

/** The goods of the day. The player may have others drawn a few times. */
export class StoreType1Com extends AbsGoodsCom {
  protected readonly titleId = Text.Title;

  protected get goods(): readonly StoreInfo[] {
    return StoreMrg.ins.type1;
  }

  protected override onInit(): void {
    super.onInit();
    this.onClick('foot/btnRefresh', this.onTouchRefreshHandler);
    // A card allows more of them.
    this.follow(PayMrg.ins, MrgEvent.PayChange, this.showRefreshes);
  }

  protected override onLang(): void {
    super.onLang();
    this.part(Label, 'foot/btnRefresh/Background/txtLabel').text = LangCfg.ins.getContent(Text.Refresh);
    this.showRefreshes();
  }

  protected override refresh(): void {
    super.refresh();
    this.showRefreshes();
  }

  private showRefreshes(): void {
    const n = StoreMrg.ins.refreshCount;
    this.part(RichText, 'foot/txtRefresh').text = LangCfg.ins.getContent(Text.RefreshesLeft, { n });
    ComUtils.setGray(this.node('foot/btnRefresh'), n === 0);
  }

  private onTouchRefreshHandler(): void {
    if (StoreMrg.ins.refreshCount > 0) StoreMrg.ins.refreshDayStore(false);
    else GeneralTips.show(LangCfg.ins.getContent(Text.NoRefreshLeft));
  }
}
