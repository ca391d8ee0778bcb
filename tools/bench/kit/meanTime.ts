const WARM_UP = 100;
const TIME = 1000;

/**
 * The average duration of a task in milliseconds. Short tasks run in batches, so that reading the clock does not
 * matter.
 */
export function meanTime(task: () => void, batch = 1): number {
  repeat(task, batch, WARM_UP);
  return repeat(task, batch, TIME);
}

function repeat(task: () => void, batch: number, least: number): number {
  const start = performance.now();
  let count = 0;
  let time = 0;
  while (time < least) {
    for (let round = 0; round < batch; round++) task();
    count += batch;
    time = performance.now() - start;
  }
  return time / count;
}
