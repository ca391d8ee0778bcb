import { tableRow } from '#core/Config/TableRow';

/** Resistance of jobs; no rule uses it yet. */
export class JobResistData extends tableRow('jobResist', {
  id: 'int',
  jobAtkType: 'int?',
  type: 'int?',
  name: 'string?',
  jobDesc: 'string?',
  cd: 'float?',
  weight: 'int?',
  buffId: 'int?',
  skillId: 'int?',
}) {}
