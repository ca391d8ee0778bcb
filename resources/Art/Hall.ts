/*
 * Draws five tall backgrounds as SVG strings and hands their functions to backdrops() for export.
 * Each function lists its layers from back to front, so the order of the list decides what covers
 * what. The throne room and the heroes' room share drapes(), pillars() and tiles(), whose floor
 * starts at 820 in both. The meadow and the arena scatter their details with a generator from
 * chance(), started with a fixed number, and there the order of the calls matters as well.
 */
import { backdrops, HEIGHT, MIDDLE, WIDTH } from './draw/backdrop.ts';
import { emblem } from './draw/icon.ts';
import { bush, chance, cloud, fir, hills, mountains, oak } from './draw/nature.ts';
import { awning, dusk, fire, masonry, torch } from './draw/room.ts';
import { at, circle, glow, gradient, mirrored, outlined, path, rect } from './draw/shapes.ts';
import { INK, type Tone, tones } from './style.ts';

/** Curtains along the upper edge, with a golden seam. */
function drapes({ dark, base, light }: Tone, depth: number): string {
  // One scallop of the hem, 120 wide, as a curve that continues from the current point. A
  // quadratic curve goes only halfway to its control point, so with a depth of 120 it runs from 90
  // down to 140 and back to 90, not down to 190.
  const wave = (x: number) => `Q${x + 60} ${depth + 70} ${x + 120} ${depth - 30}`;
  // Each scallop starts where the one before ended, so the steps must stay at 120. The path in
  // front has to arrive at x = 0 and depth - 30.
  const hem = [0, 120, 240, 360, 480, 600].map(wave).join(' ');
  // Each dark fold runs down the middle of a scallop and ends at depth + 16, just above the lowest
  // point at depth + 20. The light one beside it ends higher, because the hem is higher there too.
  const folds = [60, 180, 300, 420, 540, 660].map(
    x =>
      path(
        `M${x} -10 Q${x + 10} ${depth * 0.6} ${x} ${depth + 16}`,
        `fill="none" stroke="${dark}" stroke-width="9" opacity=".5"`,
      ) +
      path(
        `M${x - 26} -10 Q${x - 20} ${depth * 0.5} ${x - 30} ${depth - 6}`,
        `fill="none" stroke="${light}" stroke-width="7" opacity=".45"`,
      ),
  );
  // The cloth reaches 10 beyond the top and the sides, which keeps its outline out of sight there.
  // The seam reuses the hem, so it follows the lower edge exactly.
  return [
    outlined(`M-10 -10 L-10 ${depth - 30} L0 ${depth - 30} ${hem} L730 -10 Z`, base, 8),
    ...folds,
    path(`M0 ${depth - 30} ${hem}`, `fill="none" stroke="${tones.gold.base}" stroke-width="7"`),
  ].join('');
}

/** A pillar at the left edge, mirrored at the right one. */
function pillars(light: string, base: string): string {
  // From back to front: shaft, highlight and the two blocks of the base. The blocks start left of
  // zero so that the picture's edge cuts them off. They reach down to 858, below the floor's edge
  // at 820, so pillars() has to be called after tiles().
  const one = [
    rect(10, -10, 74, 830, 0, `fill="${base}" stroke="${INK}" stroke-width="8"`),
    rect(20, -10, 18, 826, 0, `fill="${light}"`),
    rect(-6, 770, 106, 44, 10, `fill="${light}" stroke="${INK}" stroke-width="8"`),
    rect(-14, 806, 122, 52, 10, `fill="${base}" stroke="${INK}" stroke-width="8"`),
  ].join('');
  return one + mirrored(WIDTH, one);
}

/** A floor of large tiles in perspective. */
function tiles(top: number, light: string, dark: string): string {
  // The lines are 90 apart at the far edge and 330 apart at the near one, which makes them fan
  // out. The fifth line, i = 4, ends at MIDDLE.
  const lines = Array.from({ length: 9 }, (_, i) => `M${i * 90} ${top} L${MIDDLE + (i - 4) * 330} ${HEIGHT}`);
  // Shares of the floor's height. The gaps grow from 0.06 to 0.27 towards the viewer, which gives
  // the impression of depth.
  const rows = [0.06, 0.16, 0.31, 0.53, 0.8].map(share => `M0 ${top + share * (HEIGHT - top)} H${WIDTH}`);
  return [
    `<defs>${gradient('tiles', [
      [0, light],
      [1, dark],
    ])}</defs>`,
    rect(0, top, WIDTH, HEIGHT - top, 0, 'fill="url(#tiles)"'),
    path([...lines, ...rows].join(' '), `stroke="${INK}" stroke-width="6" opacity=".22" fill="none"`),
    path(`M0 ${top} H${WIDTH}`, `stroke="${INK}" stroke-width="8"`),
  ].join('');
}

/** The king's hall: a stained-glass window between pillars. */
function throne(): string {
  // A pane is 64 by 74 on a grid of 70 by 80, so strips of 6 stay free and the dark ground shows
  // through as the window's bars.
  const pane = (x: number, y: number, color: string) => rect(x, y, 64, 74, 4, `fill="${color}"`);
  const colors = ['#ffd97a', '#ff9fca', '#9fd8ff', '#c995ff', '#96e3c0', '#ffb98a'];
  // Three columns and six rows. Pane 7 is in column 1 and row 2, at x = 328 and y = 350, with
  // colour 35 % 6 = 5. The step of 5 has no common factor with the six colours, so all of them get
  // used; with another number of colours this needs checking.
  const glass = Array.from({ length: 18 }, (_, i) =>
    pane(258 + (i % 3) * 70, 190 + Math.floor(i / 3) * 80, colors[(i * 5) % colors.length]),
  );
  // The clip path for the glass lies 16 inside the golden arch, 256 to 464 against 240 to 480, so
  // the gold remains as a frame. It also rounds off the upper panes, which are plain rectangles.
  return [
    `<defs>${fire}${gradient('wall', [
      [0, '#8a5cc8'],
      [1, '#4b3192'],
    ])}${glow('beam', [
      [0, '#fff3c8', 0.75],
      [1, '#fff3c8', 0],
    ])}<clipPath id="arch"><path d="M256 676 V300 A104 104 0 0 1 464 300 V676 Z"/></clipPath></defs>`,
    rect(0, 0, WIDTH, HEIGHT, 0, 'fill="url(#wall)"'),
    circle(MIDDLE, 430, 420, 'fill="url(#beam)"'),
    outlined('M240 692 V300 A120 120 0 0 1 480 300 V692 Z', tones.gold.base, 9),
    `<g clip-path="url(#arch)">${rect(250, 180, 220, 500, 0, `fill="${INK}"`)}${glass.join('')}</g>`,
    emblem('imperial-crown', tones.gold, { x: 290, y: 350, size: 140, outline: 7 }),
    tiles(820, '#7a58b8', '#35256e'),
    path('M250 820 L470 820 L660 1680 L60 1680 Z', 'fill="#fff3c8" opacity=".1"'),
    pillars('#cdb8f0', '#9a7fd0'),
    torch(140, 520),
    torch(580, 520),
    drapes(tones.red, 120),
    dusk('#2a1a5c'),
  ].join('');
}

/** The heroes' room: their shields on a blue wall. */
function cards(): string {
  // The shield is drawn around its own origin, and at() moves it into place. The light shape ends
  // at x = 0, so it brightens the left half alone, and the icon of 88 starts at -44 to be centred.
  const shield = (x: number, y: number, tone: Tone, icon: string) =>
    at(
      x,
      y,
      1,
      [
        outlined('M-74 -86 Q0 -112 74 -86 V12 Q66 84 0 116 Q-66 84 -74 12 Z', tones.gold.base, 8),
        outlined('M-58 -70 Q0 -92 58 -70 V10 Q52 66 0 94 Q-52 66 -58 10 Z', tone.base, 5),
        path('M-52 -66 Q-24 -78 0 -80 V86 Q-46 62 -52 10 Z', `fill="${tone.light}" opacity=".6"`),
        emblem(icon, tones.parchment, { x: -44, y: -50, size: 88, outline: 5 }),
      ].join(''),
    );
  // The masonry is drawn down to 820, where the tiles begin. The outer shields hang 70 lower than
  // the middle one.
  return [
    `<defs>${fire}${glow('lamp', [
      [0, '#cfe8ff', 0.5],
      [1, '#cfe8ff', 0],
    ])}</defs>`,
    masonry(0, 820, ['#5c86d8', '#547cca', '#6690e2'], '#3d5ea8', 31),
    circle(MIDDLE, 380, 460, 'fill="url(#lamp)"'),
    shield(MIDDLE, 400, tones.red, 'crossed-swords'),
    shield(190, 470, tones.green, 'high-shot'),
    shield(530, 470, tones.purple, 'wizard-staff'),
    tiles(820, '#5273c4', '#232a6a'),
    pillars('#b9d2f8', '#86a6e0'),
    drapes(tones.blue, 110),
    dusk('#141c50'),
  ].join('');
}

/** The pets' meadow behind a fence. */
function pets(): string {
  const leaves = { dark: '#1f7a5a', base: '#3aa66c', light: '#9be08a' };
  const firs = { dark: '#1c6a60', base: '#2b9478', light: '#7fd6a0' };
  const next = chance(41);
  const posts = Array.from({ length: 10 }, (_, i) =>
    outlined(`M${i * 80 - 16} 880 V786 L${i * 80} 768 L${i * 80 + 16} 786 V880 Z`, '#e9c08a', 6),
  );
  // Each flower takes three numbers in a fixed order: height, colour, then x. One more call, or
  // another order, would change all flowers after it. The index into the colours stays valid as
  // long as next() returns less than 1.
  const flowers = Array.from({ length: 60 }, () => {
    const y = 920 + next() * 700;
    const color = ['#ffffff', '#ffd84d', '#ff9fca'][Math.floor(next() * 3)];
    // Flowers lower in the picture are nearer and so larger: the radius grows from about 3.2 at y
    // = 920 to about 8.5 at y = 1620.
    return circle(next() * WIDTH, y, 3 + (y - 900) / 130, `fill="${color}" opacity=".8"`);
  });
  // The grass covers the foot of the hills from 860 down. The posts come after both rails, so they
  // stand in front of them, and end at 880, within the grass.
  return [
    `<defs>${gradient('sky', [
      [0, '#4fb4dc'],
      [0.5, '#c8f4ea'],
    ])}${gradient('grass', [
      [0, '#7ed08a'],
      [0.4, '#3f9e78'],
      [1, '#1d5566'],
    ])}</defs>`,
    rect(0, 0, WIDTH, HEIGHT, 0, 'fill="url(#sky)"'),
    cloud(150, 210, 1.3, '#ffffff', 0.9),
    cloud(560, 320, 1.6, '#ffffff', 0.85),
    mountains(WIDTH, 520, 90, 800, 51, '#7fc2cf', '#a3dade'),
    path(hills(WIDTH, 660, 50, 960, 53), 'fill="#8fdc9c"'),
    fir(60, 790, 0.9, firs),
    oak(180, 790, 0.8, leaves),
    fir(590, 790, 0.8, firs),
    oak(670, 800, 1, leaves),
    rect(0, 860, WIDTH, HEIGHT - 860, 0, 'fill="url(#grass)"'),
    rect(-10, 806, 740, 18, 6, `fill="#d9a468" stroke="${INK}" stroke-width="6"`),
    rect(-10, 846, 740, 18, 6, `fill="#d9a468" stroke="${INK}" stroke-width="6"`),
    ...posts,
    ...flowers,
    bush(30, 1660, 2, leaves),
    bush(700, 1660, 2.1, leaves),
  ].join('');
}

/** The wall of a stall below a striped awning. The shelves are added together with the goods. */
function store(): string {
  // Planks of 70 in steps of 74 leave gaps of 4, where the darker ground shows. Ten of them reach
  // 736.
  const planks = Array.from({ length: 10 }, (_, i) =>
    rect(i * 74, 0, 70, HEIGHT, 4, `fill="${i % 2 ? '#b9713f' : '#ad6838'}"`),
  );
  // Here dusk() comes before the beam and the awning, so these two are painted on top of it. In
  // the rooms above it is the last layer.
  return [
    `<defs>${glow('lamp', [
      [0, '#ffe9b0', 0.7],
      [1, '#ffe9b0', 0],
    ])}</defs>`,
    rect(0, 0, WIDTH, HEIGHT, 0, 'fill="#8a4f2b"'),
    ...planks,
    circle(MIDDLE, 380, 460, 'fill="url(#lamp)"'),
    dusk('#4a1c2c'),
    rect(0, -10, WIDTH, 60, 0, `fill="${tones.wood.dark}"`),
    awning(0, 8, 175),
    path('M0 118 H720', `stroke="${INK}" stroke-width="5" opacity=".18"`),
  ].join('');
}

/** The arena, seen from the inside: arches full of people, with flags above. */
function arena(): string {
  // One generator serves both rows of people and then the strokes in the sand. Swapping these
  // layers or changing the number of people alters everything drawn from it later.
  const next = chance(61);
  const people = (y: number) =>
    Array.from({ length: 26 }, (_, i) => {
      const color = ['#ffd0a0', '#f2a878', '#ffe0c0', '#d98f66'][Math.floor(next() * 4)];
      const coat = ['#e2574c', '#3f9bee', '#5cc23c', '#a05ee8', '#fbbd2a'][Math.floor(next() * 5)];
      const x = i * 29 + next() * 10 - 8;
      const top = y + next() * 12;
      // The body ends at top + 54, which is between 532 and 544 for the first row. The parapet
      // from 520 to 546 hides that end, so it has to be painted after the people; the second row
      // works the same way.
      return rect(x - 13, top + 10, 26, 44, 11, `fill="${coat}"`) + circle(x, top, 12, `fill="${color}"`);
    }).join('');
  const arch = (x: number) => outlined(`M${x} 800 V700 A46 46 0 0 1 ${x + 92} 700 V800 Z`, '#5b2c3c', 7);
  const flag = (x: number, tone: Tone) =>
    path(`M${x} 420 V236`, `stroke="${INK}" stroke-width="9" stroke-linecap="round"`) +
    outlined(
      `M${x + 4} 240 Q${x + 44} 222 ${x + 84} 246 L${x + 62} 272 L${x + 84} 304 Q${x + 44} 284 ${x + 4} 300 Z`,
      tone.base,
      6,
    );
  // The poles of the flags end at 420, the upper edge of the stand, which is painted over their
  // feet. The sand starts at 800 and likewise covers the lower outline of the arches.
  return [
    `<defs>${gradient('sky', [
      [0, '#f0764a'],
      [0.3, '#ffd08a'],
    ])}${gradient('sand', [
      [0, '#f0bd78'],
      [0.5, '#b8684a'],
      [1, '#5b2444'],
    ])}${glow('sun', [
      [0, '#fff6d0', 0.95],
      [1, '#fff0b0', 0],
    ])}</defs>`,
    rect(0, 0, WIDTH, HEIGHT, 0, 'fill="url(#sky)"'),
    circle(MIDDLE, 300, 330, 'fill="url(#sun)"'),
    cloud(130, 180, 1.1, '#fff0d8', 0.8),
    cloud(610, 130, 1.2, '#fff0d8', 0.8),
    flag(90, tones.red),
    flag(318, tones.blue),
    flag(546, tones.red),
    outlined('M-10 420 H730 V830 H-10 Z', '#c98a6a', 9),
    rect(0, 446, WIDTH, 92, 0, 'fill="#7d4a4a"'),
    people(478),
    rect(-10, 520, 740, 26, 0, `fill="#e6b088" stroke="${INK}" stroke-width="6"`),
    rect(0, 549, WIDTH, 84, 0, 'fill="#7d4a4a"'),
    people(574),
    rect(-10, 616, 740, 30, 0, `fill="#e6b088" stroke="${INK}" stroke-width="6"`),
    ...[20, 166, 314, 462, 608].map(arch),
    rect(0, 800, WIDTH, HEIGHT - 800, 0, 'fill="url(#sand)"'),
    path('M0 802 H720', `stroke="${INK}" stroke-width="9"`),
    ...Array.from({ length: 40 }, () =>
      rect(next() * WIDTH, 840 + next() * 780, 20 + next() * 40, 6, 3, 'fill="#6b2f3a" opacity=".18"'),
    ),
  ].join('');
}

/** The backgrounds of the main screens. Cards and lists cover most of them, so their details are at the top. */
export default backdrops({ throne, cards, pets, store, arena }, 1.25);
