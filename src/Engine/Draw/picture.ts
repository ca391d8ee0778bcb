import type { TexturePage } from './SpriteFrame';

/** The changes that can be seen, so that the renderer does no more than they ask for. */
export const picture = {
  /** Counts the changes of what is drawn. */
  version: 0,
  /** Whether something was only moved, turned, scaled or faded since it was last drawn. */
  hasMoved: false,
  /** Which places that holds for: 1 for each `place` of a node. */
  movedPlaces: new Uint8Array(1024),
  /** Groups of pages that may be shown without warning: the renderer keeps them ready. */
  held: new Set<Iterable<TexturePage>>(),
};
