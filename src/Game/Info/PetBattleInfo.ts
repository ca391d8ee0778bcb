/*
 * Lets a pet's row serve as battle info, with petId as card id and its icon as image.
 */
import type { PetData } from '../Config/Item/PetData';
import { BattleInfo } from './BattleInfo';

/** A pet in a battle. */
export class PetBattleInfo extends BattleInfo<PetData> {
  override get cardId(): number {
    return this.data?.petId ?? 0;
  }

  override get image(): string {
    return this.icon;
  }
}
