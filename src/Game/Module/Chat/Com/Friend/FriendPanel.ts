import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { FriendMrg } from '../../../../Manager/FriendMrg';
import { FindFriendCom } from './FindFriendCom';
import { MyFriendCom } from './MyFriendCom';

/** The server is asked for the friends at most once in so many milliseconds. */
const REFRESH_PAUSE = 10_000;

/** The page of the chat window with the player's friends, and where new ones are found. */
export class FriendPanel extends UIComponent {
  private readonly friends = this.addCom(MyFriendCom.create(this.node('MyFriend')));
  private readonly search = this.addCom(FindFriendCom.create(this.node('FindFriend')));
  private refreshedAt = 0;

  protected override onInit(): void {
    this.friends.on(UIEvent.Leave, this.showSearch, this);
    this.search.on(UIEvent.Leave, this.showFriends, this);
    this.showFriends();
  }

  protected override onShow(): void {
    if (this.active) this.refresh();
  }

  protected override onActive(isActive: boolean): void {
    if (!isActive || !this.isShow) return;
    if (this.search.active) this.search.showApplications();
    this.refresh();
  }

  /** Friends are not forgotten with the messages. */
  clearAllData(): void {}

  private showFriends(): void {
    this.search.active = false;
    this.friends.active = true;
  }

  private showSearch(): void {
    this.friends.active = false;
    this.search.active = true;
    this.search.showApplications();
  }

  private refresh(): void {
    if (TimeMrg.serverTime - this.refreshedAt <= REFRESH_PAUSE) return;
    this.refreshedAt = TimeMrg.serverTime;
    FriendMrg.ins.refresh();
  }
}
