/** Outlines for drawings, as the `d` of an svg path with absolute commands only. x grows to the right, y downwards. */
export type Outline = string;

export type Point = readonly [x: number, y: number];

const round = (value: number) => Math.round(value * 100) / 100;
const write = (...numbers: number[]) => numbers.map(round).join(' ');

export function oval(x: number, y: number, rx: number, ry = rx): Outline {
  const kx = rx * 0.5523;
  const ky = ry * 0.5523;
  return [
    `M${write(x - rx, y)}`,
    `C${write(x - rx, y - ky, x - kx, y - ry, x, y - ry)}`,
    `C${write(x + kx, y - ry, x + rx, y - ky, x + rx, y)}`,
    `C${write(x + rx, y + ky, x + kx, y + ry, x, y + ry)}`,
    `C${write(x - kx, y + ry, x - rx, y + ky, x - rx, y)}Z`,
  ].join('');
}

export function box(x: number, y: number, width: number, height: number, corner = 0): Outline {
  const r = Math.min(corner, width / 2, height / 2);
  const right = x + width;
  const bottom = y + height;
  return [
    `M${write(x + r, y)}L${write(right - r, y)}Q${write(right, y, right, y + r)}`,
    `L${write(right, bottom - r)}Q${write(right, bottom, right - r, bottom)}`,
    `L${write(x + r, bottom)}Q${write(x, bottom, x, bottom - r)}`,
    `L${write(x, y + r)}Q${write(x, y, x + r, y)}Z`,
  ].join('');
}

export function corners(...points: Point[]): Outline {
  return `M${points.map(point => write(...point)).join('L')}Z`;
}

/** A rounded closed shape through the points. `tension` 0 gives corners, 1 the roundest curve. */
export function blob(points: readonly Point[], tension = 0.9): Outline {
  const at = (index: number) => points[(index + points.length) % points.length];
  const k = tension / 6;
  const curves = points.map((from, index) => {
    const before = at(index - 1);
    const to = at(index + 1);
    const after = at(index + 2);
    return `C${write(
      from[0] + (to[0] - before[0]) * k,
      from[1] + (to[1] - before[1]) * k,
      to[0] - (after[0] - from[0]) * k,
      to[1] - (after[1] - from[1]) * k,
      ...to,
    )}`;
  });
  return `M${write(...points[0])}${curves.join('')}Z`;
}

/** Points that alternate between two distances from the centre: stars, bursts, gears, flowers. */
export function star(x: number, y: number, outer: number, inner: number, tips: number, turn = 0): Point[] {
  return Array.from({ length: tips * 2 }, (_, index) => {
    const radius = index % 2 === 0 ? outer : inner;
    const angle = ((index / tips) * 180 - 90 + turn) * (Math.PI / 180);
    return [x + Math.cos(angle) * radius, y + Math.sin(angle) * radius];
  });
}

/** The box around an outline. It may be slightly too large, since it includes the control points of curves. */
export function extent(outline: Outline): { left: number; top: number; right: number; bottom: number } {
  const numbers = outline.match(/-?\d*\.?\d+/g)?.map(Number) ?? [];
  const xs = numbers.filter((_, index) => index % 2 === 0);
  const ys = numbers.filter((_, index) => index % 2 === 1);
  return { left: Math.min(...xs), top: Math.min(...ys), right: Math.max(...xs), bottom: Math.max(...ys) };
}
