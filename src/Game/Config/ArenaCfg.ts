import { AbsConfig } from '#core/Config/AbsConfig';
import { ArenaData } from './Item/ArenaData';

/** The grades of the arena's ladder. */
export class ArenaCfg extends AbsConfig<ArenaData> {
  static get ins(): ArenaCfg {
    return ArenaCfg.only(ArenaCfg, ArenaData);
  }

  private readonly stages = this.groupBy(row => row.stage);

  getDataByGrade(grade: number): ArenaData | null {
    return this.list.find(row => row.grade === grade) ?? null;
  }

  /** The points at which a grade begins. */
  getUpgradeApByGrade(grade: number): number {
    return this.getDataByGrade(grade - 1)?.ap ?? 0;
  }

  /** Whether no grade of the row's tier is lower. */
  isFirstGradeInStage(row: ArenaData): boolean {
    const grades = this.stages.get(row.stage) ?? [];
    return row === grades.reduce((lowest, other) => (other.grade < lowest.grade ? other : lowest));
  }
}
