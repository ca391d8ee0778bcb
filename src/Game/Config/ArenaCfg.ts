import { AbsConfig } from '#core/Config/AbsConfig';
import { LangCfg } from '#core/Config/LangCfg';
import { MathUtils } from '#core/Utils/MathUtils';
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

  /** What players call a grade; "" for one that does not exist. */
  getName(grade: number): string {
    const row = this.getDataByGrade(grade);
    return row ? LangCfg.ins.getConfContent(row.langNameId, row.name) : '';
  }

  /** The coat of arms of a grade's tier. */
  getIcon(grade: number): string {
    return `Atlas/Arena/stage${this.getDataByGrade(grade)?.stage ?? 1}`;
  }

  /** How far the points lead through a grade, from 0 to 1. */
  getProgress(grade: number, ap: number): number {
    const start = this.getUpgradeApByGrade(grade);
    const end = this.getDataByGrade(grade)?.ap ?? start;
    return end > start ? MathUtils.clamp((ap - start) / (end - start), 0, 1) : 1;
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
