import type { ChapterMap, MapCell, MapPlace } from '#game/Config/Item/ChapterMap';

const OWN_LAND = 1;
const BIRTH_LAND = 4;
const IN_THE_WAY = 2;
const SIDES = [
  [-1, 0],
  [0, 1],
  [1, 0],
  [0, -1],
];

/** The monsters' ways to the king on a map for one player, each from its starting point. */
export function roadsOf(map: ChapterMap): MapPlace[][] {
  const king = map.heros.find(({ camp, team }) => camp === 1 && team === 0)!.grid;
  const births = map.grids.filter(({ tp, d }) => tp === BIRTH_LAND && d === 1);
  return births.map(birth => findRoad(map, birth, king));
}

/** The shortest way around all obstacles. */
function findRoad(map: ChapterMap, birth: MapPlace, king: readonly MapPlace[]): MapPlace[] {
  const cells = new Map(map.grids.filter(isWalkable).map(cell => [keyOf(cell), cell]));
  const goals = new Set(king.map(keyOf));
  const from = new Map<string, MapPlace | null>([[keyOf(birth), null]]);
  const open = [birth];
  for (const place of open) {
    if (goals.has(keyOf(place))) return walkBack(place, from);
    for (const [down, right] of SIDES) {
      const next = cells.get(keyOf({ rw: place.rw + down, cl: place.cl + right }));
      if (!next || from.has(keyOf(next))) continue;
      from.set(keyOf(next), place);
      open.push(next);
    }
  }
  throw new Error('the king cannot be reached');
}

const keyOf = ({ rw, cl }: MapPlace) => `${rw},${cl}`;

/** Rocks, trees and crystals are obstacles, bushes and bridges are not. */
function isWalkable({ tp, d }: MapCell): boolean {
  return tp === OWN_LAND ? d !== IN_THE_WAY : d !== 1 || tp === BIRTH_LAND;
}

function walkBack(goal: MapPlace, from: Map<string, MapPlace | null>): MapPlace[] {
  const road: MapPlace[] = [];
  for (let place: MapPlace | null = goal; place; place = from.get(keyOf(place)) ?? null) road.unshift(place);
  return road;
}
