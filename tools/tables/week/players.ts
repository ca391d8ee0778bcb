import { ProductId } from '#game/Config/Ids/ProductId';
/** The way in which somebody plays. */
export interface Habits {
  /** Purchases for money by day: ids of the table `pay`. */
  readonly payments?: Readonly<Record<number, readonly number[]>>;
  /** Spends everything on whatever there is. */
  readonly isWasteful?: boolean;
  /** Takes no gifts and enters no shops. */
  readonly onlyFights?: boolean;
}

export const PLAYERS: Readonly<Record<string, Habits>> = {
  free: {},
  paying: { payments: { 1: [ProductId.FirstRecharge, ProductId.MonthCard] } },
  wasteful: { isWasteful: true },
  fighting: { onlyFights: true },
};
