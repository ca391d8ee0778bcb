import type { Node } from '#engine/Scene/Node';

/** What a place of the ladder yields, and where that was asked. */
export interface ArenaOutputInfoVo {
  readonly target: Node;
  /** Per cent that the holder's grade adds. */
  readonly incomePer: number;
  /** Jade an hour. */
  readonly output: number;
}
