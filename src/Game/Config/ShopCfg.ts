import { AbsConfig } from '#core/Config/AbsConfig';
import { ShopData } from './Item/ShopData';

/** The goods of the store. */
export class ShopCfg extends AbsConfig<ShopData> {
  static get ins(): ShopCfg {
    return ShopCfg.only(ShopCfg, ShopData);
  }
}
