import { Drawable } from '../Draw/Drawable';
import { withSettings } from '../Scene/withSettings';
import type { HorizontalAlign } from '../Text/TextStyle';

/** What labels and rich texts have in common. */
export abstract class TextDrawable extends withSettings(Drawable, {
  fontSize: 24,
  /** 0 for the font's own. */
  lineHeight: 0,
  align: 'left' as HorizontalAlign,
}) {
  private _text = '';

  get text(): string {
    return this._text;
  }

  set text(value: string) {
    // Rows of tables may hand over a number, or nothing.
    const text = String(value ?? '');
    if (text === this._text) return;
    this._text = text;
    this.settingChanged();
  }

  override onAttach(): void {
    this.refresh();
  }

  /** The node has its new size at once, so that others can be placed beside it. */
  protected override refresh(): void {
    this.fit();
    this.changed();
  }

  /** Lays the text out as far as the node's size depends on it. */
  protected abstract fit(): void;
}
