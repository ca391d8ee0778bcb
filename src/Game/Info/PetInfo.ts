import { InfoEvent } from '#core/Info/InfoEvent';
import type { PetData } from '../Config/Item/PetData';
import type { PetStageData } from '../Config/Item/PetStageData';
import { PetCfg } from '../Config/PetCfg';
import { PetStageCfg } from '../Config/PetStageCfg';
import { BagMrg } from '../Manager/BagMrg';
import { UpgradeType } from '../Module/Coms/Growth/UpgradeType';
import type { PetState } from '../Protocol/Pet';
import type { ItemAmount } from './ItemAmount';
import { StagedInfo } from './StagedInfo';

/** A pet at its level and stage; level 0 is not owned. */
export class PetInfo extends StagedInfo<PetData, PetStageData> {
  private _slot: number;

  constructor(petId: number, level = 1, stage = 0, slot = 0) {
    super({ levels: PetCfg.ins, stages: PetStageCfg.ins, id: petId }, level, stage);
    this._slot = slot;
  }

  /** Takes over the server's data at login. */
  setNetData({ lv, stage, slot }: PetState): void {
    this.renew(lv, stage);
    this._slot = slot;
  }

  setLevel(level: number): void {
    this.takeLevel(level);
    this.emit(InfoEvent.LevelChanged);
  }

  setStage(stage: number): void {
    this.takeStage(stage);
    this.emit(InfoEvent.StageChanged);
  }

  /** Its place in battles; 0 stays at home. */
  get slot(): number {
    return this._slot;
  }

  set slot(slot: number) {
    if (slot === this._slot) return;
    this._slot = slot;
    this.emit(InfoEvent.StateChanged);
  }

  get isBattle(): boolean {
    return this._slot > 0;
  }

  // Growth

  /** The next step. Meaningless once `isMax` is true. */
  getUpgradeType(): UpgradeType {
    if (this.level === 0) return UpgradeType.ACTIVE;
    return this.needsStage ? UpgradeType.STAGE : UpgradeType.LEVEL;
  }

  get isMaxLevel(): boolean {
    return this.nextLevel === null;
  }

  /** Whether the next level is due and the player can pay for it. */
  checkLevelRedDot(): boolean {
    const isDue = this.getUpgradeType() !== UpgradeType.STAGE && !this.isMaxLevel;
    return isDue && BagMrg.ins.checkUseItems(this.costChip, false);
  }

  /** The same for the next stage, which also needs a level. */
  checkStageRedDot(): boolean {
    if (this.getUpgradeType() !== UpgradeType.STAGE) return false;
    const row = this.findStage((this.stage?.stage ?? 0) + 1);
    return row !== null && this.level >= row.levelLimit && BagMrg.ins.checkUseItems(row.costChip, false);
  }

  // The pet

  get isActive(): boolean {
    return this.level > 0;
  }

  get petId(): number {
    return this.data.petId;
  }

  get level(): number {
    return this.data.level;
  }

  get name(): string {
    return this.data.name;
  }

  get icon(): string {
    return this.data.icon;
  }

  get model(): string {
    return this.data.model;
  }

  get skill(): readonly number[] {
    return this.data.skill;
  }

  /** The price of the next level. */
  get costChip(): ItemAmount {
    return this.data.costChip;
  }
}
