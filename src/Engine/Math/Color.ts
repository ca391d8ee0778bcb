/** A colour of four 8-bit channels. Colours are values: to change one, make another. */
export class Color {
  static readonly WHITE = new Color(255, 255, 255);
  static readonly BLACK = new Color(0, 0, 0);

  constructor(
    readonly r: number,
    readonly g: number,
    readonly b: number,
    readonly a = 255,
  ) {}

  /** Reads "#RGB", "#RRGGBB" or "#RRGGBBAA", with or without the "#"; anything else is white. */
  static fromHex(text: string): Color {
    let hex = text.trim().replace(/^#/, '');
    if (/^[0-9a-f]{3}$/i.test(hex)) hex = hex.replace(/./g, '$&$&');
    if (!/^([0-9a-f]{6}|[0-9a-f]{8})$/i.test(hex)) return Color.WHITE;
    const channel = (index: number) => Number.parseInt(hex.slice(index * 2, index * 2 + 2), 16);
    return new Color(channel(0), channel(1), channel(2), hex.length === 8 ? channel(3) : 255);
  }

  equals(other: Color): boolean {
    return this.r === other.r && this.g === other.g && this.b === other.b && this.a === other.a;
  }

  /** The colour a share `t` (0 to 1) of the way to another one. */
  mix(other: Color, t: number): Color {
    const channel = (from: number, to: number) =>
      Math.round(from + (to - from) * Math.min(1, Math.max(0, t)));
    return new Color(
      channel(this.r, other.r),
      channel(this.g, other.g),
      channel(this.b, other.b),
      channel(this.a, other.a),
    );
  }

  /** 0xRRGGBB. */
  toNumber(): number {
    return (this.r << 16) | (this.g << 8) | this.b;
  }

  toHex(): string {
    const channels = this.a === 255 ? [this.r, this.g, this.b] : [this.r, this.g, this.b, this.a];
    return `#${channels.map(value => value.toString(16).padStart(2, '0')).join('')}`;
  }
}
