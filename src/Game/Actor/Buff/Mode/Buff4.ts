import { AbsBABuff } from '../AbsBABuff';

/** Freezes. One that takes the place of another keeps the holder frozen, so only the end of its time undoes it. */
export class Buff4 extends AbsBABuff {
  protected override onStart(): void {
    super.onStart();
    const actor = this.actor!;
    actor.stopAction();
    actor.idle();
    actor.freeze = true;
  }

  protected override onFinish(): void {
    this.actor!.freeze = false;
  }
}
