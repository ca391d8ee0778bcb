/** The kinds of items, as the item table numbers them. */
export enum ItemType {
  Currency = 0,
  Item = 1,
  /** Shards of a card. */
  Card = 2,
  Box = 3,
  /** A piece of equipment. */
  Fabao = 4,
  /** Material for equipment. */
  FabaoItem = 5,
}
