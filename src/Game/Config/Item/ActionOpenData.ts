import { tableRow } from '#core/Config/TableRow';

/** When a feature opens, and its texts. */
export class ActionOpenData extends tableRow('actionOpen', {
  id: 'int',
  name: 'string?',
  /** 2 opens with the chapters, anything else is open at once. */
  opentype: 'int',
  /** Chapter after which it opens. */
  openLevel: 'int',
  /** While closed: 0 hidden, 1 grey, 2 with a lock. */
  showType: 'int',
  /** Shown when the closed feature is touched. */
  tips: 'text',
  langTipsId: 'int?',
  showicon: 'int?',
  icon: 'string?',
  /** Its rules. */
  desc: 'text',
  langDescId: 'int?',
}) {}
