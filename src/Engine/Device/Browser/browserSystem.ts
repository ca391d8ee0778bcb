import type { SystemFacts } from '../Device';
import { readLanguage } from '../language';

/** Names and versions as user agents write them; the first match counts. */
const SYSTEMS: [name: string, pattern: RegExp][] = [
  ['Windows', /Windows NT ([\d.]+)/],
  ['Android', /Android ([\d.]+)/],
  ['iOS', /(?:iPhone OS|CPU OS) ([\d_]+)/],
  ['OS X', /Mac OS X ([\d._]+)/],
  ['Linux', /Linux()/],
];

/** Many browsers also name others, to be shown the same pages, so the special ones come first. */
const BROWSERS: [name: string, pattern: RegExp][] = [
  ['wechat', /MicroMessenger\/([\d.]+)/],
  ['edge', /Edg(?:e|A|iOS)?\/([\d.]+)/],
  ['opera', /(?:OPR|Opera)\/([\d.]+)/],
  ['samsung', /SamsungBrowser\/([\d.]+)/],
  ['firefox', /(?:Firefox|FxiOS)\/([\d.]+)/],
  ['chrome', /(?:Chrome|CriOS)\/([\d.]+)/],
  ['safari', /Version\/([\d.]+).*Safari/],
];

/** What a browser tells about itself and its machine. */
export function browserSystem(userAgent: string, language: string, touchPoints: number): SystemFacts {
  const [os, osVersion] = recognise(userAgent, SYSTEMS);
  const [browserType, browserVersion] = recognise(userAgent, BROWSERS);
  // Apple's tablets call themselves desktop machines, but only tablets have a touch screen.
  const isTablet = os === 'OS X' && touchPoints > 1;
  return {
    isNative: false,
    isMobile: os === 'Android' || os === 'iOS' || isTablet,
    os: isTablet ? 'iOS' : os,
    osVersion: osVersion.replaceAll('_', '.'),
    browserType,
    browserVersion,
    ...readLanguage(language),
  };
}

function recognise(userAgent: string, table: [name: string, pattern: RegExp][]): [string, string] {
  for (const [name, pattern] of table) {
    const found = userAgent.match(pattern);
    if (found) return [name, found[1]];
  }
  return ['unknown', ''];
}
