/*
 * Finds how one job fares against another through a map built once from all rows.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { JobData } from './Item/JobData';

/** How the jobs fight each other. */
export class JobCfg extends AbsConfig<JobData> {
  static get ins(): JobCfg {
    return JobCfg.only(JobCfg, JobData);
  }

  /**
   * Order matters in the key: attacker 2 against victim 3 is "2-3", not "3-2".
   */
  private readonly pairs = new Map(this.list.map(row => [`${row.jobAtkType}-${row.jobDefType}`, row]));

  getJobData(attacker: number, victim: number): JobData | null {
    return this.pairs.get(`${attacker}-${victim}`) ?? null;
  }
}
