import { tableRow } from '#core/Config/TableRow';

/** How well one job fights another. */
export class JobData extends tableRow('job', {
  id: 'int',
  /** Job tag of the attacker. */
  jobAtkType: 'int',
  /** Job tag of the victim. */
  jobDefType: 'int',
  jobDesc: 'string?',
  /** Per cent of damage more or less. */
  jobFixPer: 'float',
}) {}
