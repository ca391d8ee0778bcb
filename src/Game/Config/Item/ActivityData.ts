import { tableRow } from '#core/Config/TableRow';

/** An event that the server opens and closes. */
export class ActivityData extends tableRow('activity', {
  id: 'int',
  name: 'string?',
  /** 1 battle pass, 2 weekly sign-in, 3 carnival. */
  type: 'int',
  group: 'int?',
  dateType: 'int?',
  startDate: 'string?',
  startTime: 'string?',
  endDate: 'string?',
  endTime: 'string?',
}) {}
