import type { ChapterType } from '#game/Config/Ids/ChapterType';
import { readSheet } from '../../tools/tables/readSheet.ts';
import type { Recipes } from '../kit/build.ts';
import { drawingOf, groundOf, groundSize } from '../Tables/generate/battleGrounds.ts';
import { type BattleGround, battleGround, type City, landscape, WALL, type Wall } from './draw/country.ts';
import { fitted } from './draw/figure.ts';
import { circle, rect } from './draw/shapes.ts';
import { INK, tones } from './style.ts';
import { type ThemeName, themes } from './themes.ts';

/** The grounds of battles, and pictures of each place with its ruler. */

const CELL = 75;
const COOP: ChapterType.Coop = 2;
const PANORAMA = { width: 632, height: 210 };

interface Place {
  type: ChapterType;
  map: string;
  waves: string;
  ground: ThemeName;
}

const chapters = readSheet<Place>('battle/source/chapters');
const places = new Map(chapters.map(({ waves, ground }) => [waves, ground]));
/** Maps with the same ground have their cities in the same place. */
const grounds = new Map(chapters.map(place => [groundOf(place), place.ground]));

/** The position of the board on its ground, and of the cities on the board: the rows in which players can build. */
function layoutOf(ground: string): BattleGround {
  const maps = chapters.filter(place => groundOf(place) === ground).map(({ map }) => drawingOf(map));
  const [rows] = maps;
  const { width, height } = groundSize(rows.length);
  const columns = rows[0].length;
  const board = {
    x: (width - columns * CELL) / 2,
    y: (height - rows.length * CELL) / 2,
    width: columns * CELL,
    height: rows.length * CELL,
  };
  const cities: City[] = [];
  for (const [index, row] of rows.entries()) {
    if (!/[-oxwK]/.test(row)) continue;
    const y = board.y + index * CELL;
    const city = cities.at(-1);
    if (city && city.y + city.height === y) city.height += CELL;
    else cities.push({ x: board.x + CELL, y, width: (columns - 2) * CELL, height: CELL });
  }
  const walls = cities.flatMap(({ y, height }) => [
    ...wallsAlong(y - WALL / 2, maps, board, (y - board.y) / CELL - 1),
    ...wallsAlong(y + height + WALL / 2, maps, board, (y + height - board.y) / CELL),
  ]);
  return { width, height, board, cities, walls };
}

/** A city has walls where the row outside is closed on all maps of its ground. Elsewhere, monsters can enter. */
function wallsAlong(y: number, maps: readonly string[][], board: City, outside: number): Wall[] {
  const walls: Wall[] = [];
  for (let left = board.x + CELL; left < board.x + board.width - CELL; left += CELL) {
    const column = (left - board.x) / CELL;
    if (!maps.every(rows => /[#*]/.test(rows[outside]?.[column] ?? ''))) continue;
    const wall = walls.at(-1);
    if (wall?.right === left) wall.right += CELL;
    else walls.push({ y, left, right: left + CELL });
  }
  return walls;
}

const models = new Map(
  readSheet<{ name: string; model: string }>('battle/source/monsters').map(m => [m.name, m.model]),
);
const rulers = new Map(
  readSheet<{ place: string; boss: string }>('battle/source/waves')
    .filter(({ boss }) => boss)
    .map(({ place, boss }) => [place, models.get(boss.split('*')[0])]),
);

/** A landscape. It includes the ruler, unless the game shows him there as an animated figure. */
function scene(ground: ThemeName, width: number, height: number, index: number, ruler?: string): string {
  const room = height * 0.74;
  return [
    landscape(themes[ground], width, height, 20 + index),
    ruler
      ? `<ellipse cx="${width / 2}" cy="${height * 0.93}" rx="${height * 0.36}" ry="${height * 0.05}" fill="${INK}" opacity=".3"/>`
      : '',
    ruler ? fitted(ruler, { x: width * 0.2, y: height * 0.95 - room, width: width * 0.6, height: room }) : '',
  ].join('');
}

/** A round picture of the place, for lists. */
function view(place: string, ground: ThemeName, index: number): string {
  return [
    `<defs><clipPath id="round">${circle(65, 65, 57, '')}</clipPath></defs>`,
    circle(65, 65, 65, `fill="${INK}"`),
    circle(65, 65, 61, `fill="${tones.gold.base}"`),
    circle(65, 63, 61, `fill="${tones.gold.light}"`),
    circle(65, 65, 57, `fill="${INK}"`),
    `<g clip-path="url(#round)">${scene(ground, 130, 130, index, rulers.get(place))}</g>`,
  ].join('');
}

/** The landscape for co-op. The game shows its ruler as an animated figure. */
function panorama(ground: ThemeName, index: number): string {
  const { width, height } = PANORAMA;
  return [
    `<defs><clipPath id="card">${rect(2, 2, width - 4, height - 4, 18, '')}</clipPath></defs>`,
    `<g clip-path="url(#card)">${scene(ground, width, height, 30 + index)}</g>`,
    rect(2, 2, width - 4, height - 4, 18, `fill="none" stroke="${INK}" stroke-width="4"`),
  ].join('');
}

export default {
  pictures: [
    ...[...grounds].map(([name, ground], i) => {
      const layout = layoutOf(name);
      return {
        path: `Texture/Battle/${name}`,
        width: layout.width,
        height: layout.height,
        scale: 0.8,
        svg: battleGround(themes[ground], layout, 40 + i),
      };
    }),
    ...[...places].flatMap(([place, ground], i) => [
      {
        path: `Texture/Stage/${place}`,
        width: 560,
        height: 280,
        scale: 1.5,
        svg: scene(ground, 560, 280, i, rulers.get(place)),
      },
      { path: `Atlas/Dungeon/${place}`, width: 130, height: 130, svg: view(place, ground, i) },
    ]),
    ...chapters
      .filter(({ type }) => type === COOP)
      .map(({ waves, ground }, i) => ({
        path: `Atlas/Joint/${waves}`,
        ...PANORAMA,
        scale: 1.5,
        svg: panorama(ground, i),
      })),
  ],
} satisfies Recipes;
