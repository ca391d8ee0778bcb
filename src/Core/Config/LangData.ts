import { tableRow } from './TableRow';

/** A text of the game in its three languages. */
export class LangData extends tableRow('lang', {
  id: 'int',
  zh_cn: 'string',
  zh_tw: 'string',
  en: 'string',
}) {}
