/** Punctuation that closes what stands before it, and so never begins a line. */
const NEVER_FIRST = new Set('，。、；：？！…—～·）】》」』〉〕］｝”’％℃,.;:?!%)]}>');
/** Punctuation that opens what follows, and so never ends a line. */
const NEVER_LAST = new Set('（【《「『〈〔［｛“‘￥([{<$¥#+@');

/**
 * Whether a line may end between two characters: after blanks and hyphens, and beside any Chinese character
 * except where the punctuation belongs to its neighbour.
 */
export function mayBreak(before: string, after: string): boolean {
  if (isBlank(after)) return false;
  if (isBlank(before)) return true;
  if (NEVER_FIRST.has(after) || NEVER_LAST.has(before)) return false;
  return before === '-' || isIdeographic(before) || isIdeographic(after);
}

export function isBlank(character: string): boolean {
  return character === ' ' || character === '\t' || character === '\u3000';
}

/** Chinese characters, their punctuation, and pictures as emoji: each stands for itself. */
function isIdeographic(character: string): boolean {
  const code = character.codePointAt(0)!;
  return code >= 0x2e80 || (code >= 0x2010 && code < 0x2e00);
}

/** The characters as a reader counts them: accents and the parts of an emoji stay together. */
export function splitCharacters(text: string): string[] {
  if (!COMPOSED.test(text)) return [...text];
  return Array.from(segmenter.segment(text), part => part.segment);
}

const COMPOSED = /[\u0300-\u036f\ufe0f\ud800-\udfff]/;
const segmenter = new Intl.Segmenter('zh');
