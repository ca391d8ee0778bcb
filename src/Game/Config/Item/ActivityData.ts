import { tableRow } from '../../../Core/Config/TableRow';

/** An event that the server opens and closes. */
export class ActivityData extends tableRow('activity', {
  id: 'int',
  name: 'string?',
  /** 1 battle pass, 2 weekly sign-in, 3 carnival. */
  type: 'int',
  /** Season of the battle pass. */
  group: 'int?',
  dateType: 'int?',
  /** First and last day, counted from 1 since the server has opened. Events of a type follow each other, over and over. */
  startDate: 'string?',
  startTime: 'string?',
  endDate: 'string?',
  endTime: 'string?',
}) {}
