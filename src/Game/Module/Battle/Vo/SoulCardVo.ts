import type { SoulCardData } from '../../../Config/Item/SoulCardData';

/** Soul cards to pick from, and who waits for the pick. */
export class SoulCardVo {
  constructor(
    readonly data: readonly SoulCardData[],
    readonly callback: (picked: readonly SoulCardData[]) => void,
    readonly target: unknown,
  ) {}
}
