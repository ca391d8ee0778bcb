import { readFileSync } from 'node:fs';
import { ChapterType } from '#game/Config/Ids/ChapterType';

/** The number of rows of the largest map for one player. */
const ONE_CITY = 15;

/**
 * The size of the picture beneath a board. It extends so far beyond the cells that it fills the highest window when the
 * player's own city is in the middle.
 */
export function groundSize(rows: number): { width: number; height: number } {
  return { width: 1080, height: rows > ONE_CITY ? 3520 : 2560 };
}

/** The ground of a place. Countries have a separate one for maps with two cities. */
export function groundOf({ type, ground }: { type: ChapterType; ground: string }): string {
  return type === ChapterType.Coop ? `${ground}Coop` : ground;
}

/** The rows of a map as it is drawn. */
export function drawingOf(map: string): string[] {
  const text = readFileSync(new URL(`../maps/${map}.txt`, import.meta.url), 'utf8');
  return text.split(/\r?\n/).filter(line => line && !line.startsWith(';'));
}
