/** A cell of a battle's grid: row from the top, column from the left. */
export interface MapPlace {
  rw: number;
  cl: number;
}

export interface MapCell extends MapPlace {
  /** Camp: 1 the player's, 2 the enemy's. */
  cp: number;
  tm: number;
  /** Kind of land, and what stands on it. */
  tp: number;
  d: number;
}

export interface MapHero {
  camp: number;
  team: number;
  /** 1, or left out, for the king hero; anything else is a city. */
  type?: number;
  grid: MapPlace[];
}

export interface MapBarrack {
  /** The card whose first battle level it is. */
  id: number;
  camp: number;
  team: number;
  /** Up to 1 it sends the main lane's monsters, above that the side lane's. */
  type: number;
  grid: MapPlace[];
}

/** The map of a chapter, a document of the table archive. Cells that it does not list stay closed. */
export interface ChapterMap {
  col: number;
  row: number;
  /** Size of the ground in scene units. */
  width: number;
  height: number;
  grids: MapCell[];
  heros: MapHero[];
  barracks?: MapBarrack[];
}
