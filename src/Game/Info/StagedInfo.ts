import { Logger } from '#core/Base/Logger';
import { AbsInfo } from '#core/Info/AbsInfo';
import type { ItemAmount } from './ItemAmount';

export interface LevelRow {
  readonly id: number;
  /** From 0, not yet owned. */
  readonly level: number;
  /** The stage that the level needs. */
  readonly stageLimit: number;
  /** The price of the next level. */
  readonly costChip: ItemAmount;
}

export interface StageRow {
  readonly stage: number;
  /** The price of reaching it. */
  readonly costChip: ItemAmount;
}

interface LevelTable<Level> {
  getDataByLevel(id: number, level: number): Level | null;
}

interface StageTable<Stage> {
  getDataByStage(id: number, stage: number): Stage | null;
}

/** The tables with the levels and stages of a thing, and its id in them. */
interface Source<Level, Stage> {
  levels: LevelTable<Level>;
  stages: StageTable<Stage>;
  id: number;
}

/**
 * Something that grows in levels, and at some of them has to reach a new stage first: the king's weapons and star
 * charts, and pets.
 */
export abstract class StagedInfo<Level extends LevelRow, Stage extends StageRow> extends AbsInfo<Level> {
  private _stage: Stage | null = null;
  private _nextLevel: Level | null = null;
  private _nextStage: Stage | null = null;

  constructor(
    private readonly source: Source<Level, Stage>,
    level: number,
    stage: number,
  ) {
    super(source.levels.getDataByLevel(source.id, 0));
    this.renew(level, stage);
  }

  /** Takes over the server's data at login. */
  renew(level: number, stage: number): void {
    this._stage = this.findStage(stage);
    this._nextStage = null;
    this.takeLevel(level);
  }

  protected takeLevel(level: number): void {
    const row = this.findLevel(level);
    if (row) this.init(row);
    else Logger.error(`there is no level ${level} of ${this.source.id}`);
    this.upNext();
  }

  protected takeStage(stage: number): void {
    this._stage = this.findStage(stage);
    this.upNext();
  }

  private upNext(): void {
    this._nextLevel = this.findLevel(this.data.level + 1);
    if (this._nextLevel) this._nextStage = this.findStage(this._nextLevel.stageLimit);
    else if (this._stage) this._nextStage = this.findStage(this._stage.stage + 1);
  }

  private findLevel(level: number): Level | null {
    return this.source.levels.getDataByLevel(this.source.id, level);
  }

  protected findStage(stage: number): Stage | null {
    return this.source.stages.getDataByStage(this.source.id, stage);
  }

  /** The row of the level. */
  override get data(): Level {
    return super.data!;
  }

  /** None before the first stage. */
  get stage(): Stage | null {
    return this._stage;
  }

  get nextLevel(): Level | null {
    return this._nextLevel;
  }

  /** The stage that the next level needs; after the last level, the next stage. */
  get nextStage(): Stage | null {
    return this._nextStage;
  }

  get isMax(): boolean {
    return !this._nextLevel && !this._nextStage;
  }

  /** Whether the next level needs another stage first. */
  protected get needsStage(): boolean {
    return this._stage?.stage !== this._nextStage?.stage;
  }
}
