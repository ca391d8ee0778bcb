/** The kinds of cards, as the card table numbers them. Other numbers are used for sunflowers and similar pieces. */
export enum CardType {
  /** Part of the roster: it can be owned, upgraded and deployed. */
  Roster = 2,
}
