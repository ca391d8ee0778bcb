/*
 * Connects the game to WeChat's mini-game host for login, sharing, rewarded videos and messages to
 * the open data context. The constructor sets up the share menu and the video at once. Login hands
 * the host's code to `loginToCenter`; outside WeChat it goes straight to `startLogin`, while
 * sharing and messages do nothing.
 */
import { device } from '#engine/Device/Device';
import type { RewardedVideo } from '#engine/Device/Hosts/RewardedVideo';
import { Logger } from '../../Base/Logger';
import { TimeMrg } from '../../Manager/TimeMrg';
import { LogEventHelper } from '../../Net/LogEventHelper';
import { SdkType } from '../SdkType';
import { AbsMiniGameSdk } from './AbsMiniGameSdk';

/** A WeChat mini game. */
export class AbsWxSdk extends AbsMiniGameSdk {
  static readonly ServerSkdType = 1;

  /** When the current share began; 0 if there is none. */
  private shareTime = 0;
  private openDataContext: { postMessage(message: object): void } | null = null;

  constructor(params: Record<string, string>, sdkType = SdkType.WX, platform = 0, channel = 'wx') {
    super(params, sdkType, platform, channel);
    // Runs before the fields of a subclass are initialised, so an override of `initWX` or
    // `createVideo` must not rely on them.
    this.initWX();
  }

  initWX(): void {
    const { wechat } = device.hosts;
    if (!wechat) return;
    Logger.log('>>>>> initWX');
    wechat.showShareMenu({ withShareTicket: true });
    wechat.onShareAppMessage(() => this.shareCard(''));
    this.checkVideoInit();
  }

  override login(): void {
    const { wechat } = device.hosts;
    if (!wechat) {
      this.startLogin();
      return;
    }
    Logger.log('开始登录');
    LogEventHelper.loginStart();
    wechat.login({
      success: ({ code }) => {
        // Even a successful answer may lack a code. That fails with its own text, ending in -2, to
        // tell it from the host's refusal, -3.
        if (code) this.loginToCenter(code);
        else this.failLogin('登录失败-2');
      },
      fail: error => this.failLogin('登录失败-3', error),
    });
  }

  override logout(): void {}

  override postMessage(message: string, ...args: unknown[]): void {
    const { wechat } = device.hosts;
    if (!wechat) return;
    // Fetched with the first message and kept for the later ones.
    this.openDataContext ??= wechat.getOpenDataContext();
    this.openDataContext.postMessage({ message, args });
  }

  /** The host does not report how a share has ended, so only a share with a callback remains pending. */
  override share(callback: ((shared: boolean) => void) | null = null, target: unknown = null): void {
    const { wechat } = device.hosts;
    if (!wechat || this.shareTime > 0) return;
    this.shareTime = TimeMrg.serverTime;
    const launch = wechat.getLaunchOptionsSync();
    wechat.shareAppMessage(this.shareCard(launch ? JSON.stringify(launch.query) : ''));
    if (!callback || !target) this.shareTime = 0;
  }

  protected override createVideo(): RewardedVideo | null {
    // Null makes `playVideo` throw, so the callback gets false. Without an ad unit id,
    // `showVideoAd` grants the reward before it comes to that.
    if (!this.isAdsEnabled) return null;
    return device.hosts.wechat?.createRewardedVideoAd({ adUnitId: this.adUnitId }) ?? null;
  }

  private shareCard(query: string) {
    return {
      title: this.shareTitle,
      query,
      imageUrlId: this.shareImageId,
      imageUrl: this.shareImageUrl,
    };
  }
}
