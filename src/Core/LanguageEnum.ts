export enum LanguageEnum {
  /** Simplified Chinese, the default. */
  Chinese = 0,
  English = 1,
  /** Traditional Chinese. */
  TW = 2,
}
