import type { SpriteFrame } from '../Draw/SpriteFrame';
import { ASCENT, advanceOf, DESCENT, LINE_HEIGHT } from './font';
import { isBlank, mayBreak, splitCharacters } from './lineBreaks';
import type { TextRun, TextStyle } from './TextStyle';

/** A character, or a picture among the characters, in its place on a line. */
export interface Piece {
  readonly character: string;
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
      paragraph.push({ character: PICTURE, style, picture, width, x: 0 });
      continue;
    }
    for (const character of splitCharacters(text)) {
      if (character === '\n' || character === '\r\n') {
        paragraph = [];
        paragraphs.push(paragraph);
      } else if (character !== '\r') {
        const width = advanceOf(character, style.bold) * style.size;
        paragraph.push({ character, style, picture, width, x: 0 });
      }
    }
  }
  return paragraphs;
}

/** Pictures stand in the line like characters; larger ones are made to fit. */
function pictureScale(picture: SpriteFrame, lineHeight: number): number {
  return Math.min(1, lineHeight / picture.height);
}

/** Fills lines as far as they go. A word that is longer than a line breaks anywhere. */
function wrap(paragraph: readonly Piece[], maxWidth: number): Piece[][] {
  const lines: Piece[][] = [];
  let start = 0;
  let lastBreak = 0;
  let width = 0;
  for (let index = 0; index < paragraph.length; index++) {
    const piece = paragraph[index];
    if (index > start && mayBreak(paragraph[index - 1].character, piece.character)) lastBreak = index;
    width += piece.width;
    while (width > maxWidth + ROUNDING && index > start && !isBlank(piece.character)) {
      const end = lastBreak > start ? lastBreak : index;
      lines.push(paragraph.slice(start, end));
      start = end;
      width = widthOf(paragraph.slice(start, index + 1));
    }
  }
  lines.push(paragraph.slice(start));
  return lines;
}

function closeLine(pieces: Piece[], top: number, fontSize: number, lineHeight: number): TextLine {
  let x = 0;
  let width = 0;
  let largest = fontSize;
  for (const piece of pieces) {
    piece.x = x;
    x += piece.width;
    if (!isBlank(piece.character)) width = x;
    if (!piece.picture) largest = Math.max(largest, piece.style.size);
  }
  const height = (lineHeight * largest) / fontSize;
  // The em box of the largest character stands in the middle of the line.
  const baseline = top + (height - largest * (ASCENT + DESCENT)) / 2 + largest * ASCENT;
  return { pieces, width, height, baseline };
}

function widthOf(pieces: readonly Piece[]): number {
  return pieces.reduce((total, piece) => total + piece.width, 0);
}

/** Stands for a picture among the characters. */
const PICTURE = '\ufffc';
/** Sums of widths that were meant to fill a line exactly may miss it by a hair. */
const ROUNDING = 0.01;
