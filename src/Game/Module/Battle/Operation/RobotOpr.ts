/*
 * Plays a side of the battle without a player. When a wave arrives, `onRoudChange` adds the
 * reward, buys pieces and lands, and plans timed moves. While no battle is on, `onUpdate` runs
 * that schedule: a move tries to place a piece, or else opens land, upgrades a tower or merges
 * pieces, and the schedule ends in `startReady`. During the battle `onUpdate` counts down to the
 * pets' casts instead. `onChapterChange` has to come first, since buying draws from `pool` and the
 * search for places avoids `road`.
 */
import { ActorType } from '#core/Actor/ActorType';
import { ConfigData } from '#core/Config/ConfigData';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { TimeFrame } from '#core/Timer/TimeFrame';
import { MathUtils } from '#core/Utils/MathUtils';
import { device } from '#engine/Device/Device';
import type { CardActor } from '../../../Actor/CardActor';
import type { HeroActor } from '../../../Actor/HeroActor';
import { ArenaRobotPathCfg } from '../../../Config/ArenaRobotPathCfg';
import { ConstantCfg } from '../../../Config/ConstantCfg';
import { Constant } from '../../../Config/Ids/Constant';
import { PieceType } from '../../../Config/Ids/PieceType';
import type { ChapterData } from '../../../Config/Item/ChapterData';
import type { MapPlace } from '../../../Config/Item/ChapterMap';
import type { ChapterRoundData } from '../../../Config/Item/ChapterRoundData';
import { CardBattleInfo } from '../../../Info/CardBattleInfo';
import type { RandomBattle } from '../../../Info/RandomBattle';
import { AdMrg } from '../../../Manager/AdMrg';
import type { SavedBattle } from '../../../Manager/SettingMrg';
import { OfferPool } from '../../../Utils/OfferPool';
import { scorePlace } from '../../../Utils/scorePlace';
import type { GridItemCom } from '../Com/GridItemCom';
import { isCloseArea, isEmptyArea } from './areaRules';
import { RoleOpr } from './RoleOpr';

const OFFERS = 3;
/** Its chance in each wave to get what players get for a video. */
const LUCK = 0.2;
/** Seconds between two moves. */
const PACE = [1, 2] as const;
/** Seconds between two casts of its pets. */
const PET_PACE = 1;

/** The rival in the arena. It buys and builds as a player does, one move after the other, by rules of its own. */
export class RobotOpr extends RoleOpr {
  protected override readonly flagPath = 'enemyInfo';

  private money = 0;
  private bonuses = 0;
  private landOffers = 0;
  private pool!: OfferPool;
  /** Nothing is built on it. */
  private road: readonly GridItemCom[] = [];

  /** Bought, and not on the board yet. */
  private pieces: CardBattleInfo[] = [];
  private lands: CardBattleInfo[] = [];
  /** Towers that were found during the search for a place. */
  private towers = new Set<CardActor>();
  private moves: TimeFrame | null = null;
  private petIn = 0;

  protected override onInit(): void {
    super.onInit();
    this.flag.active = true;
  }

  protected override onChapterChange(chapter: ChapterData): void {
    super.onChapterChange(chapter);
    this.pool = new OfferPool(this.info!.cards.flatMap(card => card?.cardId ?? []));
    const places: MapPlace[] = JSON.parse(ConfigData.readString(ArenaRobotPathCfg.ins.getRandom()!.path)!);
    // `rw` and `cl` index the scene's whole board, not the side's own `grid`, whose rows and
    // columns count own cells only.
    this.road = places.map(({ rw, cl }) => this.scene.grid[rw][cl] as GridItemCom);
    this.bonuses = AdMrg.ins.getRemainMoneyTimes();
    this.landOffers = AdMrg.ins.getRemainLandTimes();
  }

  protected override onHeroChange(hero: HeroActor): void {
    super.onHeroChange(hero);
    this.addPets(this.info!.battlePets);
  }

  // Buying

  protected override onRoudChange(wave: ChapterRoundData, saved: SavedBattle | null): void {
    // What was not used in the last wave is dropped here, while unspent money is carried over.
    this.pieces = [];
    this.lands = [];
    this.money += wave.roundReward;
    if (this.isLucky(this.bonuses)) {
      this.money += AdMrg.ins.godCost;
      this.bonuses--;
    }
    this.buy(wave.chapterId);
    if (this.isLucky(this.landOffers)) {
      this.take(this.pool.drawForLand(wave.chapterId));
      this.landOffers--;
    }
    // Sorted by the rows of the mask, then by its columns, so a 3x1 piece goes before a 2x2. Large
    // shapes are tried while the board still has room for them.
    this.pieces.sort((a, b) => b.grid.length - a.grid.length || b.grid[0].length - a.grid[0].length);
    super.onRoudChange(wave, saved);
    this.planMoves();
  }

  private isLucky(left: number): boolean {
    return left > 0 && device.nature.random() <= LUCK;
  }

  private buy(chapterId: number): void {
    const price = ConstantCfg.ins.getValue(Constant.SummonPrice);
    // A price of zero or less would never use up the money, so it buys nothing instead of looping
    // forever. With 25 money and a price of 10 the robot pays twice, keeps all six offers and has
    // 5 left.
    while (price > 0 && this.money >= price) {
      this.take(Array.from({ length: OFFERS }, () => this.pool.draw(chapterId)));
      this.money -= price;
    }
  }

  private take(offers: readonly RandomBattle[]): void {
    for (const { battleData } of offers) {
      if (!battleData) continue;
      const piece = CardBattleInfo.create(battleData);
      piece.setCamp(this.camp);
      (piece.type === PieceType.Land ? this.lands : this.pieces).push(piece);
    }
  }

  // Moves

  /** One for each thing it has bought, and then it is ready. */
  private planMoves(): void {
    this.dropMoves();
    const moves = new TimeFrame();
    let time = 0;
    // Three pieces and one land give four moves, and `startReady` comes as a fifth event after one
    // more pause. The times add up, because each event is set from the start of the schedule.
    for (let left = this.pieces.length + this.lands.length; left > 0; left--) {
      time += MathUtils.randomInt(...PACE);
      moves.addEvent(time, '', this.move, this);
    }
    time += MathUtils.randomInt(...PACE);
    moves.addEvent(time, '', this.startReady, this);
    moves.start();
    this.moves = moves;
  }

  private dropMoves(): void {
    TimeMrg.recycleFrame(this.moves);
    this.moves = null;
  }

  private move(): void {
    const piece = this.pieces.shift();
    if (!piece) return;
    if (this.place(piece)) {
      this.drawPath();
    } else {
      // The piece goes back to the end of the queue before the fallbacks run, so that it can
      // itself be used up by an upgrade or a merge. The fallbacks stop at the first that works.
      this.pieces.push(piece);
      if (!this.openLand() && !this.upgradeTower()) this.mergePieces();
    }
    this.checkGridEffect();
  }

  private place(piece: CardBattleInfo): boolean {
    // Filled afresh on each attempt, so `upgradeTower` sees the towers of the attempt that has
    // just failed. The rows are searched from the last to the first, which decides between places
    // of equal score.
    this.towers.clear();
    const centres = this.grid
      .toReversed()
      .flat()
      .filter(cell => !this.road.includes(cell));
    for (const { tower } of centres) {
      if (tower?.type === ActorType.Card) this.towers.add(tower as CardActor);
    }
    const cells = this.findPlace(piece, centres, isEmptyArea);
    if (cells) this.addTower(piece, cells);
    return cells !== null;
  }

  private openLand(): boolean {
    // One random land is tried per move; if it fits nowhere, it stays in the list for a later one.
    const land = MathUtils.randomAverage(this.lands);
    const cells = land && this.findPlace(land, this.grid.flat(), isCloseArea);
    if (!cells) return false;
    for (const cell of cells) cell.setOpen(true);
    this.lands.splice(this.lands.indexOf(land), 1);
    return true;
  }

  private upgradeTower(): boolean {
    for (const tower of this.towers) {
      const { info } = tower;
      // A tower at its highest level is skipped, so no piece is wasted on it.
      const index = info.isMaxLevel ? -1 : this.pieces.findIndex(piece => isTwin(piece, info));
      if (index < 0) continue;
      tower.upgrade();
      this.pieces.splice(index, 1);
      return true;
    }
    return false;
  }

  private mergePieces(): void {
    for (let index = 0; index < this.pieces.length; index++) {
      const piece = this.pieces[index];
      // Looking only behind `index` keeps a piece from matching itself, and removing the twin does
      // not shift entries already passed. The twin goes only if the upgrade succeeds.
      const twin = this.pieces.findIndex((other, at) => at > index && isTwin(other, piece));
      if (twin >= 0 && piece.upgrade()) this.pieces.splice(twin, 1);
    }
  }

  // Places

  /** The best cells for a piece; among equals the first. */
  private findPlace(
    { grid }: CardBattleInfo,
    centres: readonly GridItemCom[],
    isFree: (cells: readonly GridItemCom[]) => boolean,
  ): GridItemCom[] | null {
    let best: GridItemCom[] | null = null;
    let most = Number.NEGATIVE_INFINITY;
    for (const centre of centres) {
      const cells = this.cellsAround(centre, grid);
      // The road is checked for every cell, since a centre beside it can still have a shape that
      // reaches onto it.
      if (!cells || !isFree(cells) || cells.some(cell => this.road.includes(cell))) continue;
      const score = scorePlace(cells, this.road, this.scene.paths);
      if (score <= most) continue;
      best = cells;
      most = score;
    }
    return best;
  }

  /** As `getOverItems`, but by rows and columns: the robot needs no screen, and looks at many places in one frame. */
  private cellsAround({ row, col }: GridItemCom, mask: CardBattleInfo['grid']): GridItemCom[] | null {
    // A mask of 2 rows and 3 columns around row 5, column 4 starts at row 5, column 3, and covers
    // rows 5 to 6 and columns 3 to 5. With an even size the centre is the upper of the two middle
    // rows, but the right one of the two middle columns.
    const top = row - Math.floor((mask.length - 1) / 2);
    const left = col - Math.floor(mask[0].length / 2);
    const found: GridItemCom[] = [];
    for (const [down, flags] of mask.entries()) {
      for (const [right, flag] of flags.entries()) {
        if (flag <= 0) continue;
        const cell = this.scene.grid[top + down]?.[left + right] as GridItemCom | undefined;
        if (!cell || !this.isOwn(cell)) return null;
        found.push(cell);
      }
    }
    return found;
  }

  // Waves

  override startReady(): void {
    super.startReady();
    // Moves still planned are dropped, so that the robot no longer builds once it is ready.
    this.dropMoves();
  }

  protected override onStartBattle(): void {
    this.petIn = PET_PACE;
  }

  protected override onUpdate(dt: number): void {
    if (!this.isBattling) {
      this.moves?.update();
      return;
    }
    this.petIn -= dt;
    if (this.petIn > 0) return;
    // Adding the pace instead of setting it keeps the overshoot: at -0.2 the next cast is due in
    // 0.8 seconds, so casts do not drift with the frame rate.
    this.petIn += PET_PACE;
    this.castPetSkill();
  }

  private castPetSkill(): void {
    for (const pet of this.pets) {
      for (const skill of pet.extraSkills) {
        // A count of 0 means used up; a negative one still passes. The first ready skill with a
        // target ends the search, so earlier pets and skills take precedence and one call casts at
        // most once.
        const isReady = !skill.isCooldowning && skill.count !== 0;
        const target = isReady ? this.scene.getTargetBySkill(pet, skill) : null;
        if (!target) continue;
        this.scene.cast(skill, pet, null, null, target.entity.position);
        return;
      }
    }
  }

  override gameOver(): void {
    this.dropMoves();
  }

  protected override onDestroy(): void {
    this.dropMoves();
    super.onDestroy();
  }
}

function isTwin(piece: CardBattleInfo, other: CardBattleInfo): boolean {
  return piece.cardId === other.cardId && piece.battleLevel === other.battleLevel;
}
