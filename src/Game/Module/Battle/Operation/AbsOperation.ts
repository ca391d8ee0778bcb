import { AbsObject } from '#core/Base/AbsObject';
import type { UIComponent } from '#core/UI/UIComponent';
import type { Component, ComponentClass } from '#engine/Scene/Component';
import type { Node } from '#engine/Scene/Node';
import type { HeroActor } from '../../../Actor/HeroActor';
import type { ChapterData } from '../../../Config/Item/ChapterData';
import type { ChapterRoundData } from '../../../Config/Item/ChapterRoundData';
import type { RoleSceneInfo } from '../../../Info/RoleSceneInfo';
import { RoleMrg } from '../../../Manager/RoleMrg';
import type { SavedBattle } from '../../../Manager/SettingMrg';
import type { BattleScene } from '../../../Scene/BattleScene';
import { OperationEvent } from './OperationEvent';

/**
 * A side of the battle: a player, a partner, a rival, or the monsters.
 *
 * The battle leads all of them through the same steps: a chapter, and then for each wave `setRound`, getting ready,
 * `startBattle`, `stopBattle`, `windUpRound`. Sides answer by `OperationEvent`.
 */
export abstract class AbsOperation extends AbsObject {
  camp = 0;
  team = 0;
  scene!: BattleScene;

  private _isAuto: boolean;
  private _isReady = false;
  private _isBattling = false;
  private _isLeaved = false;
  private _info: RoleSceneInfo | null = null;
  private _hero: HeroActor | null = null;
  private _chapter: ChapterData | null = null;
  private _round: ChapterRoundData | null = null;

  constructor(
    /** The battle screen's, in which the sides find their widgets. */
    readonly view: Node,
    isAuto = true,
  ) {
    super();
    this._isAuto = isAuto;
  }

  protected override born(): void {
    this.onInit();
  }

  // Hooks

  protected onInit(): void {}
  protected onHeroChange(_hero: HeroActor): void {}
  protected onIsAuto(): void {}
  protected onLeave(): void {}
  protected onChapterChange(_chapter: ChapterData): void {}
  /** If the battle is resumed, `saved` is its saved state. */
  protected onRoudChange(_round: ChapterRoundData, _saved: SavedBattle | null): void {}
  protected onUpdate(_dt: number): void {}
  /** Shows whether the side is ready. */
  protected upReady(): void {}
  /** The battle has been played to its end. */
  gameOver(): void {}
  /** Units return to the board between two waves. */
  windUpRound(): void {}

  protected onInfoChange({ camp, team }: RoleSceneInfo): void {
    this.camp = camp;
    this.team = team;
  }

  // Who it is

  /** None for the monsters. */
  get info(): RoleSceneInfo | null {
    return this._info;
  }

  set info(info: RoleSceneInfo | null) {
    this._info = info;
    if (info) this.onInfoChange(info);
  }

  get rid(): number {
    return this._info?.rid ?? RoleMrg.MonsterID;
  }

  /** Whether this device decides for its units. */
  get isAuto(): boolean {
    return this._isAuto;
  }

  set isAuto(isAuto: boolean) {
    if (isAuto === this._isAuto) return;
    this._isAuto = isAuto;
    if (this._hero) this._hero.isAi = isAuto;
    this.onIsAuto();
  }

  get hero(): HeroActor | null {
    return this._hero;
  }

  set hero(hero: HeroActor | null) {
    this._hero = hero;
    if (!hero) return;
    hero.isAi = this._isAuto;
    this.onHeroChange(hero);
  }

  get isLeaved(): boolean {
    return this._isLeaved;
  }

  leave(): void {
    if (this._isLeaved) return;
    this._isLeaved = true;
    this.onLeave();
  }

  // Chapter and waves

  get chapter(): ChapterData | null {
    return this._chapter;
  }

  setChapter(chapter: ChapterData): void {
    this._chapter = chapter;
    this.onChapterChange(chapter);
    this.stopReady();
  }

  get round(): ChapterRoundData | null {
    return this._round;
  }

  setRound(round: ChapterRoundData, saved: SavedBattle | null = null): void {
    if (round === this._round) return;
    this._round = round;
    this.stopReady();
    this.onRoudChange(round, saved);
  }

  get isReady(): boolean {
    return this._isReady;
  }

  startReady(): void {
    if (this._isReady) return;
    this._isReady = true;
    this.upReady();
    this.emit(OperationEvent.Ready);
  }

  stopReady(): void {
    this._isReady = false;
    this.upReady();
  }

  get isBattling(): boolean {
    return this._isBattling;
  }

  startBattle(): void {
    this._isBattling = true;
  }

  stopBattle(): void {
    this._isBattling = false;
  }

  /** Time in real seconds: neither the battle's pace nor its pauses count. */
  update(dt: number): void {
    this.onUpdate(dt);
  }

  /** The board has changed, and with it the monsters' ways. */
  drawPath(): void {
    this.emit(OperationEvent.DrawPath);
  }

  // The view

  protected node(path: string): Node {
    const found = this.view.find(path);
    if (!found) throw new Error(`the battle's view has no "${path}"`);
    return found;
  }

  protected part<T extends Component>(type: ComponentClass<T>, path: string): T {
    const found = this.node(path).getComponent(type);
    if (!found) throw new Error(`the battle's view has no ${type.type} at "${path}"`);
    return found;
  }

  /** Ends a widget over one of the screen's nodes, which serve the next battle too. */
  protected release(widget: UIComponent): void {
    widget.setView(null);
    widget.destroy();
  }

  protected override onDestroy(): void {
    this._hero = null;
    super.onDestroy();
  }
}
