/*
 * Groups the rows by pet once, then finds a level within that pet's rows.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { PetData } from './Item/PetData';

/** The pets. */
export class PetCfg extends AbsConfig<PetData> {
  static get ins(): PetCfg {
    return PetCfg.only(PetCfg, PetData);
  }

  private readonly levels = this.groupBy(row => row.petId);

  /** Every pet at its first level. */
  readonly pets = this.list.filter(row => row.level === 1);

  /**
   * Level 0 must be asked for explicitly, since leaving the argument out means 1.
   */
  getDataByLevel(petId: number, level = 1): PetData | null {
    return this.levels.get(petId)?.find(row => row.level === level) ?? null;
  }
}
