/** Frame times rarely add up exactly; less than this counts as nothing. */
const ROUNDING = 1e-3;

/** Whether a countdown has run out. */
export function isOver(secondsLeft: number): boolean {
  return secondsLeft < ROUNDING;
}
