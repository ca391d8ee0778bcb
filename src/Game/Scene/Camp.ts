/** The sides of a battle. */
export enum Camp {
  /** The player's, and a partner's. */
  Own = 1,
  /** The monsters', and a rival's. */
  Enemy = 2,
}
