import { FriendMrg } from '../../../../Manager/FriendMrg';
import { AbsFriendCom } from './AbsFriendCom';

/** Somebody on the black list, with the way off it. */
export class BlackListItemCom extends AbsFriendCom {
  protected override onInit(): void {
    this.onClick('btnRemove', () => FriendMrg.ins.unBack(this.data.rid));
  }
}
