/*
 * Draws a clothed figure from the neck down: trunk outfits, arms, legs and things worn on the
 * back. Outfits and back items are tables of functions looked up by name, and their pieces are
 * painted from back to front, so later calls cover the seams of earlier ones. Tone and trim come
 * from the caller, while details such as buckles stay gold. The arm and leg functions instead take
 * their colours first and return a drawing function to be run later.
 */
import { type Tone, tones } from '../../../Art/style.ts';
import { box, corners, oval } from '../outlines.ts';
import type { Sketch } from '../Sketch.ts';

const { gold, stone, wood, parchment } = tones;

/** The clothes on the trunk, from the hip up to the neck 23 units above. `trim` is the second colour. */
type Outfit = (sketch: Sketch, tone: Tone, trim: Tone) => unknown;

/**
 * Shared by tunic, coat, gi and fur, so a change here alters all four. Its hem corners lie at y 3,
 * those of the robe at 15.
 */
const TUNIC = 'M-12 -22C-8 -25 10 -25 13 -22C15 -14 17 -4 17 3C8 7 -9 7 -16 3C-16 -4 -14 -14 -12 -22Z';
const ROBE = 'M-11 -22C-7 -25 9 -25 12 -22C15 -12 20 4 22 15C10 19 -11 19 -21 15C-19 4 -14 -12 -11 -22Z';

export const outfits = {
  tunic: (sketch, tone, trim) =>
    sketch
      .solid(TUNIC, tone)
      .solid('M-15 -7C-6 -4 8 -4 16 -7L17 -1.5C8 2 -7 2 -16 -1.5Z', wood, { shade: 1, line: 0.8 })
      .solid(box(-7, -7.5, 7, 7, 2), gold, { shade: 1, line: 0.7 })
      .trace('M-7 -23L-2 -15L5 -24', trim.base, 1.2),
  // The hem band is drawn wider than the robe, out to x 24 and y 20, and within confines it to the
  // outline. The robe is then traced again so that its line lies on top of the band.
  robe: (sketch, tone, trim) =>
    sketch
      .solid(ROBE, tone, { shade: 5 })
      .within(ROBE, 'M-24 9C-10 14 10 14 24 9L24 20L-24 20Z', trim.base)
      .trace('M-21 9.5C-9 13.5 10 13.5 21 9.5', undefined, 0.6)
      .trace(ROBE)
      .solid('M-14 -9C-6 -6 8 -6 15 -9L17 -3.5C8 0 -7 0 -15.5 -3.5Z', trim, { shade: 1, line: 0.8 }),
  // The skirt comes first so that the breastplate covers its upper edge. The diamond's points are
  // written twice, for the filling and for the outline, and must stay equal.
  armor: (sketch, tone, trim) =>
    sketch
      .solid('M-14 -2C-6 1 8 1 15 -2L18 7C8 11 -8 11 -17 7Z', trim, { shade: 2 })
      .solid(
        'M-14 -20C-9 -26 11 -26 15 -20C18 -13 17 -6 15 -1C7 3 -7 3 -14 -1C-17 -7 -17 -13 -14 -20Z',
        tone,
        { shade: 5 },
      )
      .trace('M-2 -23L-2 1', tone.dark, 0.7)
      .flat(corners([-2, -17], [2, -12], [-2, -6], [-6, -12]), gold.light)
      .trace(corners([-2, -17], [2, -12], [-2, -6], [-6, -12]), undefined, 0.5),
  // The shirt panel is bounded by the tunic outline and not by the coat, so it ends at the tunic's
  // hem although the coat tails hang lower.
  coat: (sketch, tone, trim) =>
    sketch
      .solid(
        'M-12 -22C-8 -25 10 -25 13 -22C16 -10 20 4 21 12C14 16 8 14 4 8L-3 8C-8 14 -14 15 -19 12C-18 2 -15 -12 -12 -22Z',
        tone,
        { shade: 5 },
      )
      .within(TUNIC, 'M-8 -24L6 -24L3 4L-5 4Z', trim.light)
      .trace('M-8 -23L-5 7M6 -23L3 7', gold.base, 0.9)
      .solid('M-15 -6C-6 -3 8 -3 16 -6L17 -1C8 2 -7 2 -16 -1Z', wood, { shade: 1, line: 0.8 }),
  rags: (sketch, tone) =>
    sketch.solid(
      'M-12 -22C-7 -25 10 -25 13 -22C15 -14 17 -5 17 2L12 9L8 3L3 10L-1 3L-7 9L-10 2L-16 6C-16 -4 -14 -14 -12 -22Z',
      tone,
      { shade: 5 },
    ),
  gi: (sketch, tone, trim) =>
    sketch
      .solid(TUNIC, tone)
      .trace('M-9 -23L3 -6M8 -24L-4 -6', parchment.dark, 0.8)
      .solid('M-15 -7C-6 -4 8 -4 16 -7L17 -1C8 2 -7 2 -16 -1Z', trim, { shade: 1, line: 0.8 })
      .solid('M-7 -2L-2 -2L-4 9L-10 8Z', trim, { shade: 1, line: 0.8 }),
  fur: (sketch, tone, trim) =>
    sketch
      .solid(TUNIC, tone)
      .solid('M-17 -18L-11 -26L-4 -23L3 -27L10 -24L18 -20L14 -14L8 -16L4 -11L-1 -15L-6 -11L-10 -15Z', trim, {
        shade: 3,
        line: 0.9,
      })
      .solid('M-15 -6C-6 -3 8 -3 16 -6L17 -1C8 2 -7 2 -16 -1Z', wood, { shade: 1, line: 0.8 }),
  // One rod call draws the three ribs as separate strokes of a single path. The wooden piece comes
  // last and hides the lower end of the spine at y 2.
  ribs: (sketch, tone) =>
    sketch
      .rod('M0 -20L0 2', tone, 4)
      .rod('M-10 -18C-4 -14 6 -14 11 -18M-9 -11C-4 -7 6 -7 10 -11M-7 -4C-3 -1 4 -1 8 -4', tone, 3)
      .solid('M-11 0C-5 -3 7 -3 12 0L8 8L-7 8Z', wood, { shade: 2 }),
} satisfies Record<string, Outfit>;

export type OutfitName = keyof typeof outfits;

/** An arm that hangs from the shoulder, its hand 15 units below. */
export function arm(sleeve: Tone, skin: Tone, plate = false): (sketch: Sketch) => void {
  return sketch => {
    // The hand spans y 8.1 to 18.9 and is painted first, so the sleeve, reaching down to about
    // 12.5, covers the wrist.
    sketch
      .solid(oval(0, 13.5, 5.4, 5.4), skin, { shade: 2 })
      .solid('M-5.5 -2C-5 -6.5 5 -6.5 5.5 -2C7 4 7.5 8 7 11C3 13 -3 13 -7 11C-7.5 8 -7 4 -5.5 -2Z', sleeve, {
        shade: 2.5,
      });
    if (plate) sketch.solid(oval(0, -1, 8.5, 7), stone, { shade: 3 });
  };
}

/** A leg that hangs from the hip, its sole 15 units below. */
export function leg(trousers: Tone, boot: Tone): (sketch: Sketch) => void {
  // Trousers end at y 10 and the boot starts at 6, an overlap of 4 units that hides the seam
  // because the boot is painted last.
  return sketch =>
    sketch
      .solid(box(-5, -5, 10, 15, 4), trousers, { shade: 2 })
      .solid('M-9.5 15C-10.5 9 -5 6.5 -3 6L5.5 6C7 9 7 12 6.5 15Z', boot, { shade: 2 });
}

export const backs = {
  cape: (sketch, tone) =>
    sketch.solid(
      'M-8 -2C2 -6 10 -4 14 0C24 12 30 24 32 34C26 32 23 35 20 38C16 33 12 34 8 38C2 32 -2 32 -6 34C-10 22 -10 10 -8 -2Z',
      tone,
      { shade: 6 },
    ),
  quiver: (sketch, tone) => {
    // The shafts run down to y -12 while the case begins at -14, so painting the case after this
    // loop hides their ends.
    for (const x of [-3, 2, 7]) {
      sketch
        .rod(`M${x} -12L${x} -20`, wood, 1.5)
        .solid(corners([x - 3, -24], [x + 3, -24], [x + 2, -16], [x - 2, -16]), tones.red, {
          shade: 1,
          line: 0.7,
        });
    }
    sketch
      .solid(box(-6, -14, 16, 32, 4), tone, { shade: 3 })
      .solid(box(-7, -14, 18, 6, 2), gold, { shade: 1, line: 0.8 });
  },
  wings: (sketch, tone) =>
    sketch
      .solid(
        'M-4 4C4 -22 26 -38 46 -36C45 -28 44 -24 40 -19C44 -19 46 -17 46 -14C42 -8 38 -5 33 -3C37 -2 38 0 37 3C28 12 8 14 -4 4Z',
        tone,
        { shade: 6 },
      )
      .trace('M8 2C16 -10 26 -16 38 -18M10 5C18 -2 26 -4 32 -3', tone.dark, 0.7),
  pack: (sketch, tone) =>
    sketch
      .solid(box(-6, -8, 24, 28, 7), tone, { shade: 4 })
      .solid(box(-8, -15, 28, 10, 5), parchment, { shade: 2.5 })
      .solid(box(1, 4, 12, 10, 3), wood, { shade: 1.5, line: 0.8 }),
  barrel: (sketch, tone) =>
    sketch
      .solid('M-6 -16L16 -16C21 -8 21 12 16 20L-6 20C-11 12 -11 -8 -6 -16Z', tone, { shade: 4 })
      .trace('M-9 -7L19 -7M-9 11L19 11', gold.base, 1.3),
  tail: (sketch, tone) =>
    sketch.rod('M0 24C14 30 26 22 26 10', tone, 4).solid('M20 12L26 -2L33 11Z', tone, { shade: 2 }),
  batWings: (sketch, tone) =>
    sketch.solid(
      'M-2 6C4 -14 20 -32 40 -34C38 -26 40 -20 46 -14C38 -14 34 -10 34 -2C28 -4 22 0 20 8C14 4 6 4 -2 6Z',
      tone,
      { shade: 5 },
    ),
} satisfies Record<string, (sketch: Sketch, tone: Tone) => unknown>;

export type BackName = keyof typeof backs;
