import { frameQueue } from '../Base/FrameQueue';
import { type Stepped, stages } from '../Base/Steps';
import type { Rect } from '../Math/Rect';
import { LINE_HEIGHT, NORMAL_WEIGHT } from '../Text/font';
import type { TextInput, TextInputRequest, TextInputSession } from './TextInput';

type Field = HTMLInputElement | HTMLTextAreaElement;

/** A box on the page, in CSS pixels from the window's upper left corner. */
export interface PageBox {
  left: number;
  top: number;
  width: number;
  height: number;
}

export interface TextInputBrowserOptions {
  /** Where on the page a box of the world lies. */
  toPage(box: Rect): PageBox;
  /** Whether a touch that ends at a place on the page will open an edit box. */
  isEditBox(clientX: number, clientY: number): boolean;
}

/** Lays a text field of the page over the edit box, so that every keyboard and input method works. */
export class TextInputBrowser implements TextInput {
  private session: FieldSession | null = null;

  constructor(private readonly options: TextInputBrowserOptions) {
    addEventListener('touchend', event => this.wakeKeyboard(event));
  }

  open(request: TextInputRequest): TextInputSession {
    this.session?.close();
    this.session = new FieldSession(request, this.options.toPage);
    return this.session;
  }

  /**
   * Some phones open their keyboard only for a field that gets the focus while the touch is being handled, but the game
   * does this a frame later. So a temporary field gets the focus first.
   */
  private wakeKeyboard(event: TouchEvent): void {
    const { clientX, clientY } = event.changedTouches[0];
    if (!this.options.isEditBox(clientX, clientY)) return;
    const field = document.createElement('input');
    Object.assign(field.style, { position: 'fixed', top: '0', opacity: '0', fontSize: '16px' });
    document.body.append(field);
    field.focus({ preventScroll: true });
    setTimeout(() => field.remove(), 500);
  }
}

class FieldSession implements TextInputSession, Stepped {
  private readonly field: Field;
  private open = true;
  private readonly onPointerDown = (event: Event) => {
    if (event.target !== this.field) this.close();
  };

  constructor(
    private readonly request: TextInputRequest,
    private readonly toPage: (box: Rect) => PageBox,
  ) {
    this.field = createField(request);
    this.field.addEventListener('input', event => {
      // Ignores what an input method is still composing.
      if (!(event as InputEvent).isComposing) this.tell();
    });
    this.field.addEventListener('compositionend', () => this.tell());
    this.field.addEventListener('blur', () => this.close());
    this.field.addEventListener('keydown', event => this.onKey(event as KeyboardEvent));
    addEventListener('pointerdown', this.onPointerDown, true);
    document.body.append(this.field);
    this.step();
    stages.layout.add(this);
    this.field.focus({ preventScroll: true });
  }

  /** Keeps the field over its box, which the phone's keyboard and the game may move. */
  step(): void {
    const box = this.request.box();
    const { left, top, width, height } = this.toPage(box);
    Object.assign(this.field.style, {
      left: `${left}px`,
      top: `${top}px`,
      width: `${width}px`,
      height: `${height}px`,
      fontSize: `${(this.request.fontSize * height) / box.height}px`,
    });
  }

  setText(text: string): void {
    if (this.field.value !== text) this.field.value = text;
  }

  close(): void {
    if (!this.open) return;
    this.open = false;
    stages.layout.remove(this);
    removeEventListener('pointerdown', this.onPointerDown, true);
    this.field.remove();
    // The return key that ended it may have changed the text, for example by sending a message.
    frameQueue.post(() => {
      this.request.onInput(this.field.value);
      this.request.onEnd();
    });
  }

  /** The text is read when the frame comes, so that nothing typed meanwhile is lost. */
  private tell(): void {
    frameQueue.post(() => {
      if (this.open) this.request.onInput(this.field.value);
    });
  }

  private onKey(event: KeyboardEvent): void {
    // The game's own keys must not hear what is typed.
    event.stopPropagation();
    if (event.isComposing) return;
    if (event.key === 'Escape') this.close();
    if (event.key !== 'Enter' || this.request.multiline) return;
    // The last letters may have come in the same frame, as the word that an input method ends with it.
    frameQueue.post(() => {
      this.request.onInput(this.field.value);
      this.request.onReturn();
    });
    this.close();
  }
}

function createField({ text, color, multiline, password, maxLength }: TextInputRequest): Field {
  const field = document.createElement(multiline ? 'textarea' : 'input');
  if (field instanceof HTMLInputElement && password) field.type = 'password';
  if (maxLength >= 0) field.maxLength = maxLength;
  field.value = text;
  field.autocomplete = 'off';
  field.spellcheck = false;
  Object.assign(field.style, {
    position: 'fixed',
    boxSizing: 'border-box',
    margin: '0',
    padding: '0',
    border: 'none',
    outline: 'none',
    resize: 'none',
    background: 'none',
    color: color.toHex(),
    fontFamily: '"Noto Sans SC", sans-serif',
    fontWeight: String(NORMAL_WEIGHT),
    lineHeight: String(LINE_HEIGHT),
  });
  return field;
}
