/*
 * Shows the battle slots in order, with a cell for each slot, and writes a count against their
 * number in the title.
 */
import type { Rows } from '#core/UI/Rows';
import { Label } from '#engine/Widgets/Label';
import type { PetInfo } from '../../../Info/PetInfo';
import { PetMrg } from '../../../Manager/PetMrg';
import { RosterLineupCom } from '../../Coms/Roster/RosterLineupCom';
import { PetType1Com } from './PetType1Com';

/** The pets that fight. */
export class PetType1 extends RosterLineupCom<PetInfo, PetType1Com> {
  protected override createCells(): Rows<PetType1Com> {
    return this.rows('layout/PetItem', PetType1Com, this.onTouchCell);
  }

  protected override select(): readonly (PetInfo | null)[] {
    // Slots count from 1, so index 0 asks for slot 1. An empty slot stays in the array as null,
    // which keeps the later pets in their places.
    return Array.from({ length: PetMrg.MAX_SLOT }, (_, index) => PetMrg.ins.getBattlePetBySlot(index + 1));
  }

  override refresh(): void {
    super.refresh();
    this.part(Label, 'title/txtCount').text = `${this.infos.length}/${PetMrg.MAX_SLOT}`;
  }
}
