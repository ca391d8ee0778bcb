import { frameQueue } from '../Base/FrameQueue';
import { reportError } from '../Base/reportError';
import { BOLD_WEIGHT, NORMAL_WEIGHT } from '../Text/font';
import type { GlyphStyle } from '../Text/Glyphs';

const FAMILIES = '"Noto Sans SC", "Noto Sans TC", sans-serif';

export function canvasFont({ size, bold, italic }: Pick<GlyphStyle, 'size' | 'bold' | 'italic'>): string {
  return `${italic ? 'italic ' : ''}${bold ? BOLD_WEIGHT : NORMAL_WEIGHT} ${size}px ${FAMILIES}`;
}

/**
 * The font comes in many small parts, each for some characters, and is fetched as characters are drawn. Even the
 * list of its parts is large, so the first screen does not wait for it.
 */
export class FontLoader {
  private isListed = false;
  /** Characters with their weight that were asked for, whether they came or not. */
  private readonly asked = new Set<string>();
  private readonly waiting = { normal: '', bold: '' };

  /** `onLoad` hears that characters can now be drawn as they should look. */
  constructor(private readonly onLoad: () => void) {}

  /** Asks for the part that holds a character, unless it is there. */
  want(character: string, bold: boolean): void {
    const weight = bold ? 'bold' : 'normal';
    if (this.asked.has(weight + character)) return;
    this.asked.add(weight + character);
    if (this.isListed && document.fonts.check(fontOf(bold), character)) return;
    if (!this.waiting.normal && !this.waiting.bold) frameQueue.post(() => this.fetchWaiting());
    this.waiting[weight] += character;
  }

  /** All characters of a frame are asked for together. */
  private fetchWaiting(): void {
    const { normal, bold } = this.waiting;
    Object.assign(this.waiting, { normal: '', bold: '' });
    Promise.all([fetchCharacters(normal, false), fetchCharacters(bold, true)]).then(() => {
      this.isListed = true;
      frameQueue.post(this.onLoad);
    }, reportError);
  }
}

async function fetchCharacters(text: string, bold: boolean): Promise<void> {
  await import('./fontFaces');
  const font = fontOf(bold);
  const faces = await Promise.all([...text].map(character => document.fonts.load(font, character)));
  const lacking = [...text].filter((_character, index) => faces[index].length === 0).join('');
  if (!lacking) return;
  await import('./fontFacesTraditional');
  await document.fonts.load(font, lacking);
}

function fontOf(bold: boolean): string {
  return canvasFont({ size: 20, bold, italic: false });
}
