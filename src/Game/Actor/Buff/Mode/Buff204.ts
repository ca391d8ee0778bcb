import { AbsBABuff } from '../AbsBABuff';

/** The holder takes more from burns, poison and the like. */
export class Buff204 extends AbsBABuff {
  protected override onStart(): void {
    super.onStart();
    this.actor!.changeDotDmgPer(this.param[0]);
  }

  /** On every end: a curse that is renewed must not add up. */
  protected override onStop(): void {
    super.onStop();
    this.actor!.changeDotDmgPer(-this.param[0]);
  }
}
