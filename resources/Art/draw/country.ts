import type { Growth, Theme } from '../themes.ts';
import { bush, chance, cloud, fir, hills, mountains, oak, rock } from './nature.ts';
import { circle, glow, gradient, path, rect } from './shapes.ts';

const plants = { oak, fir, bush, rock } satisfies Record<Growth, unknown>;

/** The country of a theme as one sees it standing in it. */
export function landscape(theme: Theme, width: number, height: number, seed: number): string {
  const next = chance(seed);
  const horizon = height * 0.62;
  const size = height / 320;
  const [top, middle, low] = theme.sky;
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

/** The same from above: a field for the board, with growth only where the board does not reach. */
export function battleGround(theme: Theme, width: number, height: number, seed: number): string {
  const next = chance(seed);
  const [body, patch, mark] = theme.ground;
  const board = {
    left: width / 2 - 430,
    right: width / 2 + 430,
    top: height / 2 - 880,
    bottom: height / 2 + 880,
  };
  const patches = Array.from({ length: 90 }, () => {
    const [x, y, r] = [next() * width, next() * height, 40 + next() * 90];
    return `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 0.5}" fill="${patch}" opacity=".55"/>`;
  });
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
  const growth = Array.from({ length: 260 }, () => ({
    x: next() * width,
    y: next() * (height + 60),
    kind: next(),
    size: 0.7 + next() * 0.5,
  }))
    .filter(
      ({ x, y }) => x < board.left - 20 || x > board.right + 20 || y < board.top || y > board.bottom + 110,
    )
    .sort((a, b) => a.y - b.y)
    .map(({ x, y, kind, size }) => {
      const shadow = `<ellipse cx="${x}" cy="${y}" rx="${58 * size}" ry="${15 * size}" fill="${mark}"/>`;
      return shadow + plants[theme.growth[Math.floor(kind * theme.growth.length)]](x, y, size, theme.leaves);
    });
  return [rect(0, 0, width, height, 0, `fill="${body}"`), ...patches, ...tufts, ...specks, ...growth].join(
    '',
  );
}
