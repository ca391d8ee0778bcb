import { readSheet } from '../../tools/tables/readSheet.ts';
import type { Recipes } from '../kit/build.ts';
import { battleGround, landscape } from './draw/country.ts';
import { fitted } from './draw/figure.ts';
import { circle, rect } from './draw/shapes.ts';
import { INK, tones } from './style.ts';
import { type ThemeName, themes } from './themes.ts';

/** Battle grounds, and pictures of the places of battle with whoever rules there. */

interface Place {
  waves: string;
  ground: ThemeName;
}

const places = new Map(
  readSheet<Place>('battle/source/chapters').map(({ waves, ground }) => [waves, ground]),
);
const models = new Map(
  readSheet<{ name: string; model: string }>('battle/source/monsters').map(m => [m.name, m.model]),
);
const rulers = new Map(
  readSheet<{ place: string; boss: string }>('battle/source/waves')
    .filter(({ boss }) => boss)
    .map(({ place, boss }) => [place, models.get(boss.split('*')[0])]),
);

function scene(place: string, ground: ThemeName, width: number, height: number, index: number): string {
  const ruler = rulers.get(place);
  const room = height * 0.74;
  return [
    landscape(themes[ground], width, height, 20 + index),
    ruler
      ? `<ellipse cx="${width / 2}" cy="${height * 0.93}" rx="${height * 0.36}" ry="${height * 0.05}" fill="${INK}" opacity=".3"/>`
      : '',
    ruler ? fitted(ruler, { x: width * 0.2, y: height * 0.95 - room, width: width * 0.6, height: room }) : '',
  ].join('');
}

/** A window into the place, round for lists. */
function view(place: string, ground: ThemeName, index: number): string {
  return [
    `<defs><clipPath id="round">${circle(65, 65, 57, '')}</clipPath></defs>`,
    circle(65, 65, 65, `fill="${INK}"`),
    circle(65, 65, 61, `fill="${tones.gold.base}"`),
    circle(65, 63, 61, `fill="${tones.gold.light}"`),
    circle(65, 65, 57, `fill="${INK}"`),
    `<g clip-path="url(#round)">${scene(place, ground, 130, 130, index)}</g>`,
  ].join('');
}

export default {
  pictures: [
    ...Object.entries(themes).map(([name, theme], i) => ({
      path: `Texture/Battle/${name}`,
      width: 1080,
      height: 2560,
      scale: 0.8,
      svg: battleGround(theme, 1080, 2560, 40 + i),
    })),
    ...[...places].flatMap(([place, ground], i) => [
      {
        path: `Texture/Stage/${place}`,
        width: 560,
        height: 280,
        scale: 1.5,
        svg: scene(place, ground, 560, 280, i),
      },
      { path: `Atlas/Dungeon/${place}`, width: 130, height: 130, svg: view(place, ground, i) },
      {
        path: `Atlas/Joint/${place}`,
        width: 600,
        height: 170,
        scale: 1.5,
        svg: `<defs><clipPath id="card">${rect(0, 0, 600, 170, 20, '')}</clipPath></defs><g clip-path="url(#card)">${scene(place, ground, 600, 170, i)}</g>`,
      },
    ]),
  ],
} satisfies Recipes;
