/*
 * Turns each entry of `headers` into one picture, named after its key: a festive background, a
 * large faint icon on the right and the hero on the left.
 */
import type { Recipes } from '../kit/build.ts';
import { festive } from './draw/festive.ts';
import { fitted } from './draw/figure.ts';
import { emblem } from './draw/icon.ts';
import { type Header, headers } from './occasions.ts';
import { tones } from './style.ts';

/** The headers of events and offers: a happy figure, with space for the words, which the kit's `<EventHeader>` adds. */

const WIDTH = 660;
const HEIGHT = 240;

function header({ words, tone: name, hero, icon }: Header): string {
  const tone = tones[name];
  // Derived from the words, so a header looks the same in each build: "Sale" gives 4 * 31 + 83 =
  // 207.
  const seed = words.length * 31 + words.charCodeAt(0);
  return festive({ width: WIDTH, height: HEIGHT, tone, x: 130, y: 150, seed }, [
    `<g opacity=".3">${emblem(icon, tone, { x: WIDTH - 190, y: 46, size: 170, outline: 1 })}</g>`,
    fitted(hero, { x: 16, y: 14, width: 228, height: HEIGHT - 26 }),
  ]);
}

export default {
  pictures: Object.entries(headers).map(([name, look]) => ({
    path: `Texture/Event/${name}`,
    width: WIDTH,
    height: HEIGHT,
    scale: 1.5,
    svg: header(look),
  })),
} satisfies Recipes;
