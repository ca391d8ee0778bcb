/*
 * Shows the configured guild levels, one row for each entry of GangCfg. The rows are filled in
 * `onLang` alone, because they depend on the config and the language and not on the player's
 * guild. Hence no request is sent, and the only guild event that matters is leaving, which closes
 * the panel.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { GangCfg } from '../../../Config/GangCfg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { GangDetailsItemCom } from './Com/GangDetailsItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangDetailsPanel: GangDetailsPanel;
  }
}

/** What the levels of a guild bring. */
export class GangDetailsPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('GangDetailsView', 'Gang', UILayer.TopLayer1);

  private readonly levels = this.rows('root/list/view/content/Item', GangDetailsItemCom);

  static {
    ClassUtils.register('GangDetailsPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
  }

  /** The texts are said anew in another language. */
  protected override onLang(): void {
    this.levels.fill(GangCfg.ins.list);
  }
}
