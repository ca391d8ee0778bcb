import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import type { Vec2 } from '#engine/Math/Vec2';
import { stopTweens, tween } from '#engine/Motion/Tween';
import type { BattleActor } from '../../../Actor/BattleActor';
import type { BattleInfo } from '../../../Info/BattleInfo';
import { UiEffectCom } from '../../Coms/Effect/UiEffectCom';

export enum OperationType {
  /** An item in the hand. */
  Hand = 0,
  /** A cell of the board. */
  Board = 1,
}

/** Seconds in which a part flies home. */
const FLIGHT = 0.1;
const UPGRADE_Y = -50;

/** A place that holds an item of the battle, whose moving part (`itemNode`) a player can drag over the screen. */
export abstract class OperationCom extends UIComponent {
  abstract readonly type: OperationType;
  /** The unit that shows its item; null for land. */
  abstract get tower(): BattleActor | null;

  isDraging = false;
  /** Whether it is left out of the hand's row, until it has arrived there. */
  hide = false;
  readonly itemNode = this.node('itemNode');
  private _data: BattleInfo | null = null;
  private _hasAdVideo = false;

  // Hooks

  protected onDateChange(): void {}
  protected onAdVideoChange(): void {}
  protected onStartDrag(): void {}

  protected onStopDrag(): void {
    this.isDraging = false;
    this.view.addChild(this.itemNode);
    this.itemNode.setPosition(0, 0);
  }

  // What it holds

  get data(): BattleInfo | null {
    return this._data;
  }

  set data(value: BattleInfo | null) {
    if (value === this._data) return;
    this._data = value;
    this.onDateChange();
  }

  /** Moves the item to its next battle level. */
  upgrade(): void {
    if (this._data && !this._data.isMaxLevel && this._data.upgrade()) this.onDateChange();
    UiEffectCom.show('UpgradeEffect', this.view, { x: 0, y: UPGRADE_Y });
  }

  /** Whether the item costs a video. */
  get hasAdVideo(): boolean {
    return this._hasAdVideo;
  }

  set hasAdVideo(value: boolean) {
    if (value === this._hasAdVideo) return;
    this._hasAdVideo = value;
    this.onAdVideoChange();
  }

  // Dragging. All points are of the world.

  get canDrag(): boolean {
    return false;
  }

  startDrag(): void {
    this.isDraging = true;
    // It may still be on its way home, or just popping up.
    stopTweens(this.itemNode);
    this.itemNode.scale = 1;
    this.lift(this.itemNode.toWorld());
    this.onStartDrag();
  }

  onDrag(point: Vec2): void {
    if (!this.isDraging) return;
    this.lift(point);
    this.itemNode.position = UIMrg.root.toLocal(point);
  }

  stopDrag(): void {
    // A new item may pop up while the old one is still flying to this place.
    stopTweens(this.itemNode);
    this.itemNode.scale = 1;
    this.hide = false;
    this.onStopDrag();
  }

  /** Lets the part fly home. */
  override reset(): void {
    const { itemNode } = this;
    stopTweens(itemNode);
    const { x, y } = itemNode.parent!.toLocal(this.home);
    tween(itemNode)
      .to(FLIGHT, { x, y })
      .call(() => this.stopDrag())
      .start();
  }

  /** Lets the part fly home from a point. */
  resetBy(point: Vec2): void {
    this.isDraging = true;
    this.lift(point);
    this.reset();
  }

  protected get home(): Vec2 {
    return this.view.toWorld();
  }

  /** Takes the part out of the widget, above the whole screen. */
  private lift(point: Vec2): void {
    if (this.itemNode.parent !== this.view) return;
    UIMrg.root.addChild(this.itemNode);
    this.itemNode.position = UIMrg.root.toLocal(point);
  }

  /** Whether something can be dropped here. */
  check(point: Vec2): boolean {
    return this.enabled && this.view.worldBox().contains(point);
  }

  protected override onDestroy(): void {
    // It may be on its way over the screen.
    this.itemNode.destroy();
    super.onDestroy();
  }
}
