/** The ways in which something of the player's grows. */
export enum UpgradeType {
  ACTIVE = 0,
  LEVEL = 1,
  STAGE = 2,
  STAR = 3,
  INTENSIFY = 4,
  REFINE = 5,
}
