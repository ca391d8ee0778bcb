import type { ClipData } from '#engine/Motion/ClipSet';
import type { Key } from '#engine/Motion/Track';
import type { Recipes } from '../kit/build.ts';

/** The animations of common elements. */

const grow: Key[] = [
  [0, 0.8, 'backOut'],
  [0.2, 1],
];
const beat: Key[] = [
  [0, 1],
  [0.5, 1.18],
  [1, 1],
  [1.6, 1],
];

const clips: Record<string, ClipData> = {
  /** A popup rises while the game behind it gets darker. */
  popup: {
    duration: 0.2,
    nodes: {
      root: { scaleX: grow, scaleY: grow },
      shade: {
        opacity: [
          [0, 0],
          [0.2, 170],
        ],
      },
    },
  },
  /** A page replaces the previous screen. */
  page: {
    duration: 0.15,
    nodes: {
      '': {
        opacity: [
          [0, 0],
          [0.15, 255],
        ],
      },
    },
  },
  /** Shows that something can be upgraded. */
  lift: {
    duration: 1.2,
    loop: true,
    nodes: {
      '': {
        opacity: [
          [0, 255],
          [0.5, 140],
          [1.2, 255],
        ],
      },
    },
  },
  /** Draws attention to something new. */
  pulse: { duration: 1.6, loop: true, nodes: { '': { scaleX: beat, scaleY: beat } } },
};

export default { clips: { 'Clip/Motion': clips } } satisfies Recipes;
