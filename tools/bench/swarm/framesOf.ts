/** What a browser's main thread has done for one picture. Microseconds. */
export interface Frame {
  start: number;
  end: number;
  /** Time on a processor, without that in which others had it. */
  cost: number;
}

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  dur?: number;
  /** As `dur`, but on a processor. */
  tdur?: number;
}

/** What the browser's trace must tell of. */
export const CATEGORIES = ['devtools.timeline', 'disabled-by-default-devtools.timeline'];

/** The frames of a trace: the tasks in which the page was asked for its next picture. */
export function framesOf(trace: Buffer): Frame[] {
  const events: TraceEvent[] = JSON.parse(trace.toString()).traceEvents;
  const asked = events.filter(({ name }) => name === 'FireAnimationFrame').sort((a, b) => a.ts - b.ts);
  const tasks = events.filter(({ name, tid }) => name === 'RunTask' && tid === asked[0].tid);
  tasks.sort((a, b) => a.ts - b.ts);
  const frames: Frame[] = [];
  let next = 0;
  for (const { ts: start, dur = 0, tdur: cost = 0 } of tasks) {
    const end = start + dur;
    const first = next;
    while (next < asked.length && asked[next].ts < end) next++;
    if (next > first) frames.push({ start, end, cost });
  }
  return frames;
}
