import { ProductId } from '#game/Config/Ids/ProductId';
/** How somebody lives with the game. */
export interface Habits {
  /** What he buys for money, by day: ids of the table `pay`. */
  readonly payments?: Readonly<Record<number, readonly number[]>>;
  /** He spends whatever he has on whatever he sees. */
  readonly isWasteful?: boolean;
  /** He takes no gift and enters no shop. */
  readonly onlyFights?: boolean;
}

export const PLAYERS: Readonly<Record<string, Habits>> = {
  free: {},
  paying: { payments: { 1: [ProductId.FirstRecharge, ProductId.MonthCard] } },
  wasteful: { isWasteful: true },
  fighting: { onlyFights: true },
};
