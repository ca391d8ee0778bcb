/*
 * Draws hair cuts in up to two layers, plus beards, in the same coordinates as the head, with the
 * neck at the origin. The behind layer has to be painted before the head and the above layer after
 * it; otherwise long hair would cover the face, or the skull would hide the fringe.
 */
import type { Tone } from '../../../Art/style.ts';
import type { Sketch } from '../Sketch.ts';

/** The hair behind the head and on top of it. */
interface Cut {
  behind?(sketch: Sketch, tone: Tone): void;
  above?(sketch: Sketch, tone: Tone): void;
}

/**
 * The cast widens each entry to Cut, so behind and above can be read on a cut that lacks them, as
 * bald lacks both. A cut added to the object but not to the listed names wouldn't become part of
 * HairCut.
 */
export const cuts = {
  short: {
    above: (sketch, tone) =>
      sketch
        .solid(
          'M-23 -22C-26 -38 -13 -46 1 -45C17 -45 27 -34 24 -14C23 -9 18 -9 17 -14C17 -21 14 -26 9 -29C7 -26 4 -25 1 -25C2 -27 2 -29 1 -30C-3 -25 -9 -22 -14 -23C-12 -25 -12 -27 -12 -28C-16 -26 -19 -24 -23 -22Z',
          tone,
        )
        .trace('M-10 -39C-4 -42 4 -42 9 -39', tone.light, 0.8),
  },
  spiky: {
    // The highest spike reaches y -55, which is 15.5 units above the skull's top at -39.5.
    above: (sketch, tone) =>
      sketch.solid(
        'M-23 -20C-30 -30 -27 -36 -31 -42C-24 -41 -21 -43 -21 -51C-14 -46 -11 -47 -6 -55C-2 -48 3 -48 10 -53C11 -46 15 -44 24 -45C20 -40 23 -36 30 -33C25 -30 25 -25 24 -14C22 -9 18 -10 17 -15C17 -22 13 -26 8 -29C6 -25 2 -24 -1 -25L-1 -30C-6 -24 -12 -23 -16 -24L-15 -28C-18 -26 -21 -23 -23 -20Z',
        tone,
      ),
  },
  long: {
    behind: (sketch, tone) =>
      sketch.solid(
        'M-8 -42C10 -48 30 -38 30 -12C31 2 26 10 21 16C14 18 6 14 0 4C-6 -10 -14 -36 -8 -42Z',
        tone,
        {
          shade: 6,
        },
      ),
    above: (sketch, tone) =>
      sketch
        .solid(
          'M-23 -13C-28 -32 -19 -46 1 -46C20 -46 28 -34 25 -12C24 -4 19 -4 18 -10C18 -20 13 -28 4 -33C-4 -27 -14 -25 -19 -25C-20 -21 -20 -17 -20 -13C-20 -9 -22 -9 -23 -13Z',
          tone,
        )
        .trace('M-9 -40C-3 -43 5 -43 11 -39', tone.light, 0.8),
  },
  tail: {
    behind: (sketch, tone) =>
      sketch.solid(
        'M12 -40C24 -50 40 -44 42 -30C44 -18 40 -6 32 0C34 -10 32 -16 26 -22C18 -26 12 -32 12 -40Z',
        tone,
      ),
    above: (sketch, tone) =>
      sketch
        .solid(
          'M-23 -20C-26 -38 -14 -46 1 -46C17 -46 26 -36 24 -16C23 -11 18 -11 17 -16C16 -24 11 -30 3 -33C-4 -27 -14 -25 -19 -25C-20 -23 -21 -21 -23 -20Z',
          tone,
        )
        .trace('M-9 -40C-3 -43 5 -43 11 -39', tone.light, 0.8),
  },
  bob: {
    behind: (sketch, tone) =>
      sketch.solid(
        'M-18 -38C-6 -48 24 -48 29 -24C31 -10 28 -2 22 2C10 6 -14 4 -20 -2C-24 -14 -24 -30 -18 -38Z',
        tone,
      ),
    // The straight fringe at y -27 stays above the eyes, whose upper edge is at -17 - 5.8 = -22.8.
    above: (sketch, tone) =>
      sketch
        .solid(
          'M-24 -8C-29 -30 -20 -46 1 -46C21 -46 29 -32 26 -8C24 0 18 0 17 -8C18 -16 17 -22 14 -27L-18 -27C-20 -20 -19 -14 -19 -8C-19 -3 -23 -3 -24 -8Z',
          tone,
        )
        .trace('M-9 -40C-3 -43 5 -43 11 -39', tone.light, 0.8),
  },
  braids: {
    behind: (sketch, tone) => {
      // A bead reaches about 6 units above its y and 5.25 below, so with steps of 9 neighbours
      // overlap by 2.25 and the lower one lies on top.
      for (const [x, y] of [
        [18, -6],
        [21, 3],
        [22, 12],
      ]) {
        sketch.solid(
          `M${x - 6} ${y}C${x - 6} ${y - 8} ${x + 6} ${y - 8} ${x + 6} ${y}C${x + 6} ${y + 7} ${x - 6} ${y + 7} ${x - 6} ${y}Z`,
          tone,
          { shade: 2 },
        );
      }
    },
    above: (sketch, tone) =>
      sketch.solid(
        'M-23 -18C-27 -36 -16 -46 1 -46C19 -46 27 -34 24 -13C22 -8 18 -9 17 -14C16 -24 11 -30 2 -34C-4 -30 -14 -28 -19 -25C-20 -22 -21 -20 -23 -18Z',
        tone,
      ),
  },
  bald: {},
} satisfies Record<string, Cut> as Record<
  'short' | 'spiky' | 'long' | 'tail' | 'bob' | 'braids' | 'bald',
  Cut
>;

export type HairCut = keyof typeof cuts;

export const beards = {
  // The mouth, at about y -8 to -4, lies inside this outline, so the beard must be painted before
  // the features for the mouth to show.
  full: (sketch: Sketch, tone: Tone) =>
    sketch.solid(
      'M-22 -13C-17 -11 -14 -13 -12 -12C-9 -15 -5 -15 -3 -12C3 -13 12 -13 18 -16C20 -4 12 8 0 14C-4 17 -8 16 -10 13C-18 8 -23 -2 -22 -13Z',
      tone,
    ),
  goatee: (sketch: Sketch, tone: Tone) =>
    sketch.solid('M-13 -4C-10 -6 -5 -6 -1 -4C-2 3 -5 8 -9 11C-12 7 -14 1 -13 -4Z', tone, { shade: 2 }),
} as const;
