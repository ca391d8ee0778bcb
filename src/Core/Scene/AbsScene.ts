import { reportError } from '#engine/Base/reportError';
import { Node } from '#engine/Scene/Node';
import type { AbsActor, ActorId } from '../Actor/AbsActor';
import { ActorStatus } from '../Actor/ActorStatus';
import { AbsObject } from '../Base/AbsObject';
import { SceneEvent } from './SceneEvent';

/**
 * A world of actors and effects, updated once a frame at its own speed.
 *
 * Additions and removals wait for the next frame, so that the lists do not change while they are iterated. Actors are
 * announced by events; effects, including shots, are not.
 */
export abstract class AbsScene<Actor extends AbsActor = AbsActor> extends AbsObject {
  readonly entity: Node;
  private readonly shadows = new Node('shadows');
  private readonly root = new Node('actors');

  private readonly _actors: Actor[] = [];
  private readonly _effects: AbsActor[] = [];
  private addedActors: Actor[] = [];
  private removedActors: Actor[] = [];
  private addedEffects: AbsActor[] = [];
  private removedEffects: AbsActor[] = [];
  private _timeScale = 1;
  private _isPause = false;

  constructor(readonly id = 0) {
    super();
    this.entity = new Node(`scene.${id}`);
    this.entity.addChild(this.shadows);
    this.entity.addChild(this.root);
  }

  // Hooks

  protected onAddActor(_actor: Actor): void {}
  protected onRemoveActor(_actor: Actor): void {}
  /** All actors have been updated; they keep their positions until the next frame. */
  protected onActorsMoved(): void {}
  /** Called at the end of a frame, with the scene's seconds. */
  protected onUpdate(_dt: number): void {}

  // Pace

  get timeScale(): number {
    return this._timeScale;
  }

  set timeScale(value: number) {
    if (value === this._timeScale) return;
    this._timeScale = value;
    for (const actor of this._actors) actor.animSpeed = value;
    for (const effect of this._effects) effect.animSpeed = value;
  }

  get isPause(): boolean {
    return this._isPause;
  }

  pause(): void {
    if (this._isPause) return;
    this._isPause = true;
    for (const actor of this._actors) actor.pause();
    for (const effect of this._effects) effect.pause();
  }

  resume(): void {
    if (!this._isPause) return;
    this._isPause = false;
    for (const actor of this._actors) actor.resume();
    for (const effect of this._effects) effect.resume();
  }

  // Who is there

  /** In the order of their arrival. */
  get actors(): readonly Actor[] {
    return this._actors;
  }

  /** The actors that will appear in the next frame. */
  get arriving(): readonly Actor[] {
    return this.addedActors;
  }

  get effects(): readonly AbsActor[] {
    return this._effects;
  }

  getActor(id: ActorId): Actor | null {
    return this._actors.find(actor => actor.id === id && actor.isValid) ?? null;
  }

  addActor(actor: Actor): void {
    if (!actor.isValid || !this.isValid) return;
    actor.scene = this as unknown as AbsScene;
    this.addedActors.push(actor);
  }

  /** With `recycle` the actor is destroyed; otherwise it returns to its pool or its owner. */
  removeActor(actor: Actor, recycle = false): void {
    if (!this.isValid) return;
    if (recycle) actor.setStatus(ActorStatus.Recycle);
    this.removedActors.push(actor);
  }

  addEffect(effect: AbsActor): void {
    if (!effect.isValid || !this.isValid) return;
    effect.scene = this as unknown as AbsScene;
    this.addedEffects.push(effect);
  }

  removeEffect(effect: AbsActor, recycle = false): void {
    if (!this.isValid || !effect.isValid) return;
    if (recycle) effect.setStatus(ActorStatus.Recycle);
    this.removedEffects.push(effect);
  }

  /** Removes all effects, including those that have not appeared yet. */
  clearEffects(): void {
    for (const effect of this._effects) this.removeEffect(effect, true);
    const added = this.addedEffects;
    this.addedEffects = [];
    for (const effect of added) effect.destroy();
    // A paused scene would show them until it resumes.
    if (this._isPause) this.dealWithEffects();
  }

  /** Adds a shadow that follows the actor and is drawn beneath all actors. */
  addShadow(actor: Actor, shadow: Node | AbsActor): void {
    actor.shadow = shadow;
    actor.updateShadow();
    this.shadows.addChild(actor.shadowNode!);
  }

  /** Adds a node among the actors. */
  addToRoot(node: Node): void {
    if (!node.parent) this.root.addChild(node);
  }

  // Every frame

  update(dt: number): void {
    if (this._isPause || !this.isValid) return;
    const time = dt * this._timeScale;
    this.dealWithEffects();
    this.dealWithActors();
    for (const actor of this._actors) if (!this.step(actor, time)) this.removedActors.push(actor);
    this.onActorsMoved();
    for (const effect of this._effects) if (!this.step(effect, time)) this.removedEffects.push(effect);
    this.onUpdate(time);
    this.emit(SceneEvent.InitComplete);
  }

  /** Returns false if the actor no longer belongs here. An error ends the actor, not the frame. */
  private step(actor: AbsActor, dt: number): boolean {
    if (actor.scene !== (this as unknown as AbsScene)) return false;
    try {
      return actor.update(dt);
    } catch (error) {
      reportError(error);
      actor.setStatus(ActorStatus.Recycle);
      return false;
    }
  }

  /** Applies what was added and removed since the last frame. */
  dealWithActors(): void {
    const removed = this.removedActors;
    if (removed.length > 0) {
      this.removedActors = [];
      for (const actor of removed) this.dropActor(actor);
    }
    const added = this.addedActors;
    if (added.length > 0) {
      this.addedActors = [];
      for (const actor of added) this.takeActor(actor);
    }
  }

  private dropActor(actor: Actor): void {
    const index = this._actors.indexOf(actor);
    if (index < 0) return;
    this.onRemoveActor(actor);
    this.emit(SceneEvent.RemoveActor, actor);
    this._actors.splice(index, 1);
    this.release(actor);
  }

  private takeActor(actor: Actor): void {
    if (actor.entity.parent) return;
    if (!actor.isValid) {
      actor.destroy();
      return;
    }
    this._actors.push(actor);
    this.root.addChild(actor.entity);
    actor.addToScene();
    actor.animSpeed = this._timeScale;
    this.onAddActor(actor);
    this.emit(SceneEvent.AddActor, actor);
  }

  dealWithEffects(): void {
    const removed = this.removedEffects;
    if (removed.length > 0) {
      this.removedEffects = [];
      for (const effect of removed) this.dropEffect(effect);
    }
    const added = this.addedEffects;
    if (added.length > 0) {
      this.addedEffects = [];
      for (const effect of added) this.takeEffect(effect);
    }
  }

  private dropEffect(effect: AbsActor): void {
    const index = this._effects.indexOf(effect);
    if (index < 0) return;
    this._effects.splice(index, 1);
    this.release(effect);
  }

  private takeEffect(effect: AbsActor): void {
    if (!effect.isValid) {
      effect.destroy();
      return;
    }
    this._effects.push(effect);
    if (!effect.entity.parent) this.root.addChild(effect.entity);
    effect.animSpeed = this._timeScale;
    effect.addToScene();
  }

  private release(actor: AbsActor): void {
    // Its destruction may still involve the scene.
    if (!actor.isValid) {
      actor.destroy();
      return;
    }
    actor.entity.removeFromParent();
    actor.scene = null;
    actor.removeToScene();
  }

  protected override onDestroy(): void {
    const lists = [
      this._actors,
      this.addedActors,
      this.removedActors,
      this._effects,
      this.addedEffects,
      this.removedEffects,
    ];
    for (const actor of lists.flatMap(list => list.splice(0) as AbsActor[])) actor.destroy();
    this.entity.destroy();
    super.onDestroy();
  }
}
