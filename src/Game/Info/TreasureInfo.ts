import { UpgradeType } from '../Module/Coms/Growth/UpgradeType';
import type { ItemAmount } from './ItemAmount';
import { type LevelRow, StagedInfo, type StageRow } from './StagedInfo';

interface TreasureRow extends LevelRow {
  readonly icon: string;
}

/** One of the king's treasures, his weapons and star charts. */
export abstract class TreasureInfo<Level extends TreasureRow, Stage extends StageRow> extends StagedInfo<
  Level,
  Stage
> {
  setLevel(level: number): void {
    this.takeLevel(level);
  }

  setStage(stage: number): void {
    this.takeStage(stage);
  }

  /** The row of the level; the number stands in it. */
  get level(): Level {
    return this.data;
  }

  get icon(): string {
    return this.data.icon;
  }

  /** The next step. Meaningless once `isMax` is true. */
  getUpgradeType(): UpgradeType {
    if (this.level.level === 0) return UpgradeType.ACTIVE;
    const isBorder = !this.nextLevel || this.nextLevel.stageLimit !== this.level.stageLimit;
    return isBorder && this.needsStage ? UpgradeType.STAGE : UpgradeType.LEVEL;
  }

  /** What the next step costs; none at the end. */
  get price(): ItemAmount | null {
    if (this.isMax) return null;
    if (this.getUpgradeType() === UpgradeType.STAGE) return this.nextStage?.costChip ?? null;
    return this.level.costChip;
  }
}
