import type { LangData } from './LangData';
import { type LangColumn, WORDING } from './languages';

/** The texts that are identified by their Chinese wording. They are not even parsed for players who use Chinese. */
export class FixedTexts {
  constructor(private readonly table: string) {}

  /**
   * The translations into a language, by wording; null for the language of the wordings. Includes the texts that have
   * ids.
   */
  in(language: LangColumn | null, texts: readonly LangData[]): ReadonlyMap<string, string> | null {
    if (!language || language === WORDING || !this.table) return null;
    const known = new Map(texts.map(row => [row[WORDING], row[language]]));
    const [names, , ...rows] = this.table.split('\r\n').map(line => line.split('\t'));
    const [wording, translated] = [WORDING, language].map(name => names.indexOf(name));
    // Unlike other cells, these keep empty lines, to match the wordings in views and code.
    const read = (cell: string) => cell.replaceAll('\\n', '\n');
    for (const cells of rows) known.set(read(cells[wording]), read(cells[translated]));
    return known;
  }
}
