import { inEachLanguage } from '#core/Config/languages';
import type { GameTables, SourceRow, SourceTable } from './readTables';
import { kindOf } from './readTables';

const CHINESE = /\p{Script=Han}/u;

type Translation = Readonly<Record<string, string>>;

/** A translated wording with placeholders, such as `伤害提高{n}`. */
interface Pattern extends SourceRow {
  form: RegExp;
  names: string[];
}

/**
 * Rows contain complete texts in which generators have filled in values: `伤害提高20%`. Each gets its translations from the
 * wording with placeholders. A value may itself be a text with translations.
 */
export function translateRows({ tables }: GameTables): void {
  const fixed = tables.get('fixed');
  if (!fixed) return;
  const known = translationsOf(tables);
  const patterns = fixed.rows
    .filter(({ cells }) => /\{\w/.test(cells.zh_cn) && CHINESE.test(cells.zh_cn))
    .map(patternOf);
  // The pattern with the most fixed text is tried first.
  patterns.sort((a, b) => b.form.source.length - a.form.source.length);
  for (const text of new Set([...wordingsOfRows(tables).values()].flat())) {
    if (known.has(text)) continue;
    const row = firstOf(patterns, pattern => fill(pattern, text, known));
    if (row) fixed.rows.push(row);
  }
}

/** All translations by their wording in simplified Chinese. */
export function translationsOf(tables: ReadonlyMap<string, SourceTable>): Map<string, Translation> {
  const rows = ['lang', 'fixed'].flatMap(name => tables.get(name)?.rows ?? []);
  return new Map(rows.map(({ cells }) => [cells.zh_cn, cells]));
}

/** What players read in rows, by table; each text once. */
export function wordingsOfRows(tables: ReadonlyMap<string, SourceTable>): Map<string, string[]> {
  return new Map(
    [...tables].map(([name, { rowClass, rows }]) => {
      const columns = Object.keys(rowClass.columns).filter(column => kindOf(rowClass, column) === 'text');
      const texts = new Set(rows.flatMap(({ cells }) => columns.map(column => cells[column] ?? '')));
      return [name, [...texts].filter(text => CHINESE.test(text))];
    }),
  );
}

function patternOf(row: SourceRow): Pattern {
  const names: string[] = [];
  const form = row.cells.zh_cn
    .split(/\{([\w.]+)\}/)
    .map((part, index) => {
      if (index % 2 === 0) return part.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
      names.push(part);
      return '(.+?)';
    })
    .join('');
  return { ...row, form: new RegExp(`^${form}$`), names };
}

function fill(
  { form, names, cells, place }: Pattern,
  text: string,
  known: ReadonlyMap<string, Translation>,
): SourceRow | null {
  const values = form.exec(text)?.slice(1);
  if (!values?.every(value => known.has(value) || !CHINESE.test(value))) return null;
  const say = (language: string) =>
    (cells[language] ?? '').replace(/\{([\w.]+)\}/g, (_place, name) => {
      const value = values[names.indexOf(name)];
      return known.get(value)?.[language] || value;
    });
  return { place, cells: inEachLanguage(say) };
}

function firstOf<Item, Found>(items: readonly Item[], find: (item: Item) => Found | null): Found | null {
  for (const item of items) {
    const found = find(item);
    if (found) return found;
  }
  return null;
}
