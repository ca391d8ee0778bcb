import type { Pen } from '../Draw/Pen';
import { NodeEvent } from '../Scene/Node';
import { withSettings } from '../Scene/withSettings';
import { drawText, type TextBox } from '../Text/drawText';
import { clampText, shrinkText } from '../Text/fitText';
import { layoutText, type TextLayout } from '../Text/TextLayout';
import type { HorizontalAlign, OutlineStyle, TextStyle, VerticalAlign } from '../Text/TextStyle';
import { LabelOutline } from './LabelOutline';
import { TextDrawable } from './TextDrawable';

/**
 * What becomes of a text that is larger than its node. 'none': the node takes the text's size. 'height': the
 * text wraps at the node's width, and the node takes its height. 'clamp': it ends with "…" where the node
 * does. 'shrink': its characters get smaller until it fits.
 */
export type Overflow = 'none' | 'height' | 'clamp' | 'shrink';

/** A text in one style, in the colour of its node. Markup in it is shown as it stands. */
export class Label extends withSettings(TextDrawable, {
  align: 'center' as HorizontalAlign,
  bold: false,
  italic: false,
  verticalAlign: 'center' as VerticalAlign,
  overflow: 'none' as Overflow,
}) {
  static override readonly type: string = 'Label';
  static override readonly fields = {
    text: 'value',
    wording: 'value',
    fontSize: 'value',
    lineHeight: 'value',
    bold: 'value',
    italic: 'value',
    align: 'value',
    verticalAlign: 'value',
    overflow: 'value',
  } as const;

  /** Null where the node's size does not depend on the text and nothing was drawn since the last change. */
  private _layout: TextLayout | null = null;
  private layoutWidth = 0;
  private outline: OutlineStyle | null = null;

  override onAttach(): void {
    this.node.on(NodeEvent.SizeChanged, this.onResize, this);
    super.onAttach();
  }

  override onDestroy(): void {
    this.node.off(NodeEvent.SizeChanged, this.onResize, this);
  }

  get layout(): TextLayout {
    this.takeOutline();
    this._layout ??= this.lay();
    return this._layout;
  }

  draw(pen: Pen): void {
    if (this.text === '') return;
    const { node } = this;
    const { layout } = this;
    const room = node.height - layout.height;
    const above = this.verticalAlign === 'top' ? 0 : this.verticalAlign === 'bottom' ? room : room / 2;
    const left = -node.anchorX * node.width;
    const top = (1 - node.anchorY) * node.height - above;
    this.drawLaid(pen, layout, { left, top, width: node.width, align: this.align });
  }

  protected drawLaid(pen: Pen, layout: TextLayout, box: TextBox): void {
    drawText(pen, layout, box, this.node.color);
  }

  protected fit(): void {
    this._layout = null;
    if (this.overflow !== 'none' && this.overflow !== 'height') return;
    const layout = this.lay();
    this._layout = layout;
    const width = this.overflow === 'none' ? layout.width : this.node.width;
    this.node.setSize(width, layout.height);
  }

  private lay(): TextLayout {
    const { node, text, lineHeight } = this;
    const style: TextStyle = {
      size: this.fontSize,
      bold: this.bold,
      italic: this.italic,
      underline: false,
      color: null,
      outline: this.outline,
    };
    this.layoutWidth = node.width;
    const boxed = { text, style, lineHeight, width: node.width, height: node.height };
    if (this.overflow === 'clamp') return clampText(boxed);
    if (this.overflow === 'shrink') return shrinkText(boxed);
    const maxWidth = this.overflow === 'height' ? node.width : 0;
    return layoutText([{ text, style }], { fontSize: style.size, lineHeight, maxWidth });
  }

  private takeOutline(): void {
    const outline = this.node.getComponent(LabelOutline);
    const style = outline?.enabled ? outline.style : null;
    if (style === this.outline) return;
    this.outline = style;
    this._layout = null;
  }

  private onResize(): void {
    if (this.overflow === 'none') return;
    if (this.overflow !== 'height' || this.node.width !== this.layoutWidth) this.refresh();
  }
}
