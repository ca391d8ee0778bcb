import { Drawable } from '../Draw/Drawable';
import { withSettings } from '../Scene/withSettings';
import type { TextLayout } from '../Text/TextLayout';
import type { HorizontalAlign } from '../Text/TextStyle';
import { translation } from '../Text/translation';

/** What labels and rich texts have in common. */
export abstract class TextDrawable extends withSettings(Drawable, {
  fontSize: 24,
  /** 0 for the font's own. */
  lineHeight: 0,
  align: 'left' as HorizontalAlign,
}) {
  private _text = '';
  private _wording: string | null = null;

  get text(): string {
    return this._text;
  }

  set text(value: string) {
    this._wording = null;
    // Rows of tables may hand over a number, or nothing.
    const text = String(value ?? '');
    if (text === this._text) return;
    this._text = text;
    this.settingChanged();
  }

  /** The text as its view has it, which is shown in the player's language. Null once code has written another. */
  get wording(): string | null {
    return this._wording;
  }

  set wording(value: string | null) {
    if (value === null) return;
    this.text = translation.of(value);
    this._wording = value;
  }

  /** The lines as they are drawn. */
  abstract get layout(): TextLayout;

  override onAttach(): void {
    this.refresh();
  }

  /** The language may have changed while nobody saw it. */
  override onLive(): void {
    this.onLanguage();
  }

  override onLanguage(): void {
    this.wording = this._wording;
  }

  /** The node has its new size at once, so that others can be placed beside it. */
  protected override refresh(): void {
    this.fit();
    this.changed();
  }

  /** Lays the text out as far as the node's size depends on it. */
  protected abstract fit(): void;
}
