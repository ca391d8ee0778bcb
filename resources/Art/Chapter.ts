/*
 * Draws the home screen as strings of SVG markup and lists the finished pictures, together with
 * the movement of the clouds, for the build. Helpers such as `cottage` and `fence` return
 * fragments, and `town` and `sky` join them into whole landscapes. Later fragments are painted
 * over earlier ones, so the order in each list decides what stands in front. The markup is built
 * while the module loads, because the exported list calls the functions directly.
 */
import type { ClipData } from '#engine/Motion/ClipSet';
import type { Recipes } from '../kit/build.ts';
import { HEIGHT, MIDDLE, WIDTH } from './draw/backdrop.ts';
import { emblem } from './draw/icon.ts';
import { bush, castle, chance, cloud, fir, hills, mountains, oak, rock } from './draw/nature.ts';
import { at, circle, glow, gradient, mirrored, outlined, path, rect } from './draw/shapes.ts';
import { INK, tones } from './style.ts';

/**
 * The landscape of the home screen: the castle with its town, the king's terrace, the two posts of his guards, and the
 * woods from which bandits come. The positions of the figures are those in the game's `MainScene`.
 */
const SKY = 760;
/** The vertical position of the guards, and their distance from the middle. */
const POSTS = { y: 976, x: 120 };

/**
 * Each palette goes whole to the drawing helpers. `deep` is the darkest of the three greens and
 * colours most of the large plants near the lower edge.
 */
const leaves = { dark: '#2d7a4b', base: '#4bab57', light: '#a5e06a' };
const firs = { dark: '#1f6657', base: '#2f8f6b', light: '#79cf8a' };
const deep = { dark: '#1c5a55', base: '#2a7f64', light: '#5cc083' };
const stones = { dark: '#7d7797', base: '#b4aec6', light: '#e0dbe9' };
/**
 * Attributes for an outlined shape. They contain no fill, so each caller puts its own `fill` in
 * front.
 */
const line = `stroke="${INK}" stroke-width="6" stroke-linejoin="round"`;

/** A timbered cottage, 130 wide. Its origin is on the ground. */
function cottage(x: number, y: number, size: number, roof: { base: string; light: string; dark: string }) {
  // Heights are negative because y grows downwards in SVG and the ground is at 0. The chimney
  // comes first so that the roof, which starts at -122, hides its foot at -90. The walls end at 2,
  // slightly below the ground line.
  return at(
    x,
    y,
    size,
    [
      rect(26, -140, 20, 50, 2, `fill="${stones.base}" ${line}`),
      rect(-50, -66, 100, 68, 3, `fill="#fff0d2" ${line}`),
      path('M-50 -34 H50 M-18 -66 V0', 'stroke="#a8693c" stroke-width="7"'),
      rect(-8, -40, 26, 42, 3, `fill="#8a4f2b" ${line}`),
      rect(-44, -54, 20, 22, 3, `fill="#ffd97a" ${line}`),
      rect(27, -54, 18, 22, 3, `fill="#ffd97a" ${line}`),
      outlined('M-68 -56 L-40 -122 L40 -122 L68 -56 Z', roof.base, 6),
      path('M-60 -62 L-36 -117 L-8 -117 L-24 -62 Z', `fill="${roof.light}"`),
      path('M-62 -62 H62 L65 -58 H-65 Z', `fill="${roof.dark}"`),
    ].join(''),
  );
}

/** The king's terrace: paved, with a carpet down its steps. */
function terrace(): string {
  // `half` is half the width, which keeps a step centred: 196 gives a step 392 wide.
  const step = (y: number, half: number, height: number, fill: string) =>
    rect(MIDDLE - half, y, half * 2, height, 10, `fill="${fill}" ${line}`);
  // From the lowest step upwards, each layer covers the top of the one before. The lower step
  // spans 812 to 846 and the next one ends at 824, the floor at 802, so both steps show a front 22
  // high. The paths have fixed coordinates symmetrical about x 360, while the steps use `MIDDLE`;
  // they line up only while `MIDDLE` is 360.
  return [
    step(812, 196, 34, stones.dark),
    step(790, 176, 34, stones.base),
    outlined('M204 690 L516 690 L536 790 Q536 802 524 802 L196 802 Q184 802 184 790 Z', stones.light, 6),
    path(
      'M196 742 H524 M262 690 L250 742 M458 690 L470 742 M224 742 L214 800 M496 742 L506 800 M290 742 L284 800 M430 742 L436 800',
      `stroke="${stones.base}" stroke-width="5"`,
    ),
    outlined('M322 672 L398 672 L420 846 L300 846 Z', tones.red.base, 6),
    path('M334 676 L316 842 M386 676 L404 842', `stroke="${tones.gold.light}" stroke-width="6"`),
    path('M303 808 H417 M301 830 H419', `stroke="${tones.red.dark}" stroke-width="6"`),
  ].join('');
}

/** A banner on a pole, for the corners of the terrace. */
function banner(x: number, y: number): string {
  // The origin is the foot of the pole. The cloth follows the pole and hides it, and the crown, 46
  // wide from x -23, is centred on the cloth.
  return at(
    x,
    y,
    1,
    [
      rect(-5, -170, 10, 172, 5, `fill="${tones.wood.base}" ${line}`),
      outlined('M-32 -160 H32 V-76 L0 -96 L-32 -76 Z', tones.blue.base, 6),
      path('M-26 -156 H-12 V-90 L-26 -84 Z', `fill="${tones.blue.light}"`),
      emblem('imperial-crown', tones.gold, { x: -23, y: -152, size: 46, outline: 4 }),
      circle(0, -174, 9, `fill="${tones.gold.base}" ${line}`),
    ].join(''),
  );
}

/** A round platform where a guard stands, with a fire beside it. */
function post(): string {
  // Only the left platform is drawn here. `town` adds the right one by mirroring the same markup.
  const x = MIDDLE - POSTS.x;
  // The dark ellipse lies 8 lower than the light one, and the part that stays visible looks like
  // the thickness of the stone.
  return [
    `<ellipse cx="${x}" cy="${POSTS.y + 8}" rx="60" ry="25" fill="${stones.dark}" ${line}/>`,
    `<ellipse cx="${x}" cy="${POSTS.y}" rx="60" ry="24" fill="${stones.light}" ${line}/>`,
    `<ellipse cx="${x}" cy="${POSTS.y}" rx="42" ry="15" fill="none" stroke="${stones.base}" stroke-width="5"/>`,
  ].join('');
}

/**
 * `y` is the foot of the poles. Each pole is 16 wide and the next starts 34 further on, which
 * leaves gaps of 18.
 */
function fence(x: number, y: number, count: number): string {
  const poles = Array.from({ length: count }, (_, i) =>
    outlined(`M${i * 34} 0 V-46 L${i * 34 + 8} -56 L${i * 34 + 16} -46 V0 Z`, tones.wood.light, 5),
  );
  // The rails extend 8 beyond the outer poles on both sides. With 5 poles the last one ends at 4 *
  // 34 + 16 = 152, and the rail runs from -8 to 160.
  const rail = (top: number) =>
    rect(-8, top, count * 34 - 2, 9, 4, `fill="${tones.wood.base}" stroke="${INK}" stroke-width="5"`);
  // The rails come first, so the poles stand in front of them.
  return at(x, y, 1, rail(-36) + rail(-18) + poles.join(''));
}

/** The background of the castle. It is a separate picture, so that clouds can pass between the two. */
function sky(): string {
  // The ids in `defs` must match the `url(#...)` references below. The glow reaches opacity 0 at
  // its rim, so the circle of the sun shows no edge against the sky. The mountains come last and
  // stand in front of it.
  return [
    `<defs>${gradient('sky', [
      [0, '#2f72d6'],
      [0.45, '#6dbcf8'],
      [0.85, '#fff0cf'],
    ])}${glow('sun', [
      [0, '#fffbe0'],
      [0.3, '#ffeeb0', 0.85],
      [1, '#ffe08a', 0],
    ])}</defs>`,
    rect(0, 0, WIDTH, SKY, 0, 'fill="url(#sky)"'),
    circle(MIDDLE, 470, 420, 'fill="url(#sun)"'),
    mountains(WIDTH, 470, 110, 760, 31, '#8fb2dc', '#b7d0ee'),
  ].join('');
}

function town(): string {
  // Tufts, flowers and pebbles draw from this one sequence of numbers. Another tuft, or another
  // call within one, moves all flowers and pebbles that follow.
  const next = chance(21);
  const tufts = Array.from({ length: 46 }, () => {
    const x = next() * WIDTH;
    const y = 890 + next() * 700;
    return path(
      `M${x - 9} ${y} l4 -13 l4 11 l4 -16 l3 18`,
      'fill="none" stroke="#4f9f43" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" opacity=".6"',
    );
  });
  // Position and colour take three numbers per flower. For the colour, 0.5 * 3 rounds down to 1,
  // the yellow. Both circles reuse the same x and y, so they must be drawn from the sequence
  // before the markup is put together.
  const flowers = Array.from({ length: 64 }, () => {
    const x = next() * WIDTH;
    const y = 880 + next() * 720;
    const color = ['#fff', '#ffd84d', '#ff9fca'][Math.floor(next() * 3)];
    return circle(x, y, 4.5, `fill="${color}"`) + circle(x, y, 1.8, 'fill="#f98b1f"');
  });
  const pebbles = Array.from(
    { length: 26 },
    () =>
      `<ellipse cx="${270 + next() * 180}" cy="${880 + next() * 620}" rx="${6 + next() * 8}" ry="${3 + next() * 4}" fill="#d9a765" opacity=".7"/>`,
  );
  // The upper edge, from x 300 to 420 at y 846, is exactly the lower edge of the carpet on the
  // terrace. Move both together, or the street no longer meets the steps.
  const street =
    'M300 846 L420 846 C440 930 520 960 520 1070 C520 1200 470 1290 500 1680 L220 1680 C250 1290 200 1200 200 1070 C200 960 280 930 300 846 Z';
  // Painted from far to near: the front hill follows the castle and covers its foot, and the woods
  // come last. The street is painted twice, the second time squeezed to .93 around the middle,
  // which leaves a brown border. With the middle at 360, the edge at x 500 moves to 490.2. Nothing
  // fills the area above the hills, so the sky picture can show there.
  return [
    `<defs>${gradient('near', [
      [0, '#b3e665'],
      [0.3, '#84cc55'],
      [1, '#3f9455'],
    ])}${gradient('street', [
      [0, '#fbe0a4'],
      [1, '#e6b56f'],
    ])}</defs>`,
    path(hills(WIDTH, 620, 50, 1000, 33), 'fill="#a9dc86"'),
    ...[24, 70, 650, 700].map((x, i) => fir(x, 700 + (i % 2) * 14, 0.5, { ...firs, base: '#57a878' })),
    castle(MIDDLE, 694, 0.9),
    path(hills(WIDTH, 684, 18, HEIGHT, 35), 'fill="url(#near)"'),
    cottage(78, 760, 0.92, tones.orange),
    cottage(640, 752, 0.98, tones.blue),
    oak(160, 742, 0.62, leaves),
    oak(566, 736, 0.6, leaves),
    path(street, 'fill="#c98f55"'),
    path(
      street,
      `fill="url(#street)" transform="translate(${MIDDLE} 0) scale(.93 1) translate(${-MIDDLE} 0)"`,
    ),
    ...pebbles,
    ...tufts,
    ...flowers,
    terrace(),
    banner(196, 800),
    banner(524, 800),
    fence(-12, 868, 5),
    fence(572, 868, 5),
    post(),
    mirrored(WIDTH, post()),
    rock(60, 1010, 0.8, { dark: '#57597a', base: '#8489a8', light: '#b3b9d1' }),
    bush(690, 1020, 0.8, leaves),
    // The woods
    fir(16, 1190, 1.1, firs),
    oak(704, 1180, 1, leaves),
    fir(64, 1270, 1.15, deep),
    fir(676, 1290, 1.25, deep),
    bush(-4, 1330, 1.3, leaves),
    bush(720, 1370, 1.4, leaves),
    fir(-10, 1560, 1.9, deep),
    fir(730, 1590, 2, deep),
    bush(90, 1660, 1.7, deep),
    bush(640, 1670, 1.8, deep),
  ].join('');
}

/**
 * `near` crosses once per round. `far` starts in the middle of its way, at 60, jumps from 460 to
 * -460 within 0.01, and is back at 60 at the end, so the loop restarts without a visible jump.
 */
const clips: Record<string, ClipData> = {
  /** Clouds that cross the sky one after another. */
  drift: {
    duration: 90,
    loop: true,
    nodes: {
      near: {
        x: [
          [0, -480],
          [90, 480],
        ],
      },
      far: {
        x: [
          [0, 60],
          [42, 460],
          [42.01, -460],
          [90, 60],
        ],
      },
    },
  },
};

/** The medal behind the icons of the home screen, so that they are visible on any background. */
function medal(): string {
  const { dark, base, light, shine } = tones.gold;
  // The rim has the radius of the dark disc but sits 2.5 higher, which leaves a dark crescent
  // below as thickness. The hollow sits 1 lower than the ink around it, so the ink is 3.5 wide at
  // the top and 1.5 at the bottom, like a shadow inside.
  return [
    `<defs>${gradient('rim', [
      [0, light],
      [1, base],
    ])}${glow('hollow', [
      [0, '#b9aef8'],
      [0.75, '#6a5cc0'],
      [1, '#4a3e94'],
    ])}</defs>`,
    circle(48, 50, 46, `fill="${INK}"`),
    circle(48, 50, 42.5, `fill="${dark}"`),
    circle(48, 47.5, 42.5, 'fill="url(#rim)"'),
    path(
      'M14 30 A38 38 0 0 1 48 7.5',
      `fill="none" stroke="${shine}" stroke-width="3" stroke-linecap="round"`,
    ),
    circle(48, 48, 36.5, `fill="${INK}"`),
    circle(48, 49, 34, 'fill="url(#hollow)"'),
  ].join('');
}

/**
 * Shared by the closed and the open chest, so that swapping the pictures does not change the size.
 */
const box = { width: 96, height: 92 };

export default {
  pictures: [
    { path: 'Texture/Background/town', width: WIDTH, height: HEIGHT, scale: 1.5, svg: town() },
    { path: 'Texture/Background/sky', width: WIDTH, height: SKY, scale: 1, svg: sky() },
    { path: 'Atlas/Chapter/cloud', width: 200, height: 90, svg: cloud(100, 58, 1, '#ffffff') },
    { path: 'Atlas/Chapter/medal', width: 96, height: 96, svg: medal() },
    {
      path: 'Atlas/Chapter/boxOff',
      ...box,
      svg: emblem('locked-chest', tones.gold, { x: 2, y: 0, size: 92, outline: 5 }),
    },
    {
      path: 'Atlas/Chapter/boxOn',
      ...box,
      svg: emblem('open-treasure-chest', tones.wood, { x: 2, y: 0, size: 92, outline: 5 }),
    },
  ],
  clips: { 'Clip/Chapter': clips },
} satisfies Recipes;
