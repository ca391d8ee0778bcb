/** Steps seldom add up to a time exactly; less than this is nothing. */
const ROUNDING = 1e-3;

/** Whether a time that is counted down has run out. */
export function isOver(secondsLeft: number): boolean {
  return secondsLeft < ROUNDING;
}
