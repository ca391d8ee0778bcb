import { complain, type TypedRow, type TypedTables } from '../TypedTables';

/** Effect of a skill (column effectType) that takes its buffs away instead of giving them. */
const TAKES_BUFFS = 2;

/** Never cast, but read by the battle screen. */
const BIG_SKILL = 2000;

/** Kinds of an entry (column type). */
const GIVES_SKILL = 2;
const GIVES_BUFF = 3;

const range = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, i) => first + i);

/**
 * The features of battles that some row must use: by column, the values that have to occur in rows that players can
 * meet. A feature that no row uses is never seen, and may break unnoticed.
 */
const variety: readonly { table: 'skill' | 'buff'; column: string; values: readonly unknown[] }[] = [
  { table: 'skill', column: 'type', values: [1, 2, 3, ...range(5, 10)] },
  { table: 'skill', column: 'kind', values: range(0, 21) },
  { table: 'skill', column: 'collideType', values: range(0, 4) },
  { table: 'skill', column: 'targetType', values: range(0, 4) },
  { table: 'skill', column: 'target', values: [1, 2, 4] },
  { table: 'skill', column: 'effectType', values: [0, 2, 3] },
  { table: 'skill', column: 'dmgType', values: [0, 1, 2] },
  { table: 'skill', column: 'jobAtkType', values: range(0, 7) },
  { table: 'skill', column: 'attackType', values: [0, 2, 3, 15] },
  { table: 'skill', column: 'roundType', values: [0, 1, 2] },
  { table: 'skill', column: 'stageTrigger', values: [1, 2] },
  { table: 'skill', column: 'script', values: ['repel', 'diaup'] },
  { table: 'skill', column: 'zindex', values: range(0, 5) },
  { table: 'skill', column: 'isOpacity', values: [true, false] },
  {
    table: 'buff',
    column: 'mod',
    values: [...range(1, 16), 101, 102, ...range(111, 114), ...range(121, 124), ...range(201, 208)],
  },
  { table: 'buff', column: 'overType', values: [0, 1] },
];

/** Finds skills and buffs that nobody has, and features of battles that are never used. */
export function checkEncounters(tables: TypedTables): string[] {
  if (!tables.has('skill') || !tables.has('buff')) return [];
  const met = findMet(tables);
  const unmet = (['skill', 'buff'] as const).flatMap(table =>
    tables
      .rows(table)
      .filter(row => !met[table].has(row) && !(table === 'skill' && row.data.id === BIG_SKILL))
      .map(row => complain(table, row, 'id', 'nobody in the game has it')),
  );
  const missing = variety.flatMap(({ table, column, values }) => {
    const found = new Set([...met[table]].map(({ data }) => [data[column]].flat()[0]));
    return values
      .filter(value => !found.has(value))
      .map(value => `${table}: no row that players meet has ${column} ${value}`);
  });
  return [...unmet, ...missing];
}

function findMet(tables: TypedTables): Record<'skill' | 'buff', Set<TypedRow>> {
  const met = { skill: new Set<TypedRow>(), buff: new Set<TypedRow>() };
  const rows = {
    skill: new Map(tables.rows('skill').map(row => [row.data.id, row])),
    buff: new Map(tables.rows('buff').map(row => [row.data.id, row])),
  };
  const meet = (table: 'skill' | 'buff', ids: readonly number[]) => {
    for (const id of ids) {
      const row = rows[table].get(id);
      if (!row || met[table].has(row)) continue;
      met[table].add(row);
      const more = table === 'skill' ? followersOf(row.data) : giftsOf(row.data);
      meet('skill', more.skills);
      meet('buff', more.buffs);
    }
  };

  const waves = tables.rows('chapterRound').map(({ data }) => data);
  const monsters = new Set(
    waves.flatMap(wave => [...wave.monsters.flat(), ...wave.sideMonsters.flat(), wave.bossId]),
  );
  for (const { data } of tables.rows('monster')) if (monsters.has(data.id)) meet('skill', data.skill);
  for (const { data } of tables.rows('chapter')) meet('buff', data.monsterBuffs);
  for (const { data } of tables.rows('card')) {
    meet('skill', data.skill);
    meet('buff', data.buff);
  }
  for (const { data } of tables.rows('battle')) meet('skill', data.skillId);
  for (const table of ['hero', 'pet']) for (const { data } of tables.rows(table)) meet('skill', data.skill);
  for (const { data } of tables.rows('entry')) {
    if (data.type === GIVES_SKILL) meet('skill', [data.param]);
    if (data.type === GIVES_BUFF) meet('buff', [data.param]);
  }
  return met;
}

interface Gifts {
  skills: readonly number[];
  buffs: readonly number[];
}

function followersOf({ nextStage, selfbuff, targetbuff, effectType }: any): Gifts {
  return {
    skills: [nextStage],
    buffs: [...selfbuff.slice(0, 1), ...(effectType === TAKES_BUFFS ? [] : targetbuff)],
  };
}

/** Some buffs grant skills or other buffs. The mode determines where their param names them. */
function giftsOf({ mod, param }: any): Gifts {
  if (mod === 15) return { skills: param.filter((_: number, place: number) => place % 2 === 1), buffs: [] };
  if (mod === 101 || mod === 102) return { skills: [param[4]], buffs: [] };
  if (mod === 123) return { skills: [], buffs: param.slice(2) };
  if (mod === 124) return { skills: [], buffs: [param[4]] };
  return { skills: [], buffs: [] };
}
