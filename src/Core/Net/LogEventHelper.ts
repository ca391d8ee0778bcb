import { md5 } from 'js-md5';
import { device } from '#engine/Device/Device';
import { Logger } from '../Base/Logger';
import { deployment } from '../deployment';
import { DataMrg } from '../Manager/DataMrg';
import { TimeMrg } from '../Manager/TimeMrg';
import { GameSDK } from '../Sdks/GameSDK';
import { SdkType } from '../Sdks/SdkType';
import { NetUtils } from '../Utils/NetUtils';

/** How stamina is paid for. */
export enum LogGainType {
  Free = 0,
  AdVideo = 1,
  Diamond = 2,
}

/** How a draw is paid for. */
export enum LogLotteryType {
  FREE = 0,
  AdVideo = 1,
  ONE = 2,
  TEN = 3,
}

/** Characters that have a meaning in a form, which is sent without encoding. */
const FORM_SIGNS = /[&+%=]/g;

/**
 * Records how players get on. Each event is a signed form that is sent to the event log without waiting for an answer.
 * The log's service can turn the records off.
 */
export class LogEventHelper {
  static readonly GAME_ID = 1;
  private static isOn = true;

  static init(): void {
    LogEventHelper.isOn = DataMrg.isLogEvent();
  }

  static setLog(isOn: boolean): void {
    LogEventHelper.isOn = isOn;
    DataMrg.setLogEvent(isOn);
  }

  /** Asks the service whether it wants records. */
  static getInfo(): void {
    const gid = LogEventHelper.GAME_ID;
    const { channel } = GameSDK;
    const sign = md5((gid + channel + deployment.clientKey).toLowerCase());
    NetUtils.POST(`${LogEventHelper.getUrl()}info`, { gid, channel, sign }, reply => {
      if (reply?.status === 0 && reply.data) LogEventHelper.setLog(reply.data.log === 1);
      else Logger.log('获取日志状态失败');
    });
  }

  static getUrl(): string {
    return GameSDK.sdkType === SdkType.Lumaro ? deployment.publisher.logUrl : deployment.logUrl;
  }

  /** Whether records are wanted, and the chosen platform is really there. */
  static isSdkType(): boolean {
    if (!LogEventHelper.isOn) return false;
    if (GameSDK.sdkType === SdkType.WX) return device.hosts.wechat !== null;
    if (GameSDK.sdkType === SdkType.TikTo) return device.hosts.tiktok !== null;
    return true;
  }

  static trackEvent(name: string, data: object = {}): void {
    const record = {
      ...data,
      gid: LogEventHelper.GAME_ID,
      channel: GameSDK.channel,
      account: GameSDK.account || DataMrg.getAccountIdentify(),
      server: GameSDK.player?.serverId ?? 0,
      rid: GameSDK.player?.rid ?? 0,
    };
    const ts = TimeMrg.serverTime;
    const form = {
      ts,
      data: JSON.stringify(record).replace(FORM_SIGNS, escapeSign),
      sign: md5((ts + deployment.clientKey).toLowerCase()),
    };
    Logger.log('===trackEvent===', name, form);
    NetUtils.POST(LogEventHelper.getUrl() + name, form);
  }

  // Start and login

  static startFrame(): void {
    LogEventHelper.track('start_frame');
  }

  static loginStart(): void {
    LogEventHelper.track('login', { v: 1 });
  }

  static loginSuccess(): void {
    LogEventHelper.track('login', { v: 2 });
  }

  static loginFail(): void {
    LogEventHelper.track('login', { v: 3 });
  }

  static loginSdkFail(): void {
    LogEventHelper.track('login', { v: 4 });
  }

  static enterGame(): void {
    LogEventHelper.track('enter_game');
  }

  static logError(msg: string): void {
    LogEventHelper.track('logError', { msg });
  }

  /** Sent even if records are off, so that the tutorial's funnel has no gaps. */
  static guide(step: string): void {
    LogEventHelper.trackEvent('guide', { step });
  }

  // Videos

  static videoClick(): void {
    LogEventHelper.track('ads', { v: 1 });
  }

  static videoComplete(): void {
    LogEventHelper.track('ads', { v: 2 });
  }

  // Battles

  static chapterPass(chapter: number, win: boolean): void {
    LogEventHelper.track('fb', { chapter, v: win ? 1 : 0 });
  }

  static roundFirstPass(chapter: number, round: number): void {
    LogEventHelper.track('fb_round', { round: `${chapter}-${round}`, v: 1 });
  }

  static roundFirstFail(chapter: number, round: number): void {
    LogEventHelper.track('fb_round', { round: `${chapter}-${round}`, v: 0 });
  }

  static battleBuyCoin(): void {
    LogEventHelper.track('battle_buy', { v: 1 });
  }

  static battleBuyItem(): void {
    LogEventHelper.track('battle_buy', { v: 2 });
  }

  static battleBuyLand(): void {
    LogEventHelper.track('battle_buy', { v: 3 });
  }

  // Growth

  static kingLevelUpgrade(lv: number): void {
    LogEventHelper.track('king', { v: lv });
  }

  static cardUpgrade(sid: number, v: number): void {
    LogEventHelper.track('card', { sid, v });
  }

  static petUpgrade(sid: number, v: number): void {
    LogEventHelper.track('pet', { sid, v });
  }

  static artifactUpgrade(sid: number, v: number): void {
    LogEventHelper.track('artifact', { sid, v });
  }

  static formationUpgrade(sid: number, v: number): void {
    LogEventHelper.track('formation', { sid, v });
  }

  static fashionUpgrade(sid: number, v: number): void {
    LogEventHelper.track('fashion', { sid, v });
  }

  static equipStrength(slot: number, v: number): void {
    LogEventHelper.track('equip_strength', { slot, v });
  }

  static equipRefine(v: number): void {
    LogEventHelper.track('equip_refine', { v });
  }

  // Purchases

  static buyVit(type: LogGainType): void {
    LogEventHelper.track('buy_vit', { v: type });
  }

  /** A draw of a kind, paid by tickets (1), by a video (2) or not at all. */
  static lottery(lt: number, t: number, times: number): void {
    const paid = t === 1 ? (times === 10 ? LogLotteryType.TEN : LogLotteryType.ONE) : LogLotteryType.FREE;
    LogEventHelper.track('lottery', { t: lt === 2 ? 2 : 1, v: t === 2 ? LogLotteryType.AdVideo : paid });
  }

  private static track(name: string, data?: object): void {
    if (LogEventHelper.isSdkType()) LogEventHelper.trackEvent(name, data);
  }
}

/** Means the same character in JSON, but does not end the form's value. */
function escapeSign(sign: string): string {
  return `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`;
}
