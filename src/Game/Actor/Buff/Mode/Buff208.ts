/*
 * Adds its first value as a fraction to the healing rate: 30 adds 0.3.
 */
import type { Attr } from '../../../Info/Attr';
import { AbsBABuff } from '../AbsBABuff';

/** The holder receives more healing. */
export class Buff208 extends AbsBABuff {
  override get isAttr(): boolean {
    return true;
  }

  override addTo(attr: Attr): void {
    attr.recoverHpRate += 0.01 * this.param[0];
  }
}
