/** What a cell of the board is. */
export enum LandType {
  /** Within the walls, where towers are built. */
  City = 1,
  Field = 2,
  /** The last ground before the city. */
  Moat = 3,
  /** Where monsters appear. */
  Birth = 4,
}
