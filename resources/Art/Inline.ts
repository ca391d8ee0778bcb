import type { Recipes } from '../kit/build.ts';
import { emblem } from './draw/icon.ts';
import { type ToneName, tones } from './style.ts';

/** Pictures in the middle of a text, by the names that texts give them. */
const pictures: Record<string, [icon: string, tone: ToneName]> = {
  diamond: ['cut-diamond', 'blue'],
  gold: ['two-coins', 'gold'],
  recruit1: ['scroll-unfurled', 'blue'],
  recruit2: ['scroll-unfurled', 'gold'],
  bossbox: ['mimic-chest', 'orange'],
  flag1: ['flat-star', 'gold'],
};

export default {
  pictures: Object.entries(pictures).map(([name, [icon, tone]]) => ({
    path: `Atlas/Inline/${name}`,
    width: 34,
    height: 34,
    svg: emblem(icon, tones[tone], { size: 34, outline: 2.5 }),
  })),
} satisfies Recipes;
