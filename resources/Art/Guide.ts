import type { Recipes } from '../kit/build.ts';
import { fitted } from './draw/figure.ts';
import { path } from './draw/shapes.ts';
import { INK } from './style.ts';

/** Points from a speech bubble to what it describes. Its upper edge covers the outline of the bubble. */
function tail(): string {
  return [
    path('M2 6 L20 30 L38 6', `fill="#fff2d4" stroke="${INK}" stroke-width="4" stroke-linejoin="round"`),
    path('M4 0 H36 V8 H4 Z', 'fill="#fff2d4"'),
  ].join('');
}

export default {
  pictures: [
    {
      path: 'Atlas/Guide/herald',
      width: 110,
      height: 108,
      svg: fitted('Bard', { x: 0, y: 4, width: 110, height: 104, share: 0.72 }),
    },
    { path: 'Atlas/Guide/tail', width: 40, height: 34, svg: tail() },
  ],
} satisfies Recipes;
