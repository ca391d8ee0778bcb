const DAY = 24 * 60 * 60 * 1000;

/** The server's time. It runs with the machine's and can be moved, to see midnight and the end of a week. */
export class Clock {
  private offset = 0;

  now(): number {
    return Date.now() + this.offset;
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

  /** The first moment of the day after the given time. */
  midnight(time = this.now()): number {
    const date = new Date(time);
    return new Date(date.getFullYear(), date.getMonth(), date.getDate() + 1).getTime();
  }
}
