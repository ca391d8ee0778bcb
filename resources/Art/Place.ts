import { backdrops, HEIGHT, MIDDLE, WIDTH } from './draw/backdrop.ts';
import { emblem } from './draw/icon.ts';
import { bush, castle, chance, cloud, fir, hills, mountains, oak, rock } from './draw/nature.ts';
import { dusk, fire, masonry } from './draw/room.ts';
import { at, circle, glow, gradient, mirrored, outlined, path, rect } from './draw/shapes.ts';
import { INK, type Tone, tones } from './style.ts';

function crystal(x: number, y: number, size: number, { base, light, dark }: Tone): string {
  return at(
    x,
    y,
    size,
    [
      outlined('M-14 6 L-24 -46 L-6 -96 L16 -52 L12 6 Z', base, 6),
      path('M-24 -46 L-6 -96 L-2 -44 L-14 6 Z', `fill="${light}"`),
      outlined('M10 8 L14 -30 L34 -62 L44 -22 L30 8 Z', base, 6),
      path('M34 -62 L44 -22 L30 8 L30 -24 Z', `fill="${dark}"`),
    ].join(''),
  );
}

/** The entrance to the dungeons: a glowing door in a cave. */
function dungeons(): string {
  const stone = { dark: '#2c2a52', base: '#4b4a7c', light: '#6d6ca3' };
  const wall = 'M0 0 H720 V1680 H0 Z';
  const pillar = [
    rect(118, 250, 84, 460, 12, `fill="${stone.base}" stroke="${INK}" stroke-width="7"`),
    rect(126, 258, 22, 444, 8, `fill="${stone.light}"`),
    rect(100, 232, 120, 42, 10, `fill="${stone.light}" stroke="${INK}" stroke-width="7"`),
    rect(100, 690, 120, 46, 10, `fill="${stone.base}" stroke="${INK}" stroke-width="7"`),
  ].join('');
  const side = [
    path(
      'M0 0 L110 0 Q60 180 104 330 Q40 470 84 640 Q20 800 70 980 Q10 1200 60 1400 L0 1680 Z',
      `fill="#1d1a3c" stroke="${INK}" stroke-width="8"`,
    ),
    crystal(64, 860, 1, tones.purple),
    crystal(34, 1250, 1.3, tones.blue),
  ].join('');
  return [
    `<defs>${fire}${glow('portal', [
      [0, '#f3ffff'],
      [0.25, '#8df3ea'],
      [0.7, '#3d7fd8'],
      [1, '#4b2f9c'],
    ])}${glow('shine', [
      [0, '#7ff0ff', 0.55],
      [1, '#7ff0ff', 0],
    ])}</defs>`,
    path(wall, 'fill="#373467"'),
    masonry(0, 760, ['#4a4780', '#433f76', '#514e8a'], '#322e5e', 4),
    masonry(760, HEIGHT, ['#37356a', '#322f62', '#3c3a72'], '#29264f', 8),
    dusk('#17133a'),
    circle(MIDDLE, 480, 420, 'fill="url(#shine)"'),
    outlined('M196 730 V440 A164 164 0 0 1 524 440 V730 Z', stone.dark, 10),
    outlined('M222 730 V444 A138 138 0 0 1 498 444 V730 Z', 'url(#portal)', 8),
    `<g fill="none" stroke="#eaffff" stroke-linecap="round" opacity=".7">${path('M300 470 A62 62 0 1 1 360 532', 'stroke-width="9"')}${path('M430 440 A92 92 0 1 1 330 396', 'stroke-width="6"')}</g>`,
    pillar,
    mirrored(WIDTH, pillar),
    outlined('M150 770 L570 770 L620 830 L100 830 Z', stone.light, 7),
    outlined('M100 830 L620 830 L680 900 L40 900 Z', stone.base, 7),
    side,
    mirrored(WIDTH, side),
  ].join('');
}

/** Two allied kingdoms: their castles, and the bridge between them. */
function coop(): string {
  const leaves = { dark: '#2d7a4b', base: '#4bab57', light: '#a5e06a' };
  const firs = { dark: '#1f6657', base: '#2f8f6b', light: '#79cf8a' };
  const flag = (x: number, y: number, tone: Tone) =>
    path(`M${x} ${y} V${y - 120}`, `stroke="${INK}" stroke-width="9" stroke-linecap="round"`) +
    outlined(
      `M${x + 4} ${y - 118} Q${x + 36} ${y - 132} ${x + 66} ${y - 112} L${x + 66} ${y - 66} Q${x + 36} ${y - 86} ${x + 4} ${y - 72} Z`,
      tone.base,
      6,
    );
  const arches = [170, 290, 410].map(x =>
    outlined(`M${x} 900 V842 A50 50 0 0 1 ${x + 100} 842 V900 Z`, '#3d8fd0', 6),
  );
  return [
    `<defs>${gradient('sky', [
      [0, '#3c74d6'],
      [0.25, '#79bdf6'],
      [0.46, '#ffe3b4'],
    ])}${gradient('water', [
      [0, '#6fd3f2'],
      [1, '#2468b0'],
    ])}${glow('sun', [
      [0, '#fffbe0'],
      [0.3, '#ffeaa0', 0.9],
      [1, '#ffd080', 0],
    ])}</defs>`,
    rect(0, 0, WIDTH, HEIGHT, 0, 'fill="url(#sky)"'),
    circle(MIDDLE, 560, 330, 'fill="url(#sun)"'),
    cloud(130, 260, 1.2, '#ffffff', 0.9),
    cloud(590, 350, 1.4, '#ffffff', 0.85),
    mountains(WIDTH, 600, 90, 900, 13, '#8fa8dc', '#b4c8ee'),
    path(hills(WIDTH, 740, 40, 960, 17), 'fill="#9ed487"'),
    rect(0, 860, WIDTH, HEIGHT - 860, 0, 'fill="url(#water)"'),
    ...[930, 1010, 1120, 1260, 1420].map((y, row) =>
      path(
        `M${90 + row * 60} ${y} h${110 + row * 14} M${420 - row * 40} ${y + 36} h${90 + row * 18}`,
        'stroke="#dff7ff" stroke-width="6" stroke-linecap="round" opacity=".45"',
      ),
    ),
    outlined('M130 820 Q360 740 590 820 L590 900 L130 900 Z', '#c9a27c', 8),
    ...arches,
    path('M130 818 Q360 738 590 818', `fill="none" stroke="#f0d3ae" stroke-width="12"`),
    outlined('M-20 800 Q120 760 210 830 Q250 900 190 980 Q110 1040 -20 1010 Z', leaves.base, 8),
    outlined('M740 800 Q600 760 510 830 Q470 900 530 980 Q610 1040 740 1010 Z', leaves.base, 8),
    castle(96, 850, 0.5),
    castle(624, 850, 0.5),
    flag(206, 872, tones.blue),
    flag(514, 872, tones.red),
    fir(20, 950, 0.8, firs),
    fir(704, 950, 0.8, firs),
    oak(150, 960, 0.6, leaves),
    oak(580, 960, 0.6, leaves),
    rock(90, 1130, 0.7, { dark: '#57597a', base: '#8489a8', light: '#b3b9d1' }),
    rock(630, 1180, 0.9, { dark: '#57597a', base: '#8489a8', light: '#b3b9d1' }),
    bush(20, 1640, 2.2, leaves),
    bush(710, 1650, 2.3, leaves),
  ].join('');
}

/** The guild's hall: a hearth between banners, and a long carpet. The screen adds the animated fire. */
function guild(): string {
  const floorTop = 424;
  const banner = (x: number, tone: Tone, icon: string) =>
    at(
      x,
      128,
      0.86,
      [
        rect(-74, -16, 148, 18, 8, `fill="${tones.gold.base}" stroke="${INK}" stroke-width="6"`),
        outlined('M-62 0 H62 V250 L0 212 L-62 250 Z', tone.base, 7),
        path('M-62 0 H-34 V232 L-62 250 Z', `fill="${tone.light}" opacity=".55"`),
        path('M-50 8 V232 M50 8 V232', `stroke="${tones.gold.light}" stroke-width="5"`),
        emblem(icon, tones.gold, { x: -46, y: 54, size: 92, outline: 5 }),
      ].join(''),
    );
  const post = [
    rect(14, -10, 50, HEIGHT, 0, `fill="#8a4f2b" stroke="${INK}" stroke-width="8"`),
    rect(22, -10, 13, HEIGHT, 0, 'fill="#b27040"'),
  ].join('');
  const planks = Array.from({ length: 9 }, (_, i) =>
    rect(i * 82, 0, 78, floorTop, 4, `fill="${i % 2 ? '#b9764a' : '#ad6a40'}"`),
  );
  const floor = Array.from({ length: 10 }, (_, i) =>
    path(
      `M${80 + i * 62} ${floorTop + 8} L${-900 + i * 280} 1680`,
      'stroke="#5f3219" stroke-width="6" opacity=".4"',
    ),
  );
  const stones = [0, 1, 2, 3, 4].flatMap(row =>
    [0, 1, 2, 3].map(i =>
      rect(
        254 + i * 56 - (row % 2) * 22,
        210 + row * 44,
        50,
        38,
        9,
        `fill="${(i + row) % 3 ? '#8d6b78' : '#9d7b86'}"`,
      ),
    ),
  );
  return [
    `<defs>${fire}${gradient('floor', [
      [0, '#bd7a49'],
      [0.5, '#8a4f33'],
      [1, '#5c3020'],
    ])}${gradient('carpet', [
      [0, '#ea6558'],
      [1, '#8f1d2c'],
    ])}${glow('coals', [
      [0, '#ffd27a'],
      [0.5, '#c4501c'],
      [1, '#3a1a1c'],
    ])}<clipPath id="chimney"><path d="M262 -10 H458 V190 L486 214 V${floorTop} H234 V214 L262 190 Z"/></clipPath></defs>`,
    rect(0, 0, WIDTH, HEIGHT, 0, 'fill="#7a452a"'),
    ...planks,
    rect(0, floorTop, WIDTH, HEIGHT - floorTop, 0, 'fill="url(#floor)"'),
    `<g>${floor.join('')}</g>`,
    rect(0, floorTop - 12, WIDTH, 24, 0, `fill="#d09a62" stroke="${INK}" stroke-width="7"`),
    outlined(`M306 ${floorTop} L414 ${floorTop} L640 1680 L80 1680 Z`, 'url(#carpet)', 7),
    path(
      `M322 ${floorTop} L136 1680 M398 ${floorTop} L584 1680`,
      `stroke="${tones.gold.base}" stroke-width="8"`,
    ),
    outlined(`M262 -10 H458 V190 L486 214 V${floorTop} H234 V214 L262 190 Z`, '#75545f', 8),
    `<g clip-path="url(#chimney)">${stones.join('')}</g>`,
    outlined(`M284 ${floorTop} V320 A76 64 0 0 1 436 320 V${floorTop} Z`, 'url(#coals)', 8),
    rect(218, 200, 284, 26, 8, `fill="${tones.wood.light}" stroke="${INK}" stroke-width="7"`),
    outlined(
      `M300 ${floorTop + 4} L420 ${floorTop - 18} M300 ${floorTop - 18} L420 ${floorTop + 4}`,
      'none',
      22,
    ),
    path(
      `M302 ${floorTop + 3} L418 ${floorTop - 17} M302 ${floorTop - 17} L418 ${floorTop + 3}`,
      `stroke="${tones.wood.base}" stroke-width="12" stroke-linecap="round"`,
    ),
    banner(148, tones.red, 'imperial-crown'),
    banner(572, tones.blue, 'crossed-swords'),
    post,
    mirrored(WIDTH, post),
    rect(-10, 30, WIDTH + 20, 58, 0, `fill="#8a4f2b" stroke="${INK}" stroke-width="8"`),
    rect(-10, 38, WIDTH + 20, 13, 0, 'fill="#b27040"'),
  ].join('');
}

/** The forge for upgrading equipment. */
function forge(): string {
  const next = chance(12);
  const sparks = Array.from({ length: 46 }, () =>
    circle(
      120 + next() * 480,
      180 + next() * 560,
      1.5 + next() * 3.5,
      `fill="${next() > 0.5 ? '#ffe067' : '#ff9a3c'}" opacity="${(0.4 + next() * 0.6).toFixed(2)}"`,
    ),
  );
  const hanging = (icon: string, x: number, tone: Tone) =>
    path(`M${x} 132 V196`, `stroke="${INK}" stroke-width="7"`) +
    emblem(icon, tone, { x: x - 52, y: 184, size: 104, outline: 5 });
  return [
    `<defs>${fire}${glow('coals', [
      [0, '#fff6c0'],
      [0.35, '#ffc23c'],
      [0.75, '#f2641c'],
      [1, '#9c2416'],
    ])}${glow('heat', [
      [0, '#ff9a3c', 0.75],
      [1, '#ff6a2a', 0],
    ])}</defs>`,
    masonry(0, 800, ['#6e4a56', '#66444f', '#77505c'], '#452c3a', 22),
    masonry(800, HEIGHT, ['#503543', '#4a313e', '#573a49'], '#35212f', 26),
    dusk('#24101c'),
    circle(MIDDLE, 560, 460, 'fill="url(#heat)"'),
    outlined('M170 760 V470 Q180 300 360 290 Q540 300 550 470 V760 Z', '#8d6672', 10),
    outlined('M300 300 L316 -20 H404 L420 300 Z', '#7a5561', 9),
    outlined('M222 760 V520 A138 138 0 0 1 498 520 V760 Z', 'url(#coals)', 9),
    path(
      'M250 760 Q262 640 306 690 Q316 560 366 640 Q404 540 424 668 Q466 620 472 760 Z',
      'fill="#ffe067" opacity=".85"',
    ),
    rect(130, 752, 460, 40, 10, `fill="#a77b86" stroke="${INK}" stroke-width="8"`),
    rect(-10, 118, 260, 20, 6, `fill="${tones.wood.base}" stroke="${INK}" stroke-width="6"`),
    rect(470, 118, 260, 20, 6, `fill="${tones.wood.base}" stroke="${INK}" stroke-width="6"`),
    hanging('flat-hammer', 70, tones.stone),
    hanging('broadsword', 180, tones.blue),
    hanging('checked-shield', 540, tones.gold),
    hanging('pincers', 650, tones.stone),
    emblem('anvil-impact', tones.stone, { x: 260, y: 740, size: 200, outline: 8 }),
    ...sparks,
  ].join('');
}

/**
 * The backgrounds of single features. Their interesting parts are at the top; the rest is plain, since lists and cells
 * cover it.
 */
export default backdrops({ dungeons, coop, guild, forge }, 1.25);
