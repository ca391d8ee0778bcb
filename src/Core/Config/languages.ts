import { LanguageEnum } from '../LanguageEnum';

/** The column of each language in the text tables. New languages are added here. */
const COLUMNS = {
  [LanguageEnum.Chinese]: 'zh_cn',
  [LanguageEnum.English]: 'en',
  [LanguageEnum.TW]: 'zh_tw',
} as const satisfies Record<LanguageEnum, string>;

export type LangColumn = (typeof COLUMNS)[LanguageEnum];

export const LANGUAGES = Object.keys(COLUMNS).map(Number) as readonly LanguageEnum[];

export const LANG_COLUMNS = LANGUAGES.map(language => COLUMNS[language]);

/** The language in which the texts of views and code are written. */
export const WORDING = COLUMNS[LanguageEnum.Chinese];

/** The languages that they are translated into. */
export const TRANSLATIONS = LANG_COLUMNS.filter(column => column !== WORDING);

/** Null if the number is not a language. */
export function columnOf(language: LanguageEnum): LangColumn | null {
  return COLUMNS[language] ?? null;
}

/** A value for each language, by its column. */
export function inEachLanguage<T>(make: (column: LangColumn) => T): Record<LangColumn, T> {
  return Object.fromEntries(LANG_COLUMNS.map(column => [column, make(column)])) as Record<LangColumn, T>;
}
