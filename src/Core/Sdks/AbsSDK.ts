import { md5 } from 'js-md5';
import { Emitter } from '#engine/Base/Emitter';
import { device } from '#engine/Device/Device';
import { App } from '../App';
import { GlobalEvent } from '../Base/GlobalEvent';
import { GlobalEventMrg } from '../Base/GlobalEventMrg';
import { Logger } from '../Base/Logger';
import { DataMrg, type LocalSaveBlob } from '../Manager/DataMrg';
import { TimeMrg } from '../Manager/TimeMrg';
import { GeneralTips } from '../Module/Tips/GeneralTips';
import { Command } from '../Net/Command';
import { GameClient } from '../Net/GameClient';
import { LogEventHelper } from '../Net/LogEventHelper';
import { Base64 } from '../Utils/Base64';
import { NetUtils } from '../Utils/NetUtils';
import type { PayOrder } from './PayOrder';
import type { SdkReportType } from './SdkReportType';
import { SdkType } from './SdkType';

/** The result of the publisher's login. */
export interface NativeLoginResult {
  uid: string;
  username: string;
  token: string;
  sdkBundleId: string;
}

/** Called with whether a rewarded video was watched to its end. */
export type VideoCallback = (success: boolean) => void;

/**
 * What all platforms have in common: the login at the login centre, the save on the device, the end of a rewarded
 * video. The adapter of each platform overrides what differs.
 */
export abstract class AbsSDK extends Emitter {
  uid = '';
  uname = '';
  /** The name under which the login centre knows the player. */
  account = '';
  sdkBundleId: string | null = null;
  isLoginSuccess = false;
  isNewUser = false;
  /** Videos count as watched; set by the test tools. */
  isAdFree = false;

  protected isAdsEnabled = true;
  protected isVideoPlaying = false;
  protected videoCallback: VideoCallback | null = null;
  protected videoTarget: unknown = null;

  private saveServerId = '';
  /** Set when a save is read: until another one is read, changes belong to the same player. */
  private saveKey: string | null = null;
  /** The last save, if the device has refused it: a reconnect must not bring back an older one. */
  private unstored: { key: string; text: string } | null = null;

  constructor(
    readonly params: Readonly<Record<string, string>>,
    readonly sdkType = SdkType.Def,
    readonly platform = 0,
    readonly channel = '',
  ) {
    super();
    this.initDefaultData();
  }

  /** A user id for players without a platform login: the one in the page's address, or the device's own. */
  initDefaultData(): void {
    this.uid = device.page.query['uid'] || this.deviceId();
  }

  /**
   * Drawn at the first start and then stored, so that two devices are two players, and an update of the browser changes
   * nothing. A device that stores nothing has a new player at each start.
   */
  private deviceId(): string {
    const key = `${App.NAME}_uid`;
    const id = device.storage.get(key) || md5(`${device.nature.now()} ${device.nature.random()}`);
    device.storage.set(key, id);
    return id;
  }

  // Settings

  get gameID(): string {
    return '';
  }

  /** The picture on the loading and login screens; if empty, they show their own. */
  get logo(): string {
    return '';
  }

  get company(): string {
    return '';
  }

  get copyright(): string {
    return '';
  }

  /** Whether the loading screen shows its advice on healthy gaming. */
  get showCounsel(): boolean {
    return true;
  }

  get shareTitle(): string | undefined {
    return undefined;
  }

  get shareImageId(): string | undefined {
    return undefined;
  }

  get shareImageUrl(): string | undefined {
    return undefined;
  }

  get adUnitId(): string | undefined {
    return undefined;
  }

  // Login

  login(): void {
    this.startLogin();
  }

  startLogin(): void {
    this.isLoginSuccess = true;
    this.loadUserData();
  }

  logout(): void {
    this.isLoginSuccess = false;
  }

  getLoginUrl(): string {
    return App.getLoginUrl();
  }

  /** Gets the account and the servers from the login centre, with the token of the platform's login. */
  loginToCenter(token: string): void {
    const override = device.page.global('test_vr_uid');
    if (override) this.uid = String(override);
    const sign = md5((this.channel + this.uid + App.CLIENT_KEY).toLowerCase());
    const form = {
      channel_id: this.channel,
      user_id: this.uid,
      sdk_token: token,
      ...(this.sdkBundleId && { sdk_bundleId: this.sdkBundleId }),
      sign,
    };
    NetUtils.POST(this.getLoginUrl(), form, this.onCenterReply, this);
  }

  private onCenterReply(reply: any): void {
    if (reply?.status !== 0 || !reply.data) {
      this.failLogin('登录失败-1');
      return;
    }
    const { data } = reply;
    this.uid = String(data.user_id);
    this.account = data.account;
    if (data.d) TimeMrg.upServerTime(data.d);
    LogEventHelper.loginSuccess();
    GlobalEventMrg.emit(GlobalEvent.LOGIN_CENTER, data);
  }

  protected failLogin(...reason: unknown[]): void {
    Logger.log(...reason);
    LogEventHelper.loginFail();
    GeneralTips.loginFail();
    GlobalEventMrg.emit(GlobalEvent.LoginFail);
  }

  // Rewarded videos

  /** Without a platform that shows videos, each counts as watched at once. */
  showVideoAd(callback: VideoCallback, target: unknown): void {
    this.videoCallback = callback;
    this.videoTarget = target;
    this.showVideoAdComplete(callback, target, true);
  }

  showVideoAdComplete(callback: VideoCallback | null, target: unknown, success: boolean): void {
    Logger.log('--------showVideoAdComplete---------');
    this.isVideoPlaying = false;
    if (!callback || !target) return;
    callback.call(target, success);
    if (!success) return;
    LogEventHelper.videoComplete();
    GameClient.ins.send(Command.AdVideoFinishReq);
  }

  hideVideoAd(): void {}

  // The save on the device

  loadUserData(serverId: number | string = 0): void {
    // The last changes must be saved where they belong before another save is read.
    DataMrg.save();
    this.saveServerId = String(serverId);
    this.saveKey = this.userKey();
    DataMrg.init(this.readUserData());
  }

  /** Returns false if the device refused to store it. */
  saveUserData(save: LocalSaveBlob): boolean {
    const key = this.saveKey ?? this.userKey();
    const text = Base64.encode(JSON.stringify(save));
    const isStored = device.storage.set(key, text);
    this.unstored = isStored ? null : { key, text };
    return isStored;
  }

  userKey(): string {
    return md5([App.NAME, this.sdkType, this.saveServerId, this.uid].join('_'));
  }

  /** An unreadable save counts as none. */
  readUserData(): LocalSaveBlob {
    const key = this.saveKey ?? this.userKey();
    const text = this.unstored?.key === key ? this.unstored.text : device.storage.get(key);
    this.isNewUser = !text;
    if (!text) return {};
    try {
      return JSON.parse(Base64.decode(text)) ?? {};
    } catch (error) {
      Logger.warn('the save cannot be read:', error);
      return {};
    }
  }

  // The rest of the platform

  share(): void {}

  postMessage(_message: string, ..._args: unknown[]): void {}

  restart(): void {
    device.page.reload();
  }

  /** Whether the text was copied. */
  setClipboardData(text: string): boolean {
    const isCopied = device.page.copyText(text);
    Logger.log(isCopied ? '拷贝成功' : '拷贝失败');
    return isCopied;
  }

  /** Opens the host's side bar. */
  sidebar(): void {}

  umEvent(_name: string, _data: unknown): void {}

  report(_type: SdkReportType, _data: unknown = null): void {}

  pay(_order: PayOrder): void {}

  // Answers of the phone app

  apkLoginCallBack(_result: NativeLoginResult): void {}

  apkAdCallBack(_complete: boolean): void {}
}
