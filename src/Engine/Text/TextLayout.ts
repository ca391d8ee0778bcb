import type { SpriteFrame } from '../Draw/SpriteFrame';
import { ASCENT, advanceOf, DESCENT, LINE_HEIGHT } from './font';
import { isBlank, mayBreak, splitCharacters } from './lineBreaks';
import type { TextRun, TextStyle } from './TextStyle';

/** Characters in one style, or a picture among them, in their place on a line. */
export interface Piece {
  readonly characters: readonly string[];
  readonly style: TextStyle;
  readonly picture: SpriteFrame | null;
  readonly width: number;
  /** Distance from the beginning of the line. */
  x: number;
}

export interface TextLine {
  readonly pieces: Piece[];
  /** Without the blanks at the end. */
  readonly width: number;
  readonly height: number;
  /** Distance of the baseline from the top of the text. */
  readonly baseline: number;
}

export interface TextLayout {
  readonly lines: readonly TextLine[];
  readonly width: number;
  readonly height: number;
}

export interface LayoutOptions {
  /** The size of characters where there are none: the height of an empty line. */
  fontSize: number;
  /** The height of a line in `fontSize`; 0 for the font's own. Larger characters make their line higher. */
  lineHeight?: number;
  /** Lines longer than this are wrapped; 0 for never. */
  maxWidth?: number;
}

/** Breaks a text into lines and gives each character its place. */
export function layoutText(runs: readonly TextRun[], options: LayoutOptions): TextLayout {
  const { fontSize, maxWidth = 0 } = options;
  const lineHeight = options.lineHeight || fontSize * LINE_HEIGHT;
  const lines: TextLine[] = [];
  let top = 0;
  let width = 0;
  for (const paragraph of splitParagraphs(runs, lineHeight)) {
    for (const pieces of maxWidth > 0 ? wrap(paragraph, maxWidth) : [paragraph]) {
      const line = closeLine(pieces, top, fontSize, lineHeight);
      lines.push(line);
      top += line.height;
      width = Math.max(width, line.width);
    }
  }
  return { lines, width, height: top };
}

function splitParagraphs(runs: readonly TextRun[], lineHeight: number): Piece[][] {
  let paragraph: Piece[] = [];
  const paragraphs = [paragraph];
  for (const { text, style, picture = null } of runs) {
    if (picture) {
      const width = picture.width * pictureScale(picture, lineHeight);
      paragraph.push({ characters: PICTURE, style, picture, width, x: 0 });
      continue;
    }
    const parts = LINE_END.test(text) ? text.replaceAll('\r', '').split('\n') : [text];
    for (let part = 0; part < parts.length; part++) {
      if (part > 0) paragraphs.push((paragraph = []));
      if (parts[part]) paragraph.push(pieceOf(splitCharacters(parts[part]), style));
    }
  }
  return paragraphs;
}

function pieceOf(characters: readonly string[], style: TextStyle): Piece {
  let width = 0;
  for (const character of characters) width += advanceOf(character, style.bold);
  return { characters, style, picture: null, width: width * style.size, x: 0 };
}

/** Pictures stand in the line like characters; larger ones are made to fit. */
function pictureScale(picture: SpriteFrame, lineHeight: number): number {
  return Math.min(1, lineHeight / picture.height);
}

/** Fills lines as far as they go. A word that is longer than a line breaks anywhere. */
function wrap(paragraph: Piece[], maxWidth: number): Piece[][] {
  if (widthOf(paragraph) <= maxWidth + ROUNDING) return [paragraph];
  const pieces = paragraph.flatMap(piece =>
    piece.picture ? piece : piece.characters.map(character => pieceOf([character], piece.style)),
  );
  const lines: Piece[][] = [];
  let start = 0;
  let lastBreak = 0;
  let width = 0;
  for (let index = 0; index < pieces.length; index++) {
    const piece = pieces[index];
    const [character] = piece.characters;
    if (index > start && mayBreak(pieces[index - 1].characters[0], character)) lastBreak = index;
    width += piece.width;
    while (width > maxWidth + ROUNDING && index > start && !isBlank(character)) {
      const end = lastBreak > start ? lastBreak : index;
      lines.push(pieces.slice(start, end));
      start = end;
      width = widthOf(pieces.slice(start, index + 1));
    }
  }
  lines.push(pieces.slice(start));
  return lines;
}

function closeLine(pieces: Piece[], top: number, fontSize: number, lineHeight: number): TextLine {
  let x = 0;
  let width = 0;
  let largest = fontSize;
  for (const piece of pieces) {
    piece.x = x;
    x += piece.width;
    const { length } = piece.characters;
    let seen = length;
    while (seen > 0 && isBlank(piece.characters[seen - 1])) seen--;
    if (seen === length) width = x;
    else if (seen > 0) width = x - pieceOf(piece.characters.slice(seen), piece.style).width;
    if (!piece.picture) largest = Math.max(largest, piece.style.size);
  }
  const height = (lineHeight * largest) / fontSize;
  // The em box of the largest character stands in the middle of the line.
  const baseline = top + (height - largest * (ASCENT + DESCENT)) / 2 + largest * ASCENT;
  return { pieces, width, height, baseline };
}

function widthOf(pieces: readonly Piece[]): number {
  let width = 0;
  for (const piece of pieces) width += piece.width;
  return width;
}

const LINE_END = /[\r\n]/;
/** Stands for a picture among the characters. */
const PICTURE = ['\ufffc'];
/** Sums of widths that were meant to fill a line exactly may miss it by a hair. */
export const ROUNDING = 0.01;
