import { tableRow } from '#core/Config/TableRow';

/** A grade of the arena's ladder, from the lowest up. */
export class ArenaData extends tableRow('arena', {
  id: 'int',
  name: 'text',
  langNameId: 'int',
  grade: 'int',
  /** Tier of grades. */
  stage: 'int',
  /** Points that complete it. */
  ap: 'int',
  winAp: 'int',
  lostAp: 'int?',
  /** Additional points for each grade by which the rival is higher. */
  correctAp: 'float',
  win: 'int?',
  lose: 'int?',
  /** Per cent on the hourly output. */
  incomePer: 'int',
  achieve: 'pairs',
}) {
  /** The points for a win. Rivals of a higher grade are worth more, but those of a lower grade are not worth less. */
  winPoints(rivalGrade: number): number {
    return this.winAp + Math.floor(Math.max(0, rivalGrade - this.grade) * this.correctAp);
  }
}
