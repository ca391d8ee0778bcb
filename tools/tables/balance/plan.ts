/** The weapons and star charts that a player raises. */
export const WEAPONS = [1, 6];
export const CHARTS = [1, 2];

/**
 * From this chapter on, players need the growth of half a chapter more, so that the story lasts longer.
 */
const SLOW_FROM = 7;

/** The growth of an active player who does not pay, at the time of winning a chapter. */
export function growthAt(reached: number) {
  const chapter = reached < SLOW_FROM ? reached : reached + 0.5;
  return {
    card: 1 + Math.round(1.4 * (chapter - 1)),
    king: Math.round(1 + 5 * (chapter - 1)),
    /** Levels of two weapons and two star charts, of the skin, and of each slot for equipment. */
    treasure: Math.max(Math.round(3.2 * (chapter - 3)), 0),
    skin: Math.max(Math.round(0.7 * (chapter - 2)), 0),
    slot: Math.round(Math.max(3 * (chapter - 3), 0)),
  };
}

/** The line-up: the three of the tutorial first, better ones as they come. */
export function heroesAt(chapter: number): number[] {
  if (chapter <= 2) return [102, 105, 108];
  if (chapter <= 4) return [102, 105, 108, 107];
  if (chapter <= 6) return [102, 105, 108, 107, 115];
  if (chapter <= 9) return [118, 105, 108, 110, 115, 112];
  return [118, 126, 108, 110, 115, 124];
}
