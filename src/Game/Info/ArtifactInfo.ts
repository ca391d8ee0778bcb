/*
 * Ties the shared treasure logic to the artifact tables: the constructor hands both tables and the
 * id to `TreasureInfo`, and the getters read from `data`.
 */
import { ArtifactCfg } from '../Config/ArtifactCfg';
import { ArtifactStageCfg } from '../Config/ArtifactStageCfg';
import type { ArtifactData } from '../Config/Item/ArtifactData';
import type { ArtifactStageData } from '../Config/Item/ArtifactStageData';
import { BagMrg } from '../Manager/BagMrg';
import { TreasureInfo } from './TreasureInfo';

/** A divine weapon. */
export class ArtifactInfo extends TreasureInfo<ArtifactData, ArtifactStageData> {
  constructor(id: number, level = 0, stage = 0) {
    super({ levels: ArtifactCfg.ins, stages: ArtifactStageCfg.ins, id }, level, stage);
  }

  get id(): number {
    return this.data.artifactId;
  }

  get name(): string {
    return this.data.name;
  }

  /** Whether the player can pay for the next step. */
  checkReddot(): boolean {
    // A null `price` gives false before the bag is asked, so `checkUseItems` only gets a real
    // price.
    return this.price !== null && BagMrg.ins.checkUseItems(this.price, false);
  }
}
