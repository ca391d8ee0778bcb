import { AbsBABuff } from '../AbsBABuff';

/** The holder takes more damage from burns, poison and the like. */
export class Buff204 extends AbsBABuff {
  protected override onStart(): void {
    super.onStart();
    this.actor!.changeDotDmgPer(this.param[0]);
  }

  /** Undone however it ends, so that a curse that is renewed does not add up. */
  protected override onStop(): void {
    super.onStop();
    this.actor!.changeDotDmgPer(-this.param[0]);
  }
}
