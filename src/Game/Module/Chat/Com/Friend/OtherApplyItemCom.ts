import { FriendMrg } from '../../../../Manager/FriendMrg';
import { AbsFriendCom } from './AbsFriendCom';

/** Somebody who would like to be the player's friend. */
export class OtherApplyItemCom extends AbsFriendCom {
  protected override onInit(): void {
    this.onClick('btnAgree', () => FriendMrg.ins.agreeApply(this.data.rid));
    this.onClick('btnReject', () => FriendMrg.ins.rejectApply(this.data.rid));
  }
}
