import type { Attr } from '../../Info/Attr';

/**
 * What a buff's percentage applies to, by the number in its row: 1 the most hit points, 2 the current ones, 3 the
 * attack.
 */
export function baseOf({ hpMax, hp, atk }: Attr, kind: number): number {
  return [0, hpMax, hp, atk][kind] ?? 0;
}
