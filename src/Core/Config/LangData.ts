import { inEachLanguage } from './languages';
import { tableRow } from './TableRow';

/** A text of the game in all languages. */
export class LangData extends tableRow('lang', {
  id: 'int',
  ...inEachLanguage(() => 'string' as const),
}) {}
