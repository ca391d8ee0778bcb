import { UIMrg } from '#core/Manager/UIMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { FeatureId } from '../../../Config/Ids/FeatureId';
import type { FabaoSlotInfo } from '../../../Info/FabaoSlotInfo';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { HeroMrg } from '../../../Manager/HeroMrg';
import { TabsCom } from '../../Coms/Button/TabsCom';
import { FabaoContainer1 } from './FabaoContainer1';
import { FabaoContainer2 } from './FabaoContainer2';
import { FabaoSlotsCom } from './FabaoSlotsCom';

/** What the king wears, over the equipment and the materials in his bag. */
export class FabaoBagPanel extends UIComponent {
  private readonly slots = this.addCom(FabaoSlotsCom.create(this.node('fabaoslot')));

  protected override onInit(): void {
    const pages = [
      this.addCom(FabaoContainer1.create(this.node('bag1'))),
      this.addCom(FabaoContainer2.create(this.node('bag2'))),
    ];
    this.addCom(TabsCom.create(this.node('layout'), 'FabaoBagPanel', { features: FeatureId.King, pages }));
    this.slots.on(UIEvent.Selected, this.onTouchSlotHandler, this);
    this.follow(HeroMrg.ins, MrgEvent.RedDotStateChange, this.upSlots);
  }

  protected override onShow(): void {
    this.upSlots();
  }

  /** Wearing and strengthening both end in a new look for red dots. */
  private upSlots(): void {
    this.slots.setSlots(HeroMrg.ins.fabaos);
  }

  private onTouchSlotHandler(slot: unknown): void {
    UIMrg.show('FabaoInfoPanel', (slot as FabaoSlotInfo).fabao);
  }
}
