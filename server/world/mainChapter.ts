import { ChapterType } from '#game/Config/Ids/ChapterType';
import type { Role } from './Role';

/** The main chapter that a role has reached, which opens many features. */
export function mainChapter(role: Role): number {
  return stateOf(role).sid;
}

/** The last main chapter that a role has cleared; 0 if there is none. */
export function clearedChapter(role: Role): number {
  return stateOf(role).pid;
}

function stateOf({ progress }: Role) {
  return progress.types.find(({ t }) => t === ChapterType.Main)!;
}
