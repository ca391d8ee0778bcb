import type { PetInfo } from '../../../Info/PetInfo';
import { RosterCellCom } from '../../Coms/Roster/RosterCellCom';
import { MissingPetFaceCom } from './MissingPetFaceCom';

/** A pet that the player has yet to win. */
export class PetType3Com extends RosterCellCom<PetInfo> {
  protected override createFace(): MissingPetFaceCom {
    return MissingPetFaceCom.create(this.node('pet'));
  }
}
