import { inEachLanguage } from './languages';
import { tableRow } from './TableRow';

/** A text of views or code, known by its wording in simplified Chinese. */
export class FixedTextData extends tableRow(
  'fixed',
  inEachLanguage(() => 'string' as const),
) {}
