import type { Atlas } from '../Assets/Atlas';
import type { Pen } from '../Draw/Pen';
import { withSettings } from '../Scene/withSettings';
import { drawText } from '../Text/drawText';
import { parseMarkup } from '../Text/markup';
import { layoutText, type TextLayout } from '../Text/TextLayout';
import { TextDrawable } from './TextDrawable';

/**
 * A text with markup: `<b>`, `<i>`, `<u>`, `<color=#RRGGBB>`, `<size=n>`, `<outline color=#RRGGBB width=n>`,
 * `<br/>` and `<img src='name'/>`. Its node takes the size of the text, and lines are aligned to the longest
 * one. What players typed goes in through `escapeMarkup`.
 */
export class RichText extends withSettings(TextDrawable, {
  /** Lines longer than this are wrapped; 0 for never. */
  maxWidth: 0,
  /** The pictures that the text may name. */
  images: null as Atlas | null,
}) {
  static override readonly type = 'RichText';
  static override readonly fields = {
    text: 'value',
    wording: 'value',
    fontSize: 'value',
    lineHeight: 'value',
    maxWidth: 'value',
    align: 'value',
    images: 'atlas',
  } as const;

  private _layout!: TextLayout;

  get layout(): TextLayout {
    return this._layout;
  }

  draw(pen: Pen): void {
    const { node, layout } = this;
    const left = -node.anchorX * layout.width;
    const top = (1 - node.anchorY) * layout.height;
    drawText(pen, layout, { left, top, width: layout.width, align: this.align }, node.color);
  }

  protected fit(): void {
    const { fontSize, lineHeight, maxWidth } = this;
    const runs = parseMarkup(this.text, fontSize, name => this.images?.getFrame(name) ?? null);
    this._layout = layoutText(runs, { fontSize, lineHeight, maxWidth });
    this.node.setSize(this._layout.width, this._layout.height);
  }
}
