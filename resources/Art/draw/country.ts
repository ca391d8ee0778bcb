/*
 * Turns a theme into scenery as SVG text, either from the side with a horizon or from above around
 * a board. Both views join their parts from back to front, so the order in the lists decides what
 * covers what. Colours and plant names come from the theme, and positions from a generator that
 * depends on the seed. In the view from above, the ground and the plants share one generator, so
 * an extra draw in an early part moves everything drawn after it.
 */
import { INK, tones } from '../style.ts';
import type { Growth, Theme } from '../themes.ts';
import { emblem } from './icon.ts';
import { bush, castle, chance, cloud, fir, hills, mountains, oak, rock } from './nature.ts';
import { circle, glow, gradient, path, rect } from './shapes.ts';

/**
 * `satisfies` makes the compiler reject a `Growth` without a drawing. The functions take the same
 * arguments, so a name from the theme can pick one at random.
 */
const plants = { oak, fir, bush, rock } satisfies Record<Growth, unknown>;

/** A theme's landscape, seen from the ground. */
export function landscape(theme: Theme, width: number, height: number, seed: number): string {
  const next = chance(seed);
  const horizon = height * 0.62;
  // Distances below are meant for a height of 320 and grow with the picture: a height of 640
  // doubles them.
  const size = height / 320;
  const [top, middle, low] = theme.sky;
  // Plants near the sides come first, so those closer to the middle overlap them. The middle stays
  // open: with a width of 720, nothing stands from 216 to 504. `count` is therefore the number of
  // attempts, not of plants.
  const growing = (y: number, scale: number, count: number) =>
    Array.from({ length: count }, () => next() * width)
      .sort((a, b) => Math.abs(b - width / 2) - Math.abs(a - width / 2))
      .filter(x => Math.abs(x - width / 2) > width * 0.2)
      .map(x =>
        plants[theme.growth[Math.floor(next() * theme.growth.length)]](
          x,
          y + next() * 12 * size,
          scale,
          theme.leaves,
        ),
      );
  // The mountains and both rows of hills get seeds of their own, or their outlines would follow
  // the same random numbers. Distant plants come before the near hills, which may cover their
  // feet.
  return [
    `<defs>${gradient('sky', [
      [0, top],
      [0.4, middle],
      [0.7, low],
    ])}${glow('sun', [
      [0, theme.sun],
      [0.3, theme.sun, 0.8],
      [1, theme.sun, 0],
    ])}${gradient('near', [
      [0, theme.land[1]],
      [1, theme.land[2]],
    ])}</defs>`,
    rect(0, 0, width, height, 0, 'fill="url(#sky)"'),
    circle(width * 0.5, height * 0.4, height * 0.55, 'fill="url(#sun)"'),
    cloud(width * 0.16, height * 0.22, 0.6 * size, low),
    cloud(width * 0.84, height * 0.3, 0.75 * size, low),
    mountains(width, horizon - 90 * size, 50 * size, horizon + 30, seed + 1, ...theme.mountains),
    path(
      hills(width, horizon - 16 * size, 24 * size, height, seed + 2, width / 4),
      `fill="${theme.land[0]}"`,
    ),
    ...growing(horizon + 22 * size, 0.34 * size, 12),
    path(hills(width, horizon + 28 * size, 16 * size, height, seed + 3, width / 3), 'fill="url(#near)"'),
    ...growing(horizon + 74 * size, 0.62 * size, 9),
  ].join('');
}

/** A part of a battle ground on which players build, measured from the picture's upper left corner. */
export interface City {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A stretch of wall on the upper or lower edge of a city. */
export interface Wall {
  /**
   * The middle line of the wall, with half of `WALL` above and half below. A gate tower is centred
   * on each end.
   */
  y: number;
  left: number;
  right: number;
}

export interface BattleGround {
  width: number;
  height: number;
  /** The position of the board, where nothing grows. */
  board: City;
  cities: readonly City[];
  walls: readonly Wall[];
}

/** The country from above, around a board: a clearing with the players' cities. */
export function battleGround(
  theme: Theme,
  { width, height, board, cities, walls }: BattleGround,
  seed: number,
): string {
  const next = chance(seed);
  const [body, patch, mark] = theme.ground;
  // The ellipses are half as high as wide, so the ground seems to be seen at a slant.
  const patches = Array.from({ length: 90 }, () => {
    const [x, y, r] = [next() * width, next() * height, 40 + next() * 90];
    return `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 0.5}" fill="${patch}" opacity=".55"/>`;
  });
  // Three blades in one path. A curve reaches only half the height of its control point, so the
  // middle blade is 7.5 high at size 1.
  const tufts = Array.from({ length: 240 }, () => {
    const [x, y, s] = [next() * width, next() * height, 0.7 + next() * 0.6];
    return path(
      `M${x - 9 * s} ${y} Q${x - 7 * s} ${y - 9 * s} ${x - 5 * s} ${y} Q${x} ${y - 15 * s} ${x + 2 * s} ${y} Q${x + 6 * s} ${y - 10 * s} ${x + 8 * s} ${y}`,
      `fill="${mark}" opacity=".8"`,
    );
  });
  const specks = Array.from({ length: 150 }, () =>
    circle(
      next() * width,
      next() * height,
      2.5 + next() * 2.5,
      `fill="${theme.specks[Math.floor(next() * theme.specks.length)]}" opacity=".85"`,
    ),
  );
  // Floors, walls and corner towers are separate passes over the cities, so that no floor covers a
  // neighbour's wall or tower. The first landmark stands to the left of the castle and later ones
  // to the right.
  return [
    rect(0, 0, width, height, 0, `fill="${body}"`),
    ...patches,
    ...tufts,
    ...specks,
    ...cities.map(city => cityGround(theme, city)),
    ...walls.map(wall => cityWall(theme, wall)),
    ...cities.map(city => cityTowers(theme, city)),
    castle(width / 2, board.y + board.height + CASTLE, 0.6),
    ...theme.landmarks.map((landmark, at) =>
      standing(landmark, width / 2 + (at ? 1 : -1) * 295, board.y + board.height + CASTLE - 10),
    ),
    // The surroundings are darker than the fighters.
    `<g opacity=".82">${growth(theme, { width, height, board }, next).join('')}</g>`,
  ].join('');
}

/** The distance of the king's castle from the lower edge of the board. */
const CASTLE = 240;

/** Trees and rocks in rows around the board, with the nearest on top. */
function growth(
  theme: Theme,
  { width, height, board }: Pick<BattleGround, 'width' | 'height' | 'board'>,
  next: () => number,
): string[] {
  const right = board.x + board.width;
  const bottom = board.y + board.height;
  // A place is free as soon as it is beyond one side of the board. The last test keeps room for
  // the castle and landmarks: below the board, a place 100 from the middle must be more than 390
  // down, but one 500 away only 260.
  const isFree = (x: number, y: number) =>
    x < board.x - 30 ||
    x > right + 30 ||
    y < board.y - 12 ||
    y > bottom + CASTLE + (Math.abs(x - width / 2) < 400 ? 150 : 20);
  const places: { x: number; y: number }[] = [];
  // Rows continue below the picture because plants grow upwards from their origin, so crowns
  // rooted there still fill the lower edge.
  for (let y = 40; y < height + 120; y += 66) {
    for (let x = next() * 60 - 30; x < width + 40; x += 84 + next() * 50) {
      // A shift of up to 20 either way is less than half the row distance of 66, so rows never
      // change places.
      const place = { x, y: y + (next() - 0.5) * 40 };
      if (isFree(place.x, place.y)) places.push(place);
    }
  }
  return places
    .sort((a, b) => a.y - b.y)
    .map(({ x, y }) => {
      // Drawn after sorting, so a change to the sort order also changes which plant gets which
      // size and kind.
      const size = 0.72 + next() * 0.45;
      const kind = theme.growth[Math.floor(next() * theme.growth.length)];
      const shadow = `<ellipse cx="${x}" cy="${y}" rx="${58 * size}" ry="${15 * size}" fill="${theme.ground[2]}"/>`;
      return shadow + plants[kind](x, y, size, theme.leaves);
    });
}

/**
 * `x` and `y` are the middle of the foot, and the emblem stands above it.
 */
function standing([icon, tone]: Theme['landmarks'][number], x: number, y: number): string {
  const size = 150;
  return [
    `<ellipse cx="${x}" cy="${y - 6}" rx="${size * 0.48}" ry="${size * 0.12}" fill="${INK}" opacity=".25"/>`,
    emblem(icon, tones[tone], { x: x - size / 2, y: y - size, size, outline: 6 }),
  ].join('');
}

/** The thickness of walls, and the size of the towers at the corners of a city and beside its gates. */
export const WALL = 16;
/**
 * These are radii, unlike the thickness above: a corner tower is 54 across.
 */
const TOWER = 27;
const GATE_TOWER = 17;

/** The city's floor within a low kerb, which everybody can cross. */
function cityGround({ city: [floor, material], ground }: Theme, { x, y, width, height }: City): string {
  // The corner radius grows with the frame, which keeps the bands equally wide around corners.
  const frame = (grow: number, fill: string) =>
    rect(x - grow, y - grow, width + 2 * grow, height + 2 * grow, grow + 4, `fill="${fill}"`);
  return [
    `<g transform="translate(0 6)">${frame(12, ground[2])}</g>`,
    frame(9, INK),
    frame(5, tones[material].dark),
    frame(1, floor),
  ].join('');
}

function cityWall(theme: Theme, { y, left, right }: Wall): string {
  const { dark, base, light } = tones[theme.city[1]];
  // `top` counts from the wall's middle line. With 16 for `WALL`, the dark bar runs from -8 to 10
  // and the base from -8 to 4, so 6 of the dark one remain visible as the wall's front.
  const bar = (top: number, height: number, fill: string) =>
    rect(left, y + top, right - left, height, 0, `fill="${fill}"`);
  return [
    bar(-WALL / 2 - 4, WALL + 10, INK),
    bar(-WALL / 2, WALL + 2, dark),
    bar(-WALL / 2, WALL - 4, base),
    path(`M${left} ${y - 2} H${right}`, `stroke="${light}" stroke-width="4" stroke-dasharray="38 10"`),
    tower(theme, left, y, GATE_TOWER),
    tower(theme, right, y, GATE_TOWER),
  ].join('');
}

/**
 * The centres lie half a wall outside the floor: a city from x 10 with width 100 has towers at 2
 * and 118.
 */
function cityTowers(theme: Theme, { x, y, width, height }: City): string {
  const [left, right] = [x - WALL / 2, x + width + WALL / 2];
  const [top, bottom] = [y - WALL / 2, y + height + WALL / 2];
  return [left, right].flatMap(cx => [top, bottom].map(cy => tower(theme, cx, cy, TOWER))).join('');
}

/**
 * The lower dark circle peeks out by a third of the radius and gives the tower its height.
 */
function tower({ city: [, material] }: Theme, cx: number, cy: number, size: number): string {
  const { dark, base, light } = tones[material];
  return [
    `<ellipse cx="${cx}" cy="${cy + 0.6 * size}" rx="${1.3 * size}" ry="${0.85 * size}" fill="${INK}" opacity=".28"/>`,
    circle(cx, cy + size / 3, size, `fill="${dark}" stroke="${INK}" stroke-width="6"`),
    circle(cx, cy, size, `fill="${base}" stroke="${INK}" stroke-width="6"`),
    circle(cx, cy, 0.67 * size, `fill="${light}"`),
    circle(cx, cy, 0.44 * size, `fill="${dark}"`),
  ].join('');
}
