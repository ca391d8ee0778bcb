import type { Role } from './Role';

const MAIN_STORY = 1;

/** The chapter of the main story that a role has reached; much opens with it. */
export function mainChapter({ progress }: Role): number {
  return progress.types.find(({ t }) => t === MAIN_STORY)!.sid;
}
