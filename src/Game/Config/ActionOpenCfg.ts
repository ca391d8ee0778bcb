import { AbsConfig } from '#core/Config/AbsConfig';
import { ActionOpenData } from './Item/ActionOpenData';

/** When the features open, and their rules. */
export class ActionOpenCfg extends AbsConfig<ActionOpenData> {
  static get ins(): ActionOpenCfg {
    return ActionOpenCfg.only(ActionOpenCfg, ActionOpenData);
  }

  getTips(id: number): string {
    return this.getData(id)?.tips ?? '';
  }

  getDesc(id: number): string {
    return this.getData(id)?.desc ?? '';
  }

  getOpenLevel(id: number): number {
    return this.getData(id)?.openLevel ?? 0;
  }
}
