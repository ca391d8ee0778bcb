import type { RowRule } from './rowRules';

/** Skills of the king that his star chart casts for him (column type). */
const isStarChart = ({ type }: any) => type >= 6 && type <= 10;
/** Those of them that start without a target: when ready, when the city is crowded, and when the king is hit. */
const STARTS_WITHOUT_TARGET = [6, 7, 10];

/** Kinds that do nothing until their model is loaded. */
const MOVED_BY_MODEL = [5, 6, 7, 12, 18, 20];
/** Kinds of hit detection (column collideType) that need the model's outline. */
const BY_OUTLINE = [2, 3];

export const skillRules: readonly RowRule[] = [
  { column: 'kind', must: 'be from 0 to 21', holds: row => row.kind >= 0 && row.kind <= 21 },
  { column: 'castRate', must: 'be from 0 to 1', holds: row => row.castRate >= 0 && row.castRate <= 1 },
  {
    column: 'script',
    must: 'be "repel", "diaup" or empty',
    holds: row => ['', 'repel', 'diaup'].includes(row.script),
  },
  {
    column: 'targetBuffRate',
    must: 'have a chance for each target buff',
    holds: row => row.targetBuffRate.length === row.targetbuff.length,
  },
  { column: 'time', must: 'be 0 for this kind', holds: row => row.kind !== 6 || row.time === 0 },
  {
    column: 'time',
    must: 'be above 0, or the model is gone after a frame',
    holds: row => row.kind > 2 || row.model === '' || row.time > 0,
  },
  {
    column: 'intervalNum',
    must: 'leave at least one hit within the time',
    holds: row =>
      row.kind > 2 || row.time === 0 || (row.interval > 0 && Math.floor(row.time / row.interval) > 0),
  },
  {
    column: 'attackDelay',
    must: 'be above 0 for this kind',
    holds: row => ![15, 16].includes(row.kind) || row.attackDelay > 0,
  },
  {
    column: 'attackNum',
    must: 'be above 1 and attackType 2 or 15 for this kind',
    holds: row => row.kind !== 15 || (row.attackNum > 1 && [2, 15].includes(row.attackType)),
  },
  {
    column: 'model',
    must: 'not be empty, since the skill waits for it',
    holds: row => row.model !== '' || !MOVED_BY_MODEL.includes(row.kind),
  },
  {
    column: 'model',
    must: 'not be empty, since its outline tells who is hit',
    holds: row => row.model !== '' || !BY_OUTLINE.includes(row.collideType),
  },
  {
    column: 'target',
    must: 'not be 4, since the star chart casts it and would serve itself',
    holds: row => !isStarChart(row) || row.target[0] !== 4,
  },
  {
    column: 'lockType',
    must: 'be 0, since it starts without a target',
    holds: row => !STARTS_WITHOUT_TARGET.includes(row.type) || row.lockType === 0,
  },
  {
    column: 'roundFctor',
    must: 'tell when it starts',
    holds: row => ![7, 8].includes(row.type) || row.roundFctor.length > 0,
  },
];
