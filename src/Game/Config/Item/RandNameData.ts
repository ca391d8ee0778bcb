import { tableRow } from '#core/Config/TableRow';

/** Parts of random names. */
export class RandNameData extends tableRow('randName', {
  id: 'int',
  /** 1 first, 2 middle, 3 last. */
  position: 'int',
  language: 'int',
  names: 'strings',
}) {}
