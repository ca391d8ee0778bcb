import type { Borders, Recipes } from '../kit/build.ts';
import { emblem } from './draw/icon.ts';
import { circle, glow, rect } from './draw/shapes.ts';
import { tile } from './draw/tile.ts';
import { rankTone, tones } from './style.ts';

/**
 * The king's equipment: six kinds, each with a drawing for every quality from 1 to 6. "crown3" is the blue crown. The
 * small pictures are for the bag, the large ones for the details of a piece.
 */
const kinds: Record<string, string[]> = {
  crown: ['crown', 'crenel-crown', 'laurel-crown', 'jewel-crown', 'queen-crown', 'imperial-crown'],
  armor: ['leather-armor', 'breastplate', 'chest-armor', 'lamellar', 'abdominal-armor', 'heart-armor'],
  gloves: ['winter-gloves', 'gloves', 'mailed-fist', 'gauntlet', 'brass-knuckles', 'plate-claw'],
  boots: ['boots', 'leather-boot', 'metal-boot', 'steeltoe-boots', 'walking-boot', 'wingfoot'],
  ring: ['ring', 'globe-ring', 'diamond-ring', 'big-diamond-ring', 'fire-ring', 'frozen-ring'],
  cape: ['cloak', 'cape', 'cape-armor', 'wing-cloak', 'feathered-wing', 'angel-wings'],
};

export default {
  pictures: [
    ...Object.entries(kinds).flatMap(([kind, icons]) =>
      icons.flatMap((icon, i) => {
        const name = `${kind}${i + 1}`;
        const tone = rankTone(i + 1);
        return [
          {
            path: `Atlas/Item/${name}`,
            width: 84,
            height: 84,
            svg: emblem(icon, tone, { x: 2, y: 2, size: 80 }),
          },
          {
            path: `Texture/Equip/${name}`,
            width: 220,
            height: 220,
            scale: 1.5,
            svg: `<defs>${glow('light', [
              [0, tone.shine, 0.9],
              [1, tone.light, 0],
            ])}</defs>${circle(110, 110, 110, 'fill="url(#light)"')}${emblem(icon, tone, { x: 22, y: 22, size: 176, outline: 7 })}`,
          },
        ];
      }),
    ),
    ...[1, 2, 3, 4, 5, 6].map(rank => ({
      path: `Atlas/FaBao/quality${rank}`,
      width: 140,
      height: 170,
      svg: tile(rankTone(rank), 140, 170),
      borders: [28, 28, 28, 28] as Borders,
    })),
    {
      // An empty cell of the bag with the gap around it, which is repeated as a tile.
      path: 'Texture/Equip/place',
      width: 128,
      height: 128,
      svg: rect(5, 5, 118, 118, 18, 'fill="#a9c5e8"') + rect(7, 9, 114, 112, 16, 'fill="#c6daf3"'),
    },
    {
      path: 'Atlas/FaBao/flag0',
      width: 26,
      height: 26,
      svg: emblem('plain-circle', tones.stone, { x: 3, y: 3, size: 20, outline: 2.5 }),
    },
    {
      path: 'Atlas/FaBao/icon_filter_all',
      width: 64,
      height: 64,
      svg: emblem('funnel', tones.gold, { x: 2, y: 2, size: 60 }),
    },
  ],
} satisfies Recipes;
