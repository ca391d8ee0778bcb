/*
 * Wraps the guild search in a popup of its own for players who have a guild, and closes when they
 * leave it.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { GangSearchCom } from './Com/GangSearchCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangFindPanel: GangFindPanel;
  }
}

/** Where members of a guild look at others. */
export class GangFindPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('GangFindView', 'Gang', UILayer.TopLayer1);

  static {
    ClassUtils.register('GangFindPanel', this);
  }

  protected override onInit(): void {
    // Nothing is asked on show here, unlike in GangListPanel, so the list stays empty until the
    // player searches.
    this.addCom(GangSearchCom.create(this.node('root/list')));
    this.closeBy('root/btnClose');
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
  }
}
