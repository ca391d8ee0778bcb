import { AbsConfig } from '#core/Config/AbsConfig';
import { LangCfg } from '#core/Config/LangCfg';
import { ActionOpenData } from './Item/ActionOpenData';

/** When the features open, and their rules. */
export class ActionOpenCfg extends AbsConfig<ActionOpenData> {
  static get ins(): ActionOpenCfg {
    return ActionOpenCfg.only(ActionOpenCfg, ActionOpenData);
  }

  getTips(id: number): string {
    const row = this.getData(id);
    return row ? LangCfg.ins.getConfContent(row.langTipsId ?? 0, row.tips) : '';
  }

  getDesc(id: number): string {
    const row = this.getData(id);
    return row ? LangCfg.ins.getConfContent(row.langDescId ?? 0, row.desc) : '';
  }

  getOpenLevel(id: number): number {
    return this.getData(id)?.openLevel ?? 0;
  }
}
