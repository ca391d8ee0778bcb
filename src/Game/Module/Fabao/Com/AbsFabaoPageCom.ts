import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import type { FabaoSlotInfo } from '../../../Info/FabaoSlotInfo';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { HeroMrg } from '../../../Manager/HeroMrg';
import { FabaoSlotsCom } from './FabaoSlotsCom';

/** A page on which one of the worn pieces, or its place, is improved. The player's choice stays. */
export abstract class AbsFabaoPageCom extends UIComponent {
  private index = 0;
  private readonly slots = this.addCom(FabaoSlotsCom.create(this.node('fabaos/view/content')));

  /** Shows the chosen place; null while nothing is worn. */
  protected abstract draw(slot: FabaoSlotInfo | null): void;

  protected override onInit(): void {
    this.slots.on(UIEvent.Selected, this.onSelectSlotHandler, this);
    // It follows every step, every change of a piece, and all that a step costs.
    this.followSettled(HeroMrg.ins, MrgEvent.RedDotStateChange, this.refresh);
  }

  protected override onShow(): void {
    this.refresh();
  }

  protected override onActive(): void {
    this.refresh();
  }

  /** The place that is chosen. */
  protected get slot(): FabaoSlotInfo | null {
    const worn = HeroMrg.ins.fabaos.filter(({ fabao }) => fabao);
    return worn.find(({ index }) => index === this.index) ?? worn[0] ?? null;
  }

  private refresh(): void {
    if (!this.active) return;
    const { slot } = this;
    // An automatic choice is kept as well, since the next press spends on it.
    if (slot) this.index = slot.index;
    this.slots.setSlots(
      HeroMrg.ins.fabaos.filter(({ fabao }) => fabao),
      slot,
    );
    this.node('empty').active = !slot;
    this.draw(slot);
  }

  private onSelectSlotHandler(slot: unknown): void {
    this.index = (slot as FabaoSlotInfo).index;
    this.refresh();
  }
}
