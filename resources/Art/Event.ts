import type { Recipes } from '../kit/build.ts';
import { festive } from './draw/festive.ts';
import { fitted } from './draw/figure.ts';
import { emblem } from './draw/icon.ts';
import { type Header, headers } from './occasions.ts';
import { tones } from './style.ts';

/** Headers of events and offers: somebody who is happy about it, and room for what it is. The kit's `<EventHeader>` says that. */

const WIDTH = 660;
const HEIGHT = 240;

function header({ words, tone: name, hero, icon }: Header): string {
  const tone = tones[name];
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
