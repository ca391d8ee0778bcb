/** The shops of the features, as the table of their goods numbers them. */
export enum FuncShopType {
  Arena = 1,
  Guild = 2,
  /** Sells shards of the cards that the player owns; they have their cards' ids. */
  Exchange = 3,
}
