/** Spans, in milliseconds. */
export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** The server's time. It follows that of the machine, and can be moved to test midnight and the end of a week. */
export class Clock {
  /** The source of the time, which tests replace. */
  source: () => number = Date.now;
  private offset = 0;

  now(): number {
    return this.source() + this.offset;
  }

  /** Moves the time on, or back, by milliseconds. */
  move(by: number): void {
    this.offset += by;
  }

  /** The number of the calendar day, in the machine's time zone. */
  day(time = this.now()): number {
    const date = new Date(time);
    return Math.round(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY);
  }

  /** The number of the calendar week that a day lies in. Weeks begin on Monday. */
  private week(day = this.day()): number {
    return Math.floor((day + 3) / 7);
  }

  /** Whether a week has begun since a day. */
  isNewWeek(since: number): boolean {
    return this.week() !== this.week(since);
  }

  /** The start of the day after the given time, or of a later one. */
  midnight(time = this.now(), days = 1): number {
    const date = new Date(time);
    return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days).getTime();
  }

  /** The start of the next week. */
  weekEnd(): number {
    return this.midnight(this.now(), 7 - ((this.day() + 3) % 7));
  }
}
