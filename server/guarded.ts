/** Runs something whose failure must not stop the server: handling a message, a tick, or the end of a connection. */
export function guarded(run: () => void): void {
  try {
    run();
  } catch (error) {
    console.error(error);
  }
}

/** Runs all steps, whatever becomes of those before, and throws their errors at the end. */
export function runAll(steps: readonly (() => void)[]): void {
  const errors: unknown[] = [];
  for (const step of steps) {
    try {
      step();
    } catch (error) {
      errors.push(error);
    }
  }
  if (errors.length > 0) throw new AggregateError(errors, `${errors.length} steps have failed`);
}
