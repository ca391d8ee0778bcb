/*
 * Returns the errors of a chapter map as sentences for a person, and an empty list for a map that
 * passes. checkMap joins independent checks, so one call reports faults of several kinds. The
 * chapter type decides through sidesOf which players a map must serve, and checkHeroes and
 * checkBoard work from that list. boardOf turns map cells into a player's own rows, on which the
 * board size and the tutorial places are judged. The road lesson alone searches real roads,
 * through roadsOf, and does so after its other tutorial checks have passed.
 */
import { ChapterType } from '#game/Config/Ids/ChapterType';
import type { ChapterMap, MapCell, MapPlace } from '#game/Config/Item/ChapterMap';
import { roadsOf } from './roads';

/** Kinds of land, and what "d" means on them. */
const BUILDING_LAND = 1;
/**
 * The same numbers recur because tp and d are separate scales: 1 is building land as tp, but an
 * open cell as d on that land.
 */
const OPEN = 1;
/**
 * The order matters: roadLength writes the first value into a cell to block it, and roads.ts stops
 * monsters on building land at 2 but not at 3.
 */
const OBSTACLES = [2, 3];
const WATER = 2;
const BRIDGE_HALF = 2;
const BIRTH_LAND = 4;
const GROUND_BIRTH = 1;

/** The star chart is placed on the fifth cell of a player's fifth row. */
const LEAST_ROWS = 5;

interface Side {
  camp: number;
  team: number;
}

const OWN: Side = { camp: 1, team: 0 };
/**
 * Coop sides share camp 1 and differ by team, while arena sides differ in both. Any other type has
 * one side.
 */
const sidesOf = (type: number): Side[] => {
  if (type === ChapterType.Coop) return [OWN, { camp: 1, team: 1 }];
  return type === ChapterType.Arena ? [OWN, { camp: 2, team: 1 }] : [OWN];
};

/** The chapter in which the tutorial shows how heroes bend the road. */
const ROAD_LESSON = 2;

/** Places to which the tutorial points, in the player's own rows: [column, row]. */
const tutorialPlaces: Readonly<
  Record<number, { open: number[][]; closed: number[][]; pairs: number[][][] }>
> = {
  1: {
    open: [
      [5, 3],
      [6, 3],
      [3, 2],
      [4, 0],
      [0, 4],
      [2, 1],
      [3, 1],
      [1, 6],
    ],
    closed: [],
    pairs: [
      [
        [5, 3],
        [6, 3],
      ],
      [
        [2, 1],
        [3, 1],
      ],
    ],
  },
  2: {
    open: [[7, 1]],
    closed: [
      [4, 4],
      [5, 4],
    ],
    pairs: [
      [
        [4, 4],
        [5, 4],
      ],
    ],
  },
};

export interface MappedChapter {
  id: number;
  type: number;
  /** Whether its waves send monsters along the side lane. */
  hasSideLane: boolean;
}

/** The errors in the map of a chapter, with which a battle would fail or never end. */
export function checkMap(map: ChapterMap, chapter: MappedChapter): string[] {
  return [
    ...checkPlaces(map),
    ...checkBridges(map),
    ...checkHeroes(map, chapter.type),
    ...checkBirths(map, chapter),
    ...sidesOf(chapter.type).flatMap(side => checkBoard(map, side)),
    ...checkTutorial(map, chapter.id),
  ];
}

const at = ({ rw, cl }: MapPlace) => `row ${rw}, column ${cl}`;
const isSame = (a: MapPlace, b: MapPlace) => a.rw === b.rw && a.cl === b.cl;
/**
 * Steps are counted without diagonals: (2,3) and (2,4) give 1, (2,3) and (3,4) give 2. A cell
 * gives 0 with itself, so a bridge half never counts as its own partner.
 */
const areNeighbours = (a: MapPlace, b: MapPlace) => Math.abs(a.rw - b.rw) + Math.abs(a.cl - b.cl) === 1;
const belongsTo =
  ({ camp, team }: Side) =>
  (cell: MapCell) =>
    cell.cp === camp && cell.tm === team;

function checkPlaces(map: ChapterMap): string[] {
  const pieces = [...map.heros, ...(map.barracks ?? [])].flatMap(piece => piece.grid);
  // Rows and columns start at 0, so with 10 rows the last valid one is 9.
  const isOutside = ({ rw, cl }: MapPlace) => rw < 0 || cl < 0 || rw >= map.row || cl >= map.col;
  const outside = [...map.grids, ...pieces].filter(isOutside).map(place => `${at(place)} lies outside`);
  const twice = map.grids
    .filter((cell, index) => map.grids.findIndex(other => isSame(cell, other)) < index)
    .map(cell => `${at(cell)} is listed twice`);
  return [...outside, ...twice];
}

function checkBridges(map: ChapterMap): string[] {
  const halves = map.grids.filter(cell => cell.tp === WATER && cell.d === BRIDGE_HALF);
  // A lone half has no partner and fails. Of three halves in a line, only the middle one is
  // reported, since it touches two.
  return halves
    .filter(half => halves.filter(other => areNeighbours(half, other)).length !== 1)
    .map(half => `the half of a bridge at ${at(half)} needs exactly one other half beside it`);
}

function checkHeroes(map: ChapterMap, type: number): string[] {
  const sides = sidesOf(type);
  const faults = sides
    .filter(
      ({ camp, team }) =>
        !map.heros.some(hero => hero.camp === camp && hero.team === team && (hero.type ?? 1) === 1),
    )
    .map(({ camp, team }) => `there is no king hero of camp ${camp}, team ${team}`);
  for (const { camp, team, grid } of map.heros) {
    if (!sides.some(side => side.camp === camp && side.team === team)) {
      faults.push(`nobody plays camp ${camp}, team ${team}, which has a hero`);
    }
    for (const place of grid) {
      const cell = map.grids.find(other => isSame(place, other));
      // A place that is not listed at all gives undefined here and is reported as well.
      if (cell?.tm !== team) faults.push(`the hero's place at ${at(place)} must be listed with team ${team}`);
    }
  }
  return faults;
}

function checkBirths(map: ChapterMap, { type, hasSideLane }: MappedChapter): string[] {
  const barracks = map.barracks ?? [];
  const births = map.grids.filter(cell => cell.tp === BIRTH_LAND && cell.d === GROUND_BIRTH);

  // Maps for one player end in this branch, where barracks are an error and hasSideLane plays no
  // part.
  if (type !== ChapterType.Coop && type !== ChapterType.Arena) {
    const faults = map.grids.filter(cell => cell.tm !== 0).map(cell => `${at(cell)} must be of team 0`);
    if (barracks.length > 0) faults.push('barracks are for two players only');
    if (births.length === 0) faults.push('there is no place where monsters come from');
    return [
      ...faults,
      ...births.filter(cell => cell.cp !== 2).map(cell => `monsters at ${at(cell)} must be of camp 2`),
    ];
  }

  const isManned = (cell: MapCell) =>
    barracks.some(barrack => barrack.grid.some(place => isSame(place, cell)));
  const faults = births.filter(cell => !isManned(cell)).map(cell => `monsters at ${at(cell)} need a barrack`);
  // Coop tells the lanes apart by the barrack's type, up to 1 for the main lane, and the arena by
  // its camp.
  const hasMain = barracks.some(barrack =>
    type === ChapterType.Coop ? barrack.type <= 1 : barrack.camp === 1,
  );
  const hasSide = barracks.some(barrack =>
    type === ChapterType.Coop ? barrack.type > 1 : barrack.camp !== 1,
  );
  if (!hasMain) faults.push('there is no barrack for the main lane');
  if (hasSideLane && !hasSide) faults.push('there is no barrack for the side lane');
  return faults;
}

/** The cells on which a side can build, in its own rows. */
function boardOf(map: ChapterMap, side: Side): MapCell[][] {
  const cells = map.grids.filter(cell => cell.tp === BUILDING_LAND && belongsTo(side)(cell));
  // Rows without own building land vanish: cells in map rows 4, 5 and 7 become board rows 0, 1 and
  // 2. The comparison by number is needed because a plain sort would put 10 before 2.
  const rows = [...new Set(cells.map(cell => cell.rw))].sort((a, b) => a - b);
  return rows.map(rw => cells.filter(cell => cell.rw === rw).sort((a, b) => a.cl - b.cl));
}

function checkBoard(map: ChapterMap, side: Side): string[] {
  const board = boardOf(map, side);
  // The row count is tested first, so that the fifth row exists when its cells are counted.
  if (board.length >= LEAST_ROWS && board[LEAST_ROWS - 1].length >= LEAST_ROWS) return [];
  return [
    `camp ${side.camp}, team ${side.team} needs at least five rows to build on, the fifth with five cells`,
  ];
}

function checkTutorial(map: ChapterMap, chapter: number): string[] {
  const places = tutorialPlaces[chapter];
  if (!places) return [];
  const board = boardOf(map, OWN);
  // Places are written column first, but the board is indexed by row first. A place off the board
  // gives undefined.
  const find = ([column, row]: number[]) => board[row]?.[column];
  const faults: string[] = [];
  for (const place of places.open) {
    if (find(place)?.d !== OPEN) faults.push(`the tutorial needs own cell (${place}) open and empty`);
  }
  for (const place of places.closed) {
    const cell = find(place);
    if (!cell || cell.d === OPEN || OBSTACLES.includes(cell.d)) {
      faults.push(`the tutorial needs own cell (${place}) closed`);
    }
  }
  for (const [one, other] of places.pairs) {
    const [a, b] = [find(one), find(other)];
    // Neighbours are judged by map coordinates, since cells side by side on the board may have a
    // gap between them on the map.
    if (a && b && !areNeighbours(a, b)) faults.push(`own cells (${one}) and (${other}) must be neighbours`);
  }
  // Returning on any fault guarantees that every place below has a cell, so roadLength receives no
  // undefined.
  if (faults.length > 0 || chapter !== ROAD_LESSON) return faults;
  const archer = places.open.map(find);
  const cannon = places.closed.map(find);
  const isLonger = roadLength(map, [...archer, ...cannon]) > roadLength(map, archer);
  return isLonger ? [] : ['the cannon on new land must make the road longer, as the tutorial says'];
}

/** The number of cells that monsters walk if heroes stand in the way. */
function roadLength(map: ChapterMap, heroes: readonly MapCell[]): number {
  // Heroes are matched by object identity, so they must be the very cells of map.grids, as boardOf
  // delivers them. The spread copies keep the map itself unchanged.
  const grids = map.grids.map(cell => (heroes.includes(cell) ? { ...cell, d: OBSTACLES[0] } : cell));
  // Only the road from the first listed birth place is measured, and both its end cells count.
  return roadsOf({ ...map, grids })[0].length;
}

/** The errors in the path of a computer opponent on the arena's map. */
export function checkPath(path: MapPlace[], arena: ChapterMap): string[] {
  if (path.length < 2) return ['a path needs a door in its second place'];
  return path
    .filter(place => !arena.grids.some(cell => isSame(place, cell)))
    .map(place => `${at(place)} is no cell of the arena`);
}
