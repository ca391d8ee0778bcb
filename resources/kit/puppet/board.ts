import { INK, rankTone, type Tone, tones } from '../../Art/style.ts';
import { blob, box, corners, oval, star } from './outlines.ts';
import type { Draw } from './Rig.ts';

/** The side of a cell of the battle board in design pixels. */
export const CELL = 75;

/**
 * Monsters are drawn large and shown at about this scale. Effects on a unit, such as a flame or a flash, are shown at
 * the unit's scale, so the fighters on towers have a node with this scale, too.
 */
export const UNIT_SCALE = 0.36;

/** Rows from the top; 1 is a covered cell. */
export type Footprint = readonly (readonly (0 | 1)[])[];

/** Reads "11/01": the rows of a footprint from the top. */
export function cells(text: string): Footprint {
  return text.split('/').map(row => [...row].map(cell => (cell === '1' ? 1 : 0)));
}

/** The footprint as seen from the opposite side. */
export function turned(footprint: Footprint): Footprint {
  return footprint.map(row => row.toReversed()).toReversed();
}

export function sizeOf(footprint: Footprint): { width: number; height: number } {
  return { width: footprint[0].length * CELL, height: footprint.length * CELL };
}

/** One shape over all covered cells, `inset` within their edges and moved up. Neighbouring cells are joined. */
function ground(footprint: Footprint, inset: number, corner: number, up = 0): string {
  const { width, height } = sizeOf(footprint);
  const covers = (row: number, column: number) => footprint[row]?.[column] === 1;
  const pieces: string[] = [];
  footprint.forEach((cells, row) => {
    cells.forEach((cell, column) => {
      if (!cell) return;
      const x = column * CELL - width / 2;
      const y = row * CELL - height / 2 - up;
      const side = CELL - 2 * inset;
      pieces.push(box(x + inset, y + inset, side, side, corner));
      if (covers(row, column + 1)) pieces.push(box(x + CELL / 2, y + inset, CELL, side));
      if (covers(row + 1, column)) pieces.push(box(x + inset, y + CELL / 2, side, CELL));
      if (covers(row, column + 1) && covers(row + 1, column) && covers(row + 1, column + 1)) {
        pieces.push(box(x + CELL / 2, y + CELL / 2, CELL, CELL));
      }
    });
  });
  return pieces.join('');
}

/** The height of a slab. */
const HEIGHT = 4;

/** A slab on the cells of a footprint: its edge, a border in the second colour, and the top. */
export function slab(footprint: Footprint, top: Tone, border: Tone): Draw {
  const foot = ground(footprint, 4, 13);
  const raised = (inset: number) => ground(footprint, inset, 17 - inset, HEIGHT);
  return sketch =>
    sketch
      .flat(foot + raised(4), INK)
      .flat(ground(footprint, 7, 10), top.dark)
      .flat(raised(7), border.base)
      .flat(raised(10), top.light)
      .flat(ground(footprint, 12, 6, HEIGHT - 1), top.base);
}

/** The base of a tower: blue for the player's side, red for the rival's. */
export function plinth(footprint: Footprint, rival: boolean): Draw {
  return slab(footprint, tones.stone, rival ? tones.red : tones.blue);
}

/** A cushion in the colour of the battle level. */
export function cushion(level: number): Draw {
  const tone = rankTone(level);
  return sketch =>
    sketch
      .solid(oval(0, 0, 27, 10), tone, { shade: 2.5, line: 0.8 })
      .trace(oval(0, -0.8, 21, 7), tone.shine, 0.5);
}

/** A plate with one stone for each battle level. */
export function badge(level: number): Draw {
  const tone = rankTone(level);
  const width = 12 + level * 8;
  return sketch => {
    sketch.solid(box(-width / 2, -7, width, 14, 7), tone, { shade: 2, line: 0.8 });
    for (let stone = 0; stone < level; stone++)
      sketch.flat(blob(star((stone - (level - 1) / 2) * 8, 0, 4.4, 2.2, 5), 0.2), '#ffffff');
  };
}

/** The sign above a tower that blocks the monsters' way. */
export const skullMark: Draw = sketch => {
  for (const turn of [45, -45]) {
    sketch.place(
      inner =>
        inner.solid(
          'M-20 -3C-25 -8 -28 -2 -25 0C-28 2 -25 8 -20 3L20 3C25 8 28 2 25 0C28 -2 25 -8 20 -3Z',
          tones.red,
          { shade: 1.5 },
        ),
      0,
      3,
      turn,
    );
  }
  sketch
    .solid('M-15 -3C-17 -16 -8 -20 0 -20C8 -20 17 -16 15 -3L8 3L8 11L-8 11L-8 3Z', tones.parchment, {
      shade: 4,
    })
    .flat(oval(-6, -5, 4.2, 4.6), INK)
    .flat(oval(6, -5, 4.2, 4.6), INK)
    .trace('M-3 5L-3 10M3 5L3 10', INK, 0.7);
};

/** Points at a tower with which the dragged one can be merged. */
export const mergeMark: Draw = sketch =>
  sketch
    .solid(corners([0, 17], [17, -2], [7, -2], [7, -17], [-7, -17], [-7, -2], [-17, -2]), tones.green, {
      shade: 4,
    })
    .flat(corners([-3, -13], [0, -13], [0, 8], [-3, 4]), tones.green.shine);
