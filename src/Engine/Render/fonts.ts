import { frameQueue } from '../Base/FrameQueue';
import { reportError } from '../Base/reportError';
import { BOLD_WEIGHT, NORMAL_WEIGHT } from '../Text/font';
import type { GlyphStyle } from '../Text/Glyphs';

/** The first one is the page's own: the same font with few characters, which comes at once. */
const FAMILIES = '"First Screens", "Noto Sans SC", "Noto Sans TC", sans-serif';

export function canvasFont({ size, bold, italic }: Pick<GlyphStyle, 'size' | 'bold' | 'italic'>): string {
  return `${italic ? 'italic ' : ''}${bold ? BOLD_WEIGHT : NORMAL_WEIGHT} ${size}px ${FAMILIES}`;
}

/** How often lost parts are asked for again in a row, and the milliseconds before each time. */
const TRIES = 30;
const PAUSE = 1000;

interface Wish {
  readonly character: string;
  readonly bold: boolean;
}

/**
 * The font comes in many small parts, each for some characters, and is fetched as characters are drawn. Even the
 * list of its parts is large, so the first screen does not wait for it.
 */
export class FontLoader {
  /** Characters with their weight that were asked for, whether they came or not. */
  private readonly asked = new Set<string>();
  private waiting: Wish[] = [];
  /** How many parts were there when the first of the waiting characters was drawn: drawing alone may fetch one. */
  private before = 0;
  /** What was asked for together, until all of it has come. */
  private readonly open = new Set<readonly Wish[]>();
  /** Whether something got lost, and how often in a row. */
  private isLost = false;
  private losses = 0;

  /** `onLoad` hears which characters can now be drawn as they should look. */
  constructor(private readonly onLoad: (characters: readonly string[]) => void) {}

  /** Asks for the part that holds a character, unless it is there. */
  want(character: string, bold: boolean): void {
    const key = `${bold ? 'bold' : 'normal'}${character}`;
    if (this.asked.has(key)) return;
    this.asked.add(key);
    if (this.waiting.length === 0) {
      this.before = countLoaded();
      frameQueue.post(() => this.fetchWaiting());
    }
    this.waiting.push({ character, bold });
  }

  /** All characters of a frame are asked for together. */
  private fetchWaiting(): void {
    const { waiting, before } = this;
    this.waiting = [];
    this.open.add(waiting);
    const fetchWeight = (bold: boolean) => {
      const text = waiting.filter(wish => wish.bold === bold).map(({ character }) => character);
      return fetchCharacters(text.join(''), bold);
    };
    const onCome = () => {
      this.open.delete(waiting);
      if (this.open.size === 0) this.losses = 0;
      if (countLoaded() > before)
        frameQueue.post(() => this.onLoad(waiting.map(({ character }) => character)));
    };
    Promise.all([fetchWeight(false), fetchWeight(true)]).then(onCome, error => this.onLost(error));
  }

  private onLost(error: unknown): void {
    if (this.isLost) return;
    this.isLost = true;
    if (++this.losses > TRIES) reportError(error);
    else setTimeout(() => this.startOver(), PAUSE);
  }

  /** Browsers remember what got lost, unless its rules are new. Then they have forgotten the other parts, too. */
  private startOver(): void {
    this.isLost = false;
    // The same text would count as the same rules.
    for (const style of document.querySelectorAll('style')) style.textContent += ' ';
    const wishes = [...this.open].flat();
    this.open.clear();
    this.asked.clear();
    this.before = 0;
    for (const { character, bold } of wishes) this.want(character, bold);
  }
}

/** Rules come in a script, since a style sheet that got lost is not imported again. */
export function addRules(rules: string): void {
  const style = document.createElement('style');
  style.textContent = rules;
  document.head.append(style);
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
