import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { GameSDK } from '#core/Sdks/GameSDK';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { cloneNode } from '#engine/Scene/Prefab';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import type { SoulCardData } from '../../Config/Item/SoulCardData';
import { AdMrg, AdType } from '../../Manager/AdMrg';
import { SoulCardMrg } from '../../Manager/SoulCardMrg';
import { SoulCardItemCom } from './Com/SoulCardItemCom';
import type { SoulCardVo } from './Vo/SoulCardVo';

/** Seconds until the cards come, so that the view is there first. */
const FILL_DELAY = 0.2;

declare module '#core/Manager/UIMrg' {
  interface Panels {
    SoulCardPanel: SoulCardPanel;
  }
}

/** The reward for a wave: one of three cards that strengthen the king or a hero for the rest of the battle. */
export class SoulCardPanel extends UIPanel<SoulCardVo> {
  static override readonly RES = new UIViewRes('SoulCardView', 'Battle', UILayer.PopLayer);

  private readonly template = this.node('root/ItemNode');
  private items: SoulCardItemCom[] = [];

  static {
    ClassUtils.register('SoulCardPanel', this);
  }

  protected override onInit(): void {
    this.template.removeFromParent();
    this.onClick('root/btnRefresh', this.onTouchRefreshHandler);
    this.onClick('root/btnGainAll', this.onTouchGainAllHandler);
  }

  protected override onLang(): void {
    this.part(Label, 'root/title/txtTitle').text = say('强化属性');
  }

  protected override onShow(): void {
    this.showCounts();
    this.delayCall(FILL_DELAY, this.onFill);
  }

  protected override onClose(): void {
    this.removeDelayCall(this.onFill);
    this.clearItems();
  }

  private onFill(): void {
    const { data } = this.getData()!;
    // Even if the limits leave nothing to pick, the battle must go on.
    if (data.length > 0) this.fill(data);
    else this.pick([]);
  }

  private fill(cards: readonly SoulCardData[]): void {
    this.clearItems();
    const layout = this.node('root/layout');
    for (const card of cards) {
      const item = this.addCom(SoulCardItemCom.create(cloneNode(this.template), card), layout);
      item.on(TouchType.End, this.onTouchItemHandler, this);
      this.items.push(item);
    }
    this.showCounts();
  }

  private clearItems(): void {
    for (const item of this.items.splice(0)) this.removeCom(item);
  }

  private showCounts(): void {
    const remaining = AdMrg.ins.getRemainSoulTimes();
    const isCard = AdMrg.ins.isNotShowAd();
    this.part(Label, 'root/btnRefresh/time/txtTime').text = say('{n}次', {
      n: SoulCardMrg.ins.getRemainRefreshCount(),
    });
    this.part(Label, 'root/btnGainAll/time/txtTime').text = say('{n}次', { n: remaining });
    this.node('root/btnGainAll').active = remaining > 0;
    this.node('root/btnGainAll/Background/adsIcon').active = !isCard;
    this.node('root/btnGainAll/Background/adCard').active = isCard;
  }

  // Picking

  private onTouchItemHandler(item: SoulCardItemCom): void {
    SoundMrg.click();
    this.pick([item.data]);
  }

  /** The next wave may bring popups of its own, so this one makes room first. */
  private pick(cards: readonly SoulCardData[]): void {
    const { callback, target } = this.getData()!;
    UIMrg.close(this);
    callback.call(target, cards);
  }

  // Videos. The wave may have begun without this player before one ends.

  private onTouchRefreshHandler(): void {
    if (SoulCardMrg.ins.getRemainRefreshCount() > 0) GameSDK.showVideoAd(this.onRefreshed, this);
    else GeneralTips.show(say('刷新次数已用完'));
  }

  private onRefreshed(isWatched: boolean): void {
    if (isWatched && this.isShow) this.fill(SoulCardMrg.ins.refreshRandCards());
  }

  private onTouchGainAllHandler(): void {
    if (this.items.length > 0) AdMrg.ins.showVideoAd(AdType.Fb_Soul, this.onAllGained, this);
  }

  private onAllGained(isWatched: boolean): void {
    if (!isWatched || !this.isShow) return;
    AdMrg.ins.incSoulTimes();
    this.pick(this.items.map(({ data }) => data));
  }
}
