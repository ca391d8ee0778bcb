/** Runs something whose failure must not end the server for everybody: a message, a second, a farewell. */
export function guarded(run: () => void): void {
  try {
    run();
  } catch (error) {
    console.error(error);
  }
}
