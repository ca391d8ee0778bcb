/** `PayData.type`. */
export enum ProductType {
  Diamonds = 1,
  Card = 2,
  /**
   * The type of a product, not its id: `ProductId.FirstRecharge` is 3001.
   */
  FirstRecharge = 3,
}
