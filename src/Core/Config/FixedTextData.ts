import { tableRow } from './TableRow';

/** A text of views or code, known by its wording in simplified Chinese. */
export class FixedTextData extends tableRow('fixed', {
  zh_cn: 'string',
  zh_tw: 'string',
  en: 'string',
}) {}
