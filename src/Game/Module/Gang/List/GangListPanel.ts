/*
 * Offers a player the search list, a way to found a guild and one button that applies to all
 * listed guilds. Once GangMrg reports a guild created or joined, the panel gives way to the hall.
 */
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { PropertyCom } from '../../Coms/Currency/PropertyCom';
import { GangSearchCom } from './Com/GangSearchCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangListPanel: GangListPanel;
  }
}

/** Where a player without a guild finds one, or founds his own. */
export class GangListPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('GangListView', 'Gang', UILayer.PopLayer);

  private readonly list = this.addCom(GangSearchCom.create(this.node('list')));

  static {
    ClassUtils.register('GangListPanel', this);
  }

  protected override onInit(): void {
    this.addCom(PropertyCom.create(this.node('property'), this));
    this.closeBy('bottom/btnExit');
    this.onClick('bottom/btnCreate', () => UIMrg.show('GangCreatePanel'));
    this.onClick('bottom/btnJoin', this.onTouchJoinHandler);
    this.follow(GangMrg.ins, MrgEvent.GangCreate, this.enter);
    this.follow(GangMrg.ins, MrgEvent.GangJoin, this.enter);
  }

  protected override onShow(): void {
    // Asks with an empty search, so guilds are listed before the player types anything.
    this.list.ask();
  }

  /**
   * Applies to every guild now in the list with one call, so a search narrows whom it reaches. The
   * wait after leaving a guild is checked first; an empty list then does nothing and shows no tip.
   */
  private onTouchJoinHandler(): void {
    const gids = this.list.guilds.map(({ gid }) => gid);
    if (!GangMrg.ins.canCreateOrApply) GeneralTips.show(say('退出公会不足1小时，不能申请加入公会'));
    else if (gids.length > 0) GangMrg.ins.apply(gids);
  }

  /**
   * Reached by both events, since founding and being accepted lead to the same place.
   */
  private enter(): void {
    this.closeSelf();
    UIMrg.show('GangPanel');
  }
}
