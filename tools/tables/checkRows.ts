import { TRANSLATIONS } from '#core/Config/languages';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { constants } from './rules/constants';
import { fixedRows } from './rules/fixedRows';
import { ladders, stages } from './rules/levels';
import { rowRules } from './rules/rowRules';
import { complain, type TypedRow, type TypedTables } from './TypedTables';

/** The steps of a guide share its id; fixed texts are identified by their wording. */
const WITHOUT_OWN_ID = ['guide', 'fixed'];

/** The constant with the price of a summon. */
const SUMMON = 10;

/** Checks the rows of each table, individually and together. */
export function checkRows(tables: TypedTables): string[] {
  return [
    ...checkIds(tables),
    ...checkRules(tables),
    ...checkFixedRows(tables),
    ...checkLadders(tables),
    ...checkStages(tables),
    ...checkConstants(tables),
    ...checkCampaign(tables),
    ...checkFirstWave(tables),
    ...checkTexts(tables),
    ...checkFixedTexts(tables),
  ];
}

function checkIds(tables: TypedTables): string[] {
  return tables.names
    .filter(table => !WITHOUT_OWN_ID.includes(table))
    .flatMap(table => {
      const seen = new Set<number>();
      return tables.rows(table).flatMap(row => {
        const isTwice = seen.has(row.data.id);
        seen.add(row.data.id);
        return isTwice ? [complain(table, row, 'id', 'there is another row with this id')] : [];
      });
    });
}

function checkRules(tables: TypedTables): string[] {
  return Object.entries(rowRules).flatMap(([table, rules]) =>
    tables
      .rows(table)
      .flatMap(row =>
        rules
          .filter(({ holds }) => !holds(row.data))
          .map(({ column, must }) => complain(table, row, column, `must ${must}`)),
      ),
  );
}

function checkFixedRows(tables: TypedTables): string[] {
  return fixedRows
    .filter(({ table }) => tables.has(table))
    .filter(({ table, row }) => {
      const columns = Object.entries(row);
      return !tables
        .rows(table)
        .some(({ data }) => columns.every(([column, value]) => data[column] === value));
    })
    .map(({ table, row, why }) => {
      const wanted = Object.entries(row).map(([column, value]) => `${column} ${value}`);
      return `${table}: there is no row with ${wanted.join(', ')} (${why})`;
    });
}

function checkLadders(tables: TypedTables): string[] {
  return ladders.flatMap(({ table, of, level, first, when }) => {
    const climbers = new Map<string, TypedRow[]>();
    for (const row of tables.rows(table)) {
      if (when && !when(row.data)) continue;
      const name = of.map(column => `${column} ${row.data[column]}`).join(', ');
      climbers.set(name, [...(climbers.get(name) ?? []), row]);
    }
    return [...climbers.values()].flatMap(rows => {
      const sorted = [...rows].sort((a, b) => a.data[level] - b.data[level]);
      const gap = sorted.findIndex((row, index) => row.data[level] !== first + index);
      return gap < 0 ? [] : [complain(table, sorted[gap], level, `${first + gap} was to follow here`)];
    });
  });
}

function checkStages(tables: TypedTables): string[] {
  return stages
    .filter(({ stageTable }) => tables.has(stageTable))
    .flatMap(({ table, stageTable, of }) => {
      const isThere = ({ data }: TypedRow) =>
        tables
          .rows(stageTable)
          .some(({ data: stage }) => stage[of] === data[of] && stage.stage === data.stageLimit);
      return tables
        .rows(table)
        .filter(row => row.data.stageLimit > 0 && !isThere(row))
        .map(row => complain(table, row, 'stageLimit', `it has no stage ${row.data.stageLimit}`));
    });
}

function checkConstants(tables: TypedTables): string[] {
  if (!tables.has('constant')) return [];
  const rows = new Map(tables.rows('constant').map(row => [row.data.id, row]));
  return Object.entries(constants).flatMap(([id, { meaning, values, items = [] }]) => {
    const row = rows.get(Number(id));
    if (!row) return [`constant: there is no row ${id} (${meaning})`];
    if (row.data.values.length < values) {
      return [complain('constant', row, 'values', `must have ${values} values (${meaning})`)];
    }
    return items
      .map(index => row.data.values[index])
      .filter(item => tables.has('item') && !tables.hasValue('item', 'id', item))
      .map(item => complain('constant', row, 'values', `there is no item "${item}"`));
  });
}

/** A player's progress is stored as the id of a wave, so ids must rise in the course of the story. */
function checkCampaign(tables: TypedTables): string[] {
  const isMain = new Set(
    tables
      .rows('chapter')
      .filter(({ data }) => data.type === ChapterType.Main)
      .map(({ data }) => data.id),
  );
  const waves = tables
    .rows('chapterRound')
    .filter(({ data }) => isMain.has(data.chapterId))
    .sort(({ data: a }, { data: b }) => a.chapterId - b.chapterId || a.round - b.round);
  return waves
    .filter((wave, index) => index > 0 && wave.data.id <= waves[index - 1].data.id)
    .map(wave => complain('chapterRound', wave, 'id', 'must be above that of the wave before'));
}

/** The tutorial lets the player summon twice before the first wave. */
function checkFirstWave(tables: TypedTables): string[] {
  const price = tables.rows('constant').find(({ data }) => data.id === SUMMON)?.data.values[0] ?? 0;
  return tables
    .rows('chapterRound')
    .filter(({ data }) => data.chapterId === 1 && data.round === 1 && data.roundReward < 2 * price)
    .map(wave => complain('chapterRound', wave, 'roundReward', `must pay for two summons, ${2 * price}`));
}

/** A text must have the same placeholders in every language. */
function checkTexts(tables: TypedTables): string[] {
  const placesIn = (text: string) => (text.match(/\{\w+\}/g) ?? []).sort().join(' ');
  return ['lang', 'fixed'].flatMap(table =>
    tables
      .rows(table)
      .flatMap(row =>
        TRANSLATIONS.filter(
          column => row.data[column] !== '' && placesIn(row.data[column]) !== placesIn(row.data.zh_cn),
        ).map(column =>
          complain(table, row, column, `must have the places ${placesIn(row.data.zh_cn) || 'of none'}`),
        ),
      ),
  );
}

/** Several features may use the same wording, but then with the same translation. */
function checkFixedTexts(tables: TypedTables): string[] {
  const first = new Map<string, TypedRow>();
  return tables.rows('fixed').flatMap(row => {
    const known = first.get(row.data.zh_cn) ?? row;
    first.set(row.data.zh_cn, known);
    return TRANSLATIONS.flatMap(column => {
      if (row.data[column] === '') return [complain('fixed', row, column, 'is missing')];
      if (row.data[column] === known.data[column]) return [];
      return [complain('fixed', row, column, `is "${known.data[column]}" elsewhere (${known.place})`)];
    });
  });
}
