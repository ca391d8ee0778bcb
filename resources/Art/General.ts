import type { Borders, PictureRecipe, Recipes } from '../kit/build.ts';
import { emblem } from './draw/icon.ts';
import {
  at,
  barFill,
  circle,
  glow,
  gradient,
  halves,
  mirrored,
  outlined,
  path,
  rect,
  type Stop,
  slab,
} from './draw/shapes.ts';
import { INK, type Tone, tones } from './style.ts';

/** The furniture of all screens: windows, buttons, bars, marks. */

const folder = 'Atlas/General';

function picture(name: string, width: number, height: number, svg: string, borders?: Borders): PictureRecipe {
  return { path: `${folder}/${name}`, width, height, svg, borders };
}

/** Parchment in a frame of dusk wood with golden corners. */
function window(): string {
  const night = tones.night;
  const corner = (x: number, y: number, turn: number) =>
    at(
      x,
      y,
      1,
      outlined('M-2 46 L-2 30 Q-2 -2 30 -2 L46 -2 L38 14 L28 14 Q14 14 14 28 L14 38 Z', tones.gold.base, 4) +
        path(
          'M3 34 L3 28 Q3 3 28 3 L34 3',
          `fill="none" stroke="${tones.gold.shine}" stroke-width="3" stroke-linecap="round"`,
        ),
      turn,
    );
  return [
    `<defs>${gradient('wood', [
      [0, night.light],
      [1, night.base],
    ])}${gradient('paper', [
      [0, tones.parchment.shine],
      [0.25, tones.parchment.light],
      [1, tones.parchment.base],
    ])}</defs>`,
    rect(0, 0, 240, 240, 36, `fill="${INK}"`),
    rect(4, 4, 232, 232, 32, `fill="${night.dark}"`),
    rect(4, 4, 232, 226, 32, 'fill="url(#wood)"'),
    rect(6, 6, 228, 222, 30, `fill="none" stroke="${night.shine}" stroke-width="3" opacity=".6"`),
    rect(18, 18, 204, 200, 22, `fill="${INK}"`),
    rect(21, 21, 198, 194, 19, `fill="${tones.parchment.dark}"`),
    rect(21, 26, 198, 189, 18, 'fill="url(#paper)"'),
    corner(6, 6, 0),
    corner(234, 6, 90),
    corner(234, 230, 180),
    corner(6, 230, 270),
  ].join('');
}

/** A crimson ribbon with folded ends. */
function title(): string {
  const tone = { dark: '#8f1d2c', base: '#d33a3f', light: '#f0605a', shine: '#ffb09c' };
  const end =
    outlined('M4 30 L60 26 L60 84 L4 88 L22 59 Z', tone.dark, 4) +
    path('M38 76 L60 76 L60 86 Z', `fill="${INK}"`);
  return [
    end,
    mirrored(260, end),
    `<defs>${halves('red', tone)}</defs>`,
    rect(36, 4, 188, 74, 14, `fill="${INK}"`),
    rect(40, 8, 180, 66, 10, 'fill="url(#red)"'),
    rect(46, 14, 168, 54, 7, `fill="none" stroke="${tones.gold.light}" stroke-width="3"`),
  ].join('');
}

/** A dark band that fades out at both ends. */
function toast(): string {
  const ends: Stop[] = [
    [0, '#1c1233', 0],
    [0.3, '#1c1233', 0.82],
    [0.7, '#1c1233', 0.82],
    [1, '#1c1233', 0],
  ];
  const gold = ends.map(([offset, , opacity]): Stop => [offset, tones.gold.base, opacity]);
  return [
    `<defs>${gradient('band', ends, [0, 0, 1, 0])}${gradient('gold', gold, [0, 0, 1, 0])}</defs>`,
    rect(0, 0, 120, 56, 0, 'fill="url(#band)"'),
    rect(0, 0, 120, 2, 0, 'fill="url(#gold)"'),
    rect(0, 54, 120, 2, 0, 'fill="url(#gold)"'),
  ].join('');
}

/** A flat card to read from, with a soft edge. */
function card(fill: string, edge: string, radius: number, size: number): string {
  return [
    rect(1, 1, size - 2, size - 2, radius, `fill="${edge}"`),
    rect(3, 3, size - 6, size - 8, radius - 2, `fill="${fill}"`),
  ].join('');
}

function hollow(fill: string, edge: string, width: number, height: number, radius: number): string {
  return [
    rect(0, 0, width, height, radius, `fill="${INK}"`),
    rect(3, 3, width - 6, height - 6, radius - 3, `fill="${edge}"`),
    rect(3, 7, width - 6, height - 10, radius - 3, `fill="${fill}"`),
  ].join('');
}

function medal(tone: Tone, content: string, size = 64): string {
  return slab(tone, { width: size, height: size, radius: size / 2, lip: 5 }) + content;
}

const cross = path(
  'M22 21 L42 39 M42 21 L22 39',
  `stroke="#fff" stroke-width="8" stroke-linecap="round" fill="none"`,
);
const crossShadow = path(
  'M22 21 L42 39 M42 21 L22 39',
  `stroke="${INK}" stroke-width="15" stroke-linecap="round"`,
);

function star(tone: Tone, gleam: boolean): string {
  const points = 'M32 5 L40.5 22 L59 25 L45.500 38 L49 57 L32 48 L15 57 L18.500 38 L5 25 L23.500 22 Z';
  return [
    outlined(points, tone.base, 7),
    path(points, `fill="${tone.base}" stroke="${tone.base}" stroke-width="1" stroke-linejoin="round"`),
    gleam ? path('M32 9 L39 24 L54 27 L32 36 L10 27 L25 24 Z', `fill="${tone.light}"`) : '',
    gleam ? circle(25, 24, 3, `fill="${tone.shine}"`) : '',
  ].join('');
}

function reddot(): string {
  return [
    circle(17, 17, 17, 'fill="#fff"'),
    circle(17, 17, 13.5, `fill="${tones.red.dark}"`),
    circle(17, 16, 12.5, `fill="${tones.red.base}"`),
    `<ellipse cx="17" cy="11" rx="7" ry="4" fill="#fff" opacity=".55"/>`,
  ].join('');
}

function tick(): string {
  const d = 'M13 34 L27 47 L52 17';
  return (
    path(d, `fill="none" stroke="${INK}" stroke-width="19" stroke-linecap="round" stroke-linejoin="round"`) +
    path(
      d,
      `fill="none" stroke="${tones.green.base}" stroke-width="11" stroke-linecap="round" stroke-linejoin="round"`,
    ) +
    path(
      'M14 32 L27 44 L50 16',
      `fill="none" stroke="${tones.green.shine}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"`,
    )
  );
}

function arrow(turn: number, tone: Tone): string {
  const d = 'M32 10 L54 34 L42 34 L42 54 L22 54 L22 34 L10 34 Z';
  return `<g transform="rotate(${turn} 32 32)">${outlined(d, tone.base, 6)}${path('M32 15 L46 31 L37 31 L37 35 L27 35 L27 31 L18 31 Z', `fill="${tone.light}"`)}</g>`;
}

function coin(): string {
  const gold = tones.gold;
  return [
    circle(32, 33, 29, `fill="${INK}"`),
    circle(32, 34, 25.5, `fill="${gold.dark}"`),
    circle(32, 31, 25.5, `fill="${gold.base}"`),
    circle(32, 31, 19, `fill="${gold.dark}"`),
    circle(32, 32.5, 18, `fill="${gold.light}"`),
    path(
      'M20 25 L26 31 L32 21 L38 31 L44 25 L41 41 L23 41 Z',
      `fill="${gold.dark}" stroke="${gold.dark}" stroke-width="3" stroke-linejoin="round"`,
    ),
    path(
      'M15 22 A22 22 0 0 1 30 10',
      `fill="none" stroke="${gold.shine}" stroke-width="4" stroke-linecap="round"`,
    ),
  ].join('');
}

function diamond(): string {
  const blue = tones.blue;
  return [
    outlined('M18 10 L46 10 L60 27 L32 58 L4 27 Z', blue.base, 7),
    path('M18 11 L24 27 L5 27 Z', `fill="${blue.light}"`),
    path('M18 11 L46 11 L40 27 L24 27 Z', `fill="${blue.shine}"`),
    path('M46 11 L59 27 L40 27 Z', `fill="${blue.light}"`),
    path('M5 27 L24 27 L32 57 Z', `fill="${blue.base}"`),
    path('M24 27 L40 27 L32 57 Z', `fill="${blue.light}"`),
    path('M40 27 L59 27 L32 57 Z', `fill="${blue.dark}"`),
    circle(22, 18, 3, 'fill="#fff"'),
  ].join('');
}

function stamina(): string {
  const bolt = 'M38 4 L12 36 L28 36 L22 60 L52 25 L35 25 Z';
  return [
    outlined(bolt, tones.green.base, 8),
    path(bolt, `fill="${tones.green.base}"`),
    path('M36 10 L18 33 L30 33 L33 27 L33 22 Z', `fill="${tones.green.shine}"`),
  ].join('');
}

function padlock(open: boolean): string {
  const bow = open ? 'M20 30 L20 18 Q20 5 32 5 Q43 5 45 15' : 'M19 32 L19 20 Q19 6 32 6 Q45 6 45 20 L45 32';
  return [
    path(bow, `fill="none" stroke="${INK}" stroke-width="14" stroke-linecap="round"`),
    path(bow, `fill="none" stroke="${tones.stone.light}" stroke-width="6" stroke-linecap="round"`),
    slab(tones.gold, { x: 8, y: 26, width: 48, height: 36, radius: 10, lip: 4 }),
    circle(32, 40, 5, `fill="${INK}"`),
    rect(29.5, 41, 5, 10, 2, `fill="${INK}"`),
  ].join('');
}

function cardFrame(tone: Tone): string {
  return [
    `<defs>${gradient('face', [
      [0, tone.light],
      [1, tone.dark],
    ])}${glow('light', [
      [0, tone.shine, 0.9],
      [1, tone.light, 0],
    ])}</defs>`,
    rect(0, 0, 120, 160, 18, `fill="${INK}"`),
    rect(4, 4, 112, 152, 14, `fill="${tone.dark}"`),
    rect(4, 4, 112, 146, 14, `fill="${tone.shine}"`),
    rect(9, 9, 102, 137, 10, `fill="url(#face)"`),
    rect(9, 9, 102, 100, 10, `fill="url(#light)"`),
  ].join('');
}

const buttonTones = {
  yellow: tones.gold,
  green: tones.green,
  blue: tones.blue,
  purple: tones.purple,
  red: tones.red,
  gray: tones.gray,
};

export default {
  pictures: [
    picture('white', 8, 8, rect(0, 0, 8, 8, 0, 'fill="#fff"')),
    picture('window', 240, 240, window(), [60, 60, 60, 60]),
    picture('title', 260, 92, title(), [74, 44, 74, 46]),
    picture('panel', 64, 64, card('#fff6de', '#d9ac74', 16, 64), [22, 22, 22, 22]),
    picture('row', 48, 48, card('#fdeecb', '#dfb57d', 12, 48), [16, 16, 16, 16]),
    picture('inset', 48, 48, card('#e9cb98', '#c99a60', 14, 48), [18, 18, 18, 18]),
    picture('dark', 64, 64, rect(0, 0, 64, 64, 20, 'fill="#1c1233" opacity=".62"'), [24, 24, 24, 24]),
    picture('toast', 120, 56, toast(), [50, 20, 50, 20]),
    picture(
      'fade',
      8,
      64,
      `<defs>${gradient('fade', [
        [0, '#1c1233', 0],
        [1, '#1c1233', 0.85],
      ])}</defs>${rect(0, 0, 8, 64, 0, 'fill="url(#fade)"')}`,
    ),
    picture('menu', 64, 64, hollow('#fff2d4', '#d9ac74', 64, 64, 16), [22, 22, 22, 22]),
    picture('line', 40, 4, rect(0, 0, 40, 3, 1.5, 'fill="#cf9f66" opacity=".7"'), [8, 0, 8, 0]),
    picture('input', 56, 56, hollow('#fffaf0', '#cfa36d', 56, 56, 16), [20, 20, 20, 20]),
    picture('counter', 60, 44, hollow('#3a2f6b', '#221a45', 60, 44, 22), [24, 20, 24, 20]),

    ...Object.entries(buttonTones).map(([kind, tone]) =>
      picture(`btn_${kind}1`, 88, 80, slab(tone, { width: 88, height: 80, radius: 24 }), [32, 36, 32, 36]),
    ),
    picture(
      'btn_feature',
      96,
      96,
      slab(tones.night, { width: 96, height: 96, radius: 26 }),
      [30, 30, 30, 36],
    ),
    picture('btn_close', 64, 64, medal(tones.red, crossShadow + cross)),
    picture(
      'btn_rule',
      52,
      52,
      medal(
        tones.blue,
        emblem('help', { ...tones.parchment, base: '#fff', light: '#fff' }, { x: 11, y: 8, size: 30 }),
        52,
      ),
    ),
    picture(
      'plus',
      34,
      34,
      slab(tones.green, { width: 34, height: 34, radius: 10, outline: 3, lip: 3 }) +
        path('M17 9 V23 M10 16 H24', 'stroke="#fff" stroke-width="5" stroke-linecap="round"'),
    ),
    picture(
      'minus',
      34,
      34,
      slab(tones.red, { width: 34, height: 34, radius: 10, outline: 3, lip: 3 }) +
        path('M10 16 H24', 'stroke="#fff" stroke-width="5" stroke-linecap="round"'),
    ),

    picture(
      'tab_off',
      72,
      66,
      slab(tones.night, { width: 72, height: 66, radius: 20, lip: 5 }),
      [26, 30, 26, 30],
    ),
    picture(
      'tab_on',
      72,
      66,
      slab(tones.gold, { width: 72, height: 66, radius: 20, lip: 5 }),
      [26, 30, 26, 30],
    ),

    picture('bar_back', 48, 30, hollow('#3a2f6b', '#221a45', 48, 30, 15), [18, 14, 18, 14]),
    ...Object.entries({ ...buttonTones, white: tones.parchment }).map(([kind, tone]) =>
      picture(`bar_${kind}`, 32, 22, barFill(tone, 32, 22, 10), [12, 10, 12, 10]),
    ),

    picture('check_off', 44, 44, hollow('#fffaf0', '#cfa36d', 44, 44, 12)),
    picture('check_on', 44, 44, `<g transform="scale(.69)">${tick()}</g>`),
    picture('tick', 64, 64, tick()),
    picture('reddot', 34, 34, reddot()),
    picture('star_on', 64, 64, star(tones.gold, true)),
    picture('star_off', 64, 64, star({ ...tones.night, base: '#6a5b94' }, false)),
    picture('lock', 64, 64, padlock(false)),
    picture('unlock', 64, 64, padlock(true)),
    picture('arrow_up', 64, 64, arrow(0, tones.green)),
    picture('arrow_right', 64, 64, arrow(90, tones.gold)),
    picture('arrow_down', 64, 64, arrow(180, tones.gold)),
    picture('arrow_left', 64, 64, arrow(270, tones.gold)),

    picture('gold', 64, 64, coin()),
    picture('diamond', 64, 64, diamond()),
    picture('stamina', 64, 64, stamina()),

    picture('card_frame', 120, 160, cardFrame(tones.night), [24, 24, 24, 24]),
    picture('card_blue', 120, 160, cardFrame(tones.blue), [24, 24, 24, 24]),
    picture('card_green', 120, 160, cardFrame(tones.green), [24, 24, 24, 24]),
    picture('card_red', 120, 160, cardFrame(tones.red), [24, 24, 24, 24]),
    picture('card_yellow', 120, 160, cardFrame(tones.gold), [24, 24, 24, 24]),
  ],
} satisfies Recipes;
