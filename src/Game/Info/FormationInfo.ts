import type { Vec2 } from '#engine/Math/Vec2';
import { FormationCfg } from '../Config/FormationCfg';
import { FormationStageCfg } from '../Config/FormationStageCfg';
import type { FormationData } from '../Config/Item/FormationData';
import type { FormationStageData } from '../Config/Item/FormationStageData';
import { BagMrg } from '../Manager/BagMrg';
import { TreasureInfo } from './TreasureInfo';

/** A star chart. */
export class FormationInfo extends TreasureInfo<FormationData, FormationStageData> {
  private _activate = false;

  constructor(id: number, level = 0, stage = 0) {
    super({ levels: FormationCfg.ins, stages: FormationStageCfg.ins, id }, level, stage);
  }

  get id(): number {
    return this.data.formationId;
  }

  /** Where its stars stand on the picture. */
  get points(): readonly Vec2[] {
    return this.data.points;
  }

  /** Whether it may show a red dot. Once it may, it always may. */
  get activate(): boolean {
    return this._activate;
  }

  set activate(activate: boolean) {
    this._activate ||= activate;
  }

  /** Whether the player can pay for the next step. */
  checkReddot(): boolean {
    return this.activate && this.price !== null && BagMrg.ins.checkUseItems(this.price, false);
  }
}
