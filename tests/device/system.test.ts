import { expect, test } from 'vitest';
import { browserSystem } from '#engine/Device/Browser/browserSystem';

const APPLE = 'AppleWebKit/605.1.15 (KHTML, like Gecko)';
const GOOGLE = 'AppleWebKit/537.36 (KHTML, like Gecko)';

test.each([
  [
    `Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${GOOGLE} Chrome/126.0.0.0 Safari/537.36`,
    'Windows 10.0 chrome 126.0.0.0',
  ],
  [`Mozilla/5.0 (Windows NT 10.0) ${GOOGLE} Chrome/126.0 Safari/537.36 Edg/125.0`, 'Windows 10.0 edge 125.0'],
  [
    `Mozilla/5.0 (Linux; Android 14; Pixel 8) ${GOOGLE} Chrome/126.0 Mobile Safari/537.36`,
    'Android 14 chrome 126.0 mobile',
  ],
  [
    `Mozilla/5.0 (Linux; Android 12) ${GOOGLE} Chrome/116.0 Mobile Safari/537.36 MicroMessenger/8.0.49`,
    'Android 12 wechat 8.0.49 mobile',
  ],
  [
    `Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) ${APPLE} Version/17.5 Mobile/15E148 Safari/604.1`,
    'iOS 17.5 safari 17.5 mobile',
  ],
  [
    `Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) ${APPLE} CriOS/126.0 Mobile/15E148 Safari/604.1`,
    'iOS 17.5 chrome 126.0 mobile',
  ],
  ['Mozilla/5.0 (X11; Linux x86_64; rv:127.0) Gecko/20100101 Firefox/127.0', 'Linux  firefox 127.0'],
  ['something else', 'unknown  unknown '],
])('%s', (userAgent, expected) => {
  const { os, osVersion, browserType, browserVersion, isMobile } = browserSystem(userAgent, 'en', 0);
  expect(`${os} ${osVersion} ${browserType} ${browserVersion}${isMobile ? ' mobile' : ''}`).toBe(expected);
});

test('tablets that pass for desktop machines are known by their touch screen', () => {
  const userAgent = `Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) ${APPLE} Version/17.4 Safari/605.1.15`;
  expect(browserSystem(userAgent, 'en', 0)).toMatchObject({ os: 'OS X', isMobile: false });
  expect(browserSystem(userAgent, 'en', 5)).toMatchObject({ os: 'iOS', isMobile: true });
});

test.each([
  ['zh', 'zh', 'zh-cn'],
  ['zh-TW', 'zh', 'zh-tw'],
  ['zh-Hant', 'zh', 'zh-tw'],
  ['zh-Hant-HK', 'zh', 'zh-hk'],
  ['de-AT', 'de', 'de-at'],
])('the language of %s', (tag, language, languageCode) => {
  expect(browserSystem('', tag, 0)).toMatchObject({ language, languageCode });
});
