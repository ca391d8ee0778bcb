import { frameQueue } from '#engine/Base/FrameQueue';
import type { NativeMethod, NativeSdk } from '#engine/Device/Hosts/NativeSdk';
import type { HostError, RewardedVideo } from '#engine/Device/Hosts/RewardedVideo';
import type { TikTokHost, TikTokLaunch } from '#engine/Device/Hosts/TikTokHost';
import type { WeChatHost, WeChatShareCard } from '#engine/Device/Hosts/WeChatHost';

/** A rewarded video that the test controls. */
export class TestVideo implements RewardedVideo {
  isShown = false;
  /** How many of the next attempts to load or show it fail. */
  failures = { load: 0, show: 0 };
  loads = 0;
  private closeListener: (result?: { isEnded: boolean }) => void = () => {};
  private errorListener: (error: HostError) => void = () => {};

  constructor(readonly adUnitId = '') {}

  async load(): Promise<void> {
    this.loads++;
    if (this.failures.load-- > 0) throw { errMsg: 'no video' };
  }

  async show(): Promise<void> {
    if (this.failures.show-- > 0) throw { errMsg: 'no video is loaded' };
    this.isShown = true;
  }

  onClose(listener: (result?: { isEnded: boolean }) => void): void {
    this.closeListener = listener;
  }

  onError(listener: (error: HostError) => void): void {
    this.errorListener = listener;
  }

  /** The player closes it, before or after the end. Old hosts do not report which. */
  close(result?: { isEnded: boolean }): void {
    this.isShown = false;
    this.closeListener(result);
  }

  fail(errMsg = 'the video broke off'): void {
    this.isShown = false;
    this.errorListener({ errMsg });
  }
}

/** Answers like the WeChat host, with the data of the test. */
export class TestWeChat implements WeChatHost {
  loginResult: { code?: string } | HostError = { code: 'wechat-code' };
  launchQuery: Record<string, string> | null = {};
  hasShareMenu = false;
  /** The card of the host's own share menu. */
  menuCard: () => WeChatShareCard = () => ({});
  readonly shared: WeChatShareCard[] = [];
  readonly messages: object[] = [];
  readonly videos: TestVideo[] = [];

  login({ success, fail }: Parameters<WeChatHost['login']>[0]): void {
    const result = this.loginResult;
    frameQueue.post(() => ('errMsg' in result ? fail(result) : success(result)));
  }

  showShareMenu(): void {
    this.hasShareMenu = true;
  }

  onShareAppMessage(provider: () => WeChatShareCard): void {
    this.menuCard = provider;
  }

  shareAppMessage(card: WeChatShareCard): void {
    this.shared.push(card);
  }

  getLaunchOptionsSync(): { query: Record<string, string> } | undefined {
    return this.launchQuery ? { query: this.launchQuery } : undefined;
  }

  getOpenDataContext(): { postMessage(message: object): void } {
    return { postMessage: message => this.messages.push(message) };
  }

  createRewardedVideoAd({ adUnitId }: { adUnitId?: string }): RewardedVideo {
    const video = new TestVideo(adUnitId);
    this.videos.push(video);
    return video;
  }
}

/** Answers like the TikTok host, with the data of the test. */
export class TestTikTok implements TikTokHost {
  loginResult: { code?: string; anonymousCode?: string } | HostError = { code: 'tiktok-code' };
  /** Whether sharing and the side bar work. */
  refuses = false;
  readonly shared: object[] = [];
  /** The scenes that the game has checked and opened. */
  readonly visits: string[] = [];
  readonly videos: TestVideo[] = [];
  private readonly showListeners: ((launch: TikTokLaunch) => void)[] = [];

  login({ success, fail }: Parameters<TikTokHost['login']>[0]): void {
    const result = this.loginResult;
    frameQueue.post(() => ('errMsg' in result ? fail?.(result) : success?.(result)));
  }

  onShow(listener: (launch: TikTokLaunch) => void): void {
    this.showListeners.push(listener);
  }

  /** The player returns to the game. */
  show(launch: TikTokLaunch): void {
    for (const listener of this.showListeners) listener(launch);
  }

  checkScene({ scene, success, fail }: Parameters<TikTokHost['checkScene']>[0]): void {
    this.visits.push(`check ${scene}`);
    this.answer(success, fail, { isExist: true });
  }

  navigateToScene({ scene, success, fail }: Parameters<TikTokHost['navigateToScene']>[0]): void {
    this.visits.push(`go to ${scene}`);
    this.answer(success, fail, {});
  }

  shareAppMessage({ success, fail, ...card }: Parameters<TikTokHost['shareAppMessage']>[0]): void {
    this.shared.push(card);
    this.answer(success, fail, {});
  }

  createRewardedVideoAd({ adUnitId }: { adUnitId: string }): RewardedVideo {
    const video = new TestVideo(adUnitId);
    this.videos.push(video);
    return video;
  }

  private answer<T>(
    success: ((result: T) => void) | undefined,
    fail: ((error: HostError) => void) | undefined,
    result: T,
  ): void {
    const { refuses } = this;
    frameQueue.post(() => (refuses ? fail?.({ errMsg: 'refused' }) : success?.(result)));
  }
}

/** Records the game's calls to the app. The app answers through the functions that the game has exposed. */
export class TestNativeSdk implements NativeSdk {
  readonly calls: { method: NativeMethod; text?: string }[] = [];

  call(method: NativeMethod, text?: string): void {
    this.calls.push(text === undefined ? { method } : { method, text });
  }
}
