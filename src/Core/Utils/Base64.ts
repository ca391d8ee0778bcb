/**
 * Base64 of texts. Each 16-bit unit is written as UTF-8 by itself, so that a character outside the basic
 * plane takes two sequences of three bytes: the form in which saves are stored.
 */
export class Base64 {
  static encode(text: string): string {
    return btoa(text.replace(/[\x80-\uffff]/g, unitToBytes));
  }

  /** Returns "" for a text that `encode` has not written. */
  static decode(text: string): string {
    try {
      const bytes = atob(text.replace(/[^A-Za-z0-9+/=]/g, ''));
      return bytes.replace(/[\xc0-\xdf].|[\x80-\xff]../gs, bytesToUnit);
    } catch {
      return '';
    }
  }
}

function unitToBytes(character: string): string {
  const unit = character.charCodeAt(0);
  if (unit < 0x800) return String.fromCharCode(0xc0 | (unit >> 6), 0x80 | (unit & 63));
  return String.fromCharCode(0xe0 | (unit >> 12), 0x80 | ((unit >> 6) & 63), 0x80 | (unit & 63));
}

function bytesToUnit(bytes: string): string {
  let unit = bytes.charCodeAt(0) & (bytes.length === 2 ? 31 : 15);
  for (let index = 1; index < bytes.length; index++) unit = (unit << 6) | (bytes.charCodeAt(index) & 63);
  return String.fromCharCode(unit);
}
