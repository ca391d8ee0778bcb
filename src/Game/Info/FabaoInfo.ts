import { FaBaoCfg } from '../Config/FaBaoCfg';
import type { FabaoData } from '../Config/Item/FabaoData';
import { RefineCfg } from '../Config/RefineCfg';
import type { NetItem } from '../Protocol/Bag';
import type { ItemAmount } from './ItemAmount';
import { ItemInfo } from './ItemInfo';

/** A piece of equipment. */
export class FabaoInfo extends ItemInfo {
  private _levelData: FabaoData | null;

  constructor(item: NetItem) {
    super(item);
    this._levelData = FaBaoCfg.ins.getDataByLevel(item.sid);
    this.ext = item.ext;
  }

  protected override onExtChange(): void {
    this._levelData = FaBaoCfg.ins.getDataByLevel(this.sid, this.ext?.lv || 1);
  }

  /** The row of its level, which holds its attributes. */
  get levelData(): FabaoData | null {
    return this._levelData;
  }

  get atk(): number {
    return this._levelData?.atk ?? 0;
  }

  /** What refining it costs; empty for a piece that cannot be refined. */
  get refinePrice(): ItemAmount {
    const row = this._levelData && RefineCfg.ins.getDataByFabao(this.sid, this._levelData.level);
    return row?.costWith(this.ext?.lockId?.length ?? 0) ?? [];
  }
}
