import { AbsConfig } from '#core/Config/AbsConfig';
import { JobAdditionData } from './Item/JobAdditionData';

/** The bonus for several deployed cards of one job. */
export class JobAdditionCfg extends AbsConfig<JobAdditionData> {
  static get ins(): JobAdditionCfg {
    return JobAdditionCfg.only(JobAdditionCfg, JobAdditionData);
  }

  /** The bonus for exactly this many cards. */
  getDataByAmount(amount: number): JobAdditionData | null {
    return this.list.find(row => row.amount === amount) ?? null;
  }
}
