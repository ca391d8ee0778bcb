/** How a running action responds when its actor is asked to start another one. */
export enum ActionType {
  /** Gives way to any action; restarts when requested again. */
  Normal = 1,
  /** Refuses everything. */
  Block = 2,
  /** Gives way to other actions; goes on when requested again. */
  SameBlock = 3,
  /** Refuses everything. */
  Joint = 4,
}
