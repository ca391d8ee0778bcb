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
  /** More points for each grade that the rival stands above. */
  correctAp: 'float',
  win: 'int?',
  lose: 'int?',
  /** Per cent on the hourly output. */
  incomePer: 'int',
  achieve: 'pairs',
}) {
  /** The points for a win. Rivals of higher grades are worth more, those of lower ones no less. */
  winPoints(rivalGrade: number): number {
    return this.winAp + Math.floor(Math.max(0, rivalGrade - this.grade) * this.correctAp);
  }
}
