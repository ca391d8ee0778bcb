import { AbsBABuff } from '../AbsBABuff';

/**
 * Freezes. A buff that replaces another one must keep the holder frozen, so this is only undone when the time is over.
 */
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
