import type { PetInfo } from '../../../Info/PetInfo';
import { PetFaceCom } from './PetFaceCom';

/** A pet that stays at home. Only its levels count here. */
export class WaitingPetFaceCom extends PetFaceCom {
  protected override isGrown(pet: PetInfo): boolean {
    return pet.isMaxLevel;
  }
}
