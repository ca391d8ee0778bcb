/*
 * Draws one square picture of light beams as an SVG string and exports it as a recipe, along with
 * two animation clips. rays() runs once, when the module is loaded, and SIZE sets both the drawing
 * and the size given in the recipe. The clip turn makes one full rotation in 24 and loops, while
 * toast plays once and moves four nodes with shared key lists.
 */
import type { ClipData } from '#engine/Motion/ClipSet';
import type { Key } from '#engine/Motion/Track';
import type { Recipes } from '../kit/build.ts';
import { circle, glow, path } from './draw/shapes.ts';
import { tones } from './style.ts';

/** The light behind special moments, and its animations. */

const SIZE = 640;
const BEAMS = 12;

function rays(): string {
  const middle = SIZE / 2;
  const beams = Array.from({ length: BEAMS }, (_, index) => {
    const angle = (index / BEAMS) * Math.PI * 2;
    // Beams alternate between wide and narrow. Their axes are about 0.52 radians apart, and
    // neighbours reach 0.13 and 0.07 from their axes, so a gap of about 0.32 stays open between
    // them.
    const width = index % 2 ? 0.07 : 0.13;
    // The corners lie on a circle of radius 320, which is also the radius of the gradient, so a
    // beam has faded out by the time it reaches its straight outer edge.
    const corner = (turn: number) =>
      `${middle + Math.cos(angle + turn) * middle} ${middle + Math.sin(angle + turn) * middle}`;
    return path(`M${middle} ${middle} L${corner(-width)} L${corner(width)} Z`, 'fill="url(#beam)"');
  });
  const { light, shine } = tones.gold;
  return [
    // All beams share one gradient, so that they fade towards the same circle.
    `<defs><radialGradient id="beam" gradientUnits="userSpaceOnUse" cx="${middle}" cy="${middle}" r="${middle}">`,
    `<stop offset="0" stop-color="${shine}" stop-opacity=".75"/><stop offset="1" stop-color="${light}" stop-opacity="0"/>`,
    '</radialGradient>',
    glow('heart', [
      [0, shine, 0.8],
      [1, light, 0],
    ]),
    '</defs>',
    ...beams,
    circle(middle, middle, middle * 0.6, 'fill="url(#heart)"'),
  ].join('');
}

const spring: Key[] = [
  [0, 0.3, 'backOut'],
  [0.25, 1],
];
/** Appears at once, and disappears before the message closes. */
const appear = (opacity: number): Key[] => [
  [0, 0],
  [0.12, opacity, 'hold'],
  [0.75, opacity],
  [0.9, 0],
];
/**
 * Both axes use the same keys, so the picture keeps its proportions while it grows.
 */
const springing = { scaleX: spring, scaleY: spring, opacity: appear(255) };

const clips: Record<string, ClipData> = {
  turn: {
    duration: 24,
    loop: true,
    nodes: {
      '': {
        rotation: [
          [0, 0, 'linear'],
          [24, -360],
        ],
      },
    },
  },
  toast: {
    duration: 0.9,
    nodes: { mask: { opacity: appear(130) }, rays: springing, ribbon: springing, tips: springing },
  },
};

export default {
  pictures: [{ path: 'Texture/Glory/rays', width: SIZE, height: SIZE, scale: 1, svg: rays() }],
  clips: { 'Clip/Glory': clips },
} satisfies Recipes;
