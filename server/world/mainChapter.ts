import { ChapterType } from '#game/Config/Ids/ChapterType';
import type { Role } from './Role';

/** The chapter of the main story that a role has reached; much opens with it. */
export function mainChapter({ progress }: Role): number {
  return progress.types.find(({ t }) => t === ChapterType.Main)!.sid;
}
