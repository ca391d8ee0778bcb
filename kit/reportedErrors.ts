/** What the game has reported in this process and no test has taken. */
export const errors: unknown[] = [];
