import type { ClipData } from '#engine/Motion/ClipSet';
import type { Key } from '#engine/Motion/Track';
import type { PictureRecipe, Recipes } from '../kit/build.ts';
import { pets } from './Card.ts';
import { fitted } from './draw/figure.ts';
import { emblem } from './draw/icon.ts';
import { awning, shelf } from './draw/room.ts';
import { at, circle, glow, gradient, outlined, path, rect } from './draw/shapes.ts';
import { tile } from './draw/tile.ts';
import { INK, type Tone, tones } from './style.ts';

/** The main tab bar at the bottom of the window with its animations, and the parts of the store. */

const HEIGHT = 132;

function bar(): string {
  const { dark, base, light, shine } = tones.gold;
  return [
    `<defs>${gradient('bar', [
      [0, '#4a5db4'],
      [0.5, '#343f8c'],
      [1, '#23275e'],
    ])}${gradient('rail', [
      [0, light],
      [1, base],
    ])}</defs>`,
    rect(0, 0, 96, 240, 26, `fill="${INK}"`),
    rect(4, 4, 88, 240, 22, `fill="${dark}"`),
    rect(4, 4, 88, 237, 22, 'fill="url(#rail)"'),
    rect(10, 7, 76, 3, 1.5, `fill="${shine}"`),
    rect(10, 12, 76, 240, 17, `fill="${INK}"`),
    rect(12, 15, 72, 240, 15, 'fill="url(#bar)"'),
    rect(20, 19, 56, 3, 1.5, 'fill="#a9baf7" opacity=".7"'),
  ].join('');
}

/** The bright background of the selected tab. */
function chosen(): string {
  const { dark, light, shine } = tones.gold;
  return [
    `<defs>${gradient('lit', [
      [0, '#8ec2ff'],
      [0.55, '#4f83ee'],
      [1, '#3557c4'],
    ])}${glow('lamp', [
      [0, '#ffffff', 0.85],
      [1, '#ffffff', 0],
    ])}</defs>`,
    rect(0, 0, 180, 220, 26, `fill="${INK}"`),
    rect(4, 4, 172, 220, 22, `fill="${dark}"`),
    rect(4, 4, 172, 217, 22, `fill="${light}"`),
    rect(12, 7, 156, 3, 1.5, `fill="${shine}"`),
    rect(11, 12, 158, 220, 16, `fill="${INK}"`),
    rect(13, 14, 154, 220, 14, 'fill="url(#lit)"'),
    '<ellipse cx="90" cy="58" rx="74" ry="52" fill="url(#lamp)"/>',
  ].join('');
}

/** A small flag that draws attention to a tab. */
function callout(): string {
  return [
    outlined(
      'M14 4 H106 Q116 4 116 14 V34 Q116 44 106 44 H70 L60 56 L50 44 H14 Q4 44 4 34 V14 Q4 4 14 4 Z',
      tones.red.base,
      5,
    ),
    rect(12, 9, 96, 4, 2, `fill="${tones.red.light}"`),
  ].join('');
}

/** A tilted card with a figure. */
function heldCard(model: string, tone: Tone, x: number, y: number, turn: number): string {
  const id = `card${model}`;
  return at(
    x,
    y,
    0.68,
    [
      tile(tone, 112),
      `<clipPath id="${id}">${rect(7, 7, 98, 98, 13, '')}</clipPath>`,
      `<g clip-path="url(#${id})">${fitted(model, { x: 2, y: 12, width: 108, height: 94, share: 0.72 })}</g>`,
    ].join(''),
    turn,
  );
}

function spark(x: number, y: number, size: number): string {
  const { light } = tones.gold;
  return at(x, y, size, outlined('M0 -10 L3 -3 L10 0 L3 3 L0 10 L-3 3 L-10 0 L-3 -3 Z', light, 3));
}

const icons: Record<string, string> = {
  store: [
    emblem('shop', tones.red, { x: 10, y: 6, size: 100, outline: 5 }),
    at(66, 62, 0.8, [circle(30, 30, 29, `fill="${INK}"`), coin()].join('')),
  ].join(''),
  hero: [
    `<clipPath id="bust">${rect(0, -20, 120, 132, 20, '')}</clipPath>`,
    `<g clip-path="url(#bust)">${fitted('King', { x: 2, y: 6, width: 116, height: 106, share: 0.72 })}</g>`,
  ].join(''),
  battle: [
    emblem('crossed-swords', tones.blue, { x: 2, y: 0, size: 116, outline: 5.5 }),
    emblem('shield', tones.red, { x: 23, y: 30, size: 74, outline: 5 }),
    at(60, 62, 0.5, crest()),
  ].join(''),
  cards: [
    heldCard('Swordsman', tones.purple, 0, 34, -14),
    heldCard('Archer', tones.purple, 44, 22, 9),
    spark(104, 20, 1),
  ].join(''),
  pets: fitted(pets[0], { x: 6, y: 8, width: 108, height: 102 }),
};

function coin(): string {
  const { base, light, dark } = tones.gold;
  return [
    circle(30, 30, 25, `fill="${base}"`),
    circle(30, 28, 20, `fill="${light}"`),
    path('M30 15 L34 25 L44 28 L34 32 L30 42 L26 32 L16 28 L26 25 Z', `fill="${dark}"`),
  ].join('');
}

/** The emblem on the shield. */
function crest(): string {
  return outlined('M0 -26 L8 -8 L26 0 L8 8 L0 26 L-8 8 L-26 0 L-8 -8 Z', tones.gold.light, 6);
}

const tabs: PictureRecipe[] = Object.entries(icons).map(([name, svg]) => ({
  path: `Atlas/Main/tab_${name}`,
  width: 120,
  height: 120,
  svg,
}));

const twinkle = (start: number): Key[] => [
  [0, 0],
  [start, 0],
  [start + 0.3, 1, 'sineInOut'],
  [start + 0.7, 0],
  [2.4, 0],
];
const spot = (start: number) => ({ scaleX: twinkle(start), scaleY: twinkle(start) });

const clips: Record<string, ClipData> = {
  /** Moves the icon of the selected tab. */
  sway: {
    duration: 2.4,
    loop: true,
    nodes: {
      '': {
        rotation: [
          [0, 0, 'sineInOut'],
          [0.6, 5, 'sineInOut'],
          [1.8, -5, 'sineInOut'],
          [2.4, 0],
        ],
      },
    },
  },
  /** Sparks above the selected tab. */
  twinkle: { duration: 2.4, loop: true, nodes: { spark0: spot(0.1), spark1: spot(0.9), spark2: spot(1.6) } },
  /** The flag above a tab. */
  wave: {
    duration: 1.2,
    loop: true,
    nodes: {
      '': {
        y: [
          [0, 92, 'sineInOut'],
          [0.6, 100, 'sineInOut'],
          [1.2, 92],
        ],
      },
    },
  },
};

export default {
  pictures: [
    { path: 'Atlas/Main/bar', width: 96, height: HEIGHT, svg: bar(), borders: [30, 30, 30, 4] },
    { path: 'Atlas/Main/chosen', width: 180, height: 144, svg: chosen(), borders: [30, 30, 30, 4] },
    { path: 'Atlas/Main/callout', width: 120, height: 60, svg: callout(), borders: [54, 20, 54, 24] },
    { path: 'Atlas/Main/spark', width: 30, height: 30, svg: spark(15, 15, 1.2) },
    ...tabs,
    // The store's awning and shelf, which are both repeated horizontally.
    { path: 'Atlas/Main/awning', width: 180, height: 244, svg: awning(-1, 3, 240) },
    { path: 'Atlas/Main/shelf', width: 24, height: 48, svg: shelf(24), borders: [4, 0, 4, 0] },
  ],
  clips: { 'Clip/Main': clips },
} satisfies Recipes;
