/*
 * Ties the online reward rows to the base class, without any lookup beyond the inherited ones.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { OnlineData } from './Item/OnlineData';

/** The rewards for time online. */
export class OnlineCfg extends AbsConfig<OnlineData> {
  static get ins(): OnlineCfg {
    return OnlineCfg.only(OnlineCfg, OnlineData);
  }
}
