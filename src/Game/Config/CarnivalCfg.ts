/*
 * Gives shared access to the carnival table and adds no lookups of its own.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { CarnivalData } from './Item/CarnivalData';

/** The goals of the carnival. */
export class CarnivalCfg extends AbsConfig<CarnivalData> {
  static get ins(): CarnivalCfg {
    return CarnivalCfg.only(CarnivalCfg, CarnivalData);
  }
}
