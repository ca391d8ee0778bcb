/*
 * Binds the job resistance rows to the base class and adds no lookup of its own.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { JobResistData } from './Item/JobResistData';

/** The resistance of jobs. */
export class JobResistCfg extends AbsConfig<JobResistData> {
  static get ins(): JobResistCfg {
    return JobResistCfg.only(JobResistCfg, JobResistData);
  }
}
