import type { ChapterData } from '../../../Config/Item/ChapterData';
import { BagMrg } from '../../../Manager/BagMrg';
import { PlayerMrg } from '../../../Manager/PlayerMrg';

/** The item that pays for a sweep once the free ones of the day are used up. */
export function ticketOf({ cost1 }: ChapterData): number {
  return cost1[0]?.[0] ?? 0;
}

/** Sweeps that a floor still allows today, tickets included. */
export function sweepsLeft(floor: ChapterData): number {
  return floor.sweep - PlayerMrg.ins.getDungeonSweep(floor.type) + BagMrg.ins.getCount(ticketOf(floor));
}

/** Whether the day's battles are not all fought, or more can be paid for. */
export function hasBattlesLeft({ type, times, timesCost }: ChapterData): boolean {
  return times === 0 || PlayerMrg.ins.getDungeonTimes(type) < times || timesCost.length > 0;
}
