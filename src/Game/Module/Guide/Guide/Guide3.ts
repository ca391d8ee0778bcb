import { ClassUtils } from '#core/Utils/ClassUtils';
import { AbsBattleGuide, type Place } from './AbsBattleGuide';

/** Land that is closed at first, beside the road. */
const LAND: readonly Place[] = [
  [4, 4],
  [5, 4],
];

/** The second chapter: land can be opened, and a tower on the road makes it longer. */
export class Guide3 extends AbsBattleGuide {
  protected override readonly steps = [this.G1, this.G2, this.G3, this.G4, this.G5, this.G6];

  static {
    ClassUtils.register('Guide3', this);
  }

  private G1(): void {
    const { battle } = this;
    if (battle && this.isWaiting) this.speakOfCells(battle, LAND);
  }

  private G2(): void {
    this.place(LAND, ({ isOpen }) => isOpen);
  }

  private G3(): void {
    this.place([[7, 1]]);
  }

  private G4(): void {
    const { battle } = this;
    if (battle && this.isWaiting) this.speakOfRoad(battle);
  }

  private G5(): void {
    this.place(LAND);
  }

  private G6(): void {
    const { battle } = this;
    if (!battle || !this.isWaiting) return;
    this.release(battle);
    this.speakOfRoad(battle);
  }
}
