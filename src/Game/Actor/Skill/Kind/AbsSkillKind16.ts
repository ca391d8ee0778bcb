import { AbsSkill } from '../AbsSkill';

/** Breaks out of a cell on the monsters' path through the city; its pattern goes from cell to cell. */
export class AbsSkillKind16 extends AbsSkill {
  protected override init(): void {
    if (this.startLocation) this.placeAt(this.startLocation);
    this.skillTime = 2 * this.row.time;
  }
}
