/** How a running action answers when its actor is asked for another one. */
export enum ActionType {
  /** Gives way to everything; asked for again, it starts anew. */
  Normal = 1,
  /** Refuses everything. */
  Block = 2,
  /** Gives way to others, goes on when asked for again. */
  SameBlock = 3,
  /** Refuses everything. */
  Joint = 4,
}
