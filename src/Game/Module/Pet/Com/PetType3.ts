/*
 * Lists the pets that are not active yet, in the order of PetMrg's list.
 */
import type { Rows } from '#core/UI/Rows';
import type { PetInfo } from '../../../Info/PetInfo';
import { PetMrg } from '../../../Manager/PetMrg';
import type { RosterCellCom } from '../../Coms/Roster/RosterCellCom';
import { RosterListCom } from '../../Coms/Roster/RosterListCom';
import { PetType3Com } from './PetType3Com';

/** The pets that the player has yet to win. */
export class PetType3 extends RosterListCom<PetInfo> {
  protected override createCells(): Rows<RosterCellCom<PetInfo>> {
    return this.rows('layout/PetItem', PetType3Com, this.onTouchCell);
  }

  protected override select(): readonly PetInfo[] {
    // The exact opposite of PetType2's first condition, so no pet is in both lists.
    return PetMrg.ins.pets.filter(pet => !pet.isActive);
  }
}
