/*
 * Connects the game to TikTok's mini-game host for login, sharing, the sidebar and rewarded
 * videos. Login takes three steps: the host gives a code, the code goes signed to the login
 * server, and the open id in the reply becomes `uid` before `startLogin` runs. Without the host,
 * login and sharing end silently and their callbacks do not run.
 */
import { md5 } from 'js-md5';
import { device } from '#engine/Device/Device';
import type { RewardedVideo } from '#engine/Device/Hosts/RewardedVideo';
import { App } from '../../App';
import { GlobalEvent } from '../../Base/GlobalEvent';
import { GlobalEventMrg } from '../../Base/GlobalEventMrg';
import { Logger } from '../../Base/Logger';
import { GeneralTips } from '../../Module/Tips/GeneralTips';
import { NetUtils } from '../../Utils/NetUtils';
import { SdkType } from '../SdkType';
import { AbsMiniGameSdk } from './AbsMiniGameSdk';

const SIDEBAR = { scene: 'sidebar' } as const;

/** A TikTok mini game. */
export class AbsTtSdk extends AbsMiniGameSdk {
  static readonly ServerSkdType = 2;

  constructor(params: Record<string, string>, sdkType = SdkType.TikTo, platform = 0, channel = '') {
    super(params, sdkType, platform, channel);
    this.initTT();
  }

  initTT(): void {
    device.hosts.tiktok?.onShow(launch => {
      Logger.log('启动参数：', launch.query);
      Logger.log('来源信息：', launch.refererInfo);
      Logger.log('场景值：', launch.scene);
      Logger.log('启动场景字段：', launch.launch_from, launch.location);
      // Coming in from the sidebar card is what counts as finishing; `sidebar` itself only opens
      // the scene.
      if (launch.location === 'sidebar_card') GlobalEventMrg.emit(GlobalEvent.SIDEBAR_FINISH);
    });
    this.checkVideoInit();
  }

  override sidebar(): void {
    const { tiktok } = device.hosts;
    // The scene is opened only after the host has confirmed it, and both steps must name the same
    // one, hence the shared `SIDEBAR`.
    tiktok?.checkScene({
      ...SIDEBAR,
      success: result => {
        Logger.log('check scene success: ', result);
        tiktok.navigateToScene({
          ...SIDEBAR,
          success: () => Logger.log('navigate to scene success'),
          fail: error => Logger.log('navigate to scene fail: ', error),
        });
      },
      fail: error => Logger.log('check scene fail:', error),
    });
  }

  override login(): void {
    device.hosts.tiktok?.login({
      force: true,
      success: ({ code, anonymousCode }) => {
        if (code) this.loginWithCode(code, anonymousCode);
        else GeneralTips.loginFail();
      },
      fail: () => GeneralTips.loginFail(),
    });
  }

  override share(callback: ((shared: boolean) => void) | null = null, target: unknown = null): void {
    device.hosts.tiktok?.shareAppMessage({
      channel: 'invite',
      title: this.shareTitle,
      query: '',
      imageUrl: this.shareImageUrl,
      success: () => callback?.call(target, true),
      fail: () => callback?.call(target, false),
    });
  }

  protected override createVideo(): RewardedVideo | null {
    if (!this.adUnitId) return null;
    return device.hosts.tiktok?.createRewardedVideoAd({ adUnitId: this.adUnitId }) ?? null;
  }

  private loginWithCode(code: string, anonymousCode?: string): void {
    const gid = this.gameID;
    const sdk = AbsTtSdk.ServerSkdType;
    const jsonstr = JSON.stringify({ code, anonymous_code: anonymousCode });
    // The order of the parts matters. The whole text is lower-cased before hashing, JSON included,
    // while `jsonstr` itself is sent with its case unchanged.
    const sign = md5((gid + sdk + jsonstr + App.CLIENT_KEY).toLowerCase());
    NetUtils.POST(this.getLoginUrl(), { gid, sdk, jsonstr, sign }, this.onLoginReply, this);
  }

  private onLoginReply(reply: any): void {
    // If any level of the reply is absent, this gives undefined and the login ends as failed.
    const openid = reply?.data?.json?.data?.openid;
    if (!openid) {
      GeneralTips.loginFail();
      return;
    }
    this.uid = openid;
    this.startLogin();
  }
}
