import { readSheet } from '../../../tools/tables/readSheet';

const texts = new Map(readSheet('../Lang/battle').map(row => [row.id as number, row.zh_cn as string]));

/** A text of the battle in the tables' own language. */
export function text(id: number): string {
  const found = texts.get(id);
  if (!found) throw new Error(`Lang/battle.tsv has no text ${id}`);
  return found;
}

/** Colours what stands in brackets. */
export const highlight = (line: string) => line.replace(/\[([^\]]*)\]/g, '<color=#FFD84D>$1</color>');
