/*
 * Draws the guild pictures under Atlas/Gang: the flags, two backgrounds for ranking rows and three
 * contribution icons. The table of flags is the source for the first group, where each entry gives
 * its colours and icon to flag(), and its position in the table picks the pattern. The other
 * pictures come straight from rankRow() and emblem().
 */
import type { Borders, Recipes } from '../kit/build.ts';
import { rankRow } from './Arena.ts';
import { emblem } from './draw/icon.ts';
import { gradient, outlined, path, rect } from './draw/shapes.ts';
import { INK, type ToneName, tones } from './style.ts';

/** The flags of guilds: colour of the cloth, pattern and icon. */
const flags: Record<string, [cloth: ToneName, pattern: ToneName, sign: string]> = {
  flag1: ['blue', 'gold', 'lion'],
  flag2: ['red', 'parchment', 'dragon-head'],
  flag3: ['green', 'gold', 'oak'],
  flag4: ['purple', 'teal', 'owl'],
  flag5: ['orange', 'red', 'bear-head'],
  flag6: ['teal', 'parchment', 'sea-dragon'],
  flag7: ['night', 'purple', 'wolf-head'],
  flag8: ['gold', 'red', 'imperial-crown'],
  flag9: ['pink', 'parchment', 'rabbit-head'],
  flag10: ['stone', 'blue', 'guarded-tower'],
  flag11: ['wood', 'gold', 'beer-stein'],
  flag12: ['red', 'gold', 'crossed-swords'],
};

/**
 * Draws one flag of 120 by 144. The index only picks the pattern, so a new entry in the middle of
 * the table changes the patterns of the flags after it.
 */
function flag(cloth: ToneName, pattern: ToneName, sign: string, index: number): string {
  const tone = tones[cloth];
  const other = tones[pattern];
  const shape = 'M14 18 L106 18 L106 112 L60 138 L14 112 Z';
  // The patterns are used in turn: flag5 has index 4, and 4 % 4 = 0 gives it the same stripe as
  // flag1. No clip path is applied, so the points of a pattern have to stay within the cloth's
  // shape.
  const patterns = [
    'M44 18 L76 18 L76 129 L60 138 L44 129 Z',
    'M14 52 L60 78 L106 52 L106 84 L60 110 L14 84 Z',
    'M60 18 L106 18 L106 112 L60 138 Z',
    'M14 18 L44 18 L106 84 L106 112 L96 118 L14 46 Z',
  ];
  // The order is the order of painting. The shading of the folds lies on both cloth and pattern,
  // the wooden bar then covers the upper edge of the cloth, and the icon comes last so that no
  // shading darkens it.
  return [
    `<defs>${gradient(
      'fold',
      [
        [0, '#ffffff', 0.28],
        [0.3, '#ffffff', 0],
        [0.7, '#000000', 0],
        [1, '#000000', 0.22],
      ],
      [0, 0, 1, 0],
    )}</defs>`,
    outlined(shape, tone.base, 7),
    path(patterns[index % patterns.length], `fill="${other.base}"`),
    path(shape, 'fill="url(#fold)"'),
    path('M19 23 L101 23', `stroke="${tone.shine}" stroke-width="3" opacity=".8"`),
    rect(4, 6, 112, 16, 8, `fill="${tones.wood.base}" stroke="${INK}" stroke-width="5"`),
    rect(10, 10, 100, 4, 2, `fill="${tones.wood.shine}"`),
    emblem(sign, tones.parchment, { x: 24, y: 32, size: 72, outline: 5 }),
  ].join('');
}

const borders: Borders = [24, 24, 24, 24];

/**
 * Spreading a look fills the first three parameters of flag(), so the tuple and the parameters
 * must keep the same order. The three contributions are matched by position: name, icon and tone
 * at the same index belong together.
 */
export default {
  pictures: [
    ...Object.entries(flags).map(([name, look], i) => ({
      path: `Atlas/Gang/${name}`,
      width: 120,
      height: 144,
      svg: flag(...look, i),
    })),
    { path: 'Atlas/Gang/rank_bg1', width: 96, height: 96, svg: rankRow(tones.parchment), borders },
    { path: 'Atlas/Gang/rank_bg2', width: 96, height: 96, svg: rankRow(tones.green), borders },
    // The contributions of members, named after the items.
    ...(['guildWood', 'guildStone', 'guildCoin'] as const).map((name, i) => ({
      path: `Atlas/Gang/${name}`,
      width: 120,
      height: 120,
      svg: emblem(['wood-pile', 'stone-pile', 'wax-seal'][i], [tones.wood, tones.stone, tones.red][i], {
        x: 4,
        y: 4,
        size: 112,
      }),
    })),
  ],
} satisfies Recipes;
