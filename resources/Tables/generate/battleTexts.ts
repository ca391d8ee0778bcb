import { readSheet } from '../../../tools/tables/readSheet';

/** The texts of the battle in all languages, by their ids. */
export const texts = new Map(readSheet('../Lang/battle').map(row => [row.id as number, row]));

/** Returns one of them in the main language. */
export function text(id: number): string {
  const found = texts.get(id);
  if (!found) throw new Error(`Lang/battle.tsv has no text ${id}`);
  return found.zh_cn;
}

/** Fills in the placeholders of a text, so that no number has to be typed twice. */
export const fillIn = (line: string, values: Readonly<Record<string, unknown>>) =>
  line.replace(/\{([\w.]+)\}/g, (place, name) => String(values[name] ?? place));

/** Highlights the text in brackets. */
export const highlight = (line: string) => line.replace(/\[([^\]]*)\]/g, '<color=#FFD84D>$1</color>');
