import type { StoreInfo } from '../../../../Info/StoreInfo';
import { StoreMrg } from '../../../../Manager/StoreMrg';
import { AbsGoodsCom } from './AbsGoodsCom';

/** Gold, which is always sold. */
export class StoreType3Com extends AbsGoodsCom {
  protected readonly titleId = 200302;

  protected get goods(): readonly StoreInfo[] {
    return StoreMrg.ins.type3;
  }
}
