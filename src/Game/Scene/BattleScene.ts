import type { AbsActor } from '#core/Actor/AbsActor';
import { ActorEvent } from '#core/Actor/ActorEvent';
import { ActorType } from '#core/Actor/ActorType';
import { GameScene } from '#core/Scene/GameScene';
import { SceneEvent } from '#core/Scene/SceneEvent';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Rect } from '#engine/Math/Rect';
import type { BattleActor } from '../Actor/BattleActor';
import type { MonsterActor } from '../Actor/MonsterActor';
import { CastSkillMrg } from '../Actor/Skill/CastSkillMrg';
import type { SkillHurters } from '../Actor/Skill/SkillHurters';
import type { ChapterData } from '../Config/Item/ChapterData';
import type { SkillInfo } from '../Info/SkillInfo';
import { AStar, type BattlePath, PathType } from '../Utils/AStar';
import { BattleUtils } from '../Utils/BattleUtils';
import { cityLayers } from '../Utils/cityLayers';
import type { BattleWorld, Point } from './BattleWorld';
import { BirthType } from './BirthType';
import type { BoardCell } from './BoardCell';
import { findNext, findTarget } from './findTarget';
import { LandType } from './LandType';
import { StandingUnits } from './StandingUnits';

/** The side whose enemies are searched for. */
type Side = Pick<BoardCell, 'camp' | 'team'>;

/** The world of one battle: its units and shots over the board's cells. */
export class BattleScene extends GameScene<BattleActor> implements BattleWorld {
  private static _ins: BattleScene | null = null;

  readonly standing = new StandingUnits();
  private readonly casts = new CastSkillMrg();
  /** How many monsters have joined the battle. */
  private crowd = 0;
  private _bounds: Rect | null = null;

  private _heroGrids: BoardCell[] = [];
  private _groundBirths: readonly BoardCell[] = [];
  private _flyingBirths: readonly BoardCell[] = [];
  private _paths: BattlePath[] = [];
  private _cityPathGrids: readonly (readonly BoardCell[])[] = [];

  static {
    ClassUtils.register('BattleScene', this);
  }

  /** The scene of the running battle. */
  static get ins(): BattleScene | null {
    return BattleScene._ins;
  }

  constructor(
    /** Rows from the top, cells from the left. Whoever builds the board fills them. */
    readonly grid: readonly (readonly BoardCell[])[],
    /** The team of the player on this device. */
    readonly team: number,
    readonly chapter: ChapterData,
  ) {
    super();
    BattleScene._ins = this;
  }

  get bounds(): Rect {
    return (this._bounds ??= boundsOf(this.grid.flat()));
  }

  // The monsters' ways

  /** Where monsters appear, row by row. */
  get groundBirths(): readonly BoardCell[] {
    return this._groundBirths;
  }

  get flyingBirths(): readonly BoardCell[] {
    return this._flyingBirths;
  }

  /** The cells on which kings stand. */
  get heroGrids(): readonly BoardCell[] {
    return this._heroGrids;
  }

  get paths(): readonly BattlePath[] {
    return this._paths;
  }

  get cityPathGrids(): readonly (readonly BoardCell[])[] {
    return this._cityPathGrids;
  }

  addHeroCampGrid(cell: BoardCell): void {
    this._heroGrids.push(cell);
  }

  /** The board is complete. */
  build(): void {
    const cells = this.grid.flat();
    this._groundBirths = cells.filter(({ birthType }) => birthType === BirthType.Ground);
    this._flyingBirths = cells.filter(({ birthType }) => birthType === BirthType.Flying);
  }

  /** Finds the paths again after the board has changed, for monsters that appear from now on. */
  buildPaths(): void {
    const births = [...this._groundBirths, ...this._flyingBirths];
    this._paths = births.flatMap(cell => this.findPath(cell, cell.tower ?? cell) ?? []);
    this._cityPathGrids = cityLayers(this._paths);
  }

  /** The path of a monster that appears on a cell; null if there is none. */
  searchPathByTarget(cell: BoardCell, type = PathType.Everything): readonly BoardCell[] | null {
    const known = this._paths.find(item => item.type === type && item.path[0] === cell);
    if (known) return known.path;
    const found = this.findPath(cell, cell, type);
    if (found) this._paths.push(found);
    return found?.path ?? null;
  }

  private findPath(from: BoardCell, side: Side, type = PathType.Everything): BattlePath | null {
    const goal = this.getToHeroCampPt(from, side);
    return goal && new AStar(this.grid).findPath({ x: from.col, y: from.row }, goal, type);
  }

  /** The nearest cell of an enemy's king in the same team; without one, of any king. */
  private getToHeroCampPt({ col, row }: BoardCell, { camp, team }: Side): BoardCell | null {
    let goal: BoardCell | null = null;
    let least = Number.POSITIVE_INFINITY;
    for (const cell of this._heroGrids) {
      const distance = Math.abs(cell.col - col) + Math.abs(cell.row - row);
      if (cell.camp === camp || cell.team !== team || distance >= least) continue;
      goal = cell;
      least = distance;
    }
    return goal ?? this._heroGrids[0] ?? null;
  }

  // Fighting

  /** The living towers of the player on this device. */
  getMyTowers(): BattleActor[] {
    return this.actors.filter(
      actor => actor.type === ActorType.Card && actor.team === this.team && !actor.isDie,
    );
  }

  /** Removes all effects of a type, such as the coins on the field. */
  removeItems(type: ActorType): void {
    for (const effect of this.effects) if (effect.type === type) this.removeEffect(effect);
  }

  getTargetBySkill(caster: BattleActor, skill: SkillInfo): BattleActor | null {
    return findTarget(this.actors, caster, skill);
  }

  getNearTargetBySkill(
    caster: BattleActor,
    skill: SkillInfo,
    point: Point,
    hit: SkillHurters,
  ): BattleActor | null {
    return findNext(this.actors, caster, skill, point, hit);
  }

  cast(
    skill: SkillInfo,
    caster: BattleActor,
    target: BattleActor | null = null,
    hurters: SkillHurters | null = null,
    location: Point | null = null,
  ): void {
    this.casts.cast(skill, caster, target, hurters, location);
  }

  // Every frame

  protected override onActorsMoved(): void {
    this.standing.collect(this.actors);
  }

  protected override onUpdate(): void {
    this.casts.update();
  }

  // Monsters at the city

  protected override onAddActor(actor: BattleActor): void {
    if (actor.type !== ActorType.Monster) return;
    (actor as MonsterActor).joinCrowd(this.crowd++);
    actor.on(ActorEvent.LangChanged, this.onLangChanged, this);
    actor.on(ActorEvent.Die, this.onMonsterDie, this);
  }

  protected override onRemoveActor(actor: BattleActor): void {
    if (actor.type !== ActorType.Monster) return;
    actor.off(ActorEvent.LangChanged, this.onLangChanged, this);
    actor.off(ActorEvent.Die, this.onMonsterDie, this);
    // In addition to the event from the base class: the king's count of the monsters in his city relies on both.
    this.emit(SceneEvent.RemoveActor, actor);
  }

  private onLangChanged(monster: BattleActor, from: number): void {
    if (monster.langType === LandType.City && from !== LandType.City)
      this.emit(ActorEvent.LangChanged, monster);
  }

  /** Some buffs count the dead. */
  private onMonsterDie(monster: AbsActor): void {
    for (const { buffCtrl } of this.actors) buffCtrl.onActorDie(monster);
  }

  protected override onDestroy(): void {
    if (BattleScene._ins === this) BattleScene._ins = null;
    this.casts.destroy();
    this._heroGrids = [];
    this._groundBirths = [];
    this._flyingBirths = [];
    this._paths = [];
    this._cityPathGrids = [];
    super.onDestroy();
  }
}

/** The area that the cells fill. */
function boundsOf(cells: readonly BoardCell[]): Rect {
  const { ColSpace, RowSpace } = BattleUtils;
  const left = Math.min(...cells.map(({ x }) => x)) - ColSpace / 2;
  const bottom = Math.min(...cells.map(({ y }) => y)) - RowSpace / 2;
  const right = Math.max(...cells.map(({ x }) => x)) + ColSpace / 2;
  const top = Math.max(...cells.map(({ y }) => y)) + RowSpace / 2;
  return new Rect(left, bottom, right - left, top - bottom);
}
