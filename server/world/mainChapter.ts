import { ChapterType } from '#game/Config/Ids/ChapterType';
import type { Role } from './Role';

/** The main chapter that a role has reached, which opens many features. */
export function mainChapter({ progress }: Role): number {
  return progress.types.find(({ t }) => t === ChapterType.Main)!.sid;
}
