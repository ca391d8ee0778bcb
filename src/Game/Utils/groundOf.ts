import type { ChapterData } from '../Config/Item/ChapterData';

/** The picture on which a chapter's battle is fought. */
export function groundOf({ res }: ChapterData): string {
  return `Texture/Battle/${res}`;
}
