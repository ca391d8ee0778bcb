import { frameQueue } from '../Base/FrameQueue';
import { reportError } from '../Base/reportError';
import { BOLD_WEIGHT, NORMAL_WEIGHT } from '../Text/font';
import type { GlyphStyle } from '../Text/Glyphs';

/** The first one is the page's own: the same font with few characters, which comes at once. */
const FAMILIES = '"First Screens", "Noto Sans SC", "Noto Sans TC", sans-serif';

export function canvasFont({ size, bold, italic }: Pick<GlyphStyle, 'size' | 'bold' | 'italic'>): string {
  return `${italic ? 'italic ' : ''}${bold ? BOLD_WEIGHT : NORMAL_WEIGHT} ${size}px ${FAMILIES}`;
}

/**
 * The font comes in many small parts, each for some characters, and is fetched as characters are drawn. Even the
 * list of its parts is large, so the first screen does not wait for it.
 */
export class FontLoader {
  /** Characters with their weight that were asked for, whether they came or not. */
  private readonly asked = new Set<string>();
  private readonly waiting = { normal: '', bold: '' };
  /** How many parts were there when the first of the waiting characters was drawn: drawing alone may fetch one. */
  private before = 0;

  /** `onLoad` hears that characters can now be drawn as they should look. */
  constructor(private readonly onLoad: () => void) {}

  /** Asks for the part that holds a character, unless it is there. */
  want(character: string, bold: boolean): void {
    const weight = bold ? 'bold' : 'normal';
    if (this.asked.has(weight + character)) return;
    this.asked.add(weight + character);
    if (!this.waiting.normal && !this.waiting.bold) {
      this.before = countLoaded();
      frameQueue.post(() => this.fetchWaiting());
    }
    this.waiting[weight] += character;
  }

  /** All characters of a frame are asked for together. */
  private fetchWaiting(): void {
    const { normal, bold } = this.waiting;
    Object.assign(this.waiting, { normal: '', bold: '' });
    const { before } = this;
    Promise.all([fetchCharacters(normal, false), fetchCharacters(bold, true)]).then(() => {
      if (countLoaded() > before) frameQueue.post(this.onLoad);
    }, reportError);
  }
}

function countLoaded(): number {
  return [...document.fonts].filter(({ status }) => status === 'loaded').length;
}

/** Goes from the smallest list of parts to the largest, as far as it must. */
async function fetchCharacters(text: string, bold: boolean): Promise<void> {
  let lacking = await loadParts(text, bold);
  if (lacking) {
    await import('./fontFaces');
    lacking = await loadParts(lacking, bold);
  }
  if (lacking) {
    await import('./fontFacesTraditional');
    await loadParts(lacking, bold);
  }
}

/** Loads the parts that are listed so far. Returns the characters that none of them has. */
async function loadParts(text: string, bold: boolean): Promise<string> {
  const characters = [...text];
  const font = fontOf(bold);
  const faces = await Promise.all(characters.map(character => document.fonts.load(font, character)));
  return characters.filter((_character, index) => faces[index].length === 0).join('');
}

function fontOf(bold: boolean): string {
  return canvasFont({ size: 20, bold, italic: false });
}
