/*
 * Groups the stages by pet once and finds a single stage within that group.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { PetStageData } from './Item/PetStageData';

/** The stages of the pets. */
export class PetStageCfg extends AbsConfig<PetStageData> {
  static get ins(): PetStageCfg {
    return PetStageCfg.only(PetStageCfg, PetStageData);
  }

  private readonly stages = this.groupBy(row => row.petId);

  /**
   * An unknown pet gives an empty list, which lets `getDataByStage` search without a null check.
   */
  getStages(petId: number): readonly PetStageData[] {
    return this.stages.get(petId) ?? [];
  }

  getDataByStage(petId: number, stage = 1): PetStageData | null {
    return this.getStages(petId).find(row => row.stage === stage) ?? null;
  }
}
