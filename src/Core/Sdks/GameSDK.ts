import { device } from '#engine/Device/Device';
import { engine } from '#engine/Engine';
import { Logger } from '../Base/Logger';
import { DataMrg, type LocalSaveBlob } from '../Manager/DataMrg';
import { Command } from '../Net/Command';
import { GameClient } from '../Net/GameClient';
import { LogEventHelper } from '../Net/LogEventHelper';
import type { AbsSDK, VideoCallback } from './AbsSDK';
import type { PayOrder } from './PayOrder';
import type { PlatformPlayer } from './PlatformPlayer';
import type { SdkReportType } from './SdkReportType';
import { SdkType } from './SdkType';

type AdapterClass = new (params: Record<string, string>, sdkType: SdkType) => AbsSDK;

/** A facade for the platform that the game runs on. `init` chooses the adapter when the game starts. */
export class GameSDK {
  /** The adapter of each platform; those without one use the web's. Set before `init`. */
  static adapters: { [SdkType.Def]: AdapterClass } & Partial<Record<SdkType, AdapterClass>>;

  /** The player. Set by the game at start. */
  static player: PlatformPlayer | null = null;

  private static _sdk: AbsSDK | null = null;
  private static _sdkType = SdkType.Def;

  /** The page's address takes precedence over the argument. If that leaves the default, the page's setting decides. */
  static init(type = SdkType.Def): void {
    const { sdkType: asked, ...params } = device.page.query;
    let kind = asked === undefined ? validType(type) : validType(Number.parseInt(asked, 10));
    const setting = device.page.global('sdkType');
    if (kind === SdkType.Def && setting) kind = validType(Number.parseInt(String(setting), 10));
    GameSDK._sdkType = kind;
    GameSDK.initSDK(params);
  }

  static initSDK(params: Record<string, string>): void {
    const Adapter = GameSDK.adapters[GameSDK._sdkType] ?? GameSDK.adapters[SdkType.Def];
    GameSDK._sdk = new Adapter(params, GameSDK._sdkType);
    DataMrg.store = GameSDK;
  }

  static get sdk(): AbsSDK | null {
    return GameSDK._sdk;
  }

  static get sdkType(): SdkType {
    return GameSDK._sdkType;
  }

  static get channel(): string {
    return GameSDK._sdk?.channel ?? '';
  }

  static get account(): string {
    return GameSDK._sdk?.account ?? '';
  }

  static get logo(): string {
    return GameSDK._sdk?.logo ?? '';
  }

  static get company(): string {
    return GameSDK._sdk?.company ?? '';
  }

  static get copyright(): string {
    return GameSDK._sdk?.copyright ?? '';
  }

  static get showCounsel(): boolean {
    return GameSDK._sdk?.showCounsel ?? true;
  }

  static get isLoginSuccess(): boolean {
    return GameSDK._sdk?.isLoginSuccess ?? false;
  }

  static get isNewUser(): boolean {
    return GameSDK._sdk?.isNewUser ?? false;
  }

  static login(): void {
    GameSDK._sdk?.login();
  }

  static logout(): void {
    GameSDK._sdk?.logout();
  }

  static postMessage(message: string, ...args: unknown[]): void {
    GameSDK._sdk?.postMessage(message, ...args);
  }

  static share(): void {
    GameSDK._sdk?.share();
  }

  /** Plays a rewarded video, unless the player has bought the right to skip them. */
  static showVideoAd(callback: VideoCallback, target: unknown): void {
    engine.touch.ignoreSecondTap();
    if (GameSDK.player?.isAdFree) {
      Logger.log('======isAdFree======');
      callback.call(target, true);
      GameClient.ins.send(Command.AdVideoFinishReq);
      return;
    }
    LogEventHelper.videoClick();
    GameSDK._sdk?.showVideoAd(callback, target);
  }

  static hideVideoAd(): void {
    GameSDK._sdk?.hideVideoAd();
  }

  static sidebar(): void {
    GameSDK._sdk?.sidebar();
  }

  static umEvent(name: string, data: unknown): void {
    GameSDK._sdk?.umEvent(name, data);
  }

  static loadData(serverId = 0): void {
    GameSDK._sdk?.loadUserData(serverId);
  }

  static saveData(save: LocalSaveBlob): boolean {
    return GameSDK._sdk?.saveUserData(save) ?? true;
  }

  static setClipboardData(text: string): boolean {
    return GameSDK._sdk?.setClipboardData(text) ?? false;
  }

  static report(type: SdkReportType, data: unknown = null): void {
    GameSDK._sdk?.report(type, data);
  }

  static restart(): void {
    GameSDK._sdk?.restart();
  }

  static pay(order: PayOrder): void {
    GameSDK._sdk?.pay(order);
  }

  // Called by name from the phone app, each with one JSON text

  static apkLoginCallBack(text: string): void {
    const result = parseAnswer(text);
    Logger.log('apkLoginCallBack', GameSDK._sdkType);
    if (result) GameSDK._sdk?.apkLoginCallBack(result);
  }

  static apkLoginFailCallBack(text: string): void {
    Logger.log('apkLoginFailCallBack', GameSDK._sdkType, text);
    LogEventHelper.loginSdkFail();
  }

  static apkAdCallBack(text: string): void {
    Logger.log('apkAdCallBack', GameSDK._sdkType, text);
    const result = parseAnswer(text);
    if (result) GameSDK._sdk?.apkAdCallBack(result.complete === true);
  }
}

function validType(type: number): SdkType {
  return SdkType[type] === undefined ? SdkType.Def : type;
}

/** Null, with a warning, if the answer is not a JSON object. */
function parseAnswer(text: string): any {
  try {
    const answer = JSON.parse(text);
    if (typeof answer === 'object') return answer;
  } catch {
    // Reported below.
  }
  Logger.warn('the app sent no record');
  return null;
}
