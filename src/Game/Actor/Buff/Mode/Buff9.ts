import type { Attr } from '../../../Info/Attr';
import { AttrBABuff } from '../AttrBABuff';

/** Shares in what raises the attack of who gave it. */
export class Buff9 extends AttrBABuff {
  override addTo(attr: Attr): void {
    attr.atkPer += 0.01 * this.param[0] * this.fromActorAtkPer;
  }
}
