type ErrorHook = (error: unknown) => void;

/** Throws outside the running code, where the window's uncaught-error event hears it. */
const throwLater: ErrorHook = error => {
  queueMicrotask(() => {
    throw error;
  });
};

let hook: ErrorHook = throwLater;

/**
 * Reports an error that must not stop its surroundings: one failing listener, timer or answer leaves the
 * others running.
 */
export function reportError(error: unknown): void {
  hook(error);
}

/** Sends reported errors elsewhere; without an argument they go back to the uncaught-error event. */
export function setErrorHook(next: ErrorHook = throwLater): void {
  hook = next;
}
