/*
 * Composes two looping tracks from written lines of notes and exports them as recipes that render
 * on request. Each track has one recording, and its voices are added on top of each other from the
 * same start. Their beats therefore have to add up to the same total. Notes and echoes that ring
 * past the end continue at the beginning, which closes the loop.
 */
import type { Recipes } from '../kit/build.ts';
import { bell, playLine, RATE, Recording, reed, sine, triangle } from './synth.ts';

/** The two pieces of music, which are repeated. Both begin and end quietly, and leave space between their notes. */

/** A sunny morning: a music box over soft chords. */
function home(): Float32Array {
  const beat = 60 / 92;
  const tune = new Recording(64 * beat);
  // Sixteen bars of four beats fill the 64 beats of the recording, as do the chords and the bass.
  // A longer line would wrap round and sound over the opening.
  const melody = `
    e5:1.5 g5:0.5 c6:1 g5:1 | a5:1.5 g5:0.5 e5:2 | f5:1.5 a5:0.5 c6:1 a5:1 | g5:3 -:1 |
    e5:1.5 g5:0.5 c6:1 d6:1 | e6:1.5 d6:0.5 c6:2 | a5:1 c6:1 b5:1 d6:1 | c6:3 -:1 |
    a5:1.5 b5:0.5 c6:1 e6:1 | d6:1.5 c6:0.5 b5:2 | g5:1.5 a5:0.5 b5:1 d6:1 | c6:3 -:1 |
    f5:1 a5:1 c6:1 f6:1 | e6:1.5 d6:0.5 c6:2 | d6:1 b5:1 g5:1 a5:0.5 b5:0.5 | c6:3 -:1`;
  const chords = `
    c4+e4+g4:4 a3+c4+e4:4 f3+a3+c4:4 g3+b3+d4:4 c4+e4+g4:4 a3+c4+e4:4 d4+f4+a4:2 g3+b3+d4:2 c4+e4+g4:4
    a3+c4+e4:4 e3+g3+b3:4 g3+b3+d4:4 a3+c4+e4:4 f3+a3+c4:4 c4+e4+g4:4 g3+b3+d4:4 c4+e4+g4:4`;
  const bass = `
    c3:3 g2:1 a2:3 e3:1 f2:3 c3:1 g2:3 d3:1 c3:3 g2:1 a2:3 e3:1 d3:2 g2:2 c3:4
    a2:3 e3:1 e2:3 b2:1 g2:3 d3:1 a2:3 e3:1 f2:3 c3:1 c3:3 g2:1 g2:3 b2:1 c3:4`;
  playLine(melody, beat, (at, pitch, length) => {
    tune.tone(at, { pitch, length: length + 1, wave: bell, volume: 0.2, decay: 5 });
    tune.tone(at, {
      pitch: pitch / 2,
      length: length + 0.3,
      wave: triangle,
      volume: 0.06,
      attack: 0.03,
      decay: 2,
    });
  });
  playLine(chords, beat, (at, pitch, length) => {
    tune.tone(at, {
      pitch,
      length: length + 0.4,
      wave: sine,
      volume: 0.055,
      attack: 0.3,
      decay: 0.8,
      vibrato: [4, 0.002],
    });
    // The same chord on a plucked string, one note after another.
    const step = ((pitch / 130) % 1) * 0.12;
    // Plucks between the beats: a chord of four beats gets them at 0.5, 1.5, 2.5 and 3.5. The
    // delay depends on the pitch alone and stays below 0.12 seconds; for c4+e4+g4 it is about
    // 0.002, 0.064 and 0.002.
    for (let half = 0; half < length / beat; half++) {
      tune.tone(at + (half + 0.5) * beat + step, {
        pitch: pitch * 2,
        length: 0.5,
        wave: triangle,
        volume: 0.035,
        decay: 7,
      });
    }
  });
  playLine(bass, beat, (at, pitch, length) => {
    tune.tone(at, { pitch, length: length + 0.1, wave: triangle, volume: 0.16, attack: 0.02, decay: 2.5 });
  });
  // Echo first, then level, since the echo changes the peak that level measures.
  return tune.room(0.3, true).level(0.55);
}

/** A march to the walls: drums, a busy bass and a cheerful horn. */
function battle(): Float32Array {
  const beat = 60 / 126;
  const tune = new Recording(96 * beat);
  const horn = `
    d4:1.5 e4:0.5 f4:1 a4:1 | g4:1.5 f4:0.5 e4:2 | f4:1.5 g4:0.5 a4:1 c5:1 | a4:3 -:1 |
    d5:1.5 c5:0.5 a4:1 f4:1 | g4:1.5 a4:0.5 bb4:2 | a4:1 g4:1 f4:1 e4:1 | d4:3 -:1 |
    -:32
    a4:1.5 bb4:0.5 c5:1 f5:1 | e5:1.5 d5:0.5 c5:2 | bb4:1.5 c5:0.5 d5:1 g5:1 | f5:3 -:1 |
    d5:1 f5:1 e5:1 d5:1 | c5:1.5 bb4:0.5 a4:2 | bb4:1 a4:1 g4:1 e4:1 | d4:3 -:1`;
  // Rests for 32 beats, plays while the horn rests and then falls silent for the last 32. The
  // repeated phrase has eight beats and the two lines together make 32.
  const pipes = `-:32 ${'a5:0.5 d6:0.5 f6:0.5 d6:0.5 a5:0.5 f5:0.5 a5:1 | g5:0.5 bb5:0.5 d6:0.5 bb5:0.5 g5:2 | '.repeat(2)}
    c6:0.5 a5:0.5 f5:0.5 a5:0.5 c6:2 | bb5:0.5 g5:0.5 e5:0.5 g5:0.5 bb5:2 | a5:1 f5:1 g5:1 e5:1 | d5:3 -:1 -:32`;
  // One root for each of the 24 bars, so the number of entries has to match the loop of the drums.
  const roots = 'd3 c3 f3 a2 d3 bb2 a2 d3 d3 g2 d3 g2 f3 c3 a2 d3 f3 c3 bb2 f3 d3 f3 g2 d3'.split(' ');
  // The pattern lasts four beats, with a rest of half a beat after the first two notes.
  const bass = roots
    .map(root => `${root}:0.5 ${root}:0.5 -:0.5 ${root}:0.5 ${root}:1 ${root}:0.5 ${root}:0.5`)
    .join(' ');

  playLine(horn, beat, (at, pitch, length) => {
    tune.tone(at, {
      pitch,
      length: length + 0.15,
      wave: reed,
      volume: 0.17,
      attack: 0.04,
      decay: 1.2,
      vibrato: [5, 0.004],
    });
    tune.tone(at, {
      pitch: pitch / 2,
      length: length + 0.15,
      wave: reed,
      volume: 0.08,
      attack: 0.05,
      decay: 1.2,
    });
  });
  playLine(pipes, beat, (at, pitch, length) => {
    tune.tone(at, { pitch, length: length + 0.3, wave: bell, volume: 0.09, decay: 4 });
  });
  playLine(bass, beat, (at, pitch, length) => {
    tune.tone(at, { pitch, length: length + 0.08, wave: triangle, volume: 0.2, decay: 3 });
  });
  // Steps count beats within a bar. Every fourth bar ends with three soft extra snares that lead
  // into the next phrase, and the ticks between the beats are twice as loud as those on them.
  for (let bar = 0; bar < 24; bar++) {
    for (const step of [0, 1.5, 2]) drum(bar * 4 + step);
    for (const step of [1, 3]) snare(bar * 4 + step, 0.2);
    if (bar % 4 === 3) for (const step of [3.25, 3.5, 3.75]) snare(bar * 4 + step, 0.13);
    for (let half = 0; half < 8; half++) {
      tune.noise((bar * 4 + half / 2) * beat, 0.04, { volume: half % 2 ? 0.05 : 0.025, color: [1, 1] });
    }
  }
  return tune.room(0.16, true).level(0.55);

  // Takes beats from the start of the piece and converts them to seconds. The glide from 120 down
  // to 48 hertz gives the thump.
  function drum(step: number): void {
    tune.tone(step * beat, { pitch: [120, 48], length: 0.22, volume: 0.42, decay: 4 });
  }

  // Noise makes the rattle, and a short falling tone at half the volume gives it body.
  function snare(step: number, volume: number): void {
    tune.noise(step * beat, 0.14, { volume, color: [0.7, 0.4] });
    tune.tone(step * beat, { pitch: [220, 160], length: 0.08, wave: triangle, volume: volume / 2 });
  }
}

export default {
  sounds: {
    'Sounds/主场景音乐': { rate: RATE, samples: home },
    'Sounds/战斗音乐': { rate: RATE, samples: battle },
  },
} satisfies Recipes;
