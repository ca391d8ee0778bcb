import { AbsConfig } from '#core/Config/AbsConfig';
import { ActionOpenCfg } from './ActionOpenCfg';
import { StrongerData } from './Item/StrongerData';

/** The hints on how to become stronger. */
export class StrongerCfg extends AbsConfig<StrongerData> {
  static get ins(): StrongerCfg {
    return StrongerCfg.only(StrongerCfg, StrongerData);
  }

  private sorted: readonly StrongerData[] | null = null;

  /** The hints in the order in which their features open. */
  getSortList(): readonly StrongerData[] {
    const opens = (row: StrongerData) => ActionOpenCfg.ins.getOpenLevel(row.actionId);
    this.sorted ??= [...this.list].sort((a, b) => opens(a) - opens(b));
    return this.sorted;
  }
}
