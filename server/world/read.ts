import { refuseValue } from './Refusal';

type Field<Body> = keyof Body & string;

/** Characters without a look of their own, but for the two that hold emoji together. */
const UNSEEN =
  /(?![\u200D\uFE0F\s])[\p{Default_Ignorable_Code_Point}\p{Cc}\p{Cs}]|\u200D(?!\p{Extended_Pictographic})|(?<!\p{Extended_Pictographic})\uFE0F/gu;
const SEEN = /[\p{L}\p{N}\p{P}\p{S}]/u;

/** Takes values out of a request's body; what is not of the expected kind refuses the request. */
export const read = {
  /** A whole number; 0 or more unless a lower bound is given. */
  int<Body extends object>(body: Body, key: Field<Body>, least = 0, most = Number.MAX_SAFE_INTEGER): number {
    return toInt(body[key], key, least, most);
  },

  /** How much of something there was, in whole numbers: clients may have counted parts. */
  amount<Body extends object>(body: Body, key: Field<Body>): number {
    const value: unknown = body[key];
    return toInt(typeof value === 'number' ? Math.floor(value) : value, key);
  },

  text<Body extends object>(body: Body, key: Field<Body>, most = 500): string {
    const value: unknown = body[key];
    if (typeof value === 'string' && value.length <= most) return value;
    return refuseValue(key);
  },

  /**
   * What a player has typed for others to read, in one line. Many lines would push the words of others away, and
   * characters that nobody sees would hide masked words, turn what stands beside them, or make a name of nothing.
   */
  line<Body extends object>(body: Body, key: Field<Body>, most?: number): string {
    const line = read.text(body, key, most).replace(UNSEEN, '').replace(/\s+/g, ' ').trim();
    return SEEN.test(line) ? line : '';
  },

  ints<Body extends object>(body: Body, key: Field<Body>, most = 500): number[] {
    const value: unknown = body[key];
    if (Array.isArray(value) && value.length <= most && value.every(Number.isInteger)) return [...value];
    return refuseValue(key);
  },

  /** A whole number among the words of an order. */
  word(word = '', least = 0, most = Number.MAX_SAFE_INTEGER): number {
    return toInt(word && Number(word), word, least, most);
  },

  bool<Body extends object>(body: Body, key: Field<Body>): boolean {
    const value: unknown = body[key];
    return value === true || value === 1;
  },
};

function toInt(value: unknown, name: string, least = 0, most = Number.MAX_SAFE_INTEGER): number {
  if (typeof value === 'number' && Number.isInteger(value) && value >= least && value <= most) return value;
  return refuseValue(name);
}
