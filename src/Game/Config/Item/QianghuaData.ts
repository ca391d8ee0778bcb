import { tableRow } from '#core/Config/TableRow';

/** A level of an equipment slot. */
export class QianghuaData extends tableRow('qianghua', {
  id: 'int',
  /** 1 for equipment slots. */
  type: 'int',
  /** The slot, 1 to 6. */
  kind: 'int',
  level: 'int',
  /** Price of the next level. */
  consume: 'pairs',
  atk: 'float',
  dex: 'float',
  /** What its stage brings. */
  txt: 'text',
  stage: 'int',
  entrys: 'ints',
}) {}
