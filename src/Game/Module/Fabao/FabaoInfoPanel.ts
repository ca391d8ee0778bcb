import { UIMrg } from '#core/Manager/UIMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import type { FabaoInfo } from '../../Info/FabaoInfo';
import { BagMrg } from '../../Manager/BagMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { HeroMrg } from '../../Manager/HeroMrg';
import { BagType } from '../../Protocol/Bag';
import { FabaoInfoCom } from './Com/FabaoInfoCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    FabaoInfoPanel: FabaoInfoPanel;
  }
}

/** One piece of equipment; one from the bag beside what is worn in its place, which it can replace. */
export class FabaoInfoPanel extends UIPopupPanel<FabaoInfo> {
  static override readonly RES = new UIViewRes('FabaoInfoView', 'Fabao', UILayer.TopLayer);

  private readonly current = this.addCom(FabaoInfoCom.create(this.node('root/current')));
  private readonly new = this.addCom(FabaoInfoCom.create(this.node('root/new')));
  private shown = 0;

  static {
    ClassUtils.register('FabaoInfoPanel', this);
  }

  protected override onInit(): void {
    this.new.on(UIEvent.Click, this.onTouchWearHandler, this);
    this.followSettled(HeroMrg.ins, MrgEvent.RedDotStateChange, this.refresh);
  }

  protected override onShow(): void {
    this.shown = this.getData()!.id;
    this.draw(this.getData()!);
  }

  private draw(item: FabaoInfo): void {
    const isWorn = item.bagType === BagType.Worn;
    const worn = isWorn ? item : (HeroMrg.ins.fabaos[item.kind - 1]?.fabao ?? null);
    this.current.setInfo(worn, isWorn ? null : item);
    this.new.setInfo(isWorn ? null : item, worn);
  }

  /** A login brings the bag anew, and perhaps without the piece. */
  private refresh(): void {
    if (!this.isShow) return;
    const item = BagMrg.ins.getItem(this.shown) ?? HeroMrg.ins.getFabao(this.shown);
    if (item) this.draw(item as FabaoInfo);
    else UIMrg.close(this);
  }

  private onTouchWearHandler(): void {
    HeroMrg.ins.wearFabao(this.new.info!, this.current.info);
    UIMrg.close(this);
  }
}
