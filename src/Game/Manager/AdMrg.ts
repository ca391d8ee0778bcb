import { AbsObject } from '#core/Base/AbsObject';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import type { VideoCallback } from '#core/Sdks/AbsSDK';
import { GameSDK } from '#core/Sdks/GameSDK';
import { SdkType } from '#core/Sdks/SdkType';
import { say } from '#core/Utils/say';
import { ConstantCfg } from '../Config/ConstantCfg';
import { ChapterType } from '../Config/Ids/ChapterType';
import { Constant } from '../Config/Ids/Constant';
import type { ChapterData } from '../Config/Item/ChapterData';
import { PrivilegeMrg } from './PrivilegeMrg';
import type { SavedBattle } from './SettingMrg';

/** What a video of a battle is watched for. */
export enum AdType {
  Default = 0,
  Fb_Money = 1,
  Fb_Item = 2,
  Fb_Soul = 3,
  Fb_Land = 4,
}

/** Battles with or against another player, who should not have to wait for a video. */
const WITHOUT_VIDEOS: readonly ChapterType[] = [ChapterType.Coop, ChapterType.Arena];

/** The videos of the running battle: each kind can be watched a few times. */
export class AdMrg extends AbsObject {
  private static _ins: AdMrg | null = null;

  private chapter: ChapterData | null = null;
  /** Videos of each kind that were watched. */
  private used: Partial<Record<AdType, number>> = {};

  static get ins(): AdMrg {
    return (AdMrg._ins ??= new AdMrg());
  }

  reset(chapter: ChapterData): void {
    this.chapter = chapter;
    this.used = {};
  }

  // Uses. Whoever gives the reward for a video counts it.

  getRemainMoneyTimes(): number {
    return this.remaining(AdType.Fb_Money);
  }

  getRemainItemTimes(): number {
    return this.remaining(AdType.Fb_Item);
  }

  getRemainSoulTimes(): number {
    return this.remaining(AdType.Fb_Soul);
  }

  getRemainLandTimes(): number {
    return this.remaining(AdType.Fb_Land);
  }

  incMoneyTimes(): void {
    this.count(AdType.Fb_Money);
  }

  incItemTimes(): void {
    this.count(AdType.Fb_Item);
  }

  incSoulTimes(): void {
    this.count(AdType.Fb_Soul);
  }

  incLandTimes(): void {
    this.count(AdType.Fb_Land);
  }

  private remaining(type: AdType): number {
    if (type === AdType.Default) return Number.POSITIVE_INFINITY;
    return ConstantCfg.ins.getValue(Constant.BattleVideos, type - 1) - this.usesOf(type);
  }

  private usesOf(type: AdType): number {
    return this.used[type] ?? 0;
  }

  private count(type: AdType): void {
    this.used[type] = this.usesOf(type) + 1;
  }

  // Watching

  /**
   * Plays a video. If the player has bought the right to skip them, the callback runs at once, within this call.
   * Returns false if the video is refused: then the callback never runs.
   */
  showVideoAd(type: AdType, callback: VideoCallback | null, target: unknown): boolean {
    if (!callback || !target) return false;
    if (this.remaining(type) <= 0) {
      GeneralTips.show(say('次数已用完'));
      return false;
    }
    if (!PrivilegeMrg.ins.isAdFree() && this.isNotShowAd()) {
      GeneralTips.show(say('未获得免广告卡特权'));
      return false;
    }
    GameSDK.showVideoAd(callback, target);
    return true;
  }

  /**
   * Whether there are no videos, but only the card that replaces them: screens then show that card instead of the film.
   */
  isNotShowAd(): boolean {
    return GameSDK.sdkType === SdkType.Lumaro || this.isGodBuyFb();
  }

  private isGodBuyFb(): boolean {
    return this.chapter !== null && WITHOUT_VIDEOS.includes(this.chapter.type);
  }

  /** What a robot pays for a bonus. */
  get godCost(): number {
    return ConstantCfg.ins.getValue(Constant.RobotPurchase);
  }

  // The saved battle

  getData(): SavedBattle['ad'] {
    return {
      c1: this.usesOf(AdType.Fb_Money),
      c2: this.usesOf(AdType.Fb_Item),
      c3: this.usesOf(AdType.Fb_Soul),
      c4: this.usesOf(AdType.Fb_Land),
    };
  }

  setData(data?: SavedBattle['ad']): void {
    if (!data) return;
    const { c1, c2, c3, c4 } = data;
    this.used = {
      [AdType.Fb_Money]: c1,
      [AdType.Fb_Item]: c2,
      [AdType.Fb_Soul]: c3,
      [AdType.Fb_Land]: c4,
    };
  }
}
