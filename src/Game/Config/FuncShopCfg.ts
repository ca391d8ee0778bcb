import { AbsConfig } from '#core/Config/AbsConfig';
import { FuncShopData } from './Item/FuncShopData';

/** The goods of the arena's, the guild's and the exchange shop. */
export class FuncShopCfg extends AbsConfig<FuncShopData> {
  static get ins(): FuncShopCfg {
    return FuncShopCfg.only(FuncShopCfg, FuncShopData);
  }
}
