import { backdrops, HEIGHT, WIDTH } from './draw/backdrop.ts';
import { bush, castle, chance, cloud, fir, hills, mountains, oak, road } from './draw/nature.ts';
import { at, circle, glow, gradient, path, rect } from './draw/shapes.ts';

/** Landscapes are drawn for a window with a height of 1600, and extend beyond it by this margin. */
const MARGIN = 40;

const leaves = { dark: '#2d7a4b', base: '#4bab57', light: '#a5e06a' };
const firs = { dark: '#1f6657', base: '#2f8f6b', light: '#79cf8a' };
const deep = { dark: '#1c4f55', base: '#2a7564', light: '#58b083' };

/** The kingdom at sunset: the castle in front of a huge sun, the road to it, and woods at its sides. */
function login(): string {
  const next = chance(7);
  const stars = Array.from({ length: 40 }, () =>
    circle(
      next() * WIDTH,
      next() * 420,
      1 + next() * 2,
      `fill="#fff" opacity="${(0.3 + next() * 0.6).toFixed(2)}"`,
    ),
  );
  const rays = Array.from({ length: 14 }, (_, i) => {
    const angle = (i / 14) * Math.PI * 2 + 0.1;
    const point = (turn: number) =>
      `${360 + Math.cos(angle + turn) * 900} ${690 + Math.sin(angle + turn) * 900}`;
    return path(`M360 690 L${point(-0.09)} L${point(0.09)} Z`, 'fill="#fff2b0" opacity=".13"');
  });
  const flowers = Array.from({ length: 46 }, () => {
    const x = next() * WIDTH;
    const y = 1180 + next() * 380;
    const color = ['#fff', '#ffd84d', '#ff9fca', '#ff8474'][Math.floor(next() * 4)];
    return circle(x, y, 4 + (y - 1180) / 100, `fill="${color}"`) + circle(x, y, 1.8, 'fill="#f98b1f"');
  });
  return [
    `<defs>${gradient('sky', [
      [0, '#3a2f86'],
      [0.22, '#7a4fb8'],
      [0.36, '#f07fa0'],
      [0.46, '#ffc27a'],
      [0.56, '#ffe9a8'],
    ])}${glow('sun', [
      [0, '#fffbe0'],
      [0.35, '#ffe58a', 0.95],
      [1, '#ffb060', 0],
    ])}${gradient('near', [
      [0, '#8bd44e'],
      [0.5, '#55ad4f'],
      [1, '#2e7d52'],
    ])}</defs>`,
    rect(0, -MARGIN, WIDTH, HEIGHT, 0, 'fill="url(#sky)"'),
    ...stars,
    ...rays,
    circle(360, 690, 430, 'fill="url(#sun)"'),
    circle(360, 690, 150, 'fill="#fff6cf"'),
    cloud(110, 470, 1.3, '#ffb3a8', 0.8),
    cloud(600, 560, 1.5, '#ffd0a0', 0.85),
    cloud(640, 330, 0.9, '#b98ad8', 0.7),
    cloud(210, 260, 1, '#9a70cc', 0.6),
    mountains(WIDTH, 690, 130, 960, 3, '#a876b8', '#c493c4'),
    mountains(WIDTH, 800, 90, 980, 9, '#7f6ab4', '#9d84c6'),
    path(hills(WIDTH, 880, 50, 1200, 5), 'fill="#6aa07e"'),
    ...[40, 90, 130, 580, 630, 690].map((x, i) =>
      fir(x, 940 + (i % 3) * 12, 0.42, { ...firs, base: '#4d8f7a' }),
    ),
    path('M120 1010 Q200 900 360 888 Q520 900 600 1010 L600 1200 L120 1200 Z', 'fill="#7cc25a"'),
    path('M120 1010 Q200 900 360 888 Q300 930 250 1040 L200 1200 L120 1200 Z', 'fill="#a3dd66"'),
    castle(360, 920, 0.94),
    path(hills(WIDTH, 1020, 46, HEIGHT, 12), 'fill="url(#near)"'),
    ...flowers,
    road(360, HEIGHT, 912, 150, '#f6d08c', '#c98f55'),
    oak(70, 1110, 0.95, leaves),
    fir(160, 1090, 0.8, firs),
    fir(640, 1100, 1, firs),
    oak(560, 1080, 0.7, leaves),
    bush(40, 1220, 0.9, leaves),
    bush(690, 1240, 1, leaves),
    fir(-6, 1430, 2, deep),
    fir(736, 1470, 2.2, deep),
    bush(110, 1600, 1.9, deep),
    bush(620, 1612, 2, deep),
  ].join('');
}

/** A wide meadow on a summer day, for the small battle on the home screen. */
function home(): string {
  const next = chance(21);
  const daisies = Array.from({ length: 70 }, () => {
    const y = 1060 + next() * 520;
    return circle(
      next() * WIDTH,
      y,
      3 + (y - 1060) / 110,
      `fill="${['#fff', '#ffd84d', '#ff9fca'][Math.floor(next() * 3)]}"`,
    );
  });
  return [
    `<defs>${gradient('sky', [
      [0, '#3f8fe0'],
      [0.3, '#7cc6fb'],
      [0.52, '#e4f8ff'],
    ])}${glow('sun', [
      [0, '#fffbe0'],
      [0.3, '#fff3b8', 0.85],
      [1, '#fff3b8', 0],
    ])}${gradient('near', [
      [0, '#9ddc5c'],
      [0.35, '#74c052'],
      [1, '#3f9455'],
    ])}</defs>`,
    rect(0, -MARGIN, WIDTH, HEIGHT, 0, 'fill="url(#sky)"'),
    circle(560, 330, 300, 'fill="url(#sun)"'),
    cloud(130, 330, 1.4, '#ffffff', 0.95),
    cloud(560, 470, 1.7, '#ffffff', 0.9),
    cloud(330, 210, 0.9, '#ffffff', 0.75),
    mountains(WIDTH, 600, 120, 860, 31, '#86aed8', '#a9c9ea'),
    path(hills(WIDTH, 760, 50, 1100, 33), 'fill="#a6dc82"'),
    ...[30, 80, 140, 600, 650, 700].map((x, i) =>
      fir(x, 850 + (i % 3) * 10, 0.42, { ...firs, base: '#5fae7c' }),
    ),
    castle(590, 850, 0.34),
    path(hills(WIDTH, 860, 30, HEIGHT, 35), 'fill="url(#near)"'),
    oak(50, 950, 0.8, leaves),
    fir(130, 940, 0.7, firs),
    oak(670, 960, 0.9, leaves),
    ...daisies,
    bush(30, 1330, 1.3, leaves),
    bush(700, 1360, 1.4, leaves),
  ].join('');
}

const landscape = (draw: () => string) => () => at(0, MARGIN, 1, draw());

export default backdrops({ login: landscape(login), home: landscape(home) }, 1.5);
