/*
 * Simulates how a player spends money between waves. Each call of `prepare` adds income and buys
 * offers, and every piece drawn opens land, grows a flower or becomes a tower. All three work on
 * the same list of free cells: land adds to it, flowers and towers take from it, and a merge gives
 * cells back. The random source is passed in, so the same sequence of numbers leads to the same
 * team.
 */
import { BattleCfg } from '#game/Config/BattleCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import type { BattleData } from '#game/Config/Item/BattleData';
import type { ChapterData } from '#game/Config/Item/ChapterData';
import type { Field, Place } from './Field';
import { attackReach } from './Fighter';

/** A hero on the field. */
export interface Tower {
  piece: BattleData;
  /**
   * The cell on which the top left corner of the piece's grid lies.
   */
  place: Place;
}

/** Pieces that an offer holds. */
const OFFERS = 3;

/**
 * What a player with a little sense builds: buys as long as there is money, opens land, merges what can be merged
 * and puts the rest where it reaches most of the road.
 */
export class Team {
  readonly towers: Tower[] = [];
  private money = 0;
  private readonly free: Place[];
  private readonly closed: Place[];
  /**
   * One level per flower. Their cells are not noted, since flowers never give them back.
   */
  private readonly flowers: number[] = [];

  constructor(
    private readonly field: Field,
    private readonly chapter: ChapterData,
    private readonly heroes: readonly number[],
    private readonly random: () => number,
  ) {
    // Copies, because both lists are sorted and cut here.
    this.free = [...field.open];
    this.closed = [...field.closed];
  }

  prepare(reward: number): void {
    this.money +=
      reward + this.flowers.reduce((sum, level) => sum + BattleCfg.ins.getDataByLevel(100, level)!.silver, 0);
    const price = ConstantCfg.ins.getValue(10)!;
    // What is left carries over: 25 with a price of 10 buys two offers and keeps 5.
    while (this.money >= price) {
      this.money -= price;
      for (let offer = 0; offer < OFFERS; offer++) this.takeOffer();
    }
  }

  private takeOffer(): void {
    const kind = this.draw(this.chapter.itemTypeRate);
    if (kind === 0) this.openLand();
    else if (kind === 2) this.plant();
    else {
      const pieces = this.heroes.flatMap(id => BattleCfg.ins.getListByCardId(id));
      this.add(pieces[this.draw(pieces.map(({ weight }) => weight))]);
    }
  }

  private openLand(): void {
    const lands = BattleCfg.ins.getListByType(0);
    const { gridCount } = lands[this.draw(lands.map(({ weight }) => weight))];
    this.closed.sort((a, b) => this.field.viewFrom(b, 250) - this.field.viewFrom(a, 250));
    this.free.push(...this.closed.splice(0, gridCount));
  }

  private plant(): void {
    // Only flowers of level 1 merge, and that takes no cell. Four in a row give [1], [2], [2, 1],
    // [2, 2].
    const twin = this.flowers.indexOf(1);
    if (twin >= 0) this.flowers[twin]++;
    else if (this.free.length > 0) {
      this.free.sort((a, b) => this.field.viewFrom(b, 250) - this.field.viewFrom(a, 250));
      // The cell with the poorest view goes, which leaves the better ones to heroes.
      this.free.pop();
      this.flowers.push(1);
    }
  }

  private add(piece: BattleData): void {
    const twin = this.towers.find(tower => tower.piece === piece);
    const next = BattleCfg.ins.getDataByLevel(piece.cardId, piece.level + 1);
    if (twin && next) {
      this.towers.splice(this.towers.indexOf(twin), 1);
      this.free.push(...this.cellsAt(twin));
      // The merged piece looks for a twin and a place of its own, so one purchase can set off
      // several merges.
      this.add(next);
      return;
    }
    const spots = this.free
      .map(place => ({ piece, place }))
      .filter(tower => this.cellsAt(tower).every(cell => this.isFree(cell)));
    const reach = attackReach(piece);
    const best = spots.sort(
      (a, b) => this.field.viewFrom(b.place, reach) - this.field.viewFrom(a.place, reach),
    )[0];
    // Without room the piece is lost, though it has been paid for.
    if (!best) return;
    // The filter above ensures that each cell is found. An index of -1 would remove the last free
    // cell instead.
    for (const cell of this.cellsAt(best)) this.free.splice(this.free.findIndex(isAt(cell)), 1);
    this.towers.push(best);
  }

  private isFree(cell: Place): boolean {
    return this.free.some(isAt(cell));
  }

  private cellsAt({ piece, place }: Tower): Place[] {
    return piece.grid.flatMap((line, row) =>
      line.flatMap((taken, col) => (taken ? [{ row: place.row + row, col: place.col + col }] : [])),
    );
  }

  private draw(weights: readonly number[]): number {
    // Weights 2, 3, 5 and a random 0.4 start at 4, which falls to 2 and then to -1, so index 1 is
    // drawn. If no weight brings it below zero, index 0 is the result.
    let left = this.random() * weights.reduce((sum, weight) => sum + weight, 0);
    return Math.max(
      weights.findIndex(weight => (left -= weight) < 0),
      0,
    );
  }
}

const isAt = (place: Place) => (other: Place) => other.row === place.row && other.col === place.col;
