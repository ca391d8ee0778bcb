import { device } from '../Device/Device';
import type { TextInputSession } from '../Device/TextInput';
import { Drawable } from '../Draw/Drawable';
import type { Pen } from '../Draw/Pen';
import { Color } from '../Math/Color';
import { Rect } from '../Math/Rect';
import { NodeEvent } from '../Scene/Node';
import { withSettings } from '../Scene/withSettings';
import { drawText } from '../Text/drawText';
import { clampText } from '../Text/fitText';
import type { TextLayout } from '../Text/TextLayout';
import { translation } from '../Text/translation';
import { type SceneTouch, TouchType } from '../Touch/SceneTouch';

/** The room between the node's edges and the text. */
const PADDING_X = 16;
const PADDING_Y = 12;

/**
 * A field that a player types into. While it is edited the device's own text field stands in its place; the
 * rest of the time it draws its text itself.
 */
export class EditBox extends withSettings(Drawable, {
  /** Shown while there is no text, in the player's language. */
  placeholder: '',
  /** How many UTF-16 units a player may type; -1 for any number. */
  maxLength: -1,
  multiline: false,
  password: false,
  fontSize: 24,
  textColor: Color.BLACK,
  placeholderColor: new Color(128, 128, 128),
}) {
  static override readonly type = 'EditBox';
  static override readonly fields = {
    text: 'value',
    placeholder: 'value',
    maxLength: 'value',
    multiline: 'value',
    password: 'value',
    fontSize: 'value',
    textColor: 'color',
    placeholderColor: 'color',
  } as const;

  /** Emitted by the node with the edit box. The text changes for the player's typing only. */
  static readonly Began = 'edit-box-began';
  static readonly TextChanged = 'edit-box-text-changed';
  static readonly Return = 'edit-box-return';
  static readonly Ended = 'edit-box-ended';

  private _text = '';
  private session: TextInputSession | null = null;
  /** Null until it is drawn after a change. */
  private layout: TextLayout | null = null;

  get text(): string {
    return this._text;
  }

  set text(value: string) {
    if (value === this._text) return;
    this._text = value;
    this.session?.setText(value);
    this.refresh();
  }

  override onAttach(): void {
    this.node.on(NodeEvent.SizeChanged, this.refresh, this);
    for (const phase of Object.values(TouchType)) this.node.on(phase, this.onTouch, this);
  }

  /** The language may have changed while nobody saw it. */
  override onLive(): void {
    this.onLanguage();
  }

  override onLanguage(): void {
    this.refresh();
  }

  override onIdle(): void {
    this.session?.close();
  }

  override onDestroy(): void {
    this.node.targetOff(this);
  }

  draw(pen: Pen): void {
    if (this.session || (!this._text && !this.placeholder)) return;
    const { node } = this;
    const width = node.width - PADDING_X * 2;
    this.layout ??= this.lay(width);
    const above = this.multiline ? PADDING_Y : (node.height - this.layout.height) / 2;
    const left = PADDING_X - node.anchorX * node.width;
    const top = (1 - node.anchorY) * node.height - above;
    drawText(pen, this.layout, { left, top, width, align: 'left' }, node.color);
  }

  private lay(width: number): TextLayout {
    const typed = this.password ? '●'.repeat(this._text.length) : this._text;
    const style = {
      size: this.fontSize,
      bold: false,
      italic: false,
      underline: false,
      color: this._text ? this.textColor : this.placeholderColor,
      outline: null,
    };
    const height = this.multiline ? this.node.height - PADDING_Y * 2 : 0;
    return clampText({
      text: typed || translation.of(this.placeholder),
      style,
      lineHeight: 0,
      width,
      height,
    });
  }

  private onTouch(touch: SceneTouch): void {
    if (!this.enabled) return;
    touch.stopPropagation();
    if (touch.type === TouchType.End && !this.session) this.edit();
  }

  private edit(): void {
    this.session = device.textInput.open({
      text: this._text,
      fontSize: this.fontSize,
      color: this.textColor,
      multiline: this.multiline,
      password: this.password,
      maxLength: this.maxLength,
      box: () => this.textBox(),
      onInput: text => this.onInput(text),
      onReturn: () => this.node.emit(EditBox.Return, this),
      onEnd: () => this.onEnd(),
    });
    this.changed();
    this.node.emit(EditBox.Began, this);
  }

  private textBox(): Rect {
    const { x, y, width, height } = this.node.worldBox();
    const paddingY = this.multiline ? PADDING_Y : 0;
    return new Rect(x + PADDING_X, y + paddingY, width - PADDING_X * 2, height - paddingY * 2);
  }

  private onInput(text: string): void {
    if (text === this._text) return;
    this._text = text;
    this.refresh();
    this.node.emit(EditBox.TextChanged, this);
  }

  private onEnd(): void {
    this.session = null;
    this.changed();
    this.node.emit(EditBox.Ended, this);
  }

  protected override refresh(): void {
    this.layout = null;
    this.changed();
  }
}
