export interface CallFrame {
  functionName: string;
  url: string;
  lineNumber: number;
  columnNumber: number;
}

/** The result of a profiler, in Node or in a browser. */
export interface Profile {
  nodes: readonly { id: number; callFrame: CallFrame }[];
  /** The current node in each sample, and the microseconds since the previous sample. */
  samples?: readonly number[];
  timeDeltas?: readonly number[];
  /** Microseconds. */
  startTime: number;
}

interface Span {
  start: number;
  end: number;
}

const ALWAYS: Span = { start: 0, end: Number.POSITIVE_INFINITY };

/** The most expensive functions, each without the functions that it calls, as lines to print. */
export function costliest(
  { nodes, samples = [], timeDeltas = [], startTime }: Profile,
  fileOf: (frame: CallFrame) => string | undefined,
  count: number,
  /** The spans of time to which it is limited. */
  spans: readonly Span[] = [ALWAYS],
): string[] {
  const frames = new Map(nodes.map(({ id, callFrame }) => [id, callFrame]));
  const costs = new Map<string, number>();
  let total = 0;
  let time = startTime;
  for (const [index, id] of samples.entries()) {
    time += timeDeltas[index];
    const frame = frames.get(id)!;
    if (!spans.some(({ start, end }) => time >= start && time < end)) continue;
    const name = `${frame.functionName || 'a function'} of ${fileOf(frame) || 'the machine'}`;
    costs.set(name, (costs.get(name) ?? 0) + 1);
    total++;
  }
  const most = [...costs].sort((a, b) => b[1] - a[1]).slice(0, count);
  return most.map(([name, hits]) => `${((100 * hits) / total).toFixed(0).padStart(2)} % ${name}`);
}
