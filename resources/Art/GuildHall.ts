/*
 * Draws the pictures of the guild hall and defines the clips for its fire, firelight and cloth.
 * Each entry of the table of nooks describes a wall, a lamp colour, an optional shelf and the
 * things in the room, and nook() turns it into one SVG. The remaining pictures are a flame, its
 * glow and two dials of equal shape. The clips are only data here, and each of them ends on the
 * values it starts with, so that it can loop without a jump.
 */
import type { ClipData } from '#engine/Motion/ClipSet';
import type { Key } from '#engine/Motion/Track';
import type { Recipes } from '../kit/build.ts';
import { emblem } from './draw/icon.ts';
import { circle, glow, gradient, outlined, path, rect } from './draw/shapes.ts';
import { INK, type Tone, type ToneName, tones } from './style.ts';

/**
 * Serves as both the drawing area in nook() and the size in the recipes, so the two can't drift
 * apart.
 */
const NOOK = { width: 340, height: 206 } as const;
/** The height of a nook's floor. */
const FLOOR = 158;

/**
 * The position and size are in the units of the nook. A thing stands exactly on the floor's edge
 * when y + size equals FLOOR: the beer stein of the member nook has 98 + 60 = 158. Larger sums
 * place it further forward on the floor.
 */
type Thing = [icon: string, tone: ToneName, x: number, y: number, size: number];

interface Nook {
  wall: Tone;
  /**
   * Colour of the lamp's glow. It fades to the same colour at zero opacity, so the wall shows
   * through towards the rim.
   */
  light: string;
  /** A shelf: its left end, height and width. */
  shelf?: [x: number, y: number, width: number];
  /**
   * Painted in this order, so later things cover earlier ones. In the contribute nook the
   * wheelbarrow spans x 112 to 228 and so stands in front of both piles, which reach to 128 and
   * start at 214.
   */
  things: readonly Thing[];
}

/** A nook in the guild's hall for each activity. */
const nooks: Record<string, Nook> = {
  member: {
    wall: tones.wood,
    light: '#ffd58a',
    things: [
      ['stag-head', 'wood', 26, 16, 78],
      ['portrait', 'gold', 244, 20, 64],
      ['round-table', 'orange', 96, 12, 148],
      ['beer-stein', 'gold', 36, 98, 60],
      ['ham-shank', 'red', 246, 98, 58],
    ],
  },
  shop: {
    wall: tones.purple,
    light: '#ffd9f2',
    shelf: [26, 78, 288],
    things: [
      ['round-potion', 'pink', 36, 24, 56],
      ['swap-bag', 'gold', 106, 22, 58],
      ['potion-ball', 'teal', 178, 24, 56],
      ['tied-scroll', 'parchment', 246, 26, 54],
      ['barrel', 'wood', 28, 84, 82],
      ['open-treasure-chest', 'orange', 116, 76, 100],
      ['wooden-crate', 'wood', 230, 88, 78],
    ],
  },
  task: {
    wall: tones.green,
    light: '#eaffc4',
    things: [
      ['scroll-unfurled', 'parchment', 40, 22, 96],
      ['treasure-map', 'gold', 126, 34, 92],
      ['notebook', 'red', 222, 26, 78],
      ['quill-ink', 'blue', 42, 98, 64],
      ['candle-holder', 'gold', 244, 98, 62],
    ],
  },
  boss: {
    wall: tones.night,
    light: '#c995ff',
    things: [
      ['coins-pile', 'gold', 26, 96, 70],
      ['coins-pile', 'gold', 244, 96, 70],
    ],
  },
  contribute: {
    wall: tones.stone,
    light: '#fff3d6',
    things: [
      ['wood-pile', 'wood', 22, 66, 106],
      ['stone-pile', 'stone', 214, 68, 104],
      ['wheelbarrow', 'red', 112, 52, 116],
      ['hammer-nails', 'blue', 140, 8, 56],
    ],
  },
  bargain: {
    wall: tones.red,
    light: '#ffe0b0',
    things: [
      ['price-tag', 'green', 24, 24, 70],
      ['scales', 'gold', 104, 12, 132],
      ['coins', 'gold', 246, 34, 62],
      ['wooden-crate', 'wood', 28, 92, 72],
      ['swap-bag', 'purple', 240, 90, 74],
    ],
  },
};

/** A small room with its own lamp, in a wooden frame. */
function nook({ wall, light, shelf, things }: Nook): string {
  const { width, height } = NOOK;
  // Seams between the boards of the wall, at x = 12, 75, 138, 201, 264 and 327. They stop at the
  // floor, and the last one is just inside the room's right edge at 330.
  const boards = Array.from({ length: 6 }, (_, i) =>
    path(`M${12 + i * 63} 10 V${FLOOR}`, `stroke="${INK}" stroke-width="4" opacity=".16"`),
  );
  // The frame comes first, then the contents within the clip path, then the inner outline, which
  // hides the cut edges. The clip is needed because the lamp's circle has a radius of 170 around y
  // = 66 and the floor reaches down to 218, both far beyond the room. The ids repeat in each nook,
  // which works as long as every nook stays an SVG of its own.
  return [
    `<defs>${gradient('wall', [
      [0, wall.base],
      [1, wall.dark],
    ])}${glow('lamp', [
      [0, light, 0.85],
      [1, light, 0],
    ])}<clipPath id="room">${rect(10, 10, width - 20, height - 20, 14, '')}</clipPath></defs>`,
    rect(0, 0, width, height, 24, `fill="${INK}"`),
    rect(4, 4, width - 8, height - 8, 20, `fill="${tones.wood.base}"`),
    rect(6, 6, width - 12, 5, 3, `fill="${tones.wood.shine}"`),
    '<g clip-path="url(#room)">',
    rect(10, 10, width - 20, height - 20, 0, 'fill="url(#wall)"'),
    ...boards,
    circle(width / 2, 66, 170, 'fill="url(#lamp)"'),
    rect(10, FLOOR, width - 20, 60, 0, `fill="${tones.wood.dark}" stroke="${INK}" stroke-width="5"`),
    shelf
      ? rect(
          shelf[0],
          shelf[1],
          shelf[2],
          12,
          4,
          `fill="${tones.wood.light}" stroke="${INK}" stroke-width="4"`,
        )
      : '',
    ...things.map(([icon, tone, x, y, size]) => emblem(icon, tones[tone], { x, y, size, outline: 4 })),
    '</g>',
    rect(10, 10, width - 20, height - 20, 14, `fill="none" stroke="${INK}" stroke-width="4"`),
  ].join('');
}

/** The fire in the hall's hearth. */
function flame(): string {
  // Three nested shapes from the largest to the smallest, so each brighter one stays visible on
  // the one below. Only the outer shape has an outline.
  return [
    outlined(
      'M60 6 Q104 52 96 92 Q112 84 110 66 Q132 100 112 130 Q96 150 62 150 Q24 150 10 128 Q-6 98 18 66 Q20 84 32 88 Q26 44 60 6 Z',
      '#ff7a2a',
      6,
    ),
    path('M62 44 Q92 84 84 112 Q78 142 60 142 Q36 142 34 116 Q34 84 62 44 Z', 'fill="#ffb83a"'),
    path('M62 82 Q80 106 74 124 Q70 140 60 140 Q46 140 46 124 Q46 104 62 82 Z', 'fill="#fff1a8"'),
  ].join('');
}

/** A round background, and the sector that grows on it. */
const dial = (fill: string) => circle(22, 22, 21, `fill="${INK}"`) + circle(22, 22, 17, `fill="${fill}"`);

/**
 * Height of the flame. The last key is at 0.95, the duration of the clip, and returns to 1.
 */
const dance: Key[] = [
  [0, 1],
  [0.22, 1.12],
  [0.46, 0.92],
  [0.7, 1.06],
  [0.95, 1],
];
/**
 * Width of the flame, running roughly against its height: it is narrow (0.93) shortly after the
 * flame is tallest (1.12), and wide (1.05) shortly after it is lowest (0.92).
 */
const breathe: Key[] = [
  [0, 1],
  [0.3, 0.93],
  [0.6, 1.05],
  [0.95, 1],
];

/**
 * One flicker of 1.9 lasts exactly as long as two rounds of the fire. When a duration changes, the
 * time of the last key has to change with it.
 */
const clips: Record<string, ClipData> = {
  fire: { duration: 0.95, loop: true, nodes: { '': { scaleY: dance, scaleX: breathe } } },
  /** The light of the fire on the walls. */
  flicker: {
    duration: 1.9,
    loop: true,
    nodes: {
      '': {
        opacity: [
          [0, 150],
          [0.3, 210],
          [0.7, 140],
          [1.2, 200],
          [1.5, 165],
          [1.9, 150],
        ],
      },
    },
  },
  /** Cloth that moves in a draught. */
  sway: {
    duration: 4.4,
    loop: true,
    nodes: {
      '': {
        rotation: [
          [0, -1.6],
          [2.2, 1.6],
          [4.4, -1.6],
        ],
      },
    },
  },
};

/**
 * The key of each nook becomes the name of its picture. The two dials differ in their fill alone,
 * so they coincide when one is laid on the other.
 */
export default {
  pictures: [
    ...Object.entries(nooks).map(([name, room]) => ({
      path: `Atlas/GuildHall/${name}`,
      ...NOOK,
      svg: nook(room),
    })),
    { path: 'Atlas/GuildHall/flame', width: 124, height: 156, svg: flame() },
    {
      path: 'Atlas/GuildHall/firelight',
      width: 256,
      height: 256,
      svg: `<defs>${glow('fire', [
        [0, '#ffd58a', 0.8],
        [0.5, '#ff9a3c', 0.3],
        [1, '#ff9a3c', 0],
      ])}</defs>${circle(128, 128, 128, 'fill="url(#fire)"')}`,
    },
    { path: 'Atlas/GuildHall/dial', width: 44, height: 44, svg: dial(tones.night.base) },
    { path: 'Atlas/GuildHall/dial_on', width: 44, height: 44, svg: dial(tones.gold.base) },
  ],
  clips: { 'Clip/GuildHall': clips },
} satisfies Recipes;
