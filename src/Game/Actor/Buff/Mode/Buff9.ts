import type { Attr } from '../../../Info/Attr';
import { AbsBABuff } from '../AbsBABuff';

/** Gives the holder a share of the attack bonus of the unit that gave it. */
export class Buff9 extends AbsBABuff {
  override get isAttr(): boolean {
    return true;
  }

  override addTo(attr: Attr): void {
    attr.atkPer += 0.01 * this.param[0] * this.fromActorAtkPer;
  }
}
