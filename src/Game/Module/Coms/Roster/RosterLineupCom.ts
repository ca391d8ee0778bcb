import { RosterSectionCom } from './RosterSectionCom';
import type { RosterSlotCom } from './RosterSlotCom';

/** The slots of a roster, all of them always to be seen. */
export abstract class RosterLineupCom<
  Info,
  Slot extends RosterSlotCom<Info> = RosterSlotCom<Info>,
> extends RosterSectionCom<Info, Slot> {
  /** Those invite a swap that hold somebody. */
  swap(isInviting: boolean): void {
    for (const slot of this.cells.items) slot.swap(isInviting && slot.info !== null);
  }
}
