import { assets } from '#engine/Assets/assets';
import { Skeleton, type TrackEntry } from '#engine/Motion/Skeleton';
import { stopTweens } from '#engine/Motion/Tween';
import { PolygonCollider } from '#engine/Physics/PolygonCollider';
import { Node } from '#engine/Scene/Node';
import type { Prefab } from '#engine/Scene/Prefab';
import { App } from '../App';
import { AbsObject } from '../Base/AbsObject';
import { Logger } from '../Base/Logger';
import { InfoEvent } from '../Info/InfoEvent';
import { TimeMrg } from '../Manager/TimeMrg';
import type { AbsScene } from '../Scene/AbsScene';
import { ComUtils } from '../Utils/ComUtils';
import type { AbsAction } from './AbsAction';
import type { AbsBuffCtrl } from './AbsBuffCtrl';
import { ActionType } from './ActionType';
import { ActorEvent } from './ActorEvent';
import { ActorStatus } from './ActorStatus';
import type { ActorType } from './ActorType';

export type ActorId = number | string;

export type ActionClass<Actor, Args = any> = new (actor: Actor) => AbsAction<any, Args>;

/** A single argument is passed as it is; none or several become a list. */
type ActArgs<Args> = [Args] | (Args extends readonly unknown[] ? Args : []);

/** Something attached to an actor, which must be released before the actor is. */
export interface Attachment {
  /** Its name. */
  readonly poolKey: string;
  toPool(): void;
}

/** Seconds until a newly loaded model picks up its actor's current animation. */
const REPLAY_DELAY = 0.1;

/**
 * Anything that lives in a scene, or is shown as a moving model: units, shots, effects.
 *
 * It owns a node (`entity`), with a model beneath it once that has loaded, and does one thing at a time (`act`). Its
 * scene updates it every frame; without a scene, the screen that shows it does.
 */
export abstract class AbsActor extends AbsObject {
  private static ACTORID = 10000;

  readonly entity = new Node();
  readonly type: ActorType | null = null;
  /** Pixels a second. */
  speed = 0;
  /** Absorbs hits before the hit points do. */
  shield = 0;
  /** Extra damage over time that it takes, in per cent. */
  dotDmgPer = 0;
  invincible = false;
  /** Refuses debuffs, as the invincible do. */
  superArmor = false;
  readonly buffCtrl: AbsBuffCtrl | null = null;
  /** Follows the actor on the ground. */
  shadow: Node | AbsActor | null = null;
  /** The scene it belongs to, from the moment it is queued there. */
  scene: AbsScene | null = null;

  private _id: ActorId = AbsActor.ACTORID++;
  private _status = ActorStatus.Normal;
  private _camp = 0;
  private _target: AbsActor | null = null;
  private _isFlip = false;
  private _isPause = false;
  private _freeze = false;

  private _res = '';
  private _model: Node | null = null;
  private _collider: PolygonCollider | null = null;
  private _animator: Skeleton | null = null;
  private _animSpeed = 1;
  /** The model's own pace. */
  private animOriginSpeed = 1;
  private _animName: string | null = null;
  /** Passes left until the animation counts as complete; below 0 it never does. */
  private playCount = -1;
  private entry: TrackEntry | null = null;

  /** One for each kind, reused with its state. */
  private readonly actions = new Map<ActionClass<any>, AbsAction>();
  private action: AbsAction | null = null;
  private attachments: Attachment[] = [];

  protected override born(): void {
    this.onInit();
  }

  // Hooks

  protected onInit(): void {}
  protected onUpdate(_dt: number): void {}
  protected onTargetChange(_target: AbsActor | null): void {}
  protected onCampChanged(): void {}
  protected onStatusChanged(): void {}
  protected onAddToScene(): void {}
  protected onRemoveToScene(): void {}
  protected onInitModel(_node: Node): void {}

  // Identity

  get id(): ActorId {
    return this._id;
  }

  setId(id: ActorId): void {
    this._id = id;
  }

  /** 1 the player's side, 2 the enemy's. */
  get camp(): number {
    return this._camp;
  }

  set camp(value: number) {
    if (value === this._camp) return;
    this._camp = value;
    this.onCampChanged();
    this.emit(InfoEvent.CampChanged, value);
  }

  get target(): AbsActor | null {
    return this._target;
  }

  set target(value: AbsActor | null) {
    if (value === this._target) return;
    this._target = value;
    this.onTargetChange(value);
    this.emit(ActorEvent.TargetChanged);
  }

  // State

  override get isValid(): boolean {
    return super.isValid && (this._status & ActorStatus.Recycle) === 0;
  }

  get isDie(): boolean {
    return !this.isValid || (this._status & ActorStatus.Die) !== 0;
  }

  /** Whether all of the bits are set. */
  hasStatus(status: ActorStatus): boolean {
    return (this._status & status) === status;
  }

  setStatus(status: ActorStatus): void {
    if (!this.hasStatus(status)) this.changeStatus(this._status | status);
  }

  /** Clears the bits if all of them are set. */
  removeStatus(status: ActorStatus): void {
    if (status !== ActorStatus.Normal && this.hasStatus(status)) this.changeStatus(this._status & ~status);
  }

  clearStatus(): void {
    if (this._status !== ActorStatus.Normal) this.changeStatus(ActorStatus.Normal);
  }

  private changeStatus(status: ActorStatus): void {
    this._status = status;
    this.onStatusChanged();
    this.emit(ActorEvent.StatusChanged);
  }

  get isPause(): boolean {
    return this._isPause;
  }

  pause(): void {
    this._isPause = true;
    this.upAnimSpeed();
  }

  resume(): void {
    this._isPause = false;
    this.upAnimSpeed();
  }

  /** A frozen actor neither moves nor acts, but its buffs run out. */
  get freeze(): boolean {
    return this._freeze;
  }

  set freeze(value: boolean) {
    if (value === this._freeze) return;
    this._freeze = value;
    this.upAnimSpeed();
  }

  decShield(amount: number): void {
    this.shield = Math.max(0, this.shield - amount);
  }

  changeDotDmgPer(change: number): void {
    this.dotDmgPer += change;
  }

  // Every frame

  /** Takes the scene's seconds. Returns false once the actor has ended. */
  update(dt: number): boolean {
    if (!this.isValid) return false;
    if (this._isPause) return true;
    if (!this._freeze) {
      this.action?.update(dt);
      this.updateShadow();
      this.onUpdate(dt);
    }
    this.buffCtrl?.update(dt);
    return true;
  }

  get shadowNode(): Node | null {
    return this.shadow instanceof AbsActor ? this.shadow.entity : this.shadow;
  }

  updateShadow(): void {
    const { shadowNode: node, entity } = this;
    if (!node) return;
    if (node.x !== entity.x || node.y !== entity.y) node.setPosition(entity.x, entity.y);
    if (node.active !== entity.active) node.active = entity.active;
    if (node.scaleX !== entity.scaleX) node.scaleX = entity.scaleX;
    if (node.scaleY !== entity.scaleY) node.scaleY = entity.scaleY;
  }

  // Actions

  /** Starts an action, unless the running one refuses to give way. */
  act<Args>(type: ActionClass<this, Args>, ...args: ActArgs<Args>): void {
    if (!this.isValid) return;
    const running = this.action;
    if (running?.isRunning) {
      if (running.type === ActionType.Block || running.type === ActionType.Joint) return;
      if (running.type === ActionType.SameBlock && running.constructor === type) return;
      running.stop();
    }
    let action = this.actions.get(type);
    if (!action) this.actions.set(type, (action = new type(this)));
    this.action = action;
    action.start(args.length === 1 ? args[0] : args);
  }

  stopAction(): void {
    this.action?.stop();
    this.action = null;
  }

  // Position

  get active(): boolean {
    return this.entity.active;
  }

  set active(value: boolean) {
    this.entity.active = value;
  }

  setPosition(x: number, y: number): void {
    this.entity.setPosition(x, y);
  }

  /** The visible size: the actor's scale times that of its model. */
  get scale(): number {
    return Math.abs(this.entity.scale * (this._model?.scale ?? 1));
  }

  set scale(value: number) {
    if (this.isValid) this.entity.scale = value;
  }

  get isFlip(): boolean {
    return this._isFlip;
  }

  /** Models face left; flipped, they face right. */
  set isFlip(value: boolean) {
    if (value === this._isFlip) return;
    this._isFlip = value;
    this.upFlip();
  }

  private upFlip(): void {
    const model = this._model;
    if (model) model.scaleX = this._isFlip ? -Math.abs(model.scaleX) : Math.abs(model.scaleX);
  }

  /** Called when it has entered its scene. */
  addToScene(): void {
    this.onAddToScene();
  }

  /** Called when it has left its scene without being destroyed. */
  removeToScene(): void {
    this.removeShadow();
    this.onRemoveToScene();
  }

  private removeShadow(): void {
    this.shadowNode?.removeFromParent();
    this.shadow = null;
  }

  // Attachments

  hasAttachment(name: string): boolean {
    return this.attachments.some(item => item.poolKey === name);
  }

  attach(item: Attachment): void {
    this.attachments.push(item);
  }

  detach(item: Attachment): void {
    const index = this.attachments.indexOf(item);
    if (index >= 0) this.attachments.splice(index, 1);
  }

  /** Animations pause on a hidden actor, so its attachments would never end by themselves. */
  protected releaseAttachments(): void {
    for (const item of this.attachments.splice(0)) item.toPool();
  }

  // Model

  get res(): string {
    return this._res;
  }

  get model(): Node | null {
    return this._model;
  }

  /** The outline within which it can be hit. */
  get collider(): PolygonCollider | null {
    return this._collider;
  }

  get animator(): Skeleton | null {
    return this._animator;
  }

  /** Loads a model and shows it. Only the latest request counts. */
  loadModel(path: string): void {
    if (path === this._res) return;
    this._res = path;
    const prefab = assets.get('prefab', path);
    if (prefab) this.initModel(prefab.instantiate());
    else assets.load('prefab', path, (error, loaded) => this.loadModelComplete(path, error, loaded));
  }

  private loadModelComplete(path: string, error: Error | null, prefab: Prefab | null): void {
    if (path !== this._res || !super.isValid) return;
    if (prefab) {
      this.initModel(prefab.instantiate());
      return;
    }
    Logger.error('模型不存在', path, error?.message);
    this.onModelMissing();
  }

  /** Called when the model cannot be loaded, so that no animation will ever end. */
  protected onModelMissing(): void {}

  protected initModel(node: Node): void {
    const { entity } = this;
    ComUtils.setColor(node, entity.color);
    this.removeModel();
    node.setPosition(0, 0);
    this._collider = node.getComponent(PolygonCollider);
    this._model = node;
    entity.setSize(node.width * node.scaleX, node.height * node.scaleY);
    entity.addChild(node);
    this.initAnimator(node.getComponent(Skeleton));
    this.onInitModel(node);
    this.upFlip();
    this.emit(ActorEvent.ModelChanged);
  }

  private removeModel(): void {
    const model = this._model;
    if (!model) return;
    this.releaseAttachments();
    this.removeArmatureListener();
    stopTweens(model);
    model.destroy();
    this._model = null;
  }

  // Animation

  get animName(): string | null {
    return this._animName;
  }

  /** The scene's pace. */
  get animSpeed(): number {
    return this._animSpeed;
  }

  set animSpeed(value: number) {
    this._animSpeed = value;
    this.upAnimSpeed();
  }

  upAnimSpeed(): void {
    if (!this._animator) return;
    const stands = this._freeze || this._isPause;
    this._animator.timeScale = stands ? 0 : this._animSpeed * this.animOriginSpeed * App.AnimSpeedScale;
  }

  /** Sets the skeleton to animate: the model's own, or that of one of its parts. */
  protected initAnimator(skeleton: Skeleton | null): void {
    this.removeArmatureListener();
    this._animator = skeleton;
    if (!skeleton) return;
    this.animOriginSpeed = skeleton.timeScale;
    this.upAnimSpeed();
    skeleton.listener = {
      start: entry => this.onAnimStartHandler(entry),
      complete: entry => this.onAnimCompleteHandler(entry),
      end: entry => this.onAnimCompleteHandler(entry),
    };
    if (this._animName !== null) TimeMrg.timer.delayCall(this.playLastAnim, this, REPLAY_DELAY);
  }

  private removeArmatureListener(): void {
    if (this._animator) this._animator.listener = null;
    this._animator = null;
    this.entry = null;
  }

  /**
   * Plays an animation in a loop; `ArmatureComplete` is emitted after the given number of passes. An animation that is
   * already playing goes on, unless `force` restarts it.
   */
  playAnim(name: string | null, times = -1, force = false): TrackEntry | null {
    if (name === null || (name === this._animName && !force)) return this.entry;
    this._animName = name;
    this.playCount = times;
    if (this._animator) this.entry = this._animator.play(name);
    return this.entry;
  }

  private playLastAnim(): void {
    // An animation requested since the model was loaded is already running.
    if (this._animator && !this.entry && this._animName !== null)
      this.playAnim(this._animName, this.playCount, true);
  }

  protected onAnimStartHandler(entry: TrackEntry): void {
    this.action?.animStartHandler(entry);
    this.emit(ActorEvent.ArmatureStart, entry);
  }

  /** A pass or the whole animation has ended. Earlier requests are ignored. */
  protected onAnimCompleteHandler(entry: TrackEntry): void {
    if (!this.isPlaying(entry) || this.playCount <= 0) return;
    this.playCount--;
    if (this.playCount > 0) return;
    if (this.action?.isRunning) this.action.animCompleteHandler(entry);
    this.emit(ActorEvent.ArmatureComplete, entry);
  }

  /** Whether this is the latest request. */
  protected isPlaying(entry: TrackEntry): boolean {
    return entry === this.entry;
  }

  protected override onDestroy(): void {
    this.buffCtrl?.destroy();
    this.removeShadow();
    this.action = null;
    for (const action of this.actions.values()) action.destroy();
    this.actions.clear();
    this.releaseAttachments();
    this.removeModel();
    TimeMrg.timer.remove(this.playLastAnim, this);
    stopTweens(this.entity);
    this.entity.destroy();
    this._target = null;
    this.scene = null;
    super.onDestroy();
  }
}
