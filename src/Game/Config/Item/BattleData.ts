import { tableRow } from '#core/Config/TableRow';
import { statColumns } from './StatColumns';

/** A battle level of something that stands on the grid. */
export class BattleData extends tableRow('battle', {
  id: 'int',
  cardId: 'int',
  /** See `PieceType`; 3, 4 and 5 are obstacles and barracks. */
  type: 'int',
  isVideoUse: 'int?',
  mod: 'int?',
  /** Coins of a sunflower. */
  silver: 'int',
  /** From 1. */
  level: 'int',
  icon: 'string',
  model: 'string',
  /** Cells that it fills. */
  gridCount: 'int',
  /** Its outline: a list for each row, 1 for a filled cell. */
  grid: 'intLists',
  unlock: 'int?',
  /** Chance in the offers. */
  weight: 'int',
  /** Chance in the offers after a video. */
  adWeight: 'int',
  skillId: 'ints',
  buffId: 'ints?',
  langCharaId: 'int?',
  chara: 'string?',
  langDescId: 'int?',
  desc: 'text',
  ...statColumns,
  dexPer: 'float?',
}) {}
