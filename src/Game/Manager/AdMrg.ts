import { AbsObject } from '#core/Base/AbsObject';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import type { VideoCallback } from '#core/Sdks/AbsSDK';
import { GameSDK } from '#core/Sdks/GameSDK';
import { SdkType } from '#core/Sdks/SdkType';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ConstantCfg } from '../Config/ConstantCfg';
import type { ChapterData } from '../Config/Item/ChapterData';
import { ChapterType } from '../Config/Item/ChapterType';
import { Constant } from '../Config/Item/Constant';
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

/** Battles against or with another player, where nobody waits for videos. */
const WITHOUT_VIDEOS: readonly ChapterType[] = [ChapterType.Coop, ChapterType.Arena];

/** The videos of the running battle: each kind can be watched a few times. */
export class AdMrg extends AbsObject {
  private static _ins: AdMrg | null = null;

  private chapter: ChapterData | null = null;
  private money = 0;
  private item = 0;
  private soul = 0;
  private land = 0;

  static {
    ClassUtils.register('AdMrg', this);
  }

  static get ins(): AdMrg {
    return (AdMrg._ins ??= new AdMrg());
  }

  reset(chapter: ChapterData): void {
    this.chapter = chapter;
    this.setData({ c1: 0, c2: 0, c3: 0, c4: 0 });
  }

  // Uses. Whoever has got something for a video counts it.

  getRemainMoneyTimes(): number {
    return limitOf(AdType.Fb_Money) - this.money;
  }

  getRemainItemTimes(): number {
    return limitOf(AdType.Fb_Item) - this.item;
  }

  getRemainSoulTimes(): number {
    return limitOf(AdType.Fb_Soul) - this.soul;
  }

  getRemainLandTimes(): number {
    return limitOf(AdType.Fb_Land) - this.land;
  }

  incMoneyTimes(): void {
    this.money++;
  }

  incItemTimes(): void {
    this.item++;
  }

  incSoulTimes(): void {
    this.soul++;
  }

  incLandTimes(): void {
    this.land++;
  }

  // Watching

  /**
   * Plays a video, or grants it at once to players without advertising, who may thus be answered within this call.
   * False when it is refused: then nobody is answered.
   */
  showVideoAd(type: AdType, callback: VideoCallback | null, target: unknown): boolean {
    if (!callback || !target) return false;
    if (this.remaining(type) <= 0) {
      GeneralTips.show('次数已用完');
      return false;
    }
    if (!PrivilegeMrg.ins.isAdFree() && this.isNotShowAd()) {
      GeneralTips.show('未获得免广告卡特权');
      return false;
    }
    GameSDK.showVideoAd(callback, target);
    return true;
  }

  private remaining(type: AdType): number {
    switch (type) {
      case AdType.Fb_Money:
        return this.getRemainMoneyTimes();
      case AdType.Fb_Item:
        return this.getRemainItemTimes();
      case AdType.Fb_Soul:
        return this.getRemainSoulTimes();
      case AdType.Fb_Land:
        return this.getRemainLandTimes();
      default:
        return Number.POSITIVE_INFINITY;
    }
  }

  /** Only the privilege helps here: screens show its card in place of the video's mark. */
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
    return { c1: this.money, c2: this.item, c3: this.soul, c4: this.land };
  }

  setData(data?: SavedBattle['ad']): void {
    if (!data) return;
    this.money = data.c1;
    this.item = data.c2;
    this.soul = data.c3;
    this.land = data.c4;
  }
}

function limitOf(type: AdType): number {
  return ConstantCfg.ins.getValue(Constant.BattleVideos, type - 1);
}
