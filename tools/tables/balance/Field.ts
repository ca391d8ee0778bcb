import type { ChapterMap, MapCell } from '#game/Config/Item/ChapterMap';

export interface Place {
  row: number;
  col: number;
}

/** Side of a cell in scene units. */
export const CELL = 75;

const OWN_LAND = 1;
const OPEN = 1;

export const distanceOf = (a: Place, b: Place) => Math.hypot(a.row - b.row, a.col - b.col) * CELL;

/** A map as a player sees it: the roads that monsters take, and where there is room beside them. */
export class Field {
  readonly roads: Place[][];
  /** Own cells off the roads on which heroes can stand. */
  readonly open: Place[];
  /** Own cells that land pieces open. */
  readonly closed: Place[];
  private readonly views = new Map<string, number>();

  constructor(private readonly map: ChapterMap) {
    const king = map.heros.find(({ camp, team }) => camp === 1 && team === 0)!.grid;
    const births = map.grids.filter(({ tp, d }) => tp === 4 && d === 1);
    this.roads = births.map(birth => this.findRoad(birth, king));

    const taken = new Set([...this.roads.flat(), ...king.map(toPlace)].map(keyOf));
    const free = map.grids.filter(cell => cell.tp === OWN_LAND && !taken.has(keyOf(toPlace(cell))));
    this.open = free.filter(({ d }) => d === OPEN).map(toPlace);
    this.closed = free.filter(({ d }) => d === 0).map(toPlace);
  }

  /** How many cells of the roads lie within reach. */
  viewFrom(place: Place, reach: number): number {
    const key = `${keyOf(place)},${reach}`;
    let view = this.views.get(key);
    if (view === undefined) {
      view = this.roads.flat().filter(cell => distanceOf(cell, place) <= reach).length;
      this.views.set(key, view);
    }
    return view;
  }

  /** The shortest way around what stands there. */
  private findRoad(birth: MapCell, king: { rw: number; cl: number }[]): Place[] {
    const cells = new Map(
      this.map.grids.filter(isWalkable).map(cell => [keyOf(toPlace(cell)), toPlace(cell)]),
    );
    const goals = new Set(king.map(place => keyOf(toPlace(place))));
    const from = new Map<string, Place | null>([[keyOf(toPlace(birth)), null]]);
    const open = [toPlace(birth)];
    for (const place of open) {
      if (goals.has(keyOf(place))) return walkBack(place, from);
      for (const [row, col] of [
        [-1, 0],
        [0, 1],
        [1, 0],
        [0, -1],
      ]) {
        const next = cells.get(keyOf({ row: place.row + row, col: place.col + col }));
        if (!next || from.has(keyOf(next))) continue;
        from.set(keyOf(next), place);
        open.push(next);
      }
    }
    throw new Error('the king cannot be reached');
  }
}

const keyOf = ({ row, col }: Place) => `${row},${col}`;
const toPlace = ({ rw, cl }: { rw: number; cl: number }): Place => ({ row: rw, col: cl });

/** Rocks, trees and crystals are in the way, bushes and bridges are not. */
function isWalkable({ tp, d }: MapCell): boolean {
  if (tp === OWN_LAND) return d !== 2;
  return d !== 1 || tp === 4;
}

function walkBack(goal: Place, from: Map<string, Place | null>): Place[] {
  const road: Place[] = [];
  for (let place: Place | null = goal; place; place = from.get(keyOf(place)) ?? null) road.unshift(place);
  return road;
}
