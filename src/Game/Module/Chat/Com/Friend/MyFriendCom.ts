/*
 * Lists the friends with their gift buttons and shows how many gifts may still be collected today.
 * The three drawing methods form a chain: showFriends ends in showGifts, and that in showReceived.
 * Each event enters the chain at the point from which things have changed, so a change in the
 * gifts redraws the rows without filling the list again.
 */
import { UIMrg } from '#core/Manager/UIMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { FriendMrg } from '../../../../Manager/FriendMrg';
import { ClaimCom, ClaimState } from '../../../Coms/Button/ClaimCom';
import { MyFriendItemCom } from './MyFriendItemCom';

/** The player's friends, to whom one can give a gift a day. Asks with `Leave` for the view that finds new ones. */
export class MyFriendCom extends UIComponent {
  private readonly friends = this.rows('scrollView/view/content/FriendItem', MyFriendItemCom);
  /**
   * Passes 0 where a single row passes its friend's rid.
   */
  private readonly btnGifts = this.addCom(
    ClaimCom.create(this.node('btnGifts'), () => FriendMrg.ins.giveGift(0)),
  );
  private readonly btnReceive = this.addCom(
    ClaimCom.create(this.node('btnReceive'), () => UIMrg.show('FriendGiftPanel')),
  );

  protected override onInit(): void {
    this.onClick('btnFind', () => this.emit(UIEvent.Leave));
    this.follow(FriendMrg.ins, MrgEvent.FriendChange, this.showFriends);
    this.follow(FriendMrg.ins, MrgEvent.FriendGiftChange, this.showGifts);
    this.follow(FriendMrg.ins, MrgEvent.ReceiveFriendGiftTimeChange, this.showReceived);
  }

  protected override onShow(): void {
    this.showFriends();
  }

  private showFriends(): void {
    const { friends, MaxFriendCount } = FriendMrg.ins;
    this.friends.fill(friends);
    this.part(Label, 'title/count/txtCount').text = `${friends.length}/${MaxFriendCount}`;
    this.node('empty').active = friends.length === 0;
    this.showGifts();
  }

  private showGifts(): void {
    for (const row of this.friends.items) row.refresh();
    // The button for all is open while at least one friend has an sgc of 0; with no friends it
    // shows as done.
    const isAnybodyLeft = FriendMrg.ins.friends.some(({ sgc }) => sgc === 0);
    this.btnGifts.setState(isAnybodyLeft ? ClaimState.Open : ClaimState.Done);
    this.showReceived();
  }

  private showReceived(): void {
    const { friends, receiveGiftTime, MaxReceiveGift } = FriendMrg.ins;
    // With a maximum of 20 and 18 received, 2 are left and the button is open. At 0 or below it is
    // locked and the words change.
    const left = MaxReceiveGift - receiveGiftTime;
    const words =
      left > 0 ? say('今日可领：<color=#468617>{n}</color>次', { n: left }) : say('今日收满礼物了');
    this.part(RichText, 'btnReceive/Background/txtReceiveTime').text = `<b>${words}</b>`;
    this.btnReceive.setState(left > 0 ? ClaimState.Open : ClaimState.Locked);
    // The dot needs both a collection left today and a friend whose gifts wait, so it does not
    // call the player to a locked button.
    this.node('btnReceive/reddot').active = left > 0 && friends.some(({ gc }) => gc > 0);
  }
}
