import { refuseValue } from './Refusal';

type Field<Body> = keyof Body & string;

/** Invisible characters, except the two that join emoji. */
const UNSEEN =
  /(?![\u200D\uFE0F\s])[\p{Default_Ignorable_Code_Point}\p{Cc}\p{Cs}]|\u200D(?!\p{Extended_Pictographic})|(?<!\p{Extended_Pictographic})\uFE0F/gu;
const SEEN = /[\p{L}\p{N}\p{P}\p{S}]/u;

/** Reads values from a request's body. A value of the wrong kind refuses the request. */
export const read = {
  /** A whole number; 0 or more unless a lower bound is given. */
  int<Body extends object>(body: Body, key: Field<Body>, least = 0, most = Number.MAX_SAFE_INTEGER): number {
    return toInt(body[key], key, least, most);
  },

  /** An amount, rounded to a whole number, since clients may count fractions. */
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
   * Text that a player has typed for others, in one line. Line breaks would push other messages away. Invisible
   * characters could hide masked words, reverse the text beside them, or make an empty name.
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

  /** A whole number among the words of a test command. */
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
