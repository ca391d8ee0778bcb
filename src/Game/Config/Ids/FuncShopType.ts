/** The shops of the features, as the table of their goods numbers them. */
export enum FuncShopType {
  Arena = 1,
  Guild = 2,
  /** Sells shards of the cards that the player owns. The goods have the ids of these cards. */
  Exchange = 3,
}
