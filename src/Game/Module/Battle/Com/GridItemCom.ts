import { ActorType } from '#core/Actor/ActorType';
import type { Vec2 } from '#engine/Math/Vec2';
import { stopTweens, tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import type { BattleActor } from '../../../Actor/BattleActor';
import { CollideType } from '../../../Actor/Skill/hitTests';
import { PieceType } from '../../../Config/Ids/PieceType';
import type { SkillInfo } from '../../../Info/SkillInfo';
import { BirthType } from '../../../Scene/BirthType';
import type { BoardCell } from '../../../Scene/BoardCell';
import { LandType } from '../../../Scene/LandType';
import { BattleUtils } from '../../../Utils/BattleUtils';
import { GridEffect } from './GridEffect';
import { OperationCom, OperationType } from './OperationCom';

/** Areas of special skills that can be told apart. */
const MAX_OVERLAP = 4;
/** Seconds in which land opens and closes. */
const LAND_TIME = 0.1;
/** Units that the map has placed, and that stay there. */
const FIXED: readonly ActorType[] = [ActorType.Hero, ActorType.City, ActorType.Obstacle, ActorType.Barracks];

/** A tower in a player's fingers, and where it stood. */
interface Lifted {
  tower: BattleActor;
  parent: Node | null;
  /** In its parent: the board may move before it is back. */
  place: Vec2;
}

/**
 * A cell of the board: what the fight knows of it, and how it looks.
 *
 * Land is closed until somebody opens it. An open cell can hold an item (`data`) with its actor (`tower`); clearing
 * the item ends the actor.
 */
export class GridItemCom extends OperationCom implements BoardCell {
  override readonly type = OperationType.Board;

  birthType = BirthType.Normal;
  camp = 0;
  team = 0;
  /** The layer for the glow of special skills. */
  gridEffect: Node | null = null;

  private _landType = 0;
  private _isOpen = false;
  private _tower: BattleActor | null = null;
  private towerWeight = 0;
  private lifted: Lifted | null = null;
  /** Areas of special skills that cover it. */
  private overlap = 0;
  private glow: GridEffect | null = null;

  private readonly imgLand = this.node('imgLand');
  private readonly imgSelect = this.node('imgSelect');
  private readonly imgCanNot = this.node('imgCanNot');
  private readonly imgEmpty = this.node('imgEmpty');

  constructor(
    view: Node,
    readonly col = 0,
    readonly row = 0,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.imgLand.scale = 0;
    this.imgLand.active = false;
    this.clearMarks();
    this.imgEmpty.active = false;
    // It is empty unless something is dragged, and all of a board's would be visited in every frame.
    this.itemNode.active = false;
  }

  // Its place

  get x(): number {
    return this.view.x;
  }

  get y(): number {
    return this.view.y;
  }

  // Land

  get landType(): number {
    return this._landType;
  }

  /** Land to build on is a chequerboard. */
  set landType(value: number) {
    this._landType = value;
    const skin = value === LandType.City ? (this.col + this.row) % 2 : null;
    this.node('imgSkin0').active = skin === 0;
    this.node('imgSkin1').active = skin === 1;
  }

  get land(): Node {
    return this.imgLand;
  }

  get isOpen(): boolean {
    return this._isOpen;
  }

  /** Whatever stands on land that closes is removed. */
  setOpen(isOpen: boolean, animate = true): void {
    if (!isOpen) {
      this.data = null;
      this.tower = null;
    }
    this.openLand(isOpen && !this.data, animate);
    this._isOpen = isOpen;
  }

  /** Shows the ground on which something can be put. */
  openLand(show: boolean, animate = true): void {
    const { imgLand } = this;
    const scale = show ? 1 : 0;
    stopTweens(imgLand);
    if (show) imgLand.active = true;
    if (animate) {
      tween(imgLand)
        .to(LAND_TIME, { scale })
        .call(() => (imgLand.active = show))
        .start();
    } else {
      imgLand.scale = scale;
      imgLand.active = show;
    }
  }

  // What stands on it

  protected override onDateChange(): void {
    if (this.data) {
      this.openLand(false);
      return;
    }
    const { tower } = this;
    this.tower = null;
    if (tower) removeTower(tower);
    if (this.isOpen) this.openLand(true, !tower);
  }

  get tower(): BattleActor | null {
    return this._tower;
  }

  set tower(tower: BattleActor | null) {
    if (!this.isOpen || tower === this._tower) return;
    this._tower = tower;
    this.towerWeight = 0;
    if (!tower) return;
    tower.team = this.team;
    this.towerWeight = BattleUtils.getGridWeight(tower);
  }

  /** Towers that have fallen bar no way. */
  get weight(): number {
    return this._tower?.isValid && this._tower.active ? this.towerWeight : 0;
  }

  startBattle(): void {
    this.tower?.startBattle();
    this.tower?.buffCtrl.resume();
    this.clearMarks();
  }

  stopBattle(): void {
    this.tower?.stopBattle();
    this.tower?.buffCtrl.pause();
  }

  // Special skills reach the cells around their tower

  getSpecialSkill(): SkillInfo | null {
    return this.tower?.skills.find(({ data }) => data?.collideType === CollideType.Cells) ?? null;
  }

  /** Counts one more area that covers the cell, or forgets them all. */
  showGridEffect(on: boolean): void {
    this.overlap = on ? Math.min(MAX_OVERLAP, this.overlap + 1) : 0;
    const isSeen = this.isOpen && (!this.data || this.data.type === PieceType.Fighter);
    if (this.overlap > 0 && isSeen && this.gridEffect) {
      this.glow ??= new GridEffect(this.gridEffect, this.position);
      this.glow.show(this.overlap);
    } else {
      this.glow?.show(0);
    }
  }

  // Marks while something is dragged over the board

  /** Something can be dropped here. */
  get selected(): boolean {
    return this.imgSelect.active;
  }

  set selected(value: boolean) {
    this.imgSelect.active = value && this.enabled;
    this.imgCanNot.active = false;
  }

  /** Shown on free land only; elsewhere nobody would expect to drop anything. */
  showCanNot(): void {
    this.imgCanNot.active = this.isOpen && !this.data;
  }

  /** Land that is still closed. */
  get empty(): boolean {
    return this.imgEmpty.active;
  }

  set empty(value: boolean) {
    this.imgEmpty.active = value && !this.isOpen;
  }

  private clearMarks(): void {
    this.imgSelect.active = false;
    this.imgCanNot.active = false;
  }

  /** The selection fills the cell, even while it is hidden. */
  override check(point: Vec2): boolean {
    return this.enabled && this.imgSelect.worldBox().contains(point);
  }

  // Dragging its tower

  override get canDrag(): boolean {
    const { tower } = this;
    return this.data !== null && this.isOpen && this.enabled && tower !== null && !FIXED.includes(tower.type);
  }

  protected override onStartDrag(): void {
    const { tower, itemNode } = this;
    if (!tower || tower.entity.parent === itemNode) return;
    this.lifted = { tower, parent: tower.entity.parent, place: tower.entity.position };
    itemNode.active = true;
    itemNode.addChild(tower.entity);
    tower.setPosition(0, 0);
    showLand(tower, true);
  }

  protected override onStopDrag(): void {
    super.onStopDrag();
    const { lifted } = this;
    this.lifted = null;
    if (!lifted?.tower.isValid || !lifted.parent) return;
    const { tower, parent, place } = lifted;
    parent.addChild(tower.entity);
    tower.entity.position = place;
    this.itemNode.active = false;
    showLand(tower, false);
  }

  protected override get home(): Vec2 {
    return this.lifted?.parent?.toWorld(this.lifted.place) ?? super.home;
  }

  protected override onDestroy(): void {
    this.glow?.destroy();
    super.onDestroy();
  }
}

/** Cells that share a tower may all do this. */
function removeTower(tower: BattleActor): void {
  if (tower.scene) tower.scene.removeActor(tower, true);
  else tower.destroy();
}

function showLand({ gridItems }: BattleActor, show: boolean): void {
  for (const cell of gridItems as readonly GridItemCom[]) cell.openLand(show);
}
