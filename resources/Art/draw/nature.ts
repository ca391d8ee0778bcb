/*
 * Supplies the parts of landscapes as SVG text. Most functions return finished elements, but
 * `hills` returns only path data, and its caller chooses the fill. Plants, rocks and the castle
 * are drawn around an origin on the ground, with negative y upwards, and `planted` then moves and
 * scales them. Only hills and mountains are random, each with a generator made from its own seed.
 */
import { seededRandom } from '#engine/Math/seededRandom';
import { INK } from '../style.ts';
import { circle, outlined, path, rect } from './shapes.ts';

/** Landscapes consist of layers. Near ones have larger objects, darker outlines and stronger colours. */

/** Random numbers from 0 to 1 that depend only on the seed, so that pictures never change by themselves. */
export function chance(seed: number): () => number {
  // The factor moves neighbouring seeds far apart, since callers use `seed + 1` and `seed + 2` for
  // related layers. Seed 0 stays 0.
  return seededRandom(seed * 2654435761);
}

/** Hills from x 0 to `width`, filled down to `floor`. */
export function hills(
  width: number,
  y: number,
  height: number,
  floor: number,
  seed: number,
  step = 180,
): string {
  // `y` is the highest a crest can be, and `height` is how far it may lie below that, because y
  // grows downwards.
  const next = chance(seed);
  let d = `M0 ${floor} L0 ${y + next() * height}`;
  // The last curve may end beyond `width`: 700 with a step of 180 gives four curves and ends at
  // 720.
  for (let x = 0; x < width; x += step) {
    const to = y + next() * height;
    // `S` mirrors the previous control point, and this one is level with its end, so the curves
    // join without a kink. With a step of 180, the first has its control point at 99 and ends at
    // 180, and the next one starts towards 261.
    d += ` S${(x + step * 0.55).toFixed(0)} ${to.toFixed(0)} ${x + step} ${to.toFixed(0)}`;
  }
  // This corner is always to the right of the last curve's end, so the closing edge stays outside
  // `width`.
  return `${d} L${width + step} ${floor} Z`;
}

/** Jagged mountains with the lit side on the left. */
export function mountains(
  width: number,
  y: number,
  height: number,
  floor: number,
  seed: number,
  body: string,
  lit: string,
): string {
  const next = chance(seed);
  let content = '';
  // Mountains start before the left edge and go on past the right one, so that the sides are not
  // bare. Steps are at most 160 and half widths at least 110, so neighbours overlap at the foot.
  for (let x = -60; x < width + 60; x += 90 + next() * 70) {
    const top = y + next() * height;
    const half = 110 + next() * 90;
    const peak = x + (next() - 0.5) * 40;
    // The lit side ends in a ragged ridge whose depth follows the mountain's height: from a top at
    // 300 to a floor at 500 the notch is 70, with corners at 370 and 405.
    const notch = (floor - top) * 0.35;
    content += path(`M${x - half} ${floor} L${peak} ${top} L${x + half} ${floor} Z`, `fill="${body}"`);
    content += path(
      `M${x - half} ${floor} L${peak} ${top} L${peak + 12} ${top + notch} L${peak - 16} ${top + notch * 1.5} L${peak + 4} ${floor} Z`,
      `fill="${lit}"`,
    );
  }
  return content;
}

/**
 * The shapes have no fill of their own and take the group's. The opacity is also on the group, so
 * overlapping puffs do not show through each other.
 */
export function cloud(x: number, y: number, size: number, fill: string, opacity = 1): string {
  const puffs = [
    [-62, 4, 26],
    [-28, -12, 34],
    [14, -20, 42],
    [52, -2, 30],
  ];
  // The bar from -2 to 30 gives the cloud a flat base. No puff reaches lower than 30, so a larger
  // one must also move up.
  const body = puffs.map(([cx, cy, r]) => circle(cx, cy, r, '')).join('');
  return `<g transform="translate(${x} ${y}) scale(${size})" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}>${body}${rect(-88, -2, 172, 32, 16, '')}</g>`;
}

/**
 * Rocks take these colours too: `base` fills the outlined shape, and `dark` and `light` are laid
 * on it as shade and light.
 */
export interface TreeColors {
  dark: string;
  base: string;
  light: string;
}

/**
 * The position is applied outside the scale, so `x` and `y` are in the picture's units. Outlines
 * scale too: a 7 wide line at size 0.34 becomes about 2.4, which makes distant plants finer.
 */
function planted(x: number, y: number, size: number, content: string): string {
  return `<g transform="translate(${x} ${y}) scale(${size})" stroke-linejoin="round">${content}</g>`;
}

/** A fir with three tiers. Its origin is on the ground. */
export function fir(x: number, y: number, size: number, { dark, base, light }: TreeColors): string {
  const tiers =
    'M0 -150 L34 -100 L20 -102 L46 -60 L28 -62 L56 -18 L-56 -18 L-28 -62 L-46 -60 L-20 -102 L-34 -100 Z';
  // The trunk comes first, so that the lowest tier covers its top. The dark half repeats the
  // right-hand corners of `tiers`, and both must change together.
  return planted(
    x,
    y,
    size,
    [
      rect(-9, -22, 18, 26, 4, `fill="#7a4a2a" stroke="${INK}" stroke-width="6"`),
      outlined(tiers, base, 7),
      path('M0 -150 L34 -100 L20 -102 L46 -60 L28 -62 L56 -18 L6 -18 L10 -62 L4 -100 Z', `fill="${dark}"`),
      path(
        'M-4 -132 L-22 -106 L-10 -108 Z M-14 -94 L-34 -68 L-16 -70 Z M-24 -54 L-44 -27 L-20 -28 Z',
        `fill="${light}"`,
      ),
    ].join(''),
  );
}

/** A round leafy tree. */
export function oak(x: number, y: number, size: number, { dark, base, light }: TreeColors): string {
  // The shade below repeats the crown's arc from 56 -58 to 30 -34, so a new crown needs a new
  // shade.
  const crown =
    'M-50 -46 A32 32 0 0 1 -44 -102 A42 42 0 0 1 30 -118 A36 36 0 0 1 56 -58 A28 28 0 0 1 30 -34 L-34 -34 A26 26 0 0 1 -50 -46 Z';
  return planted(
    x,
    y,
    size,
    [
      outlined('M-11 4 L-7 -44 L7 -44 L11 4 Z', '#7a4a2a', 6),
      outlined(crown, base, 7),
      path(
        'M56 -58 A28 28 0 0 1 30 -34 L-34 -34 A26 26 0 0 1 -56 -58 Q-20 -40 10 -52 Q44 -66 50 -96 Q60 -78 56 -58 Z',
        `fill="${dark}"`,
      ),
      `<ellipse cx="-18" cy="-100" rx="20" ry="12" fill="${light}" transform="rotate(-24 -18 -100)"/>`,
    ].join(''),
  );
}

export function bush(x: number, y: number, size: number, { dark, base, light }: TreeColors): string {
  return planted(
    x,
    y,
    size,
    [
      outlined(
        'M-70 6 A30 30 0 0 1 -50 -40 A34 34 0 0 1 8 -54 A32 32 0 0 1 58 -34 A26 26 0 0 1 70 6 Z',
        base,
        7,
      ),
      path('M70 6 A26 26 0 0 0 66 -26 Q40 -8 0 -10 Q-40 -8 -72 -14 A28 28 0 0 0 -70 6 Z', `fill="${dark}"`),
      `<ellipse cx="-26" cy="-38" rx="14" ry="8" fill="${light}" transform="rotate(-20 -26 -38)"/>`,
    ].join(''),
  );
}

/**
 * The light and dark faces share corners with the outlined shape, such as -12 -46 and 48 -8. A
 * corner moved in one path must move in the other.
 */
export function rock(x: number, y: number, size: number, { dark, base, light }: TreeColors): string {
  return planted(
    x,
    y,
    size,
    [
      outlined('M-48 4 L-40 -28 L-12 -46 L26 -38 L48 -8 L44 4 Z', base, 7),
      path('M-40 -28 L-12 -46 L2 -42 L-14 -20 L-44 -10 Z', `fill="${light}"`),
      path('M26 -38 L48 -8 L44 4 L6 4 L20 -14 Z', `fill="${dark}"`),
    ].join(''),
  );
}

/** The king's castle, 460 wide. Its origin is on the ground. */
export function castle(x: number, y: number, size: number): string {
  const roof = { dark: '#a8323f', base: '#e2574c', light: '#ff9a78' };
  const wall = { dark: '#b9a3c0', base: '#ead9dc', light: '#fff6ea' };
  const line = `stroke="${INK}" stroke-width="7" stroke-linejoin="round"`;
  // A tooth every 28: 17 wide, followed by a gap 11 wide and 12 deep. With 15 teeth from -204, the
  // last one runs from 188 to 205, so the row is nearly symmetrical.
  const battlements = (left: number, top: number, count: number) => {
    let d = `M${left} ${top + 16}`;
    for (let i = 0; i < count; i++) {
      const at = left + i * 28;
      d += ` L${at} ${top} L${at + 17} ${top} L${at + 17} ${top + 12} L${at + 28} ${top + 12}`;
    }
    return `${d} L${left + count * 28 - 11} ${top + 40} L${left} ${top + 40} Z`;
  };
  // `top` is negative, so `-top` is the tower's height down to the ground. `cone` is the height of
  // the roof. `flag` is the flag's length and direction: -42 points left, 42 points right, and 0
  // leaves out flag and pole.
  const tower = (cx: number, width: number, top: number, cone: number, flag: number) => {
    const half = width / 2;
    const eaves = half + 12;
    // The pole comes before the roof, whose outline then covers its foot.
    return [
      rect(cx - half, top, width, -top, 2, `fill="${wall.base}" ${line}`),
      rect(cx - half + 3, top + 4, width * 0.32, -top - 8, 0, `fill="${wall.light}"`),
      rect(cx + half * 0.45, top + 4, half * 0.5, -top - 8, 0, `fill="${wall.dark}"`),
      outlined(
        `M${cx - 9} ${top + 74} L${cx - 9} ${top + 48} A9 9 0 0 1 ${cx + 9} ${top + 48} L${cx + 9} ${top + 74} Z`,
        '#ffd97a',
        5,
      ),
      flag ? path(`M${cx} ${top - cone} L${cx} ${top - cone - 46}`, `${line}`) : '',
      flag
        ? outlined(
            `M${cx + 2} ${top - cone - 44} L${cx + flag} ${top - cone - 36} L${cx + flag * 0.7} ${top - cone - 28} L${cx + flag} ${top - cone - 18} L${cx + 2} ${top - cone - 18} Z`,
            '#ffd84d',
            5,
          )
        : '',
      path(
        `M${cx - eaves} ${top + 4} L${cx} ${top - cone} L${cx + eaves} ${top + 4} Q${cx} ${top + 16} ${cx - eaves} ${top + 4} Z`,
        `fill="${roof.base}" ${line}`,
      ),
      path(
        `M${cx - eaves + 8} ${top + 1} L${cx - 2} ${top - cone + 14} L${cx - 8} ${top + 6} Z`,
        `fill="${roof.light}"`,
      ),
      path(
        `M${cx + eaves - 5} ${top + 2} L${cx + 1} ${top - cone + 8} L${cx + half * 0.5} ${top + 6} Z`,
        `fill="${roof.dark}"`,
      ),
    ].join('');
  };
  // The three tall towers come first, and the wall hides their lower parts. The outer towers come
  // last: their bodies reach from 158 to 234 on both sides and cover the wall's ends at 200.
  return planted(
    x,
    y,
    size,
    [
      tower(-96, 62, -250, 110, 40),
      tower(96, 62, -270, 120, 44),
      tower(0, 96, -330, 150, 58),
      rect(-200, -130, 400, 132, 0, `fill="${wall.base}" ${line}`),
      path(battlements(-204, -150, 15), `fill="${wall.light}" ${line}`),
      rect(-196, -104, 392, 12, 0, `fill="${wall.dark}" opacity=".5"`),
      ...[-150, -70, 80, 140].map((left, i) =>
        rect(left, -76 + (i % 2) * 26, 26, 12, 3, `fill="${wall.dark}" opacity=".7"`),
      ),
      path('M-42 2 L-42 -52 A42 42 0 0 1 42 -52 L42 2 Z', `fill="${wall.dark}" ${line}`),
      outlined('M-29 2 L-29 -50 A29 29 0 0 1 29 -50 L29 2 Z', '#5d3522', 5),
      path('M-10 2 L-10 -76 M10 2 L10 -76 M-28 -34 L28 -34', `stroke="#3b1f14" stroke-width="4"`),
      tower(-196, 76, -196, 104, -42),
      tower(196, 76, -196, 104, 42),
    ].join(''),
  );
}

/** A winding path in perspective, from `bottom` to `top`. */
export function road(
  x: number,
  bottom: number,
  top: number,
  width: number,
  color: string,
  edge: string,
): string {
  const h = bottom - top;
  // `w` and `far` are half the road's width at the bottom and at the top, so a `width` of 100
  // gives a road 200 wide in front.
  const lane = (w: number, far: number, fill: string) =>
    path(
      `M${x - w} ${bottom} C${x - w * 0.4} ${bottom - h * 0.4} ${x + w * 1.4} ${bottom - h * 0.45} ${x + w * 0.5} ${bottom - h * 0.68} S${x - far} ${top + h * 0.14} ${x - far} ${top} L${x + far} ${top} C${x + far} ${top + h * 0.16} ${x + w * 1.3} ${bottom - h * 0.72} ${x + w * 1.55} ${bottom - h * 0.5} S${x + w * 0.9} ${bottom - h * 0.3} ${x + w} ${bottom} Z`,
      `fill="${fill}"`,
    );
  // The edge is the same shape drawn first and wider, by 12 on each side in front but only 5 at
  // the far end, so the border narrows with distance.
  return lane(width + 12, 17, edge) + lane(width, 12, color);
}
