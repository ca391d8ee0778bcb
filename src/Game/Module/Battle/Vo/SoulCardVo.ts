import type { SoulCardData } from '../../../Config/Item/SoulCardData';

/** Soul cards to pick from, and the callback for the pick. */
export class SoulCardVo {
  constructor(
    readonly data: readonly SoulCardData[],
    readonly callback: (picked: readonly SoulCardData[]) => void,
    readonly target: unknown,
  ) {}
}
