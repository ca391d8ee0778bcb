import { MathUtils } from '#core/Utils/MathUtils';
import type { Vec2 } from '#engine/Math/Vec2';
import { stopTweens, tween } from '#engine/Motion/Tween';
import { Node } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { ScrollView } from '#engine/Widgets/ScrollView';
import type { BattleActor } from '../../../Actor/BattleActor';
import { CardActor } from '../../../Actor/CardActor';
import type { HeroActor } from '../../../Actor/HeroActor';
import { PetActor } from '../../../Actor/PetActor';
import { StarChartActor } from '../../../Actor/StarChartActor';
import { HeadCfg } from '../../../Config/HeadCfg';
import { ChapterType } from '../../../Config/Ids/ChapterType';
import type { ChapterData } from '../../../Config/Item/ChapterData';
import type { ChapterRoundData } from '../../../Config/Item/ChapterRoundData';
import type { BattleInfo } from '../../../Info/BattleInfo';
import type { CardBattleInfo } from '../../../Info/CardBattleInfo';
import type { HeroInfo } from '../../../Info/HeroInfo';
import { PetBattleInfo } from '../../../Info/PetBattleInfo';
import type { PetInfo } from '../../../Info/PetInfo';
import type { RoleSceneInfo } from '../../../Info/RoleSceneInfo';
import type { SavedBattle } from '../../../Manager/SettingMrg';
import { LandType } from '../../../Scene/LandType';
import { BattleUtils } from '../../../Utils/BattleUtils';
import { centreOf } from '../../../Utils/centreOf';
import { DragItemCom } from '../Com/DragItemCom';
import type { GridItemCom } from '../Com/GridItemCom';
import type { OperationCom } from '../Com/OperationCom';
import { ReadyFlagCom } from '../Com/ReadyFlagCom';
import { AbsOperation } from './AbsOperation';

/** The hand's row: its most width, and the most between two items. */
const HAND_WIDTH = 600;
const HAND_GAP = 40;
const HAND_TIME = 0.2;
/** How far from the middle the ready flag stands while its side fights, and while it gets ready. */
const FLAG_AWAY = 485;
const FLAG_NEAR = 245;
const FLAG_TIME = 0.3;

/** The side of a player: a part of the board, the hand, the pets and the king. */
export abstract class RoleOpr extends AbsOperation {
  /** The template of all hands, which is taken from the view in the first battle. */
  private static itemTemplate: Node | null = null;

  /** The node of the side's ready flag. */
  protected abstract readonly flagPath: string;
  /** Where the flag stands: left (-1) or right (1). */
  protected readonly flagSide: number = -1;

  protected pets: PetActor[] = [];
  protected flag!: ReadyFlagCom;
  private _items: DragItemCom[] = [];
  private _grid: GridItemCom[][] = [];
  private readonly gridNode = this.node('scrollView/view/content/grid');
  protected readonly handNode = this.node('bottom/items');

  protected override onInit(): void {
    const template = this.handNode.find('ItemComNode');
    if (template) {
      template.removeFromParent();
      RoleOpr.itemTemplate = template;
    }
    this.flag = ReadyFlagCom.create(this.node(this.flagPath));
  }

  // Hooks

  protected onStartBattle(): void {}
  protected onStopBattle(): void {}
  protected onTouchItemStartHandler(_item: OperationCom, _touch: SceneTouch): void {}

  protected override onInfoChange(info: RoleSceneInfo): void {
    super.onInfoChange(info);
    this.flag.setIcon(HeadCfg.ins.getIcon(info.head));
  }

  /** The skills that wait for a trigger are cast by a star chart over the board. */
  protected override onHeroChange(hero: HeroActor): void {
    if (hero.extraSkills.length > 0) {
      const chart = StarChartActor.create(this.rid, hero.info as HeroInfo);
      chart.setPosition(this.centreCell.x, this.centreCell.y);
      chart.entity.zIndex = Node.MAX_Z;
      hero.setStarChart(chart);
      this.scene.addActor(chart);
    }
    hero.round = this.round;
  }

  /** Two stand left and right of the king, a single one before him. */
  protected addPets(pets: readonly PetInfo[]): void {
    for (const [index, pet] of pets.entries()) this.addPet(pet, pets.length > 1 ? 2 * index - 1 : 0);
  }

  /** Lets a pet wait with its king, left (-1) or right (1) of him or before him (0), until a wave begins. */
  protected addPet(info: PetInfo, site: number): PetActor {
    const { x, y } = this.hero!.entity;
    const pet = PetActor.create(this.rid, PetBattleInfo.create(info.data));
    pet.site = site;
    pet.scale = 0;
    pet.camp = this.camp;
    pet.team = this.team;
    pet.originLocation = { x, y };
    pet.setPosition(x, y);
    pet.entity.zIndex = MathUtils.getZIndex(y);
    pet.isAi = this.isAuto;
    this.scene.addActor(pet);
    this.pets.push(pet);
    return pet;
  }

  // The board

  /** The side's own cells. Rows and places in them count only those. */
  get grid(): readonly (readonly GridItemCom[])[] {
    return this._grid;
  }

  /** The units on them, each only once. */
  private get occupants(): Set<BattleActor> {
    return new Set(this._grid.flat().flatMap(({ tower }) => tower ?? []));
  }

  /** In the middle of what the player builds on: the star chart stands there. */
  get centreCell(): GridItemCom {
    return this._grid[4][4];
  }

  protected override onChapterChange(_chapter: ChapterData): void {
    this.initGrids(this.scene.grid as readonly (readonly GridItemCom[])[]);
    this.letScroll(true);
    this.upBattleUi(false, true);
  }

  /** Boards of two players are larger than the window. */
  letScroll(isFree: boolean): void {
    const { type } = this.chapter!;
    const isLarge = type === ChapterType.Coop || type === ChapterType.Arena;
    this.part(ScrollView, 'scrollView').enabled = isFree && isLarge;
  }

  initGrids(rows: readonly (readonly GridItemCom[])[]): void {
    const layer = this.node('scrollView/view/content/gridEffect');
    for (const cell of rows.flat()) cell.gridEffect = layer;
    this._grid = rows.map(row => row.filter(cell => this.isOwn(cell))).filter(row => row.length > 0);
    for (const cell of this._grid.flat()) cell.on(TouchType.Start, this.onTouchItemStartHandler, this);
  }

  protected isOwn({ landType, camp, team }: GridItemCom): boolean {
    return landType === LandType.City && camp === this.camp && team === this.team;
  }

  /** The cell at a point of the world. */
  getOverItem(point: Vec2): GridItemCom | null {
    for (const row of this._grid) for (const cell of row) if (cell.check(point)) return cell;
    return null;
  }

  /** The cells that an item would fill with its centre at a point; null where one is missing. */
  getOverItems({ x, y }: Vec2, mask: readonly (readonly number[])[]): GridItemCom[] | null {
    const { ColSpace, RowSpace } = BattleUtils;
    const left = Math.floor(x - 0.5 * ((mask[0]?.length ?? 0) - 1) * ColSpace);
    const top = Math.floor(y + 0.5 * (mask.length - 1) * RowSpace);
    const found: GridItemCom[] = [];
    for (const [row, flags] of mask.entries()) {
      for (const [col, flag] of flags.entries()) {
        if (flag <= 0) continue;
        const cell = this.getOverItem({ x: left + ColSpace * col, y: top - RowSpace * row });
        if (!cell) return null;
        found.push(cell);
      }
    }
    return found;
  }

  /** The centre of some cells, where a tower stands that fills them. */
  calcLocation(cells: readonly GridItemCom[]): Vec2 {
    return centreOf(cells);
  }

  /** Where a place of the board is in the window. */
  toWorld(place: Vec2): Vec2 {
    return this.gridNode.toWorld(place);
  }

  /** Puts a tower onto free cells. It does nothing until the wave begins. */
  addTower(item: CardBattleInfo, cells: readonly GridItemCom[]): CardActor {
    const tower = CardActor.create(this.rid, item);
    const { x, y } = this.calcLocation(cells);
    tower.setPosition(x, y);
    tower.entity.zIndex = MathUtils.getZIndex(y);
    tower.buffCtrl.pause();
    tower.gridItems = cells;
    for (const cell of cells) {
      cell.data = item;
      cell.tower = tower;
    }
    this.scene.addActor(tower);
    return tower;
  }

  /** Applies the effects of towers on their neighbours again. Called after every change of the board. */
  checkGridEffect(): void {
    for (const cell of this._grid.flat()) cell.showGridEffect(false);
    for (const unit of this.occupants) unit.removeBuffs();
    for (const [row, list] of this._grid.entries()) {
      for (const [col, cell] of list.entries()) {
        const skill = cell.data && cell.getSpecialSkill();
        if (!skill) continue;
        this.markArea(row, col, skill.data!.range);
        this.scene.cast(skill, cell.tower!);
      }
    }
  }

  private markArea(row: number, col: number, range: number): void {
    this._grid[row][col].showGridEffect(true);
    for (let r = row - range; r <= row + range; r++) {
      for (let c = col - range; c <= col + range; c++) {
        const cell = this._grid[r]?.[c];
        if (cell?.isOpen && (r !== row || c !== col)) cell.showGridEffect(true);
      }
    }
  }

  /** Clears whatever stands on some cells, with all the cells that it fills; these are returned. */
  checkItems(cells: readonly GridItemCom[], isBackToHand = true): GridItemCom[] {
    const items = new Set(cells.flatMap(({ data }) => data ?? []));
    return [...items].flatMap(item => {
      const filled = this._grid.flat().filter(({ data }) => data === item);
      for (const cell of filled) cell.data = null;
      if (isBackToHand) this.flyToHand(item, this.toWorld(this.calcLocation(filled)));
      return filled;
    });
  }

  private flyToHand(item: BattleInfo, from: Vec2): void {
    const place = this.insertItem(null);
    place.data = item as CardBattleInfo;
    place.resetBy(from);
  }

  // The hand

  /** From left to right. */
  get items(): readonly DragItemCom[] {
    return this._items;
  }

  /** Takes an item into the hand, at a point of the world or at its end. */
  insertItem(item: CardBattleInfo | null, point: Vec2 | null = null): DragItemCom {
    const local = point && this.handNode.toLocal(point);
    const next = local ? this._items.findIndex(({ view }) => view.x > local.x) : -1;
    const place = this.addPlace(next < 0 ? this._items.length : next);
    place.data = item;
    place.hide = true;
    if (local) place.view.position = local;
    this.upItemsLocation(false, true);
    return place;
  }

  /** An empty place in the hand's row. */
  protected addPlace(index = this._items.length): DragItemCom {
    const place = DragItemCom.create(cloneNode(RoleOpr.itemTemplate!));
    place.setChapterType(this.chapter!.type);
    place.on(TouchType.Start, this.onTouchItemStartHandler, this);
    this.handNode.addChild(place.view);
    this._items.splice(index, 0, place);
    return place;
  }

  /** Takes an item out of the hand. */
  removeItem(place: DragItemCom): void {
    this._items = this._items.filter(item => item !== place);
    place.destroy();
  }

  /** Lays the hand out. Items that are dragged, or still on their way, leave no gap unless all count. */
  upItemsLocation(isInstant = false, isAll = false): void {
    const items = this._items.filter(({ isDraging, hide }) => isAll || (!isDraging && !hide));
    const { width } = RoleOpr.itemTemplate!;
    const gap = Math.min(HAND_GAP, (HAND_WIDTH - items.length * width) / items.length);
    const first = -0.5 * (width * items.length + gap * (items.length - 1) - width);
    for (const [index, { view, isDraging, hide }] of items.entries()) {
      const x = first + (width + gap) * index;
      view.zIndex = index;
      stopTweens(view);
      if (isInstant || isDraging || hide) view.setPosition(x, 0);
      else tween(view).to(HAND_TIME, { x, y: 0 }).start();
    }
  }

  // Waves

  protected override onRoudChange(wave: ChapterRoundData, saved: SavedBattle | null): void {
    if (this.hero) this.hero.round = wave;
    if (saved) {
      this.checkGridEffect();
    } else if (wave.round > 1) {
      this.reset();
      this.drawPath();
    }
  }

  /** Brings everybody back to full strength. */
  reset(): void {
    for (const unit of this.occupants) if (unit !== this.hero) unit.reset();
    this.hero?.reset();
  }

  override startBattle(): void {
    if (this.isBattling) return;
    super.startBattle();
    this.upBattleUi(true);
    for (const cell of this._grid.flat()) cell.startBattle();
    for (const pet of this.pets) pet.startBattle();
    this.onStartBattle();
  }

  override stopBattle(): void {
    if (!this.isBattling) return;
    super.stopBattle();
    for (const cell of this._grid.flat()) cell.stopBattle();
    for (const pet of this.pets) pet.stopBattle();
    this.onStopBattle();
  }

  override windUpRound(): void {
    this.upBattleUi(false);
  }

  protected override upReady(): void {
    this.flag.isReady = this.isReady;
  }

  /** The flag makes way for the battle. */
  upBattleUi(isBattle: boolean, isInstant = false): void {
    const { view } = this.flag;
    const x = this.flagSide * (isBattle ? FLAG_AWAY : FLAG_NEAR);
    stopTweens(view);
    if (isInstant) view.x = x;
    else tween(view).to(FLAG_TIME, { x }).start();
  }

  protected override onDestroy(): void {
    for (const item of this._items) item.destroy();
    for (const cell of this._grid.flat()) cell.targetOff(this);
    const { view } = this.flag;
    this.release(this.flag);
    stopTweens(view);
    view.x = this.flagSide * FLAG_AWAY;
    view.active = false;
    this._items = [];
    this.pets = [];
    this._grid = [];
    super.onDestroy();
  }
}
