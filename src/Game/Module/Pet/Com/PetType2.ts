/*
 * Lists the pets that the player has but does not send into battle, in the order of PetMrg's list.
 */
import type { Rows } from '#core/UI/Rows';
import type { PetInfo } from '../../../Info/PetInfo';
import { PetMrg } from '../../../Manager/PetMrg';
import type { RosterCellCom } from '../../Coms/Roster/RosterCellCom';
import { RosterListCom } from '../../Coms/Roster/RosterListCom';
import { PetType2Com } from './PetType2Com';

/** The pets that stay at home. */
export class PetType2 extends RosterListCom<PetInfo> {
  protected override createCells(): Rows<RosterCellCom<PetInfo>> {
    return this.rows('layout/PetItem', PetType2Com, this.onTouchCell);
  }

  protected override select(): readonly PetInfo[] {
    // Together with PetType3's filter this leaves out just the active pets in battle.
    return PetMrg.ins.pets.filter(pet => pet.isActive && !pet.isBattle);
  }
}
