import type { SpriteFrame } from '../Draw/SpriteFrame';
import { Color } from '../Math/Color';
import type { OutlineStyle, TextRun, TextStyle } from './TextStyle';

/** What surrounds a place in the text; the innermost mark of each kind stands last. */
interface Marks {
  bold: true[];
  italic: true[];
  underline: true[];
  /** Null for a colour tag without a colour, which goes back to the text's own. */
  color: (Color | null)[];
  size: number[];
  outline: OutlineStyle[];
}

/** The tags that surround text, and the kind of mark each of them makes. `</c>` is short for `</color>`. */
const KINDS: Record<string, keyof Marks> = {
  b: 'bold',
  i: 'italic',
  u: 'underline',
  color: 'color',
  c: 'color',
  size: 'size',
  outline: 'outline',
};
const TAG = /<(\/?)(b|i|u|color|c|size|outline|img|br)(?![a-z0-9])([^<>]*)>/gi;
const ATTRIBUTE = /([a-z]*)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'/]+))/gi;
const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", nbsp: '\u00a0' };
const DEFAULT_OUTLINE = 2;

/**
 * Splits a text with markup into its runs. Tags may overlap, lack their other half or be closed twice: each
 * kind of mark is counted by itself. What is no known tag is text.
 */
export function parseMarkup(
  text: string,
  size: number,
  findPicture: (name: string) => SpriteFrame | null,
): TextRun[] {
  const runs: TextRun[] = [];
  const marks: Marks = { bold: [], italic: [], underline: [], color: [], size: [size], outline: [] };
  const addText = (part: string) => {
    if (part) runs.push({ text: unescapeMarkup(part), style: styleOf(marks) });
  };
  let end = 0;
  for (const match of text.matchAll(TAG)) {
    const [tag, slash, name, rest] = match;
    addText(text.slice(end, match.index));
    end = match.index + tag.length;
    const attributes = readAttributes(rest);
    const kind = KINDS[name.toLowerCase()];
    if (name.toLowerCase() === 'br') addText('\n');
    else if (!kind) addPicture(runs, findPicture(attributes.src ?? ''), styleOf(marks));
    else if (slash || name.toLowerCase() === 'c') closeMark(marks, kind);
    else openMark(marks, kind, attributes);
  }
  addText(text.slice(end));
  return runs;
}

/** Makes a text that players typed stand in markup exactly as they typed it. */
export function escapeMarkup(text: string): string {
  return text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');
}

function unescapeMarkup(text: string): string {
  return text.replace(/&([a-z]+);/g, (entity, name) => ENTITIES[name] ?? entity);
}

/** A tag's own value ("<size=40>") stands under the empty name. */
function readAttributes(text: string): Record<string, string> {
  const attributes: Record<string, string> = {};
  for (const [, name, double, single, bare] of text.matchAll(ATTRIBUTE)) {
    attributes[name.toLowerCase()] = double ?? single ?? bare;
  }
  return attributes;
}

function openMark(marks: Marks, kind: keyof Marks, attributes: Record<string, string>): void {
  const value = attributes[''];
  if (kind === 'color') {
    marks.color.push(value ? Color.fromHex(value) : null);
  } else if (kind === 'size') {
    marks.size.push(Number(value) || marks.size.at(-1)!);
  } else if (kind === 'outline') {
    const color = attributes.color ? Color.fromHex(attributes.color) : Color.BLACK;
    marks.outline.push({ color, width: Number(attributes.width) || DEFAULT_OUTLINE });
  } else {
    marks[kind].push(true);
  }
}

function closeMark(marks: Marks, kind: keyof Marks): void {
  const isTextSize = kind === 'size' && marks.size.length === 1;
  if (!isTextSize) marks[kind].pop();
}

function styleOf(marks: Marks): TextStyle {
  return {
    size: marks.size.at(-1)!,
    bold: marks.bold.length > 0,
    italic: marks.italic.length > 0,
    underline: marks.underline.length > 0,
    color: marks.color.at(-1) ?? null,
    outline: marks.outline.at(-1) ?? null,
  };
}

function addPicture(runs: TextRun[], picture: SpriteFrame | null, style: TextStyle): void {
  if (picture) runs.push({ text: '', style, picture });
}
