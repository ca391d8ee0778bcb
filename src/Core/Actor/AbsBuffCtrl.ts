import { reportError } from '#engine/Base/reportError';
import { AbsObject } from '../Base/AbsObject';
import type { AbsActor } from './AbsActor';
import type { AbsBuff } from './AbsBuff';
import { ActorEvent } from './ActorEvent';
import { BuffEvent } from './BuffEvent';

/**
 * The buffs of one actor. Additions and removals wait for the next update, since buffs add and remove others while the
 * list is being iterated. Only clearing takes effect at once.
 */
export abstract class AbsBuffCtrl<
  Actor extends AbsActor = AbsActor,
  Buff extends AbsBuff = AbsBuff,
> extends AbsObject {
  private readonly _buffs: Buff[] = [];
  protected added: Buff[] = [];
  private removed: Buff[] = [];
  private isPaused = false;

  constructor(readonly actor: Actor) {
    super();
  }

  /** In the order in which they started. */
  get buffs(): readonly Buff[] {
    return this._buffs;
  }

  // Hooks

  /** Buffs have come or gone. */
  protected onChanged(_changed: readonly Buff[]): void {}
  protected onCleared(): void {}

  // Coming and going

  add(buff: Buff): Buff | null {
    if (!this.isValid) return null;
    buff.actor = this.actor;
    this.added.push(buff);
    return buff;
  }

  removeBuff(buff: Buff): void {
    if (!this.isValid || this.removed.includes(buff)) return;
    this.removed.push(buff);
    buff.stop();
  }

  clearBuffs(): void {
    const hadBuffs = this._buffs.length > 0;
    const buffs = [...this.added.splice(0), ...this.removed.splice(0), ...this._buffs.splice(0)];
    for (const buff of buffs) buff.destroy();
    if (hadBuffs) this.emit(ActorEvent.RemoveBuff);
    this.onCleared();
  }

  // Every frame

  pause(): void {
    this.isPaused = true;
  }

  resume(): void {
    this.isPaused = false;
  }

  update(dt: number): void {
    const buffs = this._buffs;
    const { length } = buffs;
    if (this.removed.length > 0) this.takeOut();
    if (this.added.length > 0) this.takeIn();
    if (this.isPaused) return;
    // A buff that has just started is first updated in the next frame. An update may clear the list.
    for (let index = 0; index < length && index < buffs.length; index++) {
      const buff = buffs[index];
      this.attempt(buff, buff.update, dt);
    }
  }

  /** An error removes the buff, not the holder. */
  private attempt(buff: Buff, step: (this: Buff, dt: number) => void, dt = 0): void {
    try {
      step.call(buff, dt);
    } catch (error) {
      reportError(error);
      this.removeBuff(buff);
    }
  }

  private takeOut(): void {
    const { removed } = this;
    this.removed = [];
    for (const buff of removed) {
      const index = this._buffs.indexOf(buff);
      if (index >= 0) this._buffs.splice(index, 1);
      buff.destroy();
      this.actor.emit(ActorEvent.RemoveBuff, buff);
    }
    this.emit(ActorEvent.RemoveBuff);
    this.onChanged(removed);
  }

  private takeIn(): void {
    const { added } = this;
    this.added = [];
    for (const buff of added) {
      // An earlier buff may have killed the holder.
      if (!buff.isValid || this.actor.isDie) {
        buff.destroy();
        continue;
      }
      this._buffs.push(buff);
      this.actor.emit(ActorEvent.AddBuff, buff);
      this.attempt(buff, buff.start);
      buff.on(BuffEvent.Stop, this.removeBuff, this);
    }
    this.emit(ActorEvent.AddBuff);
    this.onChanged(added);
  }

  protected override onDestroy(): void {
    this.clearBuffs();
    super.onDestroy();
  }
}
