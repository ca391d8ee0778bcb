/** The kinds of cards, as the card table numbers them. Others are the sunflower and its like. */
export enum CardType {
  /** Stands in the roster: it can be owned, grown and deployed. */
  Roster = 2,
}
