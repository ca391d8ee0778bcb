import type { Pen } from '../Draw/Pen';
import type { SpriteFrame } from '../Draw/SpriteFrame';
import type { Vec2 } from '../Math/Vec2';
import type { Node } from '../Scene/Node';
import type { Sprite } from './Sprite';

/** A stretch of the box and the stretch of the picture shown there, as shares from the left or the bottom. */
interface Span {
  readonly from: number;
  readonly to: number;
  readonly pictureFrom: number;
  readonly pictureTo: number;
}

/** Less than this share of a box is nothing. */
const ROUNDING = 1e-6;
const WHOLE: Span = { from: 0, to: 1, pictureFrom: 0, pictureTo: 1 };

/** The picture stretched over the box. */
export function drawSimple(pen: Pen, sprite: Sprite, frame: SpriteFrame): void {
  drawPart(pen, sprite, frame, WHOLE, WHOLE);
}

/** Corners keep their size; edges are stretched along their length, the middle in both directions. */
export function drawSliced(pen: Pen, sprite: Sprite, frame: SpriteFrame): void {
  const { width, height } = sprite.node;
  const { left = 0, right = 0, top = 0, bottom = 0 } = frame.borders ?? {};
  const columns = slice(width, frame.width, left, right);
  const rows = slice(height, frame.height, bottom, top);
  for (const row of rows) for (const column of columns) drawPart(pen, sprite, frame, column, row);
}

function slice(length: number, pictureLength: number, first: number, last: number): Span[] {
  // A box that is too small for its borders shows them smaller.
  const scale = Math.min(1, length / (first + last || 1));
  const box = [0, (first * scale) / length, 1 - (last * scale) / length, 1];
  const picture = [0, first / pictureLength, 1 - last / pictureLength, 1];
  return [0, 1, 2]
    .map(at => ({
      from: box[at],
      to: box[at + 1],
      pictureFrom: picture[at],
      pictureTo: picture[at + 1],
    }))
    .filter(span => span.to - span.from > ROUNDING);
}

/** The picture several times side by side and above each other, moved by the offset. */
export function drawTiled(pen: Pen, sprite: Sprite, frame: SpriteFrame): void {
  const columns = repeat(sprite.tilingX, sprite.offsetX);
  const rows = repeat(sprite.tilingY, -sprite.offsetY);
  for (const row of rows) for (const column of columns) drawPart(pen, sprite, frame, column, row);
}

function repeat(count: number, offset: number): Span[] {
  const spans: Span[] = [];
  for (let tile = Math.floor(offset); tile < offset + count; tile++) {
    const start = Math.max(tile, offset);
    const end = Math.min(tile + 1, offset + count);
    if (end <= start) continue;
    spans.push({
      from: (start - offset) / count,
      to: (end - offset) / count,
      pictureFrom: start - tile,
      pictureTo: end - tile,
    });
  }
  return spans;
}

/** The part of the picture that the fill has reached. */
export function drawFilled(pen: Pen, sprite: Sprite, frame: SpriteFrame): void {
  const { fillType, fillStart, fillRange } = sprite;
  if (fillType === 'radial') {
    drawSector(pen, sprite, frame);
    return;
  }
  const end = fillStart + fillRange;
  const from = Math.max(0, Math.min(fillStart, end));
  const to = Math.min(1, Math.max(fillStart, end));
  if (to <= from) return;
  const span = { from, to, pictureFrom: from, pictureTo: to };
  if (fillType === 'horizontal') drawPart(pen, sprite, frame, span, WHOLE);
  else drawPart(pen, sprite, frame, WHOLE, span);
}

function drawPart(pen: Pen, { node }: Sprite, frame: SpriteFrame, column: Span, row: Span): void {
  const { width, height, anchorX, anchorY, color } = node;
  const { page, u0, u1, v0, v1 } = frame;
  pen.quad(
    page,
    (column.from - anchorX) * width,
    (row.from - anchorY) * height,
    (column.to - anchorX) * width,
    (row.to - anchorY) * height,
    u0 + (u1 - u0) * column.pictureFrom,
    v1 + (v0 - v1) * row.pictureTo,
    u0 + (u1 - u0) * column.pictureTo,
    v1 + (v0 - v1) * row.pictureFrom,
    color.toNumber(),
    color.a / 255,
  );
}

const TURN = Math.PI * 2;

/** A fan around the fill's centre, from one angle to another, out to the edges of the box. */
function drawSector(pen: Pen, sprite: Sprite, frame: SpriteFrame): void {
  const { node, fillStart, fillRange, fillCenterX, fillCenterY } = sprite;
  if (Math.abs(fillRange) >= 1) drawSimple(pen, sprite, frame);
  if (fillRange === 0 || Math.abs(fillRange) >= 1) return;
  const begin = Math.min(fillStart, fillStart + fillRange) * TURN;
  const sweep = Math.abs(fillRange) * TURN;
  const center = { x: fillCenterX * node.width, y: fillCenterY * node.height };

  const corners = [0, 1, 2, 3].map(corner => {
    const x = corner === 1 || corner === 2 ? node.width : 0;
    const y = corner >= 2 ? node.height : 0;
    return turnedFrom(begin, Math.atan2(y - center.y, x - center.x));
  });
  const between = corners.filter(angle => angle > 0 && angle < sweep).sort((a, b) => a - b);
  const rim = [0, ...between, sweep].map(angle => edgePoint(node, center, begin + angle));

  const xy: number[] = [];
  const uv: number[] = [];
  for (const { x, y } of [center, ...rim]) {
    xy.push(x - node.anchorX * node.width, y - node.anchorY * node.height);
    uv.push(
      frame.u0 + ((frame.u1 - frame.u0) * x) / node.width,
      frame.v1 + ((frame.v0 - frame.v1) * y) / node.height,
    );
  }
  const indices = rim.slice(1).flatMap((_, at) => [0, at + 1, at + 2]);
  pen.triangles(frame.page, xy, uv, indices, node.color.toNumber(), node.color.a / 255);
}

/** How far one angle lies counter-clockwise from another, within one turn. */
function turnedFrom(begin: number, angle: number): number {
  return (((angle - begin) % TURN) + TURN) % TURN;
}

/** Where a ray from within the box meets its edge. */
function edgePoint(box: Node, from: Vec2, angle: number): Vec2 {
  const dx = Math.cos(angle);
  const dy = Math.sin(angle);
  const toX = dx > 0 ? (box.width - from.x) / dx : dx < 0 ? -from.x / dx : Number.POSITIVE_INFINITY;
  const toY = dy > 0 ? (box.height - from.y) / dy : dy < 0 ? -from.y / dy : Number.POSITIVE_INFINITY;
  const length = Math.min(toX, toY);
  return { x: from.x + dx * length, y: from.y + dy * length };
}
