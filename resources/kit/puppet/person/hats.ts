/*
 * Paints headgear in the coordinates of the head, with the neck at the origin and the skull's top
 * at y -39.5. The order of calls matters within a hat: horns, for instance, come before the shell
 * that hides their roots, and several bands come last to cover a seam. Many materials have fixed
 * tones, so the passed tone may colour the whole hat or no more than a gem.
 */
import { type Tone, tones } from '../../../Art/style.ts';
import { box, corners, oval } from '../outlines.ts';
import type { Sketch } from '../Sketch.ts';

/**
 * The unknown result lets an entry return its chain of calls or nothing at all, as none does.
 */
export type Hat = (sketch: Sketch, tone: Tone) => unknown;

const { gold, stone, wood, parchment, red } = tones;

/** Headgear, drawn over head and hair. Each is given the model's second colour. */
export const hats = {
  // One outline forms both the outer edge and the inner one around the face, which leaves the
  // front open and the features visible.
  hood: (sketch, tone) =>
    sketch.solid(
      'M-21 -26C-25 -44 -8 -54 8 -51C26 -48 34 -30 30 -10C27 2 20 6 14 4C18 -4 19 -14 16 -22C12 -31 2 -35 -8 -33C-14 -32 -18 -29 -21 -26Z',
      tone,
    ),
  witch: (sketch, tone) => {
    // The pointed body is painted first, since the brim drawn after it covers its lower edge and
    // the gold band then hides part of both.
    sketch
      .solid('M-18 -34C-12 -52 -2 -66 22 -74C18 -66 18 -58 24 -34C12 -28 -8 -28 -18 -34Z', tone, { shade: 6 })
      .solid('M-34 -27C-30 -38 26 -42 36 -32C38 -26 26 -23 2 -22C-20 -22 -36 -22 -34 -27Z', tone)
      .solid('M-19 -38C-8 -33 14 -34 23 -39L24 -33C12 -28 -9 -27 -20 -32Z', gold, { shade: 1.5, line: 0.8 });
  },
  cone: (sketch, tone) => {
    sketch
      .solid('M-22 -30C-16 -50 -4 -70 8 -82C16 -66 24 -48 26 -30C12 -24 -10 -24 -22 -30Z', tone, { shade: 7 })
      .flat(
        corners(
          [4, -60],
          [6.5, -54],
          [12, -53],
          [8, -49],
          [9, -43],
          [4, -46],
          [-1, -43],
          [0, -49],
          [-4, -53],
          [2, -54],
        ),
        gold.light,
      )
      .solid('M-26 -28C-18 -36 22 -38 30 -29C30 -22 -24 -20 -26 -28Z', tone, { shade: 2 });
  },
  crown: (sketch, tone) =>
    sketch
      .solid('M-19 -34L-24 -56L-12 -48L-4 -62L5 -49L18 -58L20 -35C8 -30 -8 -30 -19 -34Z', gold, { shade: 5 })
      .solid(oval(-3, -40, 4, 4.5), tone, { shade: 1.5, line: 0.7 })
      .flat(oval(-4, -41.5, 1.2, 1.4), '#ffffff'),
  helmet: (sketch, tone) =>
    sketch
      .solid(
        'M-24 -18C-27 -42 -10 -51 3 -50C22 -49 30 -34 27 -8C26 -1 18 0 16 -4L15 -22L-16 -24L-17 -14C-21 -12 -24 -14 -24 -18Z',
        stone,
        { shade: 6 },
      )
      .solid('M-19 -30L17 -28L17 -22L-18 -24Z', gold, { shade: 1.5, line: 0.8 })
      .solid('M-2 -49C-4 -62 10 -70 28 -64C36 -60 38 -50 36 -44C30 -52 20 -54 8 -49Z', tone, { shade: 4 }),
  // Both horns reach inside the dome, on the left to x -10, y -46, so the dome painted next hides
  // their roots.
  horned: (sketch, tone) =>
    sketch
      .solid('M-18 -36C-30 -38 -36 -48 -34 -62C-28 -54 -20 -50 -10 -46Z', parchment, { shade: 3 })
      .solid('M16 -38C30 -38 38 -48 38 -62C30 -54 22 -52 10 -47Z', parchment, { shade: 3 })
      .solid('M-23 -22C-25 -42 -10 -50 2 -50C18 -50 28 -40 26 -20C12 -27 -10 -28 -23 -22Z', stone, {
        shade: 6,
      })
      .solid('M-23 -22C-10 -29 12 -28 26 -20L25 -26C12 -34 -10 -34 -23 -28Z', tone, {
        shade: 1.5,
        line: 0.8,
      }),
  winged: (sketch, tone) =>
    sketch
      .solid(
        'M16 -30C24 -50 38 -58 48 -58C46 -50 44 -46 40 -42C44 -42 46 -40 46 -38C40 -32 30 -26 18 -24Z',
        parchment,
        { shade: 4 },
      )
      .solid(
        'M-22 -22C-25 -42 -10 -50 2 -50C18 -50 28 -40 26 -20C22 -12 18 -12 17 -18C12 -27 2 -30 -3 -22C-8 -28 -16 -26 -22 -22Z',
        gold,
        { shade: 6 },
      )
      .solid(oval(-3, -36, 3.5, 4), tone, { shade: 1.5, line: 0.7 }),
  // Two cloths leave a slit for the eyes: at the left edge it runs from y -25 to -14, and the eyes
  // are centred at y -17.
  mask: (sketch, tone) =>
    sketch
      .solid('M-23 -14C-10 -9 8 -9 20 -14C21 -4 12 2 -1 1.5C-13 2 -22 -5 -23 -14Z', tone, { shade: 3 })
      .solid('M-23 -25C-26 -42 -10 -49 3 -48C20 -47 28 -36 25 -20C10 -30 -10 -32 -23 -25Z', tone)
      .solid('M20 -30L40 -38L36 -30L44 -24L21 -24Z', tone, { shade: 2 }),
  band: (sketch, tone) =>
    sketch
      .solid('M20 -32L38 -30L33 -25L38 -18L21 -25Z', tone, { shade: 2 })
      .solid('M-23 -27C-10 -37 12 -37 25 -28L24 -22C12 -30 -10 -30 -23 -21Z', tone, { shade: 2 }),
  tricorn: (sketch, tone) =>
    sketch
      .solid(
        'M-32 -30C-26 -44 -12 -54 2 -55C20 -55 34 -44 38 -32C26 -36 16 -32 4 -28C-8 -32 -20 -34 -32 -30Z',
        tone,
        { shade: 6 },
      )
      .trace('M-28 -32C-20 -35 -8 -34 4 -30C16 -34 26 -37 34 -34', gold.base, 0.9)
      .flat(oval(2, -43, 5, 4.5), '#fffaeb')
      .flat(oval(0, -43, 1.3, 1.6), '#2a1b3d')
      .flat(oval(4.2, -43, 1.3, 1.6), '#2a1b3d'),
  beret: (sketch, tone) =>
    sketch
      .solid('M10 -46C22 -66 40 -66 46 -60C38 -56 30 -50 22 -40Z', parchment, { shade: 4 })
      .solid(
        'M-26 -32C-28 -48 -6 -54 10 -50C28 -46 34 -34 26 -28C10 -34 -10 -34 -22 -26C-26 -27 -26 -30 -26 -32Z',
        tone,
        { shade: 5 },
      ),
  // The band is painted after the cross and covers its foot: the band's upper edge curves up to y
  // -38 in the middle, while the cross ends at -36.
  mitre: (sketch, tone) =>
    sketch
      .solid('M-20 -30C-22 -48 -12 -62 2 -72C16 -62 26 -48 24 -28C10 -34 -8 -34 -20 -30Z', parchment, {
        shade: 6,
      })
      .solid('M-2 -60L6 -60L6 -52L14 -52L14 -45L6 -45L6 -36L-2 -36L-2 -45L-9 -45L-9 -52L-2 -52Z', tone, {
        shade: 0,
        line: 0.7,
      })
      .solid('M-21 -26C-9 -34 11 -34 25 -26L25 -32C11 -40 -9 -40 -21 -32Z', gold, { shade: 1.5, line: 0.8 }),
  antlers: (sketch, tone) =>
    sketch
      .rod('M-8 -44C-12 -54 -20 -58 -26 -68M-17 -57C-22 -57 -28 -58 -32 -62', wood, 4)
      .rod('M12 -44C16 -54 24 -58 30 -68M21 -57C26 -57 32 -58 36 -62', wood, 4)
      .solid('M-23 -26C-10 -38 12 -38 25 -26L24 -20C12 -30 -10 -30 -23 -20Z', tone, { shade: 2 })
      .solid(oval(-4, -34, 5, 3.2), tone, { shade: 1, line: 0.7 }),
  // The goggles rest on the forehead: the left rim ends at -33 + 7.5 = -25.5, above the eye's top
  // at -22.8. Glass of radius 4.6 and 5 inside rims of 7.5 and 8 leaves about 3 units of gold
  // visible.
  goggles: (sketch, tone) =>
    sketch
      .solid('M-24 -30C-10 -38 12 -38 26 -30L26 -24C12 -32 -10 -32 -24 -24Z', wood, { shade: 2 })
      .solid(oval(-12, -33, 7.5, 7.5), gold, { shade: 2 })
      .solid(oval(6, -34, 8, 8), gold, { shade: 2 })
      .flat(oval(-12, -33, 4.6, 4.6), tone.light)
      .flat(oval(6, -34, 5, 5), tone.light)
      .flat(oval(-13.5, -35, 1.6, 1.6), '#ffffff')
      .flat(oval(4, -36, 1.8, 1.8), '#ffffff'),
  // The straw has its own fixed tone; the passed one shows just in the ribbon.
  straw: (sketch, tone) =>
    sketch
      .solid(
        'M-40 -24C-30 -32 -12 -50 2 -56C16 -50 34 -34 44 -24C20 -16 -18 -16 -40 -24Z',
        { dark: '#c08a34', base: '#f2c65c', light: '#ffe28c', shine: '#fff3c0' },
        { shade: 5 },
      )
      .trace('M2 -54L-14 -22M2 -54L2 -19M2 -54L20 -22', '#c08a34', 0.6)
      .trace('M-20 -36C-8 -32 12 -32 24 -36', tone.base, 1.4),
  feathers: (sketch, tone) => {
    // The list runs from right to left, so a later feather lies over the one before it where they
    // meet, and turns from 62 down to -22 spread them into a fan. The const assertion keeps each
    // row a tuple, so color is typed as a tone, apart from the numbers.
    for (const [x, y, turn, color] of [
      [22, -40, 62, tone],
      [14, -46, 36, red],
      [2, -50, 8, gold],
      [-10, -46, -22, tone],
    ] as const) {
      sketch.place(
        inner =>
          inner
            .solid('M0 4C-8 -8 -7 -22 0 -30C7 -22 8 -8 0 4Z', color, { shade: 3 })
            .trace('M0 2L0 -22', color.dark, 0.5),
        x,
        y,
        turn,
      );
    }
    sketch.solid('M-23 -25C-10 -37 12 -37 25 -26L24 -20C12 -30 -10 -30 -23 -20Z', wood, { shade: 2 });
  },
  turban: (sketch, tone) =>
    sketch
      .solid('M-24 -24C-32 -38 -16 -56 4 -55C26 -54 36 -38 27 -22C12 -30 -8 -31 -24 -24Z', parchment, {
        shade: 6,
      })
      .trace('M-22 -32C-6 -44 12 -46 30 -38M-14 -46C0 -40 18 -32 27 -26', parchment.dark, 0.7)
      .solid(oval(-6, -38, 4.5, 5.5), tone, { shade: 1.5, line: 0.8 }),
  skull: (sketch, tone) =>
    sketch
      .solid(
        'M-24 -24C-30 -46 -12 -58 3 -57C22 -56 33 -42 27 -22L20 -18L16 -24L10 -19L4 -25L-3 -20L-9 -26L-16 -20Z',
        parchment,
        { shade: 6 },
      )
      .flat(oval(-12, -37, 5.5, 6), '#2a1b3d')
      .flat(oval(6, -38, 6, 6.5), '#2a1b3d')
      .flat(oval(-12, -36, 2, 2.2), tone.light)
      .flat(oval(6, -37, 2.2, 2.4), tone.light),
  // The pail covers the face down to about y 1.7, so eyes painted earlier are hidden; the two lit
  // windows in the dark slit, from y -22.5 to -19.5, take their place.
  bucket: (sketch, tone) =>
    sketch
      .solid('M-24 -6C-27 -34 -24 -50 0 -51C26 -50 29 -34 26 -4C12 4 -12 4 -24 -6Z', stone, { shade: 7 })
      .flat(box(-20, -24, 34, 6, 3), '#2a1b3d')
      .flat(box(-15, -22.5, 6, 3, 1.5), tone.light)
      .flat(box(0, -22.5, 7, 3, 1.5), tone.light)
      .trace('M-4 -16L-4 -2M-12 -12L-12 -8M5 -12L5 -8', '#2a1b3d', 0.7),
  // Draws nothing, so a bare head needs no special case where a hat is looked up and called.
  none: () => {},
} satisfies Record<string, Hat>;

export type HatName = keyof typeof hats;
