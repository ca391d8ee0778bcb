import type { JobAdditionData } from '../Config/Item/JobAdditionData';
import { JobAdditionCfg } from '../Config/JobAdditionCfg';
import type { CardInfo } from './CardInfo';
import type { CardSlotInfo } from './CardSlotInfo';

/** The number of deployed cards of each job, in the order in which the jobs first occur. */
export type JobCounts = ReadonlyMap<number, number>;

export function countJobs(slots: readonly CardSlotInfo[]): JobCounts {
  const counts = new Map<number, number>();
  const jobs = slots.flatMap(({ isOpen, card }) => (isOpen && card ? card.job : []));
  for (const job of jobs) counts.set(job, (counts.get(job) ?? 0) + 1);
  return counts;
}

/** The best bonus that a card gets for one of its jobs. */
export function bestAddition({ job }: CardInfo, counts: JobCounts): JobAdditionData | null {
  const additions = job.map(job => JobAdditionCfg.ins.getDataByAmount(counts.get(job) ?? 0));
  return additions.reduce((best, row) => (row && row.id > (best?.id ?? 0) ? row : best), null);
}
