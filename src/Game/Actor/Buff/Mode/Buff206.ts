/*
 * Multiplies the holder's configured scale, not its current one: a value of 20 gives 1.2 times,
 * and repeats do not compound.
 */
import { AbsBABuff } from '../AbsBABuff';

/** Changes the holder's size. */
export class Buff206 extends AbsBABuff {
  protected override onStart(): void {
    super.onStart();
    this.resize(1 + 0.01 * this.param[0]);
  }

  protected override onFinish(): void {
    this.resize(1);
  }

  private resize(factor: number): void {
    const { entity, info } = this.actor!;
    entity.scale = info.scale * factor;
  }
}
