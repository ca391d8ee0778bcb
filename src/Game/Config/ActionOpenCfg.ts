/*
 * Looks up a feature's row by id and gives its tip, description or opening level, with an empty
 * text or 0 when there is no row.
 */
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
    return row ? ActionOpenCfg.tipsOf(row) : '';
  }

  /** When the feature opens, in the player's language. */
  static tipsOf({ langTipsId, tips }: ActionOpenData): string {
    // A row without a language id passes 0, along with its own text.
    return LangCfg.ins.getConfContent(langTipsId ?? 0, tips);
  }

  getDesc(id: number): string {
    const row = this.getData(id);
    return row ? LangCfg.ins.getConfContent(row.langDescId ?? 0, row.desc) : '';
  }

  /**
   * Gives 0 both for an unknown id and for a row without a level.
   */
  getOpenLevel(id: number): number {
    return this.getData(id)?.openLevel ?? 0;
  }
}
