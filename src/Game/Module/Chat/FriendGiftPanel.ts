import { ResMrg } from '#core/Manager/ResMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Sprite } from '#engine/Widgets/Sprite';
import { ItemCfg } from '../../Config/ItemCfg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { FriendMrg } from '../../Manager/FriendMrg';
import { ClaimCom, ClaimState } from '../Coms/Button/ClaimCom';
import { FriendGiftItemCom } from './Com/Friend/FriendGiftItemCom';
import { FriendGiftInfoPanel } from './FriendGiftInfoPanel';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    FriendGiftPanel: FriendGiftPanel;
  }
}

/** The gifts of friends that wait for the player. */
export class FriendGiftPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('FriendGiftView', 'Chat', UILayer.TopLayer);

  private readonly gifts = this.rows('root/scrollView/view/content/Item', FriendGiftItemCom);
  private readonly btnReceive = this.addCom(
    ClaimCom.create(this.node('root/btnReceive'), () => FriendMrg.ins.receiveGift()),
  );

  static {
    ClassUtils.register('FriendGiftPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.onClick('root/btnIntroduce', () => FriendGiftInfoPanel.show(FriendMrg.ins.FriendGiftItem));
    const icon = ItemCfg.ins.getIconById(FriendMrg.ins.FriendGiftItem);
    ResMrg.loadSprite(this.part(Sprite, 'root/btnIntroduce/Background'), icon, true);
    this.follow(FriendMrg.ins, MrgEvent.FriendChange, this.refresh);
    this.follow(FriendMrg.ins, MrgEvent.FriendGiftChange, this.refresh);
    this.follow(FriendMrg.ins, MrgEvent.ReceiveFriendGiftTimeChange, this.checkAll);
  }

  protected override onShow(): void {
    this.gifts.fill([]);
    this.refresh();
  }

  /** Friends whose gift was collected stay, so that no row moves away under the finger. */
  private refresh(): void {
    const shown = this.gifts.items.map(({ data }) => data.rid);
    const givers = FriendMrg.ins.friends.filter(({ rid, gc }) => gc > 0 || shown.includes(rid));
    this.gifts.fill(givers);
    this.node('root/empty').active = givers.length === 0;
    this.checkAll();
  }

  private checkAll(): void {
    const { receiveGiftTime, MaxReceiveGift } = FriendMrg.ins;
    const canCollect = receiveGiftTime < MaxReceiveGift && this.gifts.items.some(({ data }) => data.gc > 0);
    this.btnReceive.setState(canCollect ? ClaimState.Open : ClaimState.Locked);
  }
}
