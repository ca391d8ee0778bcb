/*
 * Gives a battle slot the plain pet face, which shows level, stage and arrow.
 */
import type { PetInfo } from '../../../Info/PetInfo';
import { RosterSlotCom } from '../../Coms/Roster/RosterSlotCom';
import { PetFaceCom } from './PetFaceCom';

/** A battle slot with its pet. */
export class PetType1Com extends RosterSlotCom<PetInfo> {
  protected override createFace(): PetFaceCom {
    return PetFaceCom.create(this.node('pet'));
  }
}
