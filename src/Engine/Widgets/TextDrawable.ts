import { Drawable } from '../Draw/Drawable';
import type { HorizontalAlign } from '../Text/TextStyle';

/** What labels and rich texts have in common. */
export abstract class TextDrawable extends Drawable {
  protected _align: HorizontalAlign = 'left';

  private _text = '';
  private _fontSize = 24;
  private _lineHeight = 0;
  private attached = false;

  get text(): string {
    return this._text;
  }

  set text(value: string) {
    // Rows of tables may hand over a number, or nothing.
    const text = String(value ?? '');
    if (text === this._text) return;
    this._text = text;
    this.refresh();
  }

  get fontSize(): number {
    return this._fontSize;
  }

  set fontSize(value: number) {
    this._fontSize = value;
    this.refresh();
  }

  /** 0 for the font's own. */
  get lineHeight(): number {
    return this._lineHeight;
  }

  set lineHeight(value: number) {
    this._lineHeight = value;
    this.refresh();
  }

  get align(): HorizontalAlign {
    return this._align;
  }

  set align(value: HorizontalAlign) {
    this._align = value;
    this.refresh();
  }

  override onAttach(): void {
    this.attached = true;
    this.refresh();
  }

  /** Takes up a change. The node has its new size at once, so that others can be placed beside it. */
  protected refresh(): void {
    if (!this.attached) return;
    this.fit();
    this.changed();
  }

  /** Lays the text out as far as the node's size depends on it. */
  protected abstract fit(): void;
}
