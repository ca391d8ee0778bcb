/*
 * Offers to ask a person for friendship, or shows that this has been done.
 */
import { FriendMrg } from '../../../../Manager/FriendMrg';
import type { FriendEntry } from '../../../../Protocol/Friend';
import { AbsFriendCom } from './AbsFriendCom';

/** Somebody who was found, or whom the player has asked for friendship. */
export class FindFriendItemCom extends AbsFriendCom {
  protected override onInit(): void {
    this.onClick('btnApply', () => FriendMrg.ins.applyFriend(this.data));
  }

  override setData(person: FriendEntry): void {
    super.setData(person);
    const isAsked = FriendMrg.ins.isMyApply(person);
    this.node('imgApplyFor').active = isAsked;
    // Somebody already asked gets the mark in place of the button, and a friend who is not on the
    // list of requests gets neither.
    this.node('btnApply').active = !isAsked && !FriendMrg.ins.isFriend(person.rid);
  }
}
