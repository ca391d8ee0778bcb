type ErrorHook = (error: unknown) => void;

/** Throws outside the running code, where the window's uncaught-error event hears it. */
const throwLater: ErrorHook = error => {
  queueMicrotask(() => {
    throw error;
  });
};

let hook: ErrorHook = throwLater;

/** Reports an error that must not stop its surroundings. */
export function reportError(error: unknown): void {
  hook(error);
}

/** Runs something whose errors are reported and stop nothing else. */
export function runSafely(run: () => void): void {
  try {
    run();
  } catch (error) {
    reportError(error);
  }
}

/** Sends reported errors elsewhere; without an argument they go back to the uncaught-error event. */
export function setErrorHook(next: ErrorHook = throwLater): void {
  hook = next;
}
