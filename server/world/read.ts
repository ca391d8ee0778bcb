import { refuseValue } from './Refusal';

type Field<Body> = keyof Body & string;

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
