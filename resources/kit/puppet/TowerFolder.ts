import type { ClipData } from '#engine/Motion/ClipSet';
import type { Key } from '#engine/Motion/Track';
import type { NodeData } from '#engine/Scene/Prefab';
import type { Recipes } from '../build.ts';
import {
  badge,
  CELL,
  cells,
  cushion,
  type Footprint,
  mergeMark,
  plinth,
  sizeOf,
  skullMark,
  turned,
  UNIT_SCALE,
} from './board.ts';
import { type BuildFigure, colliderOver, ModelFolder } from './ModelFolder.ts';
import { keys } from './timing.ts';

/** The battle levels, each with its own look. */
const LEVELS = 6;

const CLIPS = 'Model/Tower/clips';
const fighterSize = (way: string) => keys(way).map(([time, value]): Key => [time, value * UNIT_SCALE]);
const thump = keys('0 1.16, 0.2 1');
const stamp = keys('0 0.4, 0.12 1.7, 0.3 1');

/** A new tower lands on its feet, and its level appears. The same happens after merging. */
const arrival: ClipData = {
  duration: 0.34,
  nodes: {
    hero: {
      scaleX: fighterSize('0 1.3, 0.1 0.86, 0.22 1.07, 0.34 1'),
      scaleY: fighterSize('0 0.62, 0.1 1.2, 0.22 0.94, 0.34 1'),
    },
    base: { scaleX: thump, scaleY: thump },
    base1: { scaleX: thump, scaleY: thump },
    mask: { scaleX: stamp, scaleY: stamp },
  },
};

export interface TowerOptions {
  /** Rows of cells from the top; 1 is covered. */
  footprint: string;
  figure: BuildFigure;
  /** The distance from the lower edge of the covered cells to the figure's feet. */
  step?: number;
}

/** The models on the battle board. */
export class TowerFolder extends ModelFolder {
  constructor() {
    super('Tower');
  }

  /** Adds a card's model for each battle level: "Archer1" to "Archer6". */
  addCard(name: string, { footprint: rows, figure, step = 13 }: TowerOptions): void {
    const footprint = cells(rows);
    const { x, y, height } = standing(footprint);
    const { node: fighter, top: head } = this.fighter(name, step - height / 2, figure);
    const size = sizeOf(footprint);
    const overhead = { x, y: y + head + 18, active: false };
    for (let level = 1; level <= LEVELS; level++) {
      this.addPrefab(`Prefab/Tower/${name}${level}`, {
        name: `${name}${level}`,
        ...size,
        parts: [
          colliderOver(size),
          { type: 'ClipPlayer', clips: CLIPS, defaultClip: 'arrival', playOnLoad: true },
        ],
        children: [
          this.ground('base', footprint, false, level, step),
          { ...this.ground('base1', turned(footprint), true, level, step), active: false },
          { ...fighter, x, y },
          this.still('mask', `badge${level}`, badge(level), { x, y: y + 6 - height / 2 }),
          this.still('kulutou', 'skullMark', skullMark, overhead),
          this.still('remind', 'mergeMark', mergeMark, overhead),
        ],
      });
    }
  }

  override get recipes(): Recipes {
    return { ...super.recipes, clips: { [CLIPS]: { arrival } } };
  }

  /** The plinth, with a cushion in the level's colour beneath the figure's feet. */
  private ground(name: string, footprint: Footprint, rival: boolean, level: number, step: number): NodeData {
    const shape = footprint.map(row => row.join('')).join('-');
    const { x, y, height } = standing(footprint);
    const wide = footprint.length > 1 ? { scaleX: 1.5, scaleY: 1.4 } : {};
    const rug = this.still('', `cushion${level}`, cushion(level), { x, y: y + step - height / 2, ...wide });
    const plate = this.still(name, `plinth${rival ? 'Rival' : ''}${shape}`, plinth(footprint, rival));
    return { ...plate, children: [rug] };
  }
}

/** The middle and height of the cells on which a figure stands: the whole footprint, or its longest row. */
function standing(footprint: Footprint): { x: number; y: number; height: number } {
  const rows = footprint.length;
  const full = footprint.map(row => row.every(cell => cell === 1));
  if (full.every(Boolean)) return { x: 0, y: 0, height: rows * CELL };
  return { x: 0, y: ((rows - 1) / 2 - full.indexOf(true)) * CELL, height: CELL };
}
