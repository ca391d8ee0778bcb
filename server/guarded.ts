/** Runs something whose failure must not stop the server: handling a message, a tick, or the end of a connection. */
export function guarded(run: () => void): void {
  try {
    run();
  } catch (error) {
    console.error(error);
  }
}
