/** What a row of the table "battle" puts on the board. Further numbers are what stands on the map from the beginning. */
export enum PieceType {
  Land = 0,
  Fighter = 1,
  Sunflower = 2,
}
