import type { LangData } from './LangData';
import { type LangColumn, WORDING } from './languages';

/** The texts that are known by their Chinese wording. For players who play in Chinese they are never read. */
export class FixedTexts {
  constructor(private readonly table: string) {}

  /**
   * The translations into a language by their wording; null for the language of the wording. What has an id is known by its
   * wording too.
   */
  in(language: LangColumn | null, texts: readonly LangData[]): ReadonlyMap<string, string> | null {
    if (!language || language === WORDING || !this.table) return null;
    const known = new Map(texts.map(row => [row[WORDING], row[language]]));
    const [names, , ...rows] = this.table.split('\r\n').map(line => line.split('\t'));
    const [wording, translated] = [WORDING, language].map(name => names.indexOf(name));
    // Unlike other cells of tables, these keep their empty lines, as views and code have them.
    const read = (cell: string) => cell.replaceAll('\\n', '\n');
    for (const cells of rows) known.set(read(cells[wording]), read(cells[translated]));
    return known;
  }
}
