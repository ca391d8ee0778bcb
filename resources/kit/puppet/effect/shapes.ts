/*
 * Holds the drawings for effects and shots in one table, from a shape's name to a function that
 * draws it in a given tone. `effect` looks up a layer's shape here and puts the drawing on a bone
 * of its own, whose origin is the point around which the shape turns and grows. Within a shape,
 * later calls cover earlier ones, so the order runs from back to front. Paths count y downwards,
 * so negative values are up.
 */
import { INK, type Tone, tones } from '../../../Art/style.ts';
import { blob, box, corners, oval, type Point, star } from '../outlines.ts';
import type { Sketch } from '../Sketch.ts';

/**
 * These tones belong to materials and stay the same whatever colour a layer asks for.
 */
const { gold, stone, wood, parchment, night } = tones;
/** Blades and arrowheads are bright, so that they are visible on any ground. */
const steel: Tone = { dark: '#8c9cc9', base: '#dfe8fa', light: '#f3f7ff', shine: '#ffffff' };

/** Light and magic consist of flat rings without outlines, from dark outside to white in the middle. */
function glow(sketch: Sketch, outline: (size: number) => string, tone: Tone): Sketch {
  // Calls the outline with four falling sizes, and each ring covers the middle of the one before.
  // An orb gets the radii 20, 16.8, 12 and 6.4. The outline must multiply all its coordinates by
  // the size, or the rings would not nest around the origin.
  return sketch
    .flat(outline(1), tone.dark, 0.5)
    .flat(outline(0.84), tone.base)
    .flat(outline(0.6), tone.light)
    .flat(outline(0.32), '#ffffff');
}

/**
 * Lets an outline given as a list of points shrink for `glow`; the list itself stays unchanged.
 */
const scaled = (points: readonly Point[], size: number): Point[] =>
  points.map(([x, y]) => [x * size, y * size]);

/** The shapes of effects and shots, about 40 units tall around the origin. Flying shapes point up. */
export const shapes = {
  orb: (sketch, tone) => glow(sketch, size => oval(0, 0, 20 * size), tone),
  burst: (sketch, tone) => glow(sketch, size => corners(...star(0, 0, 34 * size, 17 * size, 9, 8)), tone),
  // The extra 1 is not scaled, so the inner rings keep some body: at size 0.32 the inner radius is
  // 2.44 instead of 1.44.
  spark: (sketch, tone) => glow(sketch, size => corners(...star(0, 0, 20 * size, 4.5 * size + 1, 4)), tone),
  ring: (sketch, tone) =>
    sketch
      .trace(oval(0, 0, 30), tone.dark, 3)
      .trace(oval(0, 0, 30), tone.base, 2)
      .trace(oval(0, 0, 30), tone.shine, 0.8),
  /** A beam of light from the origin up to 100 units away. */
  beam: (sketch, tone) => {
    // The bands go from the widest to the narrowest, because each must leave the edges of the last
    // one visible. All of them end at y 0, so stretching the bone lengthens the beam away from its
    // origin.
    for (const [half, color, opacity] of [
      [15, tone.dark, 0.45],
      [11, tone.base, 1],
      [7, tone.light, 1],
      [3, '#ffffff', 1],
    ] as const) {
      sketch.flat(box(-half, -100, half * 2, 100), color, opacity);
    }
  },
  /** The streak behind a fast object. */
  streak: (sketch, tone) =>
    sketch
      .flat('M-7 0C-6 26 -3 52 0 78C3 52 6 26 7 0Z', tone.light, 0.5)
      .flat('M-3 0C-2.5 18 -1 36 0 52C1 36 2.5 18 3 0Z', '#ffffff', 0.8),
  /** Lightning from the origin up to 100 units away. */
  zigzag: (sketch, tone) => {
    // The same path is traced three times with shrinking width, which gives an ink edge, a
    // coloured band and a white core. It starts and ends at x 0, so the far end lies straight
    // above the origin.
    const way = 'M0 0L-9 -14L8 -30L-10 -48L9 -64L-6 -82L0 -100';
    sketch.trace(way, INK, 3.4).trace(way, tone.base, 2.2).trace(way, '#ffffff', 0.9);
  },
  /** A circle on the ground. */
  circle: (sketch, tone) =>
    sketch
      .flat(oval(0, 0, 46, 21), tone.base, 0.28)
      .trace(oval(0, 0, 46, 21), tone.base, 1.4)
      .trace(oval(0, 0, 36, 16), tone.light, 0.7)
      .trace(corners(...star(0, 0, 35, 14, 6).map(([x, y]): Point => [x, y * 0.46])), tone.shine, 0.7),
  /** Marks a cell of the board. */
  cell: (sketch, tone) =>
    sketch.flat(box(-36, -36, 72, 72, 12), tone.base, 0.3).trace(box(-34, -34, 68, 68, 10), tone.light, 1.3),
  // Takes no tone: a layer's colour has no influence on it.
  shadow: sketch => sketch.flat(oval(0, 0, 26, 9), INK, 0.28),
  flame: (sketch, tone) =>
    sketch
      .solid(
        'M-15 10C-22 -6 -8 -14 -8 -30C2 -26 4 -18 6 -16C10 -20 10 -24 9 -28C20 -16 22 2 14 12C8 20 -9 20 -15 10Z',
        tone,
        { shade: 4 },
      )
      .flat('M-7 10C-11 0 -2 -6 0 -15C8 -6 12 4 7 11C3 15 -4 15 -7 10Z', tone.shine),
  puff: (sketch, tone) => {
    // Each lobe is x, y and radius.
    const lobes = [
      [-11, 3, 10],
      [-5, -8, 11],
      [8, -7, 11],
      [12, 4, 9],
      [0, 7, 11],
    ] as const;
    // Each pass covers all lobes before the next begins. The fills hide the outlines inside the
    // cloud, and only its outer contour remains; finishing lobe by lobe would leave lines across
    // it.
    for (const [x, y, radius] of lobes) sketch.trace(oval(x, y, radius), INK, 1.8);
    for (const [x, y, radius] of lobes) sketch.flat(oval(x, y, radius), tone.dark);
    // Shifting the lighter fill up and left and making it smaller leaves a dark rim at the lower
    // right. For the lobe at (0, 7) with radius 11, the dark reaches down to 18 and the lighter
    // fill to 14.
    for (const [x, y, radius] of lobes) sketch.flat(oval(x - 1, y - 3, radius - 1), tone.base);
    sketch.flat(oval(-6, -11, 4.5, 3), tone.shine, 0.9);
  },
  /** A jet of fire from the origin up to 240 units away. */
  jet: (sketch, tone) => {
    // The width shrinks with the size, but the height much less: at 0.42 the tongue has 42% of the
    // width and about 84% of the height. The inner flames therefore stay long and slim inside the
    // outer one. `y` changes the sign, so the numbers in the path count upwards.
    const tongue = (size: number) => {
      const x = (value: number) => value * size;
      const y = (value: number) => -value * (0.72 + size * 0.28);
      return `M0 0C${x(-14)} ${y(40)} ${x(-34)} ${y(90)} ${x(-46)} ${y(150)}C${x(-50)} ${y(180)} ${x(-40)} ${y(196)} ${x(-44)} ${y(226)}C${x(-26)} ${y(214)} ${x(-22)} ${y(200)} ${x(-16)} ${y(206)}C${x(-10)} ${y(222)} ${x(-8)} ${y(232)} ${x(2)} ${y(244)}C${x(8)} ${y(228)} ${x(12)} ${y(212)} ${x(20)} ${y(208)}C${x(28)} ${y(206)} ${x(32)} ${y(218)} ${x(46)} ${y(222)}C${x(40)} ${y(200)} ${x(52)} ${y(176)} ${x(46)} ${y(150)}C${x(36)} ${y(92)} ${x(14)} ${y(40)} 0 0Z`;
    };
    sketch.solid(tongue(1), tone, { shade: 6 }).flat(tongue(0.7), tone.light).flat(tongue(0.42), tone.shine);
  },
  shard: (sketch, tone) =>
    sketch
      .solid(corners([0, -28], [10, -6], [5, 20], [-5, 20], [-10, -6]), tone, { shade: 4 })
      .flat(corners([-4, -8], [0, -20], [0, 10], [-3, 10]), '#ffffff', 0.85),
  drop: (sketch, tone) =>
    sketch
      .solid('M0 -20C6 -8 13 -2 13 7C13 15 7 19 0 19C-7 19 -13 15 -13 7C-13 -2 -6 -8 0 -20Z', tone, {
        shade: 3,
      })
      .flat(oval(-5, 7, 2.6, 4), '#ffffff', 0.8),
  snow: (sketch, tone) => {
    // A stroke through the centre makes two opposite arms, so three turns of 60 degrees give six.
    for (const turn of [0, 60, 120]) {
      sketch.place(
        inner =>
          inner
            .trace('M0 -20L0 20M-6 -16L0 -10L6 -16M-6 16L0 10L6 16', tone.base, 2)
            .trace('M0 -20L0 20M-6 -16L0 -10L6 -16M-6 16L0 10L6 16', '#ffffff', 1),
        0,
        0,
        turn,
      );
    }
  },
  bolt: (sketch, tone) =>
    sketch.solid(corners([4, -36], [-13, 2], [-2, 2], [-7, 32], [14, -8], [3, -8], [12, -36]), tone, {
      shade: 4,
    }),
  cross: (sketch, tone) =>
    sketch.solid('M-6 -18L6 -18L6 -6L18 -6L18 6L6 6L6 18L-6 18L-6 6L-18 6L-18 -6L-6 -6Z', tone, { shade: 3 }),
  arrowUp: (sketch, tone) => sketch.solid('M0 -22L19 -2L8 -2L8 18L-8 18L-8 -2L-19 -2Z', tone, { shade: 4 }),
  note: (sketch, tone) =>
    sketch.solid(
      'M-4 12C-4 19 -18 20 -18 12C-18 6 -10 5 -8 7L-8 -20L16 -25L16 6C16 14 2 15 2 7C2 1 9 0 12 2L12 -14L-4 -11Z',
      tone,
      { shade: 2 },
    ),
  star: (sketch, tone) =>
    sketch.solid(blob(star(0, 0, 21, 10, 5), 0.3), tone, { shade: 3 }).flat(oval(-3, -5, 3), '#ffffff', 0.8),
  // The bone keeps its parchment colour; the tone only lights the two dots in the eye sockets.
  skull: (sketch, tone) =>
    sketch
      .solid('M-18 -4C-20 -20 -9 -25 0 -25C10 -25 20 -20 18 -4L10 3L10 14L-10 14L-10 3Z', parchment, {
        shade: 4,
      })
      .flat(oval(-7, -7, 5, 5.6), INK)
      .flat(oval(7, -7, 5, 5.6), INK)
      .flat(oval(-7, -6, 2), tone.light)
      .flat(oval(7, -6, 2), tone.light)
      .trace('M-3 5L-3 13M3 5L3 13', INK, 0.6),
  // The pale area ends at x 0, so just the left half looks lit.
  shield: (sketch, tone) =>
    sketch
      .solid('M-19 -18C-8 -22 8 -22 19 -18C21 2 15 16 0 25C-15 16 -21 2 -19 -18Z', tone, { shade: 4 })
      .flat('M-12 -13C-6 -15 0 -16 0 -16L0 17C-9 11 -13 0 -12 -13Z', '#ffffff', 0.35),
  swirl: (sketch, tone) =>
    sketch
      .trace('M-16 8C-22 -10 -4 -22 10 -14C22 -6 18 12 4 13C-6 13 -8 2 0 0C5 -1 7 4 4 6', INK, 3)
      .trace('M-16 8C-22 -10 -4 -22 10 -14C22 -6 18 12 4 13C-6 13 -8 2 0 0C5 -1 7 4 4 6', tone.base, 1.6),
  rock: (sketch, tone) =>
    sketch
      .solid(corners([-18, -8], [-6, -19], [11, -16], [20, -2], [13, 14], [-5, 18], [-19, 8]), tone, {
        shade: 6,
      })
      .trace('M-6 -8L3 -3L0 7', tone.dark, 0.8),
  // The gap is filled with ink through a copy of the night tone, and the layer's tone colours only
  // the thin line inside it.
  crack: (sketch, tone) =>
    sketch
      .solid(
        corners(
          [-46, -3],
          [-26, 6],
          [-14, 1],
          [0, 9],
          [16, 2],
          [28, 7],
          [48, -2],
          [26, -3],
          [14, -9],
          [2, -2],
          [-12, -10],
          [-24, -2],
        ),
        { ...night, base: INK },
        { shade: 0 },
      )
      .trace('M-30 1L-13 -4L1 3L14 -4L30 1', tone.light, 0.8),
  spike: (sketch, tone) =>
    sketch.solid('M-11 18C-7 0 -4 -16 2 -32C5 -14 9 2 12 18C5 21 -5 21 -11 18Z', tone, { shade: 4 }),
  // The origin lies just below the middle of the crescent, so the shrinking rings gather along its
  // lower edge and do not follow its centre line.
  slash: (sketch, tone) =>
    glow(
      sketch,
      size =>
        `M${-34 * size} ${16 * size}C${-12 * size} ${-16 * size} ${14 * size} ${-22 * size} ${36 * size} ${-16 * size}C${16 * size} ${-8 * size} ${-8 * size} ${4 * size} ${-34 * size} ${16 * size}Z`,
      tone,
    ),
  bubble: (sketch, tone) =>
    sketch.solid(oval(0, 0, 13), tone, { shade: 3, line: 0.8 }).flat(oval(-4, -5, 3.4, 2.4), '#ffffff', 0.9),
  eyes: (sketch, tone) =>
    sketch
      .solid('M-24 0C-12 -15 12 -15 24 0C12 13 -12 13 -24 0Z', tone, { shade: 3 })
      .flat(oval(0, -1, 6, 8), INK)
      .flat(oval(-2, -4, 2), '#ffffff'),
  // Only the feathers take the tone. Their notch at y 22 meets the end of the shaft.
  arrow: (sketch, tone) => {
    sketch
      .rod('M0 22L0 -18', wood, 3)
      .solid(corners([0, -34], [8, -18], [-8, -18]), steel, { shade: 2 })
      .solid('M-2 10L-8 16L-8 28L0 22L8 28L8 16L2 10Z', tone, { shade: 2 });
  },
  // As with the slash, the bright rings gather below: in the middle, the full outline spans y -16
  // to -1, and the white one about -5 to -0.3.
  wave: (sketch, tone) =>
    glow(
      sketch,
      size =>
        `M${-34 * size} ${14 * size}C${-26 * size} ${-26 * size} ${26 * size} ${-26 * size} ${34 * size} ${14 * size}C${18 * size} ${-6 * size} ${-18 * size} ${-6 * size} ${-34 * size} ${14 * size}Z`,
      tone,
    ),
  // The round head is at the top and the tail runs down to y 40, so it trails behind a comet that
  // flies up.
  comet: (sketch, tone) =>
    sketch
      .solid('M-17 -8C-18 14 -6 30 0 40C6 30 18 14 17 -8C16 -22 -16 -22 -17 -8Z', tone, { shade: 3 })
      .flat('M-10 -6C-11 8 -3 18 0 26C4 18 11 8 10 -6C9 -14 -9 -14 -10 -6Z', tone.light)
      .flat(oval(0, -8, 7), '#ffffff'),
  // Always steel, without a tone; the ink dot in the middle looks like a hole.
  shuriken: sketch =>
    sketch.solid(corners(...star(0, 0, 20, 7, 4, 20)), steel, { shade: 3 }).flat(oval(0, 0, 3), INK),
  // The neck covers the start of the fuse at y -14, and the ball then covers the neck's lower
  // edge. The tone is seen on the neck alone.
  bomb: (sketch, tone) =>
    sketch
      .trace('M4 -14C6 -22 12 -22 13 -27', wood.light, 0.9)
      .solid(blob(star(14, -29, 7, 3, 6), 0.2), gold, { shade: 0, line: 0.7 })
      .solid(box(-4, -19, 9, 7, 2), tone, { shade: 1 })
      .solid(oval(0, 0, 15), night, { shade: 5 })
      .flat(oval(-5, -5, 3.6, 2.6), '#cfc4f2'),
  // The casing stays gold, and the tone colours the trail at its rear end, y 12 to 28.
  bullet: (sketch, tone) =>
    sketch
      .solid('M-6 14L-6 -4C-6 -12 -2 -17 0 -19C2 -17 6 -12 6 -4L6 14Z', gold, { shade: 2 })
      .flat(oval(0, 20, 4, 8), tone.light, 0.8),
  flask: (sketch, tone) =>
    sketch
      .solid('M-4 -20L-4 -12C-13 -7 -14 8 -7 14C-3 17 3 17 7 14C14 8 13 -7 4 -12L4 -20Z', tone, { shade: 3 })
      .solid(box(-6, -26, 12, 7, 2), wood, { shade: 1 })
      .flat(oval(-5, 2, 2.6, 4), '#ffffff', 0.8),
  palm: (sketch, tone) =>
    sketch.solid(
      'M-14 12C-18 2 -16 -6 -15 -14C-14 -19 -9 -19 -9 -14L-8 -22C-7 -27 -2 -27 -2 -22L0 -23C1 -28 6 -27 6 -22L7 -17C9 -21 13 -19 12 -14L12 4C12 18 -8 22 -14 12Z',
      tone,
      { shade: 4 },
    ),
  ball: (sketch, tone) =>
    sketch.solid(oval(0, 0, 16), tone, { shade: 6 }).flat(oval(-6, -6, 4, 3), '#ffffff', 0.7),
  // The outer corners at y -22 lie 2 units behind the notches at -24, which makes the barbs. The
  // tone colours only the band on the shaft.
  harpoon: (sketch, tone) =>
    sketch
      .rod('M0 34L0 -20', wood, 4)
      .solid(corners([0, -46], [12, -22], [4, -24], [4, -14], [-4, -14], [-4, -24], [-12, -22]), steel, {
        shade: 3,
      })
      .solid(box(-6, 14, 12, 6, 2), tone, { shade: 1 }),
  // `corners` takes points and not a path, so the size is applied to the list before it is spread
  // into arguments.
  lance: (sketch, tone) =>
    glow(
      sketch,
      size =>
        corners(
          ...scaled(
            [
              [0, -52],
              [13, 8],
              [5, 34],
              [-5, 34],
              [-13, 8],
            ],
            size,
          ),
        ),
      tone,
    ),
  feather: (sketch, tone) =>
    sketch
      .solid('M0 26C-12 10 -10 -14 2 -28C12 -14 12 10 0 26Z', tone, { shade: 3 })
      .trace('M0 30L1 -18M0 8L-6 2M0 8L6 1', tone.dark, 0.6),
  bone: sketch =>
    sketch.solid(
      'M-4 -12C-13 -12 -13 -23 -5 -23C-3 -28 4 -28 5 -23C13 -23 13 -12 4 -12L4 12C13 12 13 23 5 23C4 28 -3 28 -5 23C-13 23 -13 12 -4 12Z',
      parchment,
      { shade: 2.5 },
    ),
  // The grip starts at y 9, just below the guard, which ends at 8.
  dagger: (sketch, tone) =>
    sketch
      .solid(corners([0, -32], [6, -20], [5, 4], [-5, 4], [-6, -20]), steel, { shade: 3 })
      .solid(box(-10, 3, 20, 5, 2), tone, { shade: 1 })
      .rod('M0 9L0 20', wood, 4),
  blade: (sketch, tone) =>
    sketch
      .solid('M-30 6C-26 -18 0 -30 28 -18C12 -16 2 -8 0 4C-8 -2 -20 -2 -30 6Z', steel, { shade: 4 })
      .solid(oval(0, -4, 6), tone, { shade: 1.5 }),
  boomerang: (sketch, tone) =>
    sketch
      .solid(
        'M-26 10C-26 0 -8 -8 0 -26C4 -32 12 -28 10 -20C8 -8 20 2 26 10C28 18 18 20 12 16C4 8 -4 8 -12 16C-18 20 -26 18 -26 10Z',
        tone,
        { shade: 4 },
      )
      .trace('M-18 6L-13 13M18 6L13 13', parchment.light, 1.2),
  // The tip is at y 44 and the pommel at -40, so without a turn the sword points down.
  sword: (sketch, tone) =>
    sketch
      .solid(corners([0, 44], [9, 30], [8, -16], [-8, -16], [-9, 30]), steel, { shade: 5 })
      .solid(box(-18, -22, 36, 8, 3), gold, { shade: 2 })
      .rod('M0 -24L0 -36', wood, 5)
      .solid(oval(0, -40, 5), tone, { shade: 1 }),
  // Points down like the sword, with its tip at y 38 and the broad end on top.
  icicle: (sketch, tone) =>
    sketch
      .solid(corners([0, 38], [13, -14], [8, -28], [-8, -28], [-13, -14]), tone, { shade: 5 })
      .flat(corners([-6, -14], [-1, -22], [-1, 18]), '#ffffff', 0.8),
  // The flames rise above the rock, as behind something that falls, and are drawn first so that
  // the rock covers their lower end. The colours are fixed, without a tone.
  meteor: sketch =>
    sketch
      .solid(
        'M-19 4C-24 -18 -12 -26 -14 -46C-4 -40 -2 -32 2 -30C6 -36 6 -42 5 -48C18 -36 24 -16 19 6Z',
        tones.orange,
        { shade: 5 },
      )
      .solid(corners([-19, 2], [-12, -11], [6, -14], [19, -2], [17, 14], [4, 22], [-12, 18]), stone, {
        shade: 6,
      })
      .trace('M-8 2L2 -2L6 8', tones.orange.light, 1),
  // Five bands narrow from 65 units at the top to 16 at the foot. They are drawn downwards, so
  // each slightly overlaps the one above and the funnel has no gaps.
  twister: (sketch, tone) =>
    sketch
      .solid('M-32 -40C-20 -50 22 -50 33 -40C30 -32 -28 -32 -32 -40Z', tone, { shade: 2 })
      .solid('M-26 -30C-14 -37 18 -37 26 -30C24 -22 -22 -22 -26 -30Z', tone, { shade: 2 })
      .solid('M-18 -19C-10 -25 14 -25 20 -19C18 -11 -14 -11 -18 -19Z', tone, { shade: 2 })
      .solid('M-12 -8C-6 -13 10 -13 14 -8C12 -1 -9 -1 -12 -8Z', tone, { shade: 2 })
      .solid('M-7 2C-3 -2 6 -2 9 2C7 8 2 14 1 18C-2 12 -6 7 -7 2Z', tone, { shade: 2 }),
} satisfies Record<string, (sketch: Sketch, tone: Tone) => unknown>;

/**
 * `satisfies` checks the functions but keeps the exact keys, so this is a union of the names in
 * the table. A new entry can be used in a layer at once, and a misspelt name does not compile.
 */
export type ShapeName = keyof typeof shapes;
