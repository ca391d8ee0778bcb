import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { OnlineCfg } from '../../Config/OnlineCfg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { OnlineRewardMrg } from '../../Manager/OnlineRewardMrg';
import { OnlineCom } from './Com/OnlineCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    OnlinePanel: OnlinePanel;
  }
}

/** The rewards for the time that the player spends in the game today. */
export class OnlinePanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('OnlineView', 'Activity', UILayer.PopLayer);

  private readonly rewards = this.rows('root/scroll/view/content/ItemComView', OnlineCom);

  static {
    ClassUtils.register('OnlinePanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.rewards.fill(OnlineCfg.ins.list);
    this.follow(OnlineRewardMrg.ins, MrgEvent.OnlineRewardStateChange, this.upState);
  }

  protected override onShow(): void {
    this.upState();
  }

  private upState(): void {
    const { second, rewardedIds } = OnlineRewardMrg.ins.getOnlineInfo();
    for (const reward of this.rewards.items) reward.setState(second, rewardedIds.includes(reward.data.id));
  }
}
