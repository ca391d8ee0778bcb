import { RosterSectionCom } from './RosterSectionCom';
import type { RosterSlotCom } from './RosterSlotCom';

/** The slots of a roster, all of them always to be seen. */
export abstract class RosterLineupCom<
  Info,
  Slot extends RosterSlotCom<Info> = RosterSlotCom<Info>,
> extends RosterSectionCom<Info, Slot> {
  /** Only occupied slots invite the player to swap. */
  swap(isInviting: boolean): void {
    for (const slot of this.cells.items) slot.swap(isInviting && slot.info !== null);
  }
}
