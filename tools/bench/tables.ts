import { AbsConfig, type IdRow } from '#core/Config/AbsConfig';
import { ConfigData } from '#core/Config/ConfigData';
import { type CellKind, type RowClass, tableRow } from '#core/Config/TableRow';
import { readGameTables } from '../tables/gameTables';
import { packArchives } from '../tables/pack';
import { tableClasses } from '../tables/tableClasses';
import { tableText } from '../tables/tableText';

/**
 * Measures how long reading tables takes: a large one, compared with code written only for it, then all tables of the
 * game.
 */
const ROWS = 5000;

/** Forty columns, as tables of units have them: some texts and lists, for the rest numbers. */
const columns: Record<string, CellKind> = {
  id: 'int',
  name: 'string',
  desc: 'string',
  skill: 'ints',
  tag: 'ints',
};
for (let index = Object.keys(columns).length; index < 40; index++)
  columns[`stat${index}`] = index % 2 ? 'int' : 'float';

class UnitData extends tableRow('unit', columns) {}
class UnitCfg extends AbsConfig<IdRow> {}

const text = unitText();
const tasks = {
  'by hand': () => readByHand(text),
  'as a table': () => new UnitCfg(UnitData as unknown as RowClass<IdRow>, text).list,
};

console.log(`${ROWS} rows of 40 columns; milliseconds, the best and the middle of many rounds`);
const times: Record<string, number[]> = { 'by hand': [], 'as a table': [] };
for (let round = 0; round < 100; round++) {
  // In turn, so that both run under the same conditions.
  for (const [name, task] of Object.entries(tasks)) times[name].push(timeOf(task));
}
for (const [name, list] of Object.entries(times)) {
  list.sort((a, b) => a - b);
  console.log(name.padEnd(20), list[0].toFixed(1), list[list.length / 2].toFixed(1));
}
console.log('ratio'.padEnd(20), (times['as a table'][0] / times['by hand'][0]).toFixed(2));

const archive = packArchives(readGameTables()).data;
const opening = timeOf(() => ConfigData.init(archive));
const building = timeOf(() => tableClasses.map(type => type.ins));
const rows = tableClasses.reduce((sum, type) => sum + type.ins.list.length, 0);
console.log(
  `\nthe game's archive of ${archive.length} bytes, once, cold: ${tableClasses.length} tables, ${rows} rows`,
);
console.log('open'.padEnd(20), opening.toFixed(1));
console.log('build every table'.padEnd(20), building.toFixed(1));

function timeOf(task: () => unknown): number {
  const start = performance.now();
  task();
  return performance.now() - start;
}

/** Code for this one file only: it splits the text and converts the numbers. */
function readByHand(table: string): unknown[][] {
  const [, , ...lines] = table.split('\r\n');
  return lines.map(line => {
    const cells: unknown[] = line.split('\t');
    cells[0] = Number(cells[0]);
    for (let index = 3; index < 5; index++) cells[index] = (cells[index] as string).split(',').map(Number);
    for (let index = 5; index < cells.length; index++) cells[index] = Number(cells[index]);
    return cells;
  });
}

function unitText(): string {
  const rows = Array.from({ length: ROWS }, (_, row) => ({
    place: '',
    cells: Object.fromEntries(
      Object.entries(columns).map(([name, kind], index) => [name, cellOf(kind, row * 31 + index * 7)]),
    ),
  }));
  return tableText({ rowClass: UnitData, rows });
}

function cellOf(kind: CellKind, seed: number): string {
  if (kind === 'string') return `Unit ${seed}`;
  if (kind === 'ints') return [seed % 100, seed % 17, 5].join(',');
  return String(kind === 'int' ? seed % 9999 : (seed % 9999) / 10);
}
