import type { PetInfo } from '../../../Info/PetInfo';
import { PetFaceCom } from './PetFaceCom';

/** A pet that the player has yet to win, with a lock until its price can be paid. */
export class MissingPetFaceCom extends PetFaceCom {
  protected override drawGrowth(pet: PetInfo): void {
    const isReady = pet.checkLevelRedDot();
    this.node('reddot').active = isReady;
    this.node('ndLock').active = !isReady;
  }
}
