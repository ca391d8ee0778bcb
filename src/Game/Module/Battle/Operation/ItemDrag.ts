import { ActorType } from '#core/Actor/ActorType';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { LogEventHelper } from '#core/Net/LogEventHelper';
import type { UIComponent } from '#core/UI/UIComponent';
import { UILayer } from '#core/UI/UILayer';
import type { Rect } from '#engine/Math/Rect';
import type { Vec2 } from '#engine/Math/Vec2';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import type { BattleActor } from '../../../Actor/BattleActor';
import type { CardActor } from '../../../Actor/CardActor';
import { GuideId } from '../../../Config/Ids/GuideId';
import { PieceType } from '../../../Config/Ids/PieceType';
import { CardBattleInfo } from '../../../Info/CardBattleInfo';
import { AdMrg, AdType } from '../../../Manager/AdMrg';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import { SyncMrg } from '../../../Manager/SyncMrg';
import { type GridChange, SyncType } from '../../../Protocol/BattleSync';
import { UPGRADE_GLOW, upgradeGlowOf } from '../../../Utils/upgradeGlow';
import { UiEffectCom } from '../../Coms/Effect/UiEffectCom';
import type { AttackRangeCom } from '../Com/AttackRangeCom';
import type { DragItemCom } from '../Com/DragItemCom';
import type { GridItemCom } from '../Com/GridItemCom';
import { type OperationCom, OperationType } from '../Com/OperationCom';
import { isCloseArea, isEmptyArea, isMoveArea, isSelfArea, isUpgradeArea } from './areaRules';
import type { SelfOpr } from './SelfOpr';

/** How many pixels a finger has to move on a tower before it drags it: a tap shows the tower's details. */
const THRESHOLD = 10;
/** Seconds after a change until the battle is saved. */
const SAVE_DELAY = 0.1;

/** Panels on these layers cover the board and the hand. */
const LAYERS = [UILayer.PopLayer, UILayer.TopLayer, UILayer.TopLayer1, UILayer.TopLayer2];

/**
 * Handles what the player drags over the board, one item at a time: shows what would happen under the finger, and does
 * it when the item is dropped. An item that waits for its video takes the place of a dragged one.
 */
export class ItemDrag {
  private current: OperationCom | null = null;
  private start: Vec2 = { x: 0, y: 0 };
  /** The cells from which the tower was taken. */
  private sources: readonly GridItemCom[] = [];
  /** The cells under the item, and whether it may be let go there. */
  private selection: readonly GridItemCom[] = [];
  private targets: readonly GridItemCom[] | null = null;
  /** Towers that are marked because they are of the item's card and level. */
  private twins: readonly BattleActor[] = [];
  /**
   * Where the other items were when the finger took one. They close the gap, but a quick finger still drops the item
   * where it saw them.
   */
  private slots: readonly { place: DragItemCom; box: Rect }[] = [];

  constructor(
    private readonly side: SelfOpr,
    private readonly range: AttackRangeCom,
  ) {}

  // Taking

  onTouchItemStartHandler(object: OperationCom, touch: SceneTouch): void {
    if (isCovered() || this.current || !object.enabled || !object.canDrag) return;
    SoundMrg.click();
    if (object.hasAdVideo) {
      object.on(TouchType.End, this.onTouchVideoHandler, this);
      return;
    }
    const item = object.data as CardBattleInfo;
    this.current = object;
    this.start = touch.location;
    this.sources = (object.tower?.gridItems ?? []) as readonly GridItemCom[];
    this.markTwins(item);
    if (item.type === PieceType.Sunflower) this.markWild(true);
    this.select([]);
    object.on(TouchType.Move, this.onTouchItemMoveHandler, this);
    object.on(TouchType.End, this.onTouchItemCancelAndEndHandler, this);
    object.on(TouchType.Cancel, this.onTouchItemCancelAndEndHandler, this);
    this.range.setRange(item.attackDist);
    this.side.letScroll(false);
    if (object.type === OperationType.Hand) {
      this.slots = this.side.items.map(place => ({ place, box: place.view.worldBox() }));
      this.lift(object, touch.location);
      this.side.upItemsLocation();
    }
  }

  private lift(object: OperationCom, point: Vec2): void {
    object.startDrag();
    this.range.active = object.data!.type === PieceType.Fighter;
    this.follow(object, point);
  }

  private follow(object: OperationCom, point: Vec2): void {
    object.onDrag(point);
    this.range.view.position = this.range.view.parent!.toLocal(point);
  }

  private markTwins(item: CardBattleInfo): void {
    const places: readonly OperationCom[] = [...this.side.items, ...this.side.grid.flat()];
    const twins = places.filter(place => isTwin(place, item));
    this.twins = twins.flatMap(({ tower }) => tower ?? []);
    for (const tower of this.twins) tower.showRemind(true);
  }

  /** Marks land that could still be opened, as a reminder. */
  private markWild(isShown: boolean): void {
    for (const cell of this.side.grid.flat()) cell.empty = isShown;
  }

  // Over the board

  onTouchItemMoveHandler(_widget: UIComponent, { location }: SceneTouch): void {
    const object = this.current;
    if (!object || isCovered()) return;
    if (!object.isDraging) {
      if (Math.hypot(location.x - this.start.x, location.y - this.start.y) <= THRESHOLD) return;
      this.lift(object, location);
    }
    this.follow(object, location);
    this.aim(object, location);
  }

  /** Shows whether the item can be let go here. */
  private aim(object: OperationCom, point: Vec2): void {
    const item = object.data as CardBattleInfo;
    const cells = this.side.getOverItems(point, item.grid);
    this.select(cells ?? []);
    this.targets = cells && canDrop(cells, object, item) ? cells : null;
    for (const cell of this.selection) {
      if (this.targets) cell.selected = true;
      else cell.showCanNot();
    }
  }

  private select(cells: readonly GridItemCom[]): void {
    for (const cell of this.selection) cell.selected = false;
    this.selection = cells;
  }

  // Letting go

  onTouchItemCancelAndEndHandler(_widget: UIComponent, { location }: SceneTouch): void {
    const object = this.current;
    if (!object) return;
    // A popup that has come up meanwhile covers whatever is below the finger.
    if (isCovered()) {
      this.cancel();
      return;
    }
    const changes = object.isDraging ? this.drop(object, location) : this.tap(object);
    this.finish(object);
    if (changes.length > 0) SyncMrg.ins.addSync(SyncType.GridChange, changes);
  }

  /** Puts back whatever is in the player's fingers. */
  cancel(): void {
    const object = this.current;
    if (!object) return;
    if (object.isDraging) object.stopDrag();
    this.finish(object);
    this.side.upItemsLocation();
  }

  private finish(object: OperationCom): void {
    object.targetOff(this);
    for (const tower of this.twins) if (tower.isValid) tower.showRemind(false);
    this.select([]);
    this.markWild(false);
    this.range.active = false;
    this.side.letScroll(true);
    this.current = null;
    this.targets = null;
    this.sources = [];
    this.slots = [];
    this.twins = [];
  }

  private tap({ tower }: OperationCom): GridChange[] {
    if (tower?.type === ActorType.Card && !PlayerMrg.ins.hasGuide(GuideId.FirstBattle)) {
      UIMrg.show('BattleAttrPanel', tower as CardActor);
    }
    return [];
  }

  /** Returns the changes that a partner has to be told. */
  private drop(object: OperationCom, point: Vec2): GridChange[] {
    const changes = this.targets ? this.dropOn(this.targets, object) : this.dropBeside(object, point);
    this.side.drawPath();
    this.side.checkGridEffect();
    TimeMrg.timer.delayCall(this.side.save, this.side, SAVE_DELAY);
    return changes;
  }

  private dropOn(cells: readonly GridItemCom[], object: OperationCom): GridChange[] {
    const item = object.data as CardBattleInfo;
    if (item.type === PieceType.Land) return this.openLand(cells, object);
    if (isSelfArea(cells, item)) return this.putBack(object);
    if (isUpgradeArea(cells, object, item)) return this.merge(cells[0], object);
    return this.place(cells, object, item);
  }

  private dropBeside(object: OperationCom, point: Vec2): GridChange[] {
    const { side } = this;
    const item = object.data as CardBattleInfo;
    if (!side.canBarMerge) return this.putBack(object);
    const others = side.items.filter(place => place !== object && canMerge(place, item));
    const twins = others.filter(place => place.check(point));
    if (twins.length > 0) return this.mergeInHand(twins, object);
    const slot = this.slots.find(({ place, box }) => others.includes(place) && box.contains(point));
    if (slot) return this.mergeInHand([slot.place], object);
    if (object.type === OperationType.Board && side.isOverHand(point)) {
      side.insertItem(item, point).hide = false;
      return this.consume(object);
    }
    return this.putBack(object);
  }

  private putBack(object: OperationCom): GridChange[] {
    // Its place in the hand is made first: it flies there.
    this.side.upItemsLocation(false, true);
    object.reset();
    return [];
  }

  private openLand(cells: readonly GridItemCom[], object: OperationCom): GridChange[] {
    for (const cell of cells) cell.setOpen(true);
    this.consume(object);
    return [{ id: 1, grid: cells.map(cell => ({ id: 1 as const, ...at(cell) })) }];
  }

  private merge(cell: GridItemCom, object: OperationCom): GridChange[] {
    const tower = cell.tower as CardActor;
    tower.upgrade();
    const { cardId, battleLevel } = tower.info;
    return [{ id: cardId, lv: battleLevel, grid: [at(cell)] }, ...this.consume(object)];
  }

  private mergeInHand(twins: readonly DragItemCom[], object: OperationCom): GridChange[] {
    for (const twin of twins) {
      twin.upgrade();
      const { y, scaleX, scaleY } = upgradeGlowOf(twin.data!);
      UiEffectCom.show(UPGRADE_GLOW, twin.view, { x: 0, y }, { x: scaleX, y: scaleY });
    }
    return this.consume(object);
  }

  /** Towers that stood there go back to the hand. */
  private place(cells: readonly GridItemCom[], object: OperationCom, item: CardBattleInfo): GridChange[] {
    const changes = this.consume(object);
    this.side.checkItems(cells);
    const { id, entity } = this.side.addTower(item, cells);
    const { cardId, battleLevel } = item;
    return [
      ...changes,
      { id: cardId, aid: id, lv: battleLevel, x: entity.x, y: entity.y, grid: cells.map(at) },
    ];
  }

  /** The item has left its place. */
  private consume(object: OperationCom): GridChange[] {
    const { sources } = this;
    object.stopDrag();
    object.data = null;
    for (const cell of sources) cell.data = null;
    if (object.type === OperationType.Hand) {
      this.side.removeItem(object as DragItemCom);
      this.side.upItemsLocation();
    }
    return sources.length > 0 ? [{ id: 0, grid: sources.map(at) }] : [];
  }

  // Items that are had for a video

  private onTouchVideoHandler(widget: UIComponent): void {
    const place = widget as OperationCom;
    place.off(TouchType.End, this.onTouchVideoHandler, this);
    if (this.current || !place.hasAdVideo || !place.enabled || isCovered()) return;
    // The answer may come within the call.
    this.current = place;
    if (!AdMrg.ins.showVideoAd(AdType.Fb_Item, this.onItemVideo, this)) this.current = null;
  }

  private onItemVideo(isWatched: boolean): void {
    const place = this.current;
    this.current = null;
    if (!isWatched || !place?.isValid || !place.hasAdVideo) return;
    AdMrg.ins.incItemTimes();
    place.hasAdVideo = false;
    LogEventHelper.battleBuyItem();
    this.side.save();
  }
}

function isCovered(): boolean {
  return UIMrg.havePanelByLayer(LAYERS);
}

function at({ col: c, row: r }: GridItemCom): { c: number; r: number } {
  return { c, r };
}

/** Whether a place holds another item of the same card and battle level. */
function isTwin({ data }: OperationCom, item: CardBattleInfo): boolean {
  return (
    data instanceof CardBattleInfo &&
    data !== item &&
    item.type !== PieceType.Land &&
    data.id === item.id &&
    data.battleLevel === item.battleLevel
  );
}

function canMerge(place: DragItemCom, item: CardBattleInfo): boolean {
  return !place.hasAdVideo && isTwin(place, item) && !item.isMaxLevel;
}

function canDrop(cells: readonly GridItemCom[], object: OperationCom, item: CardBattleInfo): boolean {
  if (item.type === PieceType.Land) return isCloseArea(cells);
  return (
    isEmptyArea(cells) || isSelfArea(cells, item) || isMoveArea(cells) || isUpgradeArea(cells, object, item)
  );
}
