/*
 * Draws a friend's favor and whether today's gift has been given, when the row is filled and
 * whenever MyFriendCom refreshes it.
 */
import { Label } from '#engine/Widgets/Label';
import { FriendMrg } from '../../../../Manager/FriendMrg';
import type { FriendEntry } from '../../../../Protocol/Friend';
import { ClaimCom, ClaimState } from '../../../Coms/Button/ClaimCom';
import { AbsFriendCom } from './AbsFriendCom';

/** A friend, how dear he is, and the gift that he can be given today. */
export class MyFriendItemCom extends AbsFriendCom {
  private readonly btnGift = this.addCom(
    ClaimCom.create(this.node('btnGift'), () => FriendMrg.ins.giveGift(this.data.rid)),
  );

  override setData(friend: FriendEntry): void {
    super.setData(friend);
    this.refresh();
  }

  /**
   * Reads the data that setData has stored, so the row must have been filled before.
   */
  refresh(): void {
    const { favor, sgc } = this.data;
    this.part(Label, 'love/txtLove').text = String(favor);
    this.btnGift.setState(sgc > 0 ? ClaimState.Done : ClaimState.Open);
  }
}
