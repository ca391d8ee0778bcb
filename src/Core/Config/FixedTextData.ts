import { inEachLanguage } from './languages';
import { tableRow } from './TableRow';

/** A text from a view or from code, identified by its wording in simplified Chinese. */
export class FixedTextData extends tableRow(
  'fixed',
  inEachLanguage(() => 'string' as const),
) {}
