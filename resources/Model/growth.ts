/*
 * Builds the drawing functions for the natural and built obstacles of the countries and files them
 * in two tables, trees and rocks, keyed by theme. A Draw does nothing until it is handed a sketch;
 * then it adds its shapes in order, back to front, so later ones cover earlier ones. Plain
 * constants serve one country each, while fir, column and rock take tones first and return a Draw,
 * so several countries can share one outline. Both tables are Record<ThemeName, Draw>, so a new
 * theme won't compile until it has an entry in both. land.ts uses them for Pine and Boulder.
 */
import { INK, type Tone, tones } from '../Art/style.ts';
import type { ThemeName } from '../Art/themes.ts';
import { box, corners, oval } from '../kit/puppet/outlines.ts';
import type { Draw } from '../kit/puppet/Rig.ts';

const { stone, wood, green, red, gold, purple, orange, teal, parchment, gray } = tones;

const ice: Tone = { dark: '#7fb4dc', base: '#c3e4f8', light: '#eef9ff', shine: '#ffffff' };
const snow: Tone = { dark: '#b7d3ec', base: '#ffffff', light: '#ffffff', shine: '#ffffff' };
const pine: Tone = { dark: '#1d6350', base: '#2f9468', light: '#79cf8a', shine: '#c9f2cc' };
const dusk: Tone = { dark: '#33345f', base: '#565c8c', light: '#8288b4', shine: '#b9bfe0' };
const mossy: Tone = { dark: '#6d745f', base: '#a3a98c', light: '#c9ceb0', shine: '#e8ecd2' };
const clay: Tone = { dark: '#7d7566', base: '#b3a992', light: '#d6cdb4', shine: '#f0e9d4' };
const grave: Tone = { dark: '#777ba6', base: '#a9aed2', light: '#cfd3ec', shine: '#eef0fb' };
const sand: Tone = { dark: '#a87a4c', base: '#dcb27a', light: '#f3d6a4', shine: '#fff0d0' };
const cinder: Tone = { dark: '#351b2c', base: '#5a3346', light: '#84505f', shine: '#b57a80' };
/**
 * A plain colour and not a tone, because it is used for lines alone: the fire traced in emberSpike
 * and the cracks of the lava rock.
 */
const EMBER = '#ff8a2b';

/** A fir, with snow in cold countries. */
function fir(leaves: Tone, cap: Tone | null = null): Draw {
  // Smaller y is higher up. The trunk comes first, then the three tiers from the bottom up, so
  // that each hides the top of what lies beneath it. The lowest tier ends in a flat edge at y -8,
  // for example, and the middle one hangs down past y 0 to cover it. Drawn in another order, those
  // cut edges would show.
  return sketch => {
    sketch
      .solid(box(-6, 14, 12, 16, 3), wood, { shade: 3 })
      .solid('M-28 18C-18 10 -12 2 -8 -8L8 -8C12 2 18 10 28 18C12 24 -12 24 -28 18Z', leaves, { shade: 5 })
      .solid('M-22 0C-14 -8 -8 -16 -6 -24L6 -24C8 -16 14 -8 22 0C10 6 -10 6 -22 0Z', leaves, { shade: 5 })
      .solid('M-16 -18C-8 -26 -3 -36 0 -46C3 -36 8 -26 16 -18C8 -13 -8 -13 -16 -18Z', leaves, { shade: 4 });
    // With no cap this is the bare tree. The snow has to follow the leaves it lies on, and its top
    // piece shares the tip at 0,-46 with the highest tier, so move both points together.
    if (cap) {
      sketch
        .solid(
          'M-12 -24C-6 -31 -3 -38 0 -46C3 -38 6 -31 12 -24C8 -27 5 -21 0 -25C-5 -21 -8 -27 -12 -24Z',
          cap,
          {
            shade: 2,
            line: 0.7,
          },
        )
        .flat(
          'M-20 0C-15 -5 -12 -9 -10 -13C-4 -8 4 -8 10 -13C12 -9 15 -5 20 0C12 -3 9 2 4 -2C-2 3 -10 -3 -20 0Z',
          cap.base,
        )
        .flat(
          'M-26 18C-19 12 -15 7 -13 3C-5 9 5 9 13 3C15 7 19 12 26 18C17 13 12 19 5 14C-3 20 -14 13 -26 18Z',
          cap.base,
        );
    }
  };
}

/** A round tree with fruit. */
const appleTree: Draw = sketch => {
  sketch
    .solid(box(-6, 10, 12, 20, 3), wood, { shade: 3 })
    .solid(
      'M-28 2C-34 -12 -22 -24 -14 -24C-10 -40 14 -42 18 -26C30 -24 34 -8 26 4C18 18 -20 18 -28 2Z',
      green,
      {
        shade: 8,
      },
    );
  for (const [x, y] of [
    [-13, -6],
    [6, -20],
    [14, 0],
  ])
    sketch.solid(oval(x, y, 5), red, { shade: 2, line: 0.6 });
};

/**
 * The four leaves all start near 4,-18, at the top of the trunk. The small wood oval is drawn last
 * to hide the place where they meet.
 */
const palm: Draw = sketch =>
  sketch
    .solid('M-8 30C-6 10 -2 -6 2 -18L9 -16C6 -2 5 12 7 30Z', wood, { shade: 3 })
    .trace('M-6 18L6 17M-4 6L6 6M-1 -6L7 -5', wood.dark, 0.7)
    .solid('M4 -18C-8 -30 -24 -28 -33 -12C-22 -17 -12 -16 4 -14Z', green, { shade: 3 })
    .solid('M4 -18C16 -30 30 -26 35 -8C26 -14 16 -16 4 -14Z', green, { shade: 3 })
    .solid('M4 -18C-4 -36 6 -48 22 -48C14 -42 10 -30 8 -16Z', green, { shade: 3 })
    .solid('M5 -18C-10 -14 -20 -4 -20 8C-10 0 0 -6 8 -14Z', green, { shade: 3 })
    .solid(oval(4, -14, 5), wood, { shade: 2, line: 0.7 });

const toadstool: Draw = sketch =>
  sketch
    .solid('M-9 30C-6 14 -7 4 -8 -4L8 -4C7 4 6 14 9 30Z', parchment, { shade: 4 })
    .solid('M-32 0C-32 -26 -14 -38 0 -38C14 -38 32 -26 32 0C16 7 -16 7 -32 0Z', purple, { shade: 8 })
    .flat(oval(-13, -18, 6, 5), purple.shine)
    .flat(oval(10, -24, 5, 4), purple.shine)
    .flat(oval(17, -7, 6, 4), purple.shine);

const tombstone: Draw = sketch =>
  sketch
    .solid('M-22 28L-22 -14C-22 -42 22 -42 22 -14L22 28Z', grave, { shade: 6 })
    .trace('M0 -24L0 4M-9 -15L9 -15', grave.dark, 1.6)
    .solid(box(-28, 18, 56, 11, 4), grave, { shade: 4 });

const chimney: Draw = sketch =>
  sketch
    .solid('M-16 28L-11 -28L11 -28L16 28Z', orange, { shade: 6 })
    .trace('M-12 -10L12 -10M-14 8L14 8', orange.dark, 0.8)
    .solid(box(-16, -38, 32, 12, 4), stone, { shade: 3 })
    .solid(box(-24, 18, 48, 12, 4), stone, { shade: 4 });

/** A pointed rock with fire inside. */
const emberSpike: Draw = sketch =>
  sketch
    .solid(corners([-29, 28], [-20, 0], [-12, 4], [-2, -42], [10, -10], [18, -16], [30, 28]), cinder, {
      shade: 7,
    })
    .trace('M-2 -26L2 -8L-6 6L0 24M14 2L12 16', EMBER, 1.1);

const obelisk: Draw = sketch =>
  sketch
    .solid(corners([-13, 22], [-10, -26], [0, -44], [10, -26], [13, 22]), purple, { shade: 6 })
    .flat(corners([0, -20], [5, -10], [0, 0], [-5, -10]), purple.shine)
    .solid(box(-22, 18, 44, 12, 4), dusk, { shade: 4 });

/**
 * The shaft runs from y -30 to 22, while the end blocks cover -40 to -28 and 18 to 30. They
 * overlap it by 2 and 4 units and come after it, so no gap shows at the joints.
 */
const column =
  (shaft: Tone, ends: Tone): Draw =>
  sketch =>
    sketch
      .solid(box(-13, -30, 26, 52, 2), shaft, { shade: 5 })
      .trace('M-4 -26L-4 18M5 -26L5 18', shaft.dark, 0.7)
      .solid(box(-20, -40, 40, 12, 4), ends, { shade: 3 })
      .solid(box(-22, 18, 44, 12, 4), ends, { shade: 3 });

/** A rock. The plants or lights on it depend on the country. */
function rock(body: Tone, growth: Tone | null, cracks: string = body.dark): Draw {
  // Cracks take the body's dark shade unless a colour is passed: rock(stone, green) gets
  // stone.dark, while the lava and throne rocks pass a glowing or light colour and null for the
  // growth. The growth is added last because it sits in front of the lower left corner.
  return sketch => {
    sketch
      .solid(corners([-31, 26], [-33, 4], [-18, -16], [6, -22], [27, -9], [33, 12], [28, 27]), body, {
        shade: 9,
      })
      .trace('M-14 -8L0 -2L6 12M18 -4L12 6', cracks);
    if (growth) sketch.solid('M-34 27C-34 18 -26 16 -22 20C-18 14 -10 18 -10 27Z', growth, { shade: 2 });
  };
}

/**
 * The upper edge of the snow repeats the block's four top corners, from -32,-4 to 32,-2. Change
 * them in both shapes, or ice will stick out above the snow.
 */
const iceBlock: Draw = sketch =>
  sketch
    .solid(corners([-30, 27], [-32, -4], [-14, -20], [20, -22], [32, -2], [29, 27]), ice, { shade: 8 })
    .flat(corners([-22, 0], [-10, -12], [-4, -12], [-20, 8]), '#ffffff')
    .solid('M-32 -4L-14 -20L20 -22L32 -2C24 4 18 -6 10 0C2 6 -6 -6 -14 2C-20 6 -26 -2 -32 -4Z', snow, {
      shade: 3,
    });

const crate: Draw = sketch =>
  sketch
    .solid(box(-29, -22, 58, 50, 4), wood, { shade: 6 })
    .trace('M-20 -13L20 19M20 -13L-20 19', wood.dark, 1.6)
    .trace(box(-21, -14, 42, 34, 2), wood.dark, 1)
    .flat(oval(-24, -17, 2.4), INK)
    .flat(oval(24, -17, 2.4), INK)
    .flat(oval(-24, 23, 2.4), INK)
    .flat(oval(24, 23, 2.4), INK);

const coins: Draw = sketch => {
  sketch.solid('M-34 27C-30 4 -12 -14 2 -18C16 -12 30 6 34 27Z', gold, { shade: 7 });
  // The coins lie on the heap, so they follow it. Their order matters too: the last one, at -2,18,
  // partly covers the first, at -14,12.
  for (const [x, y] of [
    [-14, 12],
    [4, -2],
    [16, 14],
    [-2, 18],
  ])
    sketch.solid(oval(x, y, 8, 6), gold, { shade: 2, line: 0.7 });
};

/** Obstacles outside the cities, by country. */
export const trees: Record<ThemeName, Draw> = {
  farm: appleTree,
  woods: fir(pine),
  river: fir(green),
  night: tombstone,
  swamp: toadstool,
  works: chimney,
  snow: fir(pine, snow),
  shore: palm,
  lava: emberSpike,
  throne: obelisk,
  vault: column(gold, orange),
  arena: column(parchment, red),
};

/** Obstacles on the players' land. */
export const rocks: Record<ThemeName, Draw> = {
  farm: rock(stone, green),
  woods: rock(mossy, pine),
  river: rock(gray, teal),
  night: rock(grave, purple),
  swamp: rock(clay, purple),
  works: crate,
  snow: iceBlock,
  shore: rock(sand, teal),
  lava: rock(cinder, null, EMBER),
  throne: rock(dusk, null, purple.light),
  vault: coins,
  arena: rock(sand, green),
};
