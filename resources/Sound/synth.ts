/** A small synthesiser: instruments write notes into a buffer, to which an echo is then added. */

export const RATE = 32000;

/** A waveform by its phase, from 0 to 1. */
type Wave = (phase: number) => number;

export const sine: Wave = phase => Math.sin(phase * 2 * Math.PI);
export const triangle: Wave = phase => 1 - 4 * Math.abs(phase - 0.5);
/** A softened sawtooth, like a bowed or blown instrument. */
export const reed: Wave = phase => {
  const angle = phase * 2 * Math.PI;
  return (
    (Math.sin(angle) + Math.sin(2 * angle) / 2 + Math.sin(3 * angle) / 3 + Math.sin(4 * angle) / 5) / 1.4
  );
};
/** A bell-like tone, whose overtones are slightly out of tune. */
export const bell: Wave = phase =>
  sine(phase) * 0.7 + sine((phase * 3.01) % 1) * 0.2 + sine((phase * 5.04) % 1) * 0.1;

export interface Tone {
  /** Hertz. The second value is the end of a glide. */
  pitch: number | [from: number, to: number];
  /** Seconds until the tone has faded away. */
  length: number;
  wave?: Wave;
  volume?: number;
  /** Seconds until it reaches the full volume. */
  attack?: number;
  /** 0 keeps the volume until the end; larger numbers make it fade sooner. */
  decay?: number;
  /** The speed in hertz and the depth of a vibrato. */
  vibrato?: [hertz: number, depth: number];
}

export class Recording {
  readonly samples: Float32Array;
  private seed = 1;

  constructor(seconds: number) {
    this.samples = new Float32Array(Math.round(seconds * RATE));
  }

  tone(at: number, options: Tone): this {
    const { pitch, length, wave = sine, volume = 0.5, attack = 0.005, decay = 5, vibrato = [0, 0] } = options;
    const [from, to] = Array.isArray(pitch) ? pitch : [pitch, pitch];
    let phase = 0;
    return this.write(at, length, (time, part) => {
      const tremble = vibrato[1] ? 1 + vibrato[1] * Math.sin(time * vibrato[0] * 2 * Math.PI) : 1;
      phase = (phase + ((from * (to / from) ** part) / RATE) * tremble) % 1;
      return wave(phase) * volume * shape(time, part, attack, decay);
    });
  }

  /** Noise, from dark (0) to bright (1). */
  noise(
    at: number,
    length: number,
    { volume = 0.5, attack = 0.002, decay = 6, color = [0.5, 0.5] as [number, number] } = {},
  ): this {
    let low = 0;
    return this.write(at, length, (time, part) => {
      const brightness = color[0] + (color[1] - color[0]) * part;
      low += (this.random() - low) * (0.02 + brightness * brightness * 0.98);
      return low * volume * shape(time, part, attack, decay);
    });
  }

  /** Adds an echo. Its end continues at the beginning, so that loops have no gap. */
  room(amount: number, loops = false): this {
    const dry = this.samples.slice();
    for (const [delay, strength] of [
      [0.0297, 0.55],
      [0.0411, 0.5],
      [0.0533, 0.46],
      [0.0771, 0.4],
    ]) {
      const steps = Math.round(delay * RATE);
      const line = new Float32Array(steps);
      for (let i = 0, passes = loops ? 2 : 1; i < dry.length * passes; i++) {
        const at = i % dry.length;
        const echo = line[i % steps];
        line[i % steps] = dry[at] + echo * strength;
        if (i >= dry.length * (passes - 1)) this.samples[at] += echo * amount * strength;
      }
    }
    return this;
  }

  /** Scales the loudest moment to this level. */
  level(peak = 0.8): Float32Array {
    const loudest = this.samples.reduce((max, value) => Math.max(max, Math.abs(value)), 0);
    return this.samples.map(value => (value * peak) / loudest);
  }

  /**
   * Sets the loudness, measured in the loudest tenth of a second, in decibels below the maximum. Peaks that would be
   * too high are rounded off.
   */
  loud(decibels: number): Float32Array {
    const span = RATE / 10;
    let most = 0;
    for (let start = 0; start < this.samples.length; start += span) {
      const power = this.samples.subarray(start, start + span).reduce((sum, value) => sum + value * value, 0);
      most = Math.max(most, power / span);
    }
    const gain = 10 ** (decibels / 20) / Math.sqrt(most);
    return this.samples.map(value => Math.tanh(value * gain));
  }

  private write(at: number, length: number, sample: (time: number, part: number) => number): this {
    const start = Math.round(at * RATE);
    const count = Math.round(length * RATE);
    for (let i = 0; i < count; i++) {
      this.samples[(start + i) % this.samples.length] += sample(i / RATE, i / count);
    }
    return this;
  }

  private random(): number {
    this.seed = (this.seed * 16807) % 2147483647;
    return (this.seed / 2147483647) * 2 - 1;
  }
}

function shape(time: number, part: number, attack: number, decay: number): number {
  const fadeOut = Math.min(1, (1 - part) * 12);
  return Math.min(1, time / attack) * Math.exp(-decay * part) * fadeOut;
}

const STEPS: Record<string, number> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };

/** "c4", "f#3", "bb5" in hertz. */
export function hertz(note: string): number {
  const [, letter, accidental, octave] = note.match(/^([a-g])([#b]?)(\d)$/)!;
  const shift = accidental === '#' ? 1 : accidental === 'b' ? -1 : 0;
  return 440 * 2 ** ((STEPS[letter] + shift - 9) / 12 + Number(octave) - 4);
}

/**
 * Plays a line of music: notes and chords ("c4+e4+g4"), separated by spaces. Each lasts one beat, or the number of
 * beats after a colon; "-" is a rest.
 */
export function playLine(
  line: string,
  beat: number,
  play: (at: number, pitch: number, length: number) => void,
): void {
  let at = 0;
  for (const word of line.split(/[\s|]+/).filter(Boolean)) {
    const [notes, beats = '1'] = word.split(':');
    const length = Number(beats) * beat;
    if (notes !== '-') for (const note of notes.split('+')) play(at, hertz(note), length);
    at += length;
  }
}
