/** Something that happens on the way: a named event, or null where a pass is over. */
export type Moment = string | null;

const NOTHING: readonly Moment[] = [];

/** The position in a running animation. Reports the passes and events on the way, in their order. */
export class Playhead {
  time = 0;
  /** Whether the only pass is over. */
  finished = false;

  constructor(
    readonly duration: number,
    readonly loop: boolean,
    private readonly events: readonly (readonly [time: number, name: string])[] = [],
  ) {}

  advance(dt: number): readonly Moment[] {
    // A paused animation does not end, however short it is.
    if (this.finished || dt <= 0) return NOTHING;
    let moments = NOTHING;
    let to = this.time + dt;
    while (to >= this.duration) {
      moments = [...moments, ...this.namesBetween(this.time, Number.POSITIVE_INFINITY), null];
      if (!this.loop) {
        this.time = this.duration;
        this.finished = true;
        return moments;
      }
      this.time = 0;
      to -= this.duration;
      // An animation without a length makes one pass in each frame.
      if (this.duration <= 0) return moments;
    }
    const names = this.namesBetween(this.time, to);
    this.time = to;
    if (names.length === 0) return moments;
    return moments.length === 0 ? names : [...moments, ...names];
  }

  /** An event counts in the frame that begins at or before it and ends after it. */
  private namesBetween(from: number, to: number): readonly string[] {
    if (this.events.length === 0) return NOTHING as readonly string[];
    return this.events.filter(([time]) => time >= from && time < to).map(([, name]) => name);
  }
}
