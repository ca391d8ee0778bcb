import { LINE_HEIGHT } from './font';
import { splitCharacters } from './lineBreaks';
import { layoutText, ROUNDING, type TextLayout } from './TextLayout';
import type { TextStyle } from './TextStyle';

export interface BoxedText {
  text: string;
  style: TextStyle;
  /** 0 for the font's own. */
  lineHeight: number;
  /** The box that the text has to fit into. One line always does. */
  width: number;
  height: number;
}

/** Ends the text with "…" where its box does. */
export function clampText(boxed: BoxedText): TextLayout {
  const whole = layoutIn(boxed, boxed.width);
  if (fits(whole, boxed)) return whole;
  const characters = splitCharacters(boxed.text);
  const cut = (count: number) => {
    const text = `${characters.slice(0, count).join('').trimEnd()}…`;
    return layoutIn({ ...boxed, text }, boxed.width);
  };
  let short = 0;
  let long = characters.length;
  while (long - short > 1) {
    const middle = (short + long) >> 1;
    if (fits(cut(middle), boxed)) short = middle;
    else long = middle;
  }
  return cut(short);
}

/** No text gets smaller than this share of its size. */
const READABLE = 0.7;

/**
 * Makes the characters smaller until the text fits, on more lines where that leaves them larger. What would get
 * unreadable ends with "…" instead.
 */
export function shrinkText(boxed: BoxedText): TextLayout {
  const { size } = boxed.style;
  const whole = layoutIn(boxed, 0);
  if (fits(whole, boxed)) return whole;
  const height = Math.max(boxed.height, lineHeightOf(boxed));
  const scale = Math.min(1, boxed.width / whole.width, height / whole.height);
  const smallest = Math.ceil(size * READABLE);
  const unwrapped = Math.floor(size * scale);
  if (unwrapped >= smallest) return layoutIn(resize(boxed, unwrapped), 0);
  for (let smaller = size; smaller > smallest; smaller--) {
    const wrapped = layoutIn(resize(boxed, smaller), boxed.width);
    if (fits(wrapped, boxed)) return wrapped;
  }
  return clampText(resize(boxed, smallest));
}

function layoutIn({ text, style, lineHeight }: BoxedText, maxWidth: number): TextLayout {
  return layoutText([{ text, style }], { fontSize: style.size, lineHeight, maxWidth });
}

function resize(boxed: BoxedText, size: number): BoxedText {
  const lineHeight = (boxed.lineHeight * size) / boxed.style.size;
  return { ...boxed, style: { ...boxed.style, size }, lineHeight };
}

function fits(layout: TextLayout, boxed: BoxedText): boolean {
  const height = Math.max(boxed.height, lineHeightOf(boxed));
  return layout.width <= boxed.width + ROUNDING && layout.height <= height + ROUNDING;
}

function lineHeightOf({ lineHeight, style }: BoxedText): number {
  return lineHeight || style.size * LINE_HEIGHT;
}
