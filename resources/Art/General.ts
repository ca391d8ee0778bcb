/*
 * Draws the parts that the screens share and lists them as pictures in one folder. The functions
 * return SVG markup, and `picture` adds the name, the size and, for parts that stretch, the
 * borders. Most parts are stacks of rounded rectangles: ink at the bottom, then a dark or edge
 * colour, then the face, shifted or shortened so that a strip of the layer below stays visible.
 * The size given to `picture` must match the coordinates in the markup, since nothing here derives
 * one from the other.
 */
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
import { arrow, coin, diamond, padlock, reddot, stamina, star, tick } from './draw/signs.ts';
import { colors, INK, type Tone, tones } from './style.ts';

/** The common parts of all screens: windows, buttons, bars, markers. */

const folder = 'Atlas/General';

/**
 * Borders are in the order left, top, right, bottom, as the two bubbles show: the mirrored one
 * swaps the first and third number. Without borders the field is undefined.
 */
function picture(name: string, width: number, height: number, svg: string, borders?: Borders): PictureRecipe {
  return { path: `${folder}/${name}`, width, height, svg, borders };
}

/** The colours of a window for a purpose: reading, upgrades, events. */
interface WindowLook {
  /**
   * The wood around the paper. All four of its shades are used.
   */
  frame: Tone;
  corners: Tone;
  /** From the upper edge to the lower one. */
  paper: [string, string, string];
  /**
   * Used twice: as a strip of shade above the paper and as the fine line inside it.
   */
  edge: string;
}

/**
 * The keys are the names of the pictures. All windows have the same size and borders, so one can
 * replace another without a change of layout.
 */
const windows: Record<string, WindowLook> = {
  window: {
    frame: tones.night,
    corners: tones.gold,
    paper: [tones.parchment.shine, tones.parchment.light, tones.parchment.base],
    edge: tones.parchment.dark,
  },
  window_blue: {
    frame: { dark: '#1b3f7d', base: '#2c62b4', light: '#4585dc', shine: '#a5d6ff' },
    corners: tones.gold,
    paper: ['#ffffff', '#eaf4ff', '#c9def8'],
    edge: '#8fb3df',
  },
  window_red: {
    frame: { dark: '#8a1a2c', base: '#c92f3b', light: '#ee5c50', shine: '#ffc0a6' },
    corners: tones.gold,
    paper: ['#fffdf0', '#fff1c9', '#ffdc98'],
    edge: '#e8ab55',
  },
};

/** Paper in a wooden frame with golden corners. */
function window({ frame, corners, paper, edge }: WindowLook): string {
  // Drawn for the upper left and turned around its own origin for the others. With a turn of 90,
  // the end at (46, -2) comes to (2, 46) and points down the right edge. A corner reaches 46 from
  // its origin at 6, that is to 52, which keeps it inside the border of 60, where it is not
  // stretched.
  const corner = (x: number, y: number, turn: number) =>
    at(
      x,
      y,
      1,
      outlined('M-2 46 L-2 30 Q-2 -2 30 -2 L46 -2 L38 14 L28 14 Q14 14 14 28 L14 38 Z', corners.base, 4) +
        path(
          'M3 34 L3 28 Q3 3 28 3 L34 3',
          `fill="none" stroke="${corners.shine}" stroke-width="3" stroke-linecap="round"`,
        ) +
        circle(8.5, 8.5, 4, `fill="${corners.dark}"`) +
        circle(8, 7.5, 2.5, `fill="${corners.shine}"`),
      turn,
    );
  // The wood ends at 230 and the dark layer at 236, which leaves a lip of 6 at the bottom. This is
  // why the lower corners are at 230 and not at 234. The paper starts 5 below its edge colour but
  // ends with it, so the shade shows only at the top and the paper looks sunken.
  return [
    `<defs>${gradient('wood', [
      [0, frame.light],
      [1, frame.base],
    ])}${gradient('paper', [
      [0, paper[0]],
      [0.25, paper[1]],
      [1, paper[2]],
    ])}</defs>`,
    rect(0, 0, 240, 240, 36, `fill="${INK}"`),
    rect(4, 4, 232, 232, 32, `fill="${frame.dark}"`),
    rect(4, 4, 232, 226, 32, 'fill="url(#wood)"'),
    rect(6, 6, 228, 222, 30, `fill="none" stroke="${frame.shine}" stroke-width="3" opacity=".6"`),
    rect(18, 18, 204, 200, 22, `fill="${INK}"`),
    rect(21, 21, 198, 194, 19, `fill="${edge}"`),
    rect(21, 26, 198, 189, 18, 'fill="url(#paper)"'),
    // A fine inner line, as on old letters.
    rect(29, 33, 182, 174, 12, `fill="none" stroke="${edge}" stroke-width="2" opacity=".55"`),
    corner(6, 6, 0),
    corner(234, 6, 90),
    corner(234, 230, 180),
    corner(6, 230, 270),
  ].join('');
}

/**
 * The keys are the names of the pictures. The side borders of 74 contain the folded ends, which
 * reach to x 60, so only the plain cloth between them gets wider.
 */
const ribbons: Record<string, Tone> = {
  title: { dark: '#8f1d2c', base: '#d33a3f', light: '#f0605a', shine: '#ffb09c' },
  title_blue: { dark: '#2a2f86', base: '#4a52c4', light: '#6f7fec', shine: '#c3d0ff' },
  title_gold: { dark: '#a3560c', base: '#f0a01f', light: '#ffc945', shine: '#fff2b0' },
};

/** A ribbon with folded ends. */
function title(tone: Tone): string {
  // The left end with its notch, and a small dark triangle for the fold. It reaches under the
  // cloth, which starts at x 36.
  const end =
    outlined('M4 30 L60 26 L60 84 L4 88 L22 59 Z', tone.dark, 4) +
    path('M38 76 L60 76 L60 86 Z', `fill="${INK}"`);
  // The ends come first so that the cloth covers their inner parts. The 260 for mirroring must
  // equal the width of the picture, or the right end is misplaced.
  return [
    end,
    mirrored(260, end),
    `<defs>${halves('cloth', tone)}</defs>`,
    rect(36, 4, 188, 74, 14, `fill="${INK}"`),
    rect(40, 8, 180, 66, 10, 'fill="url(#cloth)"'),
    rect(46, 14, 168, 54, 7, `fill="none" stroke="${tones.gold.light}" stroke-width="3"`),
  ].join('');
}

/** The strip at the bottom of a page, for its buttons. */
function base(): string {
  const { shine, light, dark } = tones.night;
  // Each layer spans the full width without a change from left to right, so the strip can be
  // stretched sideways. The golden and pale lines end at y 13, inside the upper border of 20, and
  // keep their thickness.
  return [
    `<defs>${gradient('strip', [
      [0, light],
      [0.3, tones.night.base],
      [1, dark],
    ])}</defs>`,
    rect(0, 0, 40, 120, 0, `fill="${INK}"`),
    rect(0, 4, 40, 116, 0, 'fill="url(#strip)"'),
    rect(0, 4, 40, 5, 0, `fill="${tones.gold.base}"`),
    rect(0, 4, 40, 2, 0, `fill="${tones.gold.shine}"`),
    rect(0, 11, 40, 2, 0, `fill="${shine}" opacity=".35"`),
  ].join('');
}

/** The ring of a stamp. The words are added to it. */
function stamp(): string {
  // A stroke is centred on its rectangle. The outer one, 5 wide at 4, therefore starts at 1.5 and
  // is not cut off by the edge of the picture.
  const line = `fill="none" stroke="${colors.good}"`;
  return (
    rect(4, 4, 64, 48, 12, `${line} stroke-width="5"`) + rect(11, 11, 50, 34, 7, `${line} stroke-width="2"`)
  );
}

/** The ornament beside the heading of a section. */
function flourish(): string {
  return [
    path('M0 10 L66 9 L66 12 Z', `fill="${colors.sand}" opacity=".8"`),
    path(
      'M66 10.5 L78 2 L90 10.5 L78 19 Z',
      `fill="${tones.gold.base}" stroke="${colors.cocoa}" stroke-width="2.5" stroke-linejoin="round"`,
    ),
    path('M70 10 L78 5 L78 10 Z', `fill="${tones.gold.shine}"`),
  ].join('');
}

/** A badge for a number, such as a level or an amount. */
function crest(): string {
  // The outline and the lip are thin because the badge is only 34 high.
  return slab(tones.blue, { width: 56, height: 34, radius: 13, outline: 3, lip: 3 });
}

/** A dark band that fades out at both ends. */
function toast(): string {
  // The outer stops have the same colour as the inner ones and differ only in opacity, so the band
  // fades without a change of tint. The fade takes 0.3 * 120 = 36 on each side and fits into the
  // borders of 50, so a longer toast only gets a longer middle.
  const ends: Stop[] = [
    [0, '#1c1233', 0],
    [0.3, '#1c1233', 0.82],
    [0.7, '#1c1233', 0.82],
    [1, '#1c1233', 0],
  ];
  // The same offsets and opacities in gold, so that the lines fade exactly with the band.
  const gold = ends.map(([offset, , opacity]): Stop => [offset, tones.gold.base, opacity]);
  // The last argument turns the gradients from left to right.
  return [
    `<defs>${gradient('band', ends, [0, 0, 1, 0])}${gradient('gold', gold, [0, 0, 1, 0])}</defs>`,
    rect(0, 0, 120, 56, 0, 'fill="url(#band)"'),
    rect(0, 0, 120, 2, 0, 'fill="url(#gold)"'),
    rect(0, 54, 120, 2, 0, 'fill="url(#gold)"'),
  ].join('');
}

/** The golden frame of a selected element. */
function selection(): string {
  // The radius shrinks with the inset, so the corners of all rings share a centre: an inset of 5
  // gives a side of 54 and a radius of 13.
  const frame = (inset: number, color: string, width: number) =>
    rect(
      inset,
      inset,
      64 - 2 * inset,
      64 - 2 * inset,
      18 - inset,
      `fill="none" stroke="${color}" stroke-width="${width}"`,
    );
  // From wide to narrow, or the ink would hide the gold. The ink covers 0 to 10, the gold 2.5 to
  // 7.5 and the shine 3 to 5, which puts the highlight on the outer half of the gold.
  return frame(5, INK, 10) + frame(5, tones.gold.light, 5) + frame(4, tones.gold.shine, 2);
}

/** A flat background for text, with a soft edge. */
function card(fill: string, edge: string, radius: number, size: number): string {
  // The fill is 2 inside the edge at the top and the sides but 4 at the bottom, where the edge
  // looks like a soft shadow. At a size of 64 the fill ends at 59 and the edge at 63.
  return [
    rect(1, 1, size - 2, size - 2, radius, `fill="${edge}"`),
    rect(3, 3, size - 6, size - 8, radius - 2, `fill="${fill}"`),
  ].join('');
}

/** A speech bubble. Its tip points to the speaker on the left. */
function bubble(fill: string, edge: string): string {
  // The tip lies between y 12 and 31. The upper border of 32 keeps it in shape when a long text
  // stretches the bubble.
  const shape =
    'M28 3 H46 Q61 3 61 18 V40 Q61 55 46 55 H28 Q13 55 13 40 V31 L3 15 Q2 12 5 12 L14 13 Q17 3 28 3 Z';
  return path(shape, `fill="${fill}" stroke="${edge}" stroke-width="3" stroke-linejoin="round"`);
}

/**
 * A sunken field, for inputs, counters and the backs of bars. The fill starts 4 below the edge
 * colour and ends with it, so the strip at the top looks like a shadow falling inside. The inner
 * layers reduce the radius by 3, the width of the ink, to keep the ring even. A radius of half the
 * height, such as 22 for 44, gives round ends.
 */
function hollow(fill: string, edge: string, width: number, height: number, radius: number): string {
  return [
    rect(0, 0, width, height, radius, `fill="${INK}"`),
    rect(3, 3, width - 6, height - 6, radius - 3, `fill="${edge}"`),
    rect(3, 7, width - 6, height - 10, radius - 3, `fill="${fill}"`),
  ].join('');
}

/**
 * A radius of half the size makes the slab round. The content is placed as it is, neither moved
 * nor scaled, so it must be drawn for the same size: the emblem of `btn_rule`, 30 wide from x 11,
 * is centred in 52.
 */
function medal(tone: Tone, content: string, size = 64): string {
  return slab(tone, { width: size, height: size, radius: size / 2, lip: 5 }) + content;
}

/**
 * Crosses at (32, 30), a little above the middle of a medal of 64, because the lip takes up the
 * bottom.
 */
const cross = path(
  'M22 21 L42 39 M42 21 L22 39',
  `stroke="#fff" stroke-width="8" stroke-linecap="round" fill="none"`,
);
/**
 * The same lines, 15 wide instead of 8, which gives the white cross an ink outline of 3.5 on all
 * sides. It must be painted before the cross, and the two paths must stay equal.
 */
const crossShadow = path(
  'M22 21 L42 39 M42 21 L22 39',
  `stroke="${INK}" stroke-width="15" stroke-linecap="round"`,
);

/**
 * The pale layer is 6 shorter than the dark one below it, which leaves a lip at the bottom. The
 * face lies inside the pale layer and leaves it visible as a rim, 5 wide at the top and the sides
 * and 4 at the bottom. The light covers only the upper 100 of the face and fades to nothing.
 */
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

/**
 * Each key yields two pictures, a button and the filling of a bar: `yellow` gives `btn_yellow1`
 * and `bar_yellow`. Bars have white in addition.
 */
const buttonTones = {
  yellow: tones.gold,
  green: tones.green,
  blue: tones.blue,
  purple: tones.purple,
  red: tones.red,
  gray: tones.gray,
};

/** Dark enough for the golden text of a selected tab. Bright yellow is for what the player should press. */
const chosenTab: Tone = { dark: '#7d3a04', base: '#bb5a08', light: '#d97a1a', shine: '#ffdf70' };
/** Dark enough for the pale text of the other tabs. */
const restingTab: Tone = { dark: '#221b42', base: '#352c66', light: '#43397a', shine: '#8577c4' };

/**
 * The list is evaluated while the module loads, so the constants it uses, such as the tones of the
 * tabs and the cross, must stand above it. Left and right borders together stay below the width of
 * a picture, which leaves a middle to stretch: 240 - 2 * 60 = 120 for a window. The tick is drawn
 * for 64, and the scale of .69 brings it to about 44 for `check_on`, the size of `check_off`.
 */
export default {
  pictures: [
    picture('white', 8, 8, rect(0, 0, 8, 8, 0, 'fill="#fff"')),
    ...Object.entries(windows).map(([name, look]) => picture(name, 240, 240, window(look), [60, 60, 60, 60])),
    ...Object.entries(ribbons).map(([name, tone]) => picture(name, 260, 92, title(tone), [74, 44, 74, 46])),
    picture('base', 40, 120, base(), [4, 20, 4, 20]),
    picture('stamp', 72, 56, stamp(), [20, 20, 20, 20]),
    picture('flourish', 92, 21, flourish()),
    picture('crest', 56, 34, crest(), [18, 14, 18, 16]),
    // Covers the ends of lists with the colour of their background.
    picture(
      'edge',
      8,
      32,
      `<defs>${gradient('edge', [
        [0, '#fff', 1],
        [1, '#fff', 0],
      ])}</defs>${rect(0, 0, 8, 32, 0, 'fill="url(#edge)"')}`,
    ),
    picture('panel', 64, 64, card('#fff6de', '#d9ac74', 16, 64), [22, 22, 22, 22]),
    picture('row', 48, 48, card('#fdeecb', '#dfb57d', 12, 48), [16, 16, 16, 16]),
    // For outlined text, which is hard to read on parchment.
    picture('slate', 48, 48, card('#44549b', '#2b3570', 12, 48), [16, 16, 16, 16]),
    picture('inset', 48, 48, card('#e9cb98', '#c99a60', 14, 48), [18, 18, 18, 18]),
    picture('bubble', 64, 58, bubble('#fff9ea', '#c99a60'), [30, 32, 20, 20]),
    picture('bubble_own', 64, 58, mirrored(64, bubble('#dcf3b0', '#86ad4c')), [20, 32, 30, 20]),
    picture('selected', 64, 64, selection(), [24, 24, 24, 24]),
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
      slab(restingTab, { width: 72, height: 66, radius: 20, lip: 5 }),
      [26, 30, 26, 30],
    ),
    picture(
      'tab_on',
      72,
      66,
      slab(chosenTab, { width: 72, height: 66, radius: 20, lip: 5 }),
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
