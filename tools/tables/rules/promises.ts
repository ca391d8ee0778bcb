import { LANG_COLUMNS } from '#core/Config/languages';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { complain, type TypedTables } from '../TypedTables';

/**
 * Merging raises a hero's attack and hit points by hundreds of per cent, and percentages are added up, so a few more
 * would have no noticeable effect. Heroes get fixed amounts, damage, or a stronger card instead.
 */
const LOST_ON_HEROES = ['atkPer', 'hpPer'];

/** The heroes to whom an entry applies (column ranges): all of them, or by size or element. */
const HEROES = [3, 5, 6];

/** Modes of buffs that raise one attribute, or those that their param names by rows of the table attr. */
const ATTACK_BUFF = 6;
const ATTRIBUTES_BUFF = 16;

/** Cooldowns vary by a tenth. */
const LONGEST_COOLDOWN = 1.1;
const CELLS = 4;

/** Texts with a number, and the cell that determines it. In a list of items, the count of the first one does. */
const TOLD = [
  { text: 362001, table: 'payCard', id: 1, column: 'dailyItem' },
  { text: 362002, table: 'payCard', id: 2, column: 'dailyItem' },
  { text: 392028, table: 'payCard', id: 1, column: 'day' },
  { text: 392029, table: 'privilege', id: 2, column: 'param' },
  { text: 392029, table: 'privilege', id: 4, column: 'param' },
];

/** Finds promises in texts that the game does not keep. */
export function checkPromises(tables: TypedTables): string[] {
  return [
    ...checkShares(tables),
    ...checkHeroBuffs(tables),
    ...checkAuras(tables),
    ...checkNumbers(tables),
    ...checkStamina(tables),
  ];
}

function checkShares(tables: TypedTables): string[] {
  const lost = 'heroes would hardly feel it beside what merging gives';
  const entries = tables
    .rows('entry')
    .filter(({ data }) => data.ranges.some((range: number) => HEROES.includes(range)))
    .filter(({ data }) => LOST_ON_HEROES.includes(data.attr))
    .map(row => complain('entry', row, 'attr', lost));
  const soulCards = tables
    .rows('soulCard')
    .filter(({ data }) => data.cardId > 0 && LOST_ON_HEROES.includes(data.script))
    .map(row => complain('soulCard', row, 'script', lost));
  const additions = tables
    .rows('jobAddition')
    .flatMap(row =>
      LOST_ON_HEROES.filter(column => row.data[column] !== 0).map(column =>
        complain('jobAddition', row, column, lost),
      ),
    );
  return [...entries, ...soulCards, ...additions];
}

function checkHeroBuffs(tables: TypedTables): string[] {
  const attributes = new Map(tables.rows('attr').map(({ data }) => [data.id, data.attr]));
  const isLost = ({ mod, param }: any) =>
    mod === ATTACK_BUFF ||
    (mod === ATTRIBUTES_BUFF &&
      param.some(
        (value: number, place: number) => place % 3 === 2 && LOST_ON_HEROES.includes(attributes.get(value)),
      ));
  const lost = new Set(
    tables
      .rows('buff')
      .filter(({ data }) => isLost(data))
      .map(({ data }) => data.id),
  );
  return tables
    .rows('card')
    .filter(({ data }) => data.buff.some((id: number) => lost.has(id)))
    .map(row => complain('card', row, 'buff', 'one raises a share that is lost beside what merging gives'));
}

/** Effects on neighbours must be renewed before they end. */
function checkAuras(tables: TypedTables): string[] {
  const times = new Map(tables.rows('buff').map(({ data }) => [data.id, data.time]));
  return tables
    .rows('skill')
    .filter(({ data }) => data.collideType === CELLS)
    .filter(({ data: { cd, time, targetbuff } }) =>
      targetbuff.some((id: number) => times.get(id) < (cd + time) * LONGEST_COOLDOWN),
    )
    .map(row => complain('skill', row, 'cd', 'its buffs end before it comes again'));
}

function checkNumbers(tables: TypedTables): string[] {
  return TOLD.flatMap(({ text, table, id, column }) => {
    const cell = tables.rows(table).find(({ data }) => data.id === id)?.data[column];
    const number = Array.isArray(cell) ? cell[0]?.[1] : cell;
    const texts = tables.rows('lang').filter(({ data }) => data.id === text);
    return texts.flatMap(row =>
      LANG_COLUMNS.filter(language => !row.data[language].includes(String(number))).map(language =>
        complain('lang', row, language, `must tell the ${number} of ${table} ${id}`),
      ),
    );
  });
}

/** Only the home screen shows the stamina for a battle. Elsewhere the rules tell it. */
function checkStamina(tables: TypedTables): string[] {
  return tables
    .rows('chapter')
    .filter(
      ({ data: { type, vit, tips } }) =>
        type !== ChapterType.Main && vit > 0 && !tips.includes(`${vit}点体力`),
    )
    .map(row => complain('chapter', row, 'tips', `must tell that a battle takes ${row.data.vit} stamina`));
}
