/*
 * Tests at run time whether an unknown value has the shape of a sync record. Small checks are
 * combined into one check per sync type, kept in a table; `isSyncRecord` tests the common fields
 * first, then uses `type` to pick the check that runs on `data`.
 */
import { type SyncData, type SyncRecord, SyncType } from './BattleSync';

type Check = (value: unknown) => boolean;

/**
 * `Number.isFinite` converts nothing, so NaN, Infinity and the string '5' all fail.
 */
const isNumber: Check = value => Number.isFinite(value);
const isId: Check = value => isNumber(value) || typeof value === 'string';
/**
 * Only undefined counts as absent; null still goes to the check.
 */
const optional =
  (check: Check): Check =>
  value =>
    value === undefined || check(value);
/**
 * An empty list passes.
 */
const listOf =
  (check: Check): Check =>
  value =>
    Array.isArray(value) && value.every(check);
/**
 * A missing field reaches its check as undefined, so it fails unless wrapped in `optional`;
 * unlisted fields are ignored.
 */
const mapOf =
  (fields: Readonly<Record<string, Check>>): Check =>
  value =>
    isMap(value) && Object.entries(fields).every(([key, check]) => check(value[key]));

const unitAt = { aid: isId, x: isNumber, y: isNumber };
const buffs = listOf(mapOf({ aid: isId, buff: isNumber }));

/**
 * The mapped type makes a key of `SyncData` without a check a compile error.
 */
const CHECKS: { readonly [T in keyof SyncData]: Check } = {
  [SyncType.RoundChange]: isNumber,
  [SyncType.RoundTime]: isNumber,
  [SyncType.GridChange]: listOf(
    mapOf({
      id: isNumber,
      lv: optional(isNumber),
      aid: optional(isId),
      x: optional(isNumber),
      y: optional(isNumber),
      grid: listOf(mapOf({ c: isNumber, r: isNumber })),
    }),
  ),
  [SyncType.Attack]: mapOf({ ...unitAt, sid: isNumber, tid: isId }),
  [SyncType.CastSkill]: mapOf({ ...unitAt, id: isNumber, tid: isId }),
  [SyncType.AddBuff]: buffs,
  [SyncType.RemoveBuff]: buffs,
  [SyncType.Idle]: mapOf(unitAt),
  [SyncType.Die]: mapOf(unitAt),
  [SyncType.Hurt]: mapOf({
    aid: isId,
    hp: isNumber,
    chp: isNumber,
    st: optional(isNumber),
    x: optional(isNumber),
    y: optional(isNumber),
    sk: optional(isNumber),
  }),
  [SyncType.MoveToTarget]: mapOf({ ...unitAt, tid: isId }),
  [SyncType.HPChange]: mapOf({ ...unitAt, hp: isNumber, chp: isNumber }),
  [SyncType.AddMonster]: listOf(
    mapOf({ id: isNumber, aid: isId, camp: isNumber, team: isNumber, col: isNumber, row: isNumber }),
  ),
  [SyncType.AddPet]: mapOf({ ...unitAt, id: isNumber, lv: isNumber, st: isNumber, si: isNumber }),
};

/** Whether a value from another player's device is a valid record, with everything that its type needs. */
export function isSyncRecord(value: unknown): value is SyncRecord {
  // `isMap` must come first, as reading `type` of null would throw.
  if (!isMap(value) || !isNumber(value.type) || !isNumber(value.rid)) return false;
  const check: Check | undefined = CHECKS[value.type as keyof SyncData];
  return !check || check(value.data);
}

function isMap(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null;
}
