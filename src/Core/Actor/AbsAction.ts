import type { TrackEntry } from '#engine/Motion/Skeleton';
import { AbsObject } from '../Base/AbsObject';
import type { AbsActor } from './AbsActor';
import { ActionType } from './ActionType';
import { ActorStatus } from './ActorStatus';

/**
 * One thing that an actor does: standing, walking, attacking. An actor makes one object for each kind and reuses it.
 *
 * `finish` ends it and starts what follows; `stop` cuts it short. The fields of each kind say how it responds to other
 * requests, and which status the actor has meanwhile.
 */
export abstract class AbsAction<Actor extends AbsActor = AbsActor, Args = any> extends AbsObject {
  readonly type: ActionType = ActionType.Normal;
  protected readonly status: ActorStatus = ActorStatus.Normal;

  private _isRunning = false;
  private _isFinish = false;

  constructor(readonly actor: Actor) {
    super();
  }

  get isRunning(): boolean {
    return this._isRunning;
  }

  get isFinish(): boolean {
    return this._isFinish;
  }

  start(args: Args): void {
    if (this._isRunning) return;
    this._isFinish = false;
    // Some actions find nothing to do and finish at once.
    if (!this.onStart(args) || this._isFinish) return;
    this._isRunning = true;
    if (this.status) this.actor.setStatus(this.status);
  }

  stop(): void {
    if (!this._isRunning) return;
    if (this.status) this.actor.removeStatus(this.status);
    this._isRunning = false;
    this.onStop();
  }

  finish(): void {
    if (this._isFinish) return;
    this._isFinish = true;
    this.stop();
    this.onFinish();
  }

  update(dt: number): void {
    if (this._isRunning) this.onUpdate(dt);
  }

  // Hooks

  /** Returns false to refuse. The action is not running yet. */
  protected onStart(_args: Args): boolean {
    return true;
  }

  protected onStop(): void {}
  protected onFinish(): void {}
  protected onUpdate(_dt: number): void {}
  animStartHandler(_entry: TrackEntry): void {}
  /** The requested number of passes has been played. */
  animCompleteHandler(_entry: TrackEntry): void {}

  protected override onDestroy(): void {
    this.stop();
    super.onDestroy();
  }
}
