import type { Attr } from '../../Info/Attr';

/** What a buff's share is taken of, by the number in its row: greatest hit points, current ones, attack. */
export function baseOf({ hpMax, hp, atk }: Attr, kind: number): number {
  return [0, hpMax, hp, atk][kind] ?? 0;
}
