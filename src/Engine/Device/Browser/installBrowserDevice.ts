/*
 * Fills the shared `device` object with the browser's implementations. This has to run before the
 * game first uses storage, network, sound or pictures, since until then those parts throw on any
 * access. Parts not given here, such as the clock, stay as they were.
 */
import { installDevice } from '../Device';
import { FetchHttp } from '../FetchHttp';
import type { Hosts } from '../Hosts/Hosts';
import { readLanguage } from '../language';
import { SafeStorage } from '../SafeStorage';
import { WebSockets } from '../WebSockets';
import { BrowserAudio } from './BrowserAudio';
import { BrowserImages } from './BrowserImages';
import { BrowserPage } from './BrowserPage';

/** Makes the page's browser, or the mini-game host that it belongs to, the game's device. */
export function installBrowserDevice(): void {
  // Made first, because the hosts below are looked up among the page's globals.
  const page = new BrowserPage();
  installDevice({
    storage: new SafeStorage(() => localStorage),
    http: new FetchHttp(),
    sockets: new WebSockets(url => new WebSocket(url)),
    images: new BrowserImages(),
    audio: new BrowserAudio(),
    system: { isNative: false, os: 'browser', ...readLanguage(navigator.language) },
    page,
    hosts: {
      wechat: (page.global('wx') as Hosts['wechat']) ?? null,
      tiktok: (page.global('tt') as Hosts['tiktok']) ?? null,
      native: null,
    },
    files: null,
  });
}
