import type { SystemFacts } from './Device';

/** Some devices name the script in place of the region, or beside it: "zh-Hant" is "zh-tw". */
export function readLanguage(tag: string): Pick<SystemFacts, 'language' | 'languageCode'> {
  try {
    const { language, region } = new Intl.Locale(tag).maximize();
    return { language, languageCode: `${language}-${region}`.toLowerCase() };
  } catch {
    return { language: tag.slice(0, 2).toLowerCase(), languageCode: tag.toLowerCase() };
  }
}
