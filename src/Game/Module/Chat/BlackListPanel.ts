/*
 * Lists the blocked players that FriendMrg holds, when the popup is shown and again on each
 * BlacklistChange. A row asks the manager itself to unblock its player and is not removed at the
 * tap; it goes with the next refresh.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { FriendMrg } from '../../Manager/FriendMrg';
import { BlackListItemCom } from './Com/Friend/BlackListItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    BlackListPanel: BlackListPanel;
  }
}

/** The players who are blocked. */
export class BlackListPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('BlackListView', 'Chat', UILayer.TopLayer);

  private readonly people = this.rows('root/scrollView/view/content/Item', BlackListItemCom);

  static {
    // The same string is the key in Panels above and the name that callers pass to UIMrg.show, so
    // they must change together.
    ClassUtils.register('BlackListPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.follow(FriendMrg.ins, MrgEvent.BlacklistChange, this.refresh);
  }

  protected override onShow(): void {
    this.refresh();
  }

  private refresh(): void {
    const { blacks } = FriendMrg.ins;
    this.people.fill(blacks);
    this.node('root/empty').active = blacks.length === 0;
  }
}
