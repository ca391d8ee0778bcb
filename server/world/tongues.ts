import { LANGUAGES } from '#core/Config/languages';
import { LanguageEnum } from '#core/LanguageEnum';
import { RandNameCfg } from '#game/Config/RandNameCfg';

/**
 * Marks the end of each name and message of the inhabitants. It is invisible, and players can't type it, so their own
 * texts are never translated, even if an inhabitant would say the same.
 */
const MARK = '\u2063';

/** The translations of the names and messages of inhabitants, by the Chinese text. */
const known = new Map<string, { [Language in LanguageEnum]?: string }>();

/**
 * A name or message of the inhabitants. The server handles it in Chinese, and each player gets it in their language.
 */
export function word(own: string, tw: string, en: string): string {
  known.set(own, { [LanguageEnum.TW]: tw, [LanguageEnum.English]: en });
  return asWord(own);
}

/** The same for a text whose translations are already known, such as a random name. */
export function asWord(own: string): string {
  return own + MARK;
}

/** A message with the texts of inhabitants in the player's language. Only parts with such texts are copied. */
export function inTongue<Value>(language: LanguageEnum | undefined, value: Value): Value {
  return told(value, language) as Value;
}

function told(value: unknown, language?: LanguageEnum): unknown {
  if (typeof value === 'string') return translated(value, language);
  if (typeof value !== 'object' || value === null) return value;
  const parts = value as Record<string, unknown>;
  let copy: Record<string, unknown> | null = null;
  for (const key of Object.keys(parts)) {
    const part = told(parts[key], language);
    if (part === parts[key]) continue;
    copy ??= (Array.isArray(value) ? [...value] : { ...value }) as Record<string, unknown>;
    copy[key] = part;
  }
  return copy ?? value;
}

/** All names of somebody or something, in every language. */
export function inAllTongues(name: string): string[] {
  return LANGUAGES.map(language => translated(name, language));
}

function translated(text: string, language = LanguageEnum.Chinese): string {
  if (!text.includes(MARK)) return text;
  const words = text.split(MARK);
  const rest = words.pop()!;
  const said = words.map(own => known.get(own)?.[language] ?? partOfName(own, language) ?? own);
  return joinName(said, language) + rest;
}

/** Puts the parts of a name together. */
export function joinName(parts: readonly string[], language?: LanguageEnum): string {
  return parts.join(language === LanguageEnum.English ? ' ' : '');
}

/** The lists of parts have the same order in all languages. */
function partOfName(own: string, language: LanguageEnum): string | undefined {
  const rows = RandNameCfg.ins.list;
  const row = rows.find(({ names }) => names.includes(own));
  const same = rows.find(other => other.position === row?.position && other.language === language);
  return row && same?.names[row.names.indexOf(own)];
}
