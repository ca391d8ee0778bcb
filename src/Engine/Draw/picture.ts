/** Counts the changes that can be seen, so that the renderer does no more than they ask for. */
export const picture = {
  /** Counts the changes of what is drawn. */
  version: 0,
  /** Counts the times that something was drawn. */
  frame: 0,
  /** The frame in which something last changed its place, size on the screen or opacity, and nothing else. */
  movedIn: 0,
};
