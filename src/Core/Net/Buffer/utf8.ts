// Converting by hand is faster for short texts, the platform's converter for long ones.
const SHORT = 64;

const encoder = new TextEncoder();
const decoder = new TextDecoder('utf-8', { ignoreBOM: true });

/** How many bytes a text takes. */
export function utf8Length(text: string): number {
  let length = text.length;
  for (let index = 0; index < text.length; index++) {
    const unit = text.charCodeAt(index);
    if (unit < 0x80) continue;
    length += unit < 0x800 ? 1 : 2;
    // The four bytes of a surrogate pair include its second half.
    if (isPair(text, index, unit)) index++;
  }
  return length;
}

/** Writes a text into an array with enough room, and returns how many bytes it took. */
export function encodeUtf8(text: string, target: Uint8Array, start: number): number {
  if (text.length > SHORT) return encoder.encodeInto(text, target.subarray(start)).written;
  let at = start;
  for (let index = 0; index < text.length; index++) {
    let code = text.charCodeAt(index);
    if (code < 0x80) {
      target[at++] = code;
      continue;
    }
    if (code < 0x800) {
      target[at++] = 0xc0 | (code >> 6);
    } else if (isPair(text, index, code)) {
      code = text.codePointAt(index++)!;
      target[at++] = 0xf0 | (code >> 18);
      target[at++] = 0x80 | ((code >> 12) & 63);
      target[at++] = 0x80 | ((code >> 6) & 63);
    } else {
      if (isHalf(code)) code = 0xfffd;
      target[at++] = 0xe0 | (code >> 12);
      target[at++] = 0x80 | ((code >> 6) & 63);
    }
    target[at++] = 0x80 | (code & 63);
  }
  return at - start;
}

/** Invalid UTF-8 becomes U+FFFD. */
export function decodeUtf8(bytes: Uint8Array, start: number, end: number): string {
  const text = end - start > SHORT ? null : (knownText(bytes, start, end) ?? shortText(bytes, start, end));
  return text ?? decoder.decode(bytes.subarray(start, end));
}

/** ASCII texts that were read recently, by a hash of their bytes: the same few keys keep recurring. */
const known: string[] = new Array(1024).fill('');

function knownText(bytes: Uint8Array, start: number, end: number): string | null {
  const length = end - start;
  if (length > 16) return null;
  let digest = length;
  for (let at = start; at < end; at++) {
    if (bytes[at] >= 0x80) return null;
    digest = (digest * 31 + bytes[at]) & 0xffffff;
  }
  const slot = digest % known.length;
  if (!isText(known[slot], bytes, start, length)) {
    known[slot] = String.fromCharCode(...bytes.subarray(start, end));
  }
  return known[slot];
}

function isText(text: string, bytes: Uint8Array, start: number, length: number): boolean {
  if (text.length !== length) return false;
  for (let index = 0; index < length; index++) {
    if (text.charCodeAt(index) !== bytes[start + index]) return false;
  }
  return true;
}

/** Reads ASCII and three-byte sequences such as Chinese; null for anything rarer or invalid. */
function shortText(bytes: Uint8Array, start: number, end: number): string | null {
  const units: number[] = [];
  let at = start;
  while (at < end) {
    const first = bytes[at++];
    if (first < 0x80) {
      units.push(first);
      continue;
    }
    if (first >> 4 !== 14 || at + 2 > end) return null;
    const second = bytes[at++];
    const third = bytes[at++];
    if (second >> 6 !== 2 || third >> 6 !== 2) return null;
    const unit = ((first & 15) << 12) | ((second & 63) << 6) | (third & 63);
    if (unit < 0x800 || isHalf(unit)) return null;
    units.push(unit);
  }
  return String.fromCharCode(...units);
}

/** Half of a surrogate pair is not a character by itself. */
function isHalf(unit: number): boolean {
  return unit >= 0xd800 && unit < 0xe000;
}

function isPair(text: string, index: number, unit: number): boolean {
  return unit >= 0xd800 && unit < 0xdc00 && (text.charCodeAt(index + 1) & 0xfc00) === 0xdc00;
}
