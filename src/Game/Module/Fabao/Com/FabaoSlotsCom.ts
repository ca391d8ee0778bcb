import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import type { FabaoSlotInfo } from '../../../Info/FabaoSlotInfo';
import { FabaoSlotCom } from './FabaoSlotCom';

/** The king's places for equipment, side by side. Tells by `Selected` which one with a piece was tapped. */
export class FabaoSlotsCom extends UIComponent {
  private readonly slots = this.rows('ItemCom', FabaoSlotCom, this.onTouchSlotHandler);

  setSlots(slots: readonly FabaoSlotInfo[], selected: FabaoSlotInfo | null = null): void {
    this.slots.setCount(slots.length).forEach((item, index) => {
      item.info = slots[index];
      item.selected = slots[index] === selected;
    });
  }

  private onTouchSlotHandler(slot: FabaoSlotCom): void {
    this.emit(UIEvent.Selected, slot.info);
  }
}
