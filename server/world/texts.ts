import type { LangData } from '#core/Config/LangData';

/** Ids of the texts that the server says, by their Chinese wording. */
const ids = new Map<string, number>();

/** Texts below are the client's own, where one wording can serve several ids. */
const FIRST_ID = 900_000;

/** Takes the game's texts, so that what the server says in Chinese reaches each player in their language. */
export function openTexts(texts: readonly LangData[]): void {
  for (const { id, zh_cn } of texts) if (id >= FIRST_ID) ids.set(zh_cn, id);
}

export function idOfText(text: string): number | undefined {
  return ids.get(text);
}
