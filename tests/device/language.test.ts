import { expect, test } from 'vitest';
import { readLanguage } from '#engine/Device/language';

test.each([
  ['zh', 'zh', 'zh-cn'],
  ['zh-TW', 'zh', 'zh-tw'],
  ['zh-Hant', 'zh', 'zh-tw'],
  ['zh-Hant-HK', 'zh', 'zh-hk'],
  ['de-AT', 'de', 'de-at'],
])('the language of %s', (tag, language, languageCode) => {
  expect(readLanguage(tag)).toEqual({ language, languageCode });
});
