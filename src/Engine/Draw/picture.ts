/**
 * Counts the changes that can be seen. The renderer builds its batches anew only when the count has moved,
 * so a still scene costs nothing.
 */
export const picture = { version: 0 };
