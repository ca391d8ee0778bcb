import type { NodeData } from '#engine/Scene/Prefab';
import type { Borders, Recipes } from '../kit/build.ts';
import { fitted } from './draw/figure.ts';
import { emblem } from './draw/icon.ts';
import { at, circle, glow, gradient, path, rect } from './draw/shapes.ts';
import { tile } from './draw/tile.ts';
import { INK, rankTone, type Tone, type ToneName, tones } from './style.ts';

/** Goods and offers: the store's shelves, cards to buy, welfare packs. */

/** A growing heap of one thing. */
function heap(icon: string, tone: Tone, count: number): string {
  const places = [
    [40, 34, 70],
    [10, 52, 58],
    [82, 52, 58],
    [46, 66, 62],
    [22, 14, 50],
    [78, 14, 50],
  ];
  return places
    .slice(0, count)
    .sort((a, b) => a[1] - b[1])
    .map(([x, y, size]) => emblem(icon, tone, { x, y: y - 6, size, outline: 4 }))
    .join('');
}

const goods: Record<string, string> = {
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map(n => [`diamond${n}`, heap('cut-diamond', tones.blue, n)])),
  ...Object.fromEntries([1, 2, 3].map(n => [`gold${n}`, heap('two-coins', tones.gold, n * 2)])),
  stamina: emblem('lightning-trio', tones.green, { x: 20, y: 10, size: 110 }),
  chest: emblem('locked-chest', tones.gold, { x: 15, y: 8, size: 120 }),
  gift: emblem('present', tones.red, { x: 15, y: 8, size: 120 }),
  recruit: emblem('scroll-unfurled', tones.blue, { x: 15, y: 8, size: 120 }),
};

/** Cards that are bought once and are valid for a long time. */
function pass(tone: Tone, icon: string): string {
  return tile(tone, 240, 150, 22) + emblem(icon, tones.parchment, { x: 62, y: 16, size: 116, outline: 6 });
}

/** The space on a pack for the selected hero. */
function empty(tone: Tone): string {
  return [
    tile(tone, 130, 150, 20),
    `<g opacity=".55">${emblem('character', { ...tone, base: tone.dark, light: tone.dark, shine: tone.dark }, { x: 25, y: 25, size: 80, outline: 1 })}</g>`,
    at(
      65,
      112,
      1,
      circle(0, 0, 17, `fill="${INK}"`) +
        circle(0, 0, 14, `fill="${tones.green.base}"`) +
        path('M-7 0 H7 M0 -7 V7', 'stroke="#fff" stroke-width="5" stroke-linecap="round"'),
    ),
  ].join('');
}

function offer(tone: Tone, hero: string): string {
  return [
    `<defs>${gradient('row', [
      [0, tone.light],
      [1, tone.base],
    ])}${glow('light', [
      [0, '#ffffff', 0.7],
      [1, '#ffffff', 0],
    ])}<clipPath id="edge">${rect(5, 5, 590, 162, 20, '')}</clipPath></defs>`,
    rect(0, 0, 600, 176, 24, `fill="${INK}"`),
    rect(4, 4, 592, 168, 20, `fill="${tone.dark}"`),
    rect(4, 4, 592, 160, 20, 'fill="url(#row)"'),
    `<g clip-path="url(#edge)">${circle(92, 80, 120, 'fill="url(#light)"')}${fitted(hero, { x: 10, y: 14, width: 164, height: 148 })}</g>`,
  ].join('');
}

function strip(tone: Tone): string {
  return [
    rect(0, 0, 96, 96, 20, `fill="${INK}"`),
    rect(3, 3, 90, 90, 17, `fill="${tone.dark}"`),
    rect(3, 3, 90, 84, 17, `fill="${tone.base}"`),
    rect(8, 8, 80, 6, 3, `fill="${tone.light}"`),
  ].join('');
}

const offers: [id: number, tone: ToneName, hero: string][] = [
  [1001, 'teal', 'Archer'],
  [1002, 'blue', 'FrostWitch'],
  [1003, 'purple', 'Necromancer'],
  [1004, 'gold', 'DragonKnight'],
];

/** The name of a quality on its plate, for lists of chances. The code sets all names except the lowest. */
function badge(rank: number): NodeData {
  return {
    name: String(rank),
    width: 96,
    height: 40,
    parts: [{ type: 'Sprite', frame: `Atlas/General/quality${rank}` }],
    children: [
      {
        name: 'txtLabel',
        width: 86,
        height: 34,
        parts: [
          {
            type: 'Label',
            wording: rank === 1 ? '普通' : '',
            fontSize: 22,
            bold: true,
            overflow: 'shrink',
          },
          { type: 'LabelOutline', color: INK, width: 3 },
        ],
      },
    ],
  };
}

const ranks = [1, 2, 3, 4, 5, 6];
const borders: Borders = [26, 26, 26, 26];

export default {
  pictures: [
    ...Object.entries(goods).map(([name, svg]) => ({
      path: `Atlas/Store/${name}`,
      width: 150,
      height: 136,
      svg,
    })),
    { path: 'Atlas/Recharge/noAds', width: 240, height: 150, svg: pass(tones.purple, 'film-projector') },
    { path: 'Atlas/Recharge/month', width: 240, height: 150, svg: pass(tones.gold, 'calendar') },
    ...ranks.map(rank => ({
      path: `Atlas/Recharge/pay_limit_pack_${rank}`,
      width: 130,
      height: 150,
      svg: empty(rankTone(rank)),
    })),
    ...offers.map(([id, tone, hero]) => ({
      path: `Atlas/Welfare/${id}`,
      width: 600,
      height: 176,
      scale: 1.5,
      svg: offer(tones[tone], hero),
    })),
    { path: 'Atlas/Welfare/6绿色底板', width: 96, height: 96, svg: strip(tones.teal), borders },
    { path: 'Atlas/Welfare/6蓝色底板', width: 96, height: 96, svg: strip(tones.blue), borders },
    { path: 'Atlas/Welfare/6紫色底板', width: 96, height: 96, svg: strip(tones.purple), borders },
    {
      path: 'Atlas/Mail/icon_weidu',
      width: 84,
      height: 84,
      svg: emblem('envelope', tones.gold, { x: 2, y: 2, size: 80 }),
    },
    {
      path: 'Atlas/Mail/icon_yidu',
      width: 84,
      height: 84,
      svg: emblem('open-book', tones.gray, { x: 2, y: 2, size: 80 }),
    },
  ],
  prefabs: Object.fromEntries(ranks.map(rank => [`Prefab/UI/Shop/${rank}`, badge(rank)])),
} satisfies Recipes;
