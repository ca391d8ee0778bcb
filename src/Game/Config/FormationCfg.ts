/*
 * Finds the row of a star chart at a given level, through rows grouped by formationId.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { FormationData } from './Item/FormationData';

/** The levels of the star charts. */
export class FormationCfg extends AbsConfig<FormationData> {
  static get ins(): FormationCfg {
    return FormationCfg.only(FormationCfg, FormationData);
  }

  private readonly levels = this.groupBy(row => row.formationId);

  /**
   * Level 0 is the default; an unknown chart or level gives null.
   */
  getDataByLevel(formationId: number, level = 0): FormationData | null {
    return this.levels.get(formationId)?.find(row => row.level === level) ?? null;
  }
}
