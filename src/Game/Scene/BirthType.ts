/** Which monsters a cell of the board lets in. */
export enum BirthType {
  Normal = 0,
  Ground = 1,
  Flying = 2,
}
