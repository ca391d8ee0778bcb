import type { Body } from './Feature';
import { refuse } from './Refusal';

/** Takes values out of a request's body; what is not of the expected kind refuses the request. */
export const read = {
  /** A whole number; 0 or more unless a lower bound is given. */
  int(body: Body, key: string, least = 0, most = Number.MAX_SAFE_INTEGER): number {
    const value = body[key];
    if (typeof value === 'number' && Number.isInteger(value) && value >= least && value <= most) return value;
    return refuse(`${key}?`);
  },

  text(body: Body, key: string, most = 500): string {
    const value = body[key];
    if (typeof value === 'string' && value.length <= most) return value;
    return refuse(`${key}?`);
  },

  ints(body: Body, key: string, most = 500): number[] {
    const value = body[key];
    if (Array.isArray(value) && value.length <= most && value.every(Number.isInteger)) return [...value];
    return refuse(`${key}?`);
  },

  bool(body: Body, key: string): boolean {
    return body[key] === true || body[key] === 1;
  },
};
