/*
 * Groups the stage rows by star chart, and gives either all stages of a chart or a single one of
 * them.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { FormationStageData } from './Item/FormationStageData';

/** The stages of the star charts. */
export class FormationStageCfg extends AbsConfig<FormationStageData> {
  static get ins(): FormationStageCfg {
    return FormationStageCfg.only(FormationStageCfg, FormationStageData);
  }

  private readonly stages = this.groupBy(row => row.formationId);

  getStages(formationId: number): readonly FormationStageData[] {
    return this.stages.get(formationId) ?? [];
  }

  /**
   * Matches the stage number itself, not the position in the list, so the order of the rows does
   * not matter.
   */
  getDataByStage(formationId: number, stage = 0): FormationStageData | null {
    return this.getStages(formationId).find(row => row.stage === stage) ?? null;
  }
}
