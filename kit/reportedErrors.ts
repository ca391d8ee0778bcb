/** Errors that the game has reported in this process, and that no test has taken. */
export const errors: unknown[] = [];
