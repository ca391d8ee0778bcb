import type { Attr } from '../../../Info/Attr';
import { AbsDeathCountBuff } from '../AbsDeathCountBuff';

/** The attack grows with each monster that dies, and starts again after a round. */
export class Buff2 extends AbsDeathCountBuff {
  override get isAttr(): boolean {
    return true;
  }

  override addTo(attr: Attr): void {
    attr.atkPer += this.param[2] * this.count;
  }

  protected override onCounted(): void {
    this.actor?.buffCtrl.buildAttr();
  }
}
