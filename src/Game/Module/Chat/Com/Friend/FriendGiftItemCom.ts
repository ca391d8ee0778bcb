/*
 * Shows how many gifts of a friend wait and lets the player collect them. The picture is the same
 * for each friend, so it is loaded once in onInit, while setData draws what differs.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ItemCfg } from '../../../../Config/ItemCfg';
import { FriendMrg } from '../../../../Manager/FriendMrg';
import type { FriendEntry } from '../../../../Protocol/Friend';
import { ClaimCom, ClaimState } from '../../../Coms/Button/ClaimCom';
import { AbsFriendCom } from './AbsFriendCom';

/** A friend whose gifts wait, or have just been collected. */
export class FriendGiftItemCom extends AbsFriendCom {
  /**
   * The friend is read at the tap, so the button serves whomever the row was last filled with.
   */
  private readonly btnReceive = this.addCom(
    ClaimCom.create(this.node('btnReceive'), () => FriendMrg.ins.receiveGift(this.data.rid)),
  );

  protected override onInit(): void {
    ResMrg.loadSprite(
      this.part(Sprite, 'gift/imgGfit'),
      ItemCfg.ins.getIconById(FriendMrg.ins.FriendGiftItem),
    );
  }

  override setData(friend: FriendEntry): void {
    super.setData(friend);
    this.part(Label, 'gift/txtCount').text = String(friend.gc);
    // A count of 0 marks the gifts as collected and keeps the row.
    this.btnReceive.setState(friend.gc > 0 ? ClaimState.Open : ClaimState.Done);
  }
}
