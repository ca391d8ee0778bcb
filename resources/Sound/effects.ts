/*
 * Synthesises the short sounds of the interface and of battles, and exports them as recipes. Each
 * entry is a function that writes tones and noise into a new recording and finishes with level or
 * loud, which return the samples. The longer jingles are scaled by their peak, the others by their
 * loudness, so that they sit evenly beside each other.
 */
import type { Recipes, SoundRecipe } from '../kit/build.ts';
import { bell, hertz, playLine, RATE, Recording, reed, sine, triangle } from './synth.ts';

/** Short sounds. Battles play many at once, so they are soft and end quickly. */

/** The volume of fighters: below the music's full chords, but above its quiet bars. */
const SHOT = -18;

/**
 * Takes the function and not its result, so no sound is computed until the recipe's samples are
 * requested.
 */
function effect(samples: () => Float32Array): SoundRecipe {
  return { rate: RATE, samples };
}

const effects: Record<string, () => Float32Array> = {
  // The -18 equals SHOT but is not tied to it, so changing the volume of fighters leaves this
  // sound alone.
  click: () =>
    new Recording(0.12)
      .tone(0, { pitch: [880, 620], length: 0.09, wave: triangle, volume: 0.6 })
      .noise(0, 0.02, { volume: 0.3, color: [0.9, 0.5] })
      .loud(-18),

  胜利: () => {
    const tune = new Recording(3.4);
    playLine('g4:0.5 c5:0.5 e5:0.5 g5:1 e5:0.5 c5+e5+g5+c6:4', 0.32, (at, pitch, length) => {
      tune.tone(at, {
        pitch,
        length: length + 0.5,
        wave: reed,
        volume: 0.3,
        attack: 0.02,
        decay: 2.2,
        vibrato: [6, 0.004],
      });
      tune.tone(at, { pitch: pitch * 2, length: length + 0.8, wave: bell, volume: 0.12, decay: 5 });
    });
    // Nine sparkles over the final chord, which starts at 0.96 seconds. Each is about a semitone
    // higher than the last, from 1568 to roughly 2500 hertz.
    for (let i = 0; i < 9; i++)
      tune.tone(1.15 + i * 0.07, { pitch: 1568 * 1.06 ** i, length: 0.5, volume: 0.05 });
    return tune.room(0.35).level();
  },

  失败: () => {
    const tune = new Recording(3);
    playLine('e4 d#4 d4 c#4:3', 0.42, (at, pitch, length) => {
      // The length arrives in seconds: the first three notes last 0.42 and the final one 1.26, so
      // only that one passes the test below and wobbles deeply.
      tune.tone(at, {
        pitch,
        length: length + 0.2,
        wave: reed,
        volume: 0.4,
        attack: 0.04,
        decay: 1.6,
        vibrato: [5, length > 1 ? 0.018 : 0.004],
      });
      tune.tone(at, { pitch: pitch / 2, length: length + 0.2, wave: triangle, volume: 0.25, decay: 2 });
    });
    return tune.room(0.3).level(0.7);
  },

  获得银币: () =>
    new Recording(0.6)
      .tone(0, { pitch: hertz('b5'), length: 0.14, wave: bell, volume: 0.4, decay: 4 })
      .tone(0.07, { pitch: hertz('e6'), length: 0.5, wave: bell, volume: 0.5, decay: 6 })
      .loud(-18),

  // The last note starts at 0.45 and ends at 1.55, which leaves a quarter of a second for the
  // echo. Longer tones would wrap round to the beginning of the buffer.
  星图音效: () => {
    const rise = new Recording(1.8);
    ['e5', 'g5', 'b5', 'd6', 'f#6', 'a6'].forEach((note, i) => {
      rise.tone(i * 0.09, { pitch: hertz(note), length: 1.1, wave: bell, volume: 0.3, decay: 5 });
    });
    return rise
      .noise(0, 0.9, { volume: 0.2, attack: 0.5, decay: 2, color: [0.3, 0.9] })
      .room(0.5)
      .level(0.6);
  },

  Water: () =>
    new Recording(0.45)
      .noise(0, 0.4, { volume: 0.5, attack: 0.03, color: [0.5, 0.15] })
      .tone(0.02, { pitch: [320, 760], length: 0.12, volume: 0.35 })
      .tone(0.1, { pitch: [420, 980], length: 0.1, volume: 0.25 })
      .loud(SHOT),

  Fire: () =>
    new Recording(0.55)
      .noise(0, 0.5, { volume: 0.8, attack: 0.04, decay: 4, color: [0.35, 0.1] })
      .tone(0, { pitch: [150, 60], length: 0.3, wave: triangle, volume: 0.4 })
      .loud(SHOT),

  // A bright crack comes first, and the dark rumble sets in just before it has ended.
  Thunder: () =>
    new Recording(0.6)
      .noise(0, 0.07, { volume: 1, color: [1, 0.8] })
      .noise(0.05, 0.5, { volume: 0.9, decay: 5, color: [0.3, 0.05] })
      .tone(0, { pitch: [1400, 180], length: 0.12, wave: reed, volume: 0.3 })
      .loud(SHOT),

  Ice: () =>
    new Recording(0.5)
      .tone(0, { pitch: 2093, length: 0.4, wave: bell, volume: 0.3, decay: 7 })
      .tone(0.03, { pitch: 2794, length: 0.4, wave: bell, volume: 0.25, decay: 7 })
      .noise(0, 0.12, { volume: 0.25, color: [1, 0.9] })
      .loud(SHOT),

  Poison: () => {
    const bubbles = new Recording(0.5);
    // Later bubbles are higher: the first glides from 180 to 460 hertz, the fourth from 300 to
    // 670.
    [0, 0.08, 0.14, 0.23].forEach((at, i) => {
      bubbles.tone(at, { pitch: [180 + i * 40, 460 + i * 70], length: 0.09, volume: 0.5, decay: 3 });
    });
    return bubbles.loud(SHOT);
  },

  Earth: () =>
    new Recording(0.45)
      .tone(0, { pitch: [130, 45], length: 0.35, volume: 0.9, decay: 4 })
      .noise(0, 0.2, { volume: 0.5, color: [0.3, 0.1] })
      .loud(SHOT),

  Wind: () =>
    new Recording(0.4).noise(0, 0.36, { volume: 0.8, attack: 0.1, decay: 3, color: [0.25, 0.6] }).loud(SHOT),

  Heal: () => {
    const chime = new Recording(0.9);
    ['c6', 'e6', 'g6'].forEach((note, i) => {
      chime.tone(i * 0.07, {
        pitch: hertz(note),
        length: 0.7,
        wave: sine,
        volume: 0.3,
        attack: 0.02,
        decay: 5,
      });
    });
    return chime.room(0.3).loud(SHOT);
  },
};

/**
 * The keys become part of the paths, so renaming one renames its sound.
 */
export default {
  sounds: Object.fromEntries(Object.entries(effects).map(([name, play]) => [`Sounds/${name}`, effect(play)])),
} satisfies Recipes;
