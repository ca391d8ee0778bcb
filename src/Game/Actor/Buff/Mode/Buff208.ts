import type { Attr } from '../../../Info/Attr';
import { AttrBABuff } from '../AttrBABuff';

/** The holder is healed by more. */
export class Buff208 extends AttrBABuff {
  override addTo(attr: Attr): void {
    attr.recoverHpRate += 0.01 * this.param[0];
  }
}
