export type Params = readonly unknown[] | Readonly<Record<string, unknown>>;

export class StrUtils {
  /** A whole number in a radix, filled with zeros to a width. */
  static toString(value: number, radix: number, width = -1): string {
    return value.toString(radix).padStart(width, '0');
  }

  /** "key=value&key=value", without encoding: the services sign and read plain text. */
  static formatHttpParams(params: Readonly<Record<string, unknown>> | null): string {
    return Object.entries(params ?? {})
      .map(([key, value]) => `${key}=${value}`)
      .join('&');
  }

  /** Replaces the first "{key}" of each parameter; the keys of a list are "{0}", "{1}" and so on. */
  static replaceByParam(text: string, params: Params | null): string {
    if (!text || !params) return text;
    const left = new Map(Object.entries(params));
    // In one pass, since the values may contain braces themselves.
    return text.replace(/\{([^{}]*)\}/g, (place, key) => {
      if (!left.has(key)) return place;
      const value = String(left.get(key));
      left.delete(key);
      return value;
    });
  }

  /** The length in characters, or in widths: a Latin letter is half as wide as a Chinese one. */
  static getLength(text: string, byChars = true): number {
    if (byChars) return text.length;
    let width = 0;
    for (let index = 0; index < text.length; index++) width += widthAt(text, index);
    return width;
  }

  /** Cuts a text to a length, which is counted as by `getLength`; 0 for no limit. */
  static cutString(text: string, limit = 0, byChars = true): string {
    if (limit <= 0) return text;
    let length = 0;
    let end = 0;
    while (end < text.length) {
      length += byChars ? 1 : widthAt(text, end);
      if (length > limit) break;
      end++;
    }
    // Never leave half an emoji.
    if (end < text.length && /[\uD800-\uDBFF]/.test(text.charAt(end - 1))) end--;
    return text.slice(0, end);
  }

  /** Turns line breaks written as "\n" into real ones; several in a row are one, leading ones vanish. */
  static replaceNewLine(text: string): string {
    if (!text) return text;
    const pieces = text.split('\\n');
    const last = pieces.pop();
    return pieces.map(piece => piece && `${piece}\n`).join('') + last;
  }
}

function widthAt(text: string, index: number): number {
  return text.charCodeAt(index) > 255 ? 1 : 0.5;
}
