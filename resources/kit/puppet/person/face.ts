/*
 * Draws the head and its expression, with the neck as origin. Skull, ears and cheeks are painted
 * at once, whereas features returns two drawing functions, open and shut, that differ in the eyes
 * alone and share brows and mouth, so switching between them reads as a blink. The face looks to
 * the left: the mouth and the midpoint of the eyes sit left of the skull's centre.
 */
import { INK, type Tone } from '../../../Art/style.ts';
import { oval } from '../outlines.ts';
import type { Draw } from '../Rig.ts';
import type { Sketch } from '../Sketch.ts';

/** The skin colours of people and other creatures. */
export const skins = {
  fair: { dark: '#e8a27c', base: '#ffd3ae', light: '#ffe6cc', shine: '#fff4e6' },
  tan: { dark: '#b86a42', base: '#e09a68', light: '#f0b98c', shine: '#ffdcbc' },
  dark: { dark: '#6b3a28', base: '#9a5b3c', light: '#b97a55', shine: '#d9a27e' },
  goblin: { dark: '#4f9332', base: '#86cf4a', light: '#b4ea78', shine: '#e0ffb8' },
  bone: { dark: '#b9a98e', base: '#f3ead2', light: '#fffaeb', shine: '#ffffff' },
  corpse: { dark: '#5f8a7a', base: '#93bfa6', light: '#bcdcc4', shine: '#e2f5e2' },
  demon: { dark: '#9c2238', base: '#dc4450', light: '#f57a72', shine: '#ffc0b0' },
  shade: { dark: '#2b2350', base: '#4a3f86', light: '#6a5cb0', shine: '#a99be6' },
  fish: { dark: '#1f7f94', base: '#45b8c4', light: '#83e0dc', shine: '#ccfff4' },
} as const satisfies Record<string, Tone>;

export type Skin = keyof typeof skins;

/** The centre and size of the head, relative to the neck. */
const HEAD = { x: -1, y: -20, rx: 22, ry: 19.5 };

/**
 * The skull spans x -23 to 21 and y -39.5 to -0.5. Hair and hats are drawn with fixed numbers
 * around it, so changing HEAD doesn't move them.
 */
const SKULL = oval(HEAD.x, HEAD.y, HEAD.rx, HEAD.ry);

export type Ears = 'round' | 'long' | 'none';

export function head(sketch: Sketch, skin: Tone, ears: Ears): void {
  // The long ear goes under the skull, which hides its root, while the round one is painted on
  // top.
  if (ears === 'long') sketch.solid('M16 -20C26 -30 36 -34 42 -33C40 -22 30 -12 17 -11Z', skin, { shade: 3 });
  sketch.solid(SKULL, skin, { shade: 4.5 });
  if (ears === 'round') sketch.solid(oval(17, -16, 5, 6), skin, { shade: 2 });
  sketch.flat(oval(-16, -10, 4.2, 2.8), '#ff6f61', 0.35).flat(oval(6, -9.5, 4.6, 2.8), '#ff6f61', 0.35);
}

export type Mood = 'bright' | 'stern' | 'calm' | 'mean' | 'hollow' | 'glow';

/** Both eyes with their brows, and the mouth. `glow` and `hollow` are for ghosts, undead and the like. */
export function features(mood: Mood, color = INK): { open: Draw; shut: Draw } {
  const mouths: Record<Mood, string> = {
    bright: 'M-11 -8C-9 -4 -5 -4 -3 -8Z',
    stern: 'M-11 -6.5C-8 -8 -6 -8 -3 -6.8',
    calm: 'M-10 -7C-8 -5.5 -6 -5.5 -4 -7',
    mean: 'M-13 -7L-9 -5L-6 -7.5L-3 -5L0 -7.5',
    hollow: 'M-13 -7L-10 -5L-7 -7L-4 -5L-1 -7L2 -5',
    glow: 'M-13 -8C-9 -4 -3 -4 1 -8Z',
  };
  const brows: Partial<Record<Mood, string>> = {
    bright: 'M-19 -27C-17 -29 -14 -29 -12 -28M0 -28C3 -30 6 -29.5 8 -28',
    stern: 'M-20 -28L-12 -25M0 -25L9 -28.5',
    mean: 'M-21 -29L-11 -24M-1 -24L10 -29',
  };
  const mouth: Draw = sketch => {
    // These two mouths are closed shapes with a filling; the others are open lines that are just
    // traced.
    if (mood === 'bright' || mood === 'glow') sketch.flat(mouths[mood], mood === 'glow' ? color : '#9c2f3f');
    sketch.trace(mouths[mood], INK, 0.55);
  };
  const open: Draw = sketch => {
    // The left eye is narrower, 3.5 against 4, which suggests a slight turn of the head.
    for (const [x, rx] of [
      [-14.5, 3.5],
      [3.5, 4],
    ]) {
      if (mood === 'hollow') {
        sketch.flat(oval(x, -17, rx + 1.6, 6), INK).flat(oval(x - 0.5, -16.5, 1.7, 2), color);
      } else if (mood === 'glow') {
        sketch.flat(oval(x, -17, rx + 1.4, 4.4), INK).flat(oval(x, -17, rx, 2.9), color);
      } else {
        // An iris in INK would vanish on the INK eye, so that default is exchanged for a purple.
        sketch
          .flat(oval(x, -17, rx, 5.8), INK)
          .flat(oval(x, -14.8, rx * 0.72, 2.9), color === INK ? '#5a3f7a' : color)
          .flat(oval(x - 1, -19.4, rx * 0.42, 1.9), '#ffffff');
      }
    }
    if (brows[mood]) sketch.trace(brows[mood], INK, 0.75);
    mouth(sketch);
  };
  // The lids are the same for each mood, and the passed colour matters here just for the glow
  // mouth.
  const shut: Draw = sketch => {
    sketch.trace('M-18.5 -17C-16 -14.5 -13 -14.5 -10.5 -17M-1 -17C2 -14.2 6 -14.2 8 -17', INK, 0.75);
    if (brows[mood]) sketch.trace(brows[mood], INK, 0.75);
    mouth(sketch);
  };
  return { open, shut };
}
