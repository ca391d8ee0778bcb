import type { PetInfo } from '../../../Info/PetInfo';
import { RosterCellCom } from '../../Coms/Roster/RosterCellCom';
import { WaitingPetFaceCom } from './WaitingPetFaceCom';

/** A pet of the player's that stays at home. */
export class PetType2Com extends RosterCellCom<PetInfo> {
  protected override createFace(): WaitingPetFaceCom {
    return WaitingPetFaceCom.create(this.node('pet'));
  }
}
