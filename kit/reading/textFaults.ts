import { Rect } from '#engine/Math/Rect';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { Mask } from '#engine/Widgets/Mask';
import { RichText } from '#engine/Widgets/RichText';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { Sprite } from '#engine/Widgets/Sprite';

/** A visible text, in world coordinates. */
interface SeenText {
  path: string;
  words: string;
  box: Rect;
  /** The part that masks leave visible. */
  shown: Rect;
  /** Height of its characters. */
  size: number;
  isCut: boolean;
  /**
   * What it has to stay within: the picture behind it, the list, or the screen. Null for texts that move behind a mask.
   */
  ground: Rect | null;
}

/** Smaller characters cannot be read on a phone. */
const SMALLEST = 15;
/** The part of their height by which texts may overlap, since lines have space above and below. */
const AIR = 0.3;
const TOLERANCE = 4;

/**
 * What is wrong with the texts on the screen: overlapping, outside the screen or their background, too small, or cut
 * off.
 */
export function textFaults(root: Node): string[] {
  const screen = root.worldBox();
  const texts = [...seenTexts(root, '', screen, [screen])];
  const faults = texts.flatMap(faultsOf);
  for (const [index, text] of texts.entries()) {
    const other = texts.slice(index + 1).find(next => areOver(text.shown, next.shown));
    if (other) faults.push(`${tell(text)} and ${tell(other)} stand over each other`);
  }
  return faults;
}

function faultsOf(text: SeenText): string[] {
  const { box, ground } = text;
  if (ground && !isWithin(box, ground)) return [`${tell(text)} leaves what it stands on`];
  if (text.isCut) return [`${tell(text)} has no room`];
  if (text.size < SMALLEST) return [`${tell(text)} is too small to read`];
  return [];
}

function tell({ path, words }: SeenText): string {
  return `"${words}" (${path})`;
}

/** `grounds` are the areas behind the node, from the screen to the nearest picture. */
function* seenTexts(node: Node, path: string, window: Rect, grounds: Rect[]): Generator<SeenText> {
  if (!node.active || node.opacity === 0) return;
  const box = node.worldBox();
  const isMasked = node.getComponent(Mask) !== null;
  const view = isMasked ? overlap(window, box) : window;
  const text = node.getComponent(Label) ?? node.getComponent(RichText);
  if (text?.text.trim()) {
    const seen = seenText(text, path, grounds);
    // Texts that are scrolled out of view are fine.
    const shown = overlap(seen.box, view);
    if (shown.height >= seen.box.height / 2) yield { ...seen, shown };
  }
  const own = groundsIn(node, box, grounds);
  for (const child of node.children) yield* seenTexts(child, `${path}/${child.name}`, view, own);
}

/** The areas behind the children of a node. */
function groundsIn(node: Node, box: Rect, grounds: Rect[]): Rect[] {
  if (!node.getComponent(Mask)) return node.getComponent(Sprite)?.frame ? [...grounds, box] : grounds;
  // Scrolling shows everything above and below, but never what is cut off at the sides.
  const isList = node.parent?.getComponent(ScrollView)?.horizontal === false;
  return isList ? [inner(box)] : [];
}

function seenText(text: Label | RichText, path: string, grounds: Rect[]): Omit<SeenText, 'shown'> {
  const { node, layout } = text;
  const place = node.worldBox();
  const scale = node.width > 0 ? place.width / node.width : 1;
  const room = place.width - layout.width * scale;
  const left = text.align === 'left' ? 0 : text.align === 'right' ? room : room / 2;
  const height = layout.height * scale;
  const above = text instanceof Label && text.verticalAlign === 'top' ? 0 : (place.height - height) / 2;
  const box = new Rect(place.x + left, place.top - above - height, layout.width * scale, height);
  const pieces = layout.lines.flatMap(line => line.pieces);
  const drawn = pieces.map(piece => piece.characters.join('')).join('');
  const centre = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  return {
    path,
    words: text.text.slice(0, 30),
    box,
    size: Math.min(...pieces.map(piece => piece.style.size)) * scale,
    isCut: drawn.endsWith('…') && !text.text.endsWith('…'),
    ground: grounds.findLast(ground => ground.contains(centre)) ?? null,
  };
}

/** The part of a list in which texts are shown with their outlines. */
function inner(list: Rect): Rect {
  return new Rect(list.x + TOLERANCE, list.y, list.width - 2 * TOLERANCE, list.height);
}

/** Only checks the width: texts may overlap the upper and lower edge of a picture. */
function isWithin(box: Rect, outer: Rect): boolean {
  return box.x >= outer.x - TOLERANCE && box.right <= outer.right + TOLERANCE;
}

function areOver(one: Rect, other: Rect): boolean {
  const { width, height } = overlap(one, other);
  return width > TOLERANCE && height > Math.min(one.height, other.height) * AIR;
}

function overlap(one: Rect, other: Rect): Rect {
  const x = Math.max(one.x, other.x);
  const y = Math.max(one.y, other.y);
  const width = Math.min(one.right, other.right) - x;
  const height = Math.min(one.top, other.top) - y;
  return new Rect(x, y, Math.max(0, width), Math.max(0, height));
}
