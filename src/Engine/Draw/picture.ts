/**
 * Counts the changes that can be seen, so that a still scene costs the renderer nothing, and one in which
 * things only move little.
 */
export const picture = {
  /** Changes of what is drawn. */
  version: 0,
  /** Changes of where, how large and how opaque something is drawn. */
  moves: 0,
};
