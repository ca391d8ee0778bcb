/** What a browser's main thread has done in one go. Microseconds. */
export interface Task {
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
export const CATEGORIES = ['devtools.timeline', 'disabled-by-default-devtools.timeline', 'blink.user_timing'];

/** The frames of a trace: the tasks in which the page was asked for its next picture. */
export function framesOf(trace: Buffer): Task[] {
  const events = eventsOf(trace);
  const asked = events.filter(({ name }) => name === 'FireAnimationFrame');
  const frames: Task[] = [];
  let next = 0;
  for (const task of tasksOf(events, asked[0].tid)) {
    const first = next;
    while (next < asked.length && asked[next].ts < task.end) next++;
    if (next > first) frames.push(task);
  }
  return frames;
}

/** What has passed between two marks of the page: "open X" and "seen X". */
export interface Span extends Task {
  /** What stands behind the marks' first word. */
  name: string;
}

/** What the main thread has done between the marks that begin with two words, one pair after the other. */
export function spansOf(trace: Buffer, from: string, to: string): Span[] {
  const events = eventsOf(trace);
  const starts = events.filter(({ name }) => name.startsWith(`${from} `));
  const ends = events.filter(({ name }) => name.startsWith(`${to} `));
  const tasks = tasksOf(events, starts[0].tid);
  return starts.map(({ name, ts: start }, index) => {
    const end = ends[index].ts;
    const inside = tasks.filter(task => task.end > start && task.start < end);
    const cost = inside.reduce((sum, task) => sum + task.cost, 0);
    return { name: name.slice(from.length + 1), start, end, cost };
  });
}

function eventsOf(trace: Buffer): TraceEvent[] {
  const { traceEvents } = JSON.parse(trace.toString()) as { traceEvents: TraceEvent[] };
  return traceEvents.sort((a, b) => a.ts - b.ts);
}

function tasksOf(events: readonly TraceEvent[], thread: number): Task[] {
  const tasks = events.filter(({ name, tid }) => name === 'RunTask' && tid === thread);
  return tasks.map(({ ts, dur = 0, tdur = 0 }) => ({ start: ts, end: ts + dur, cost: tdur }));
}
