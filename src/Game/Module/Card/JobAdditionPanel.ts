/*
 * Popup that fills one row per entry of JobAdditionCfg each time it opens, then lets each row
 * compare itself with the bonus that CardMrg reports.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { JobAdditionCfg } from '../../Config/JobAdditionCfg';
import { CardMrg } from '../../Manager/CardMrg';
import { JobAdditionItemCom } from './Com/JobAdditionItemCom';

declare module '#core/Manager/UIMrg' {
  // Merges into the Panels interface of UIMrg, so the panel's name is known to the type checker.
  interface Panels {
    JobAdditionPanel: JobAdditionPanel;
  }
}

/** The bonuses for heroes of one element, and the one in force. */
export class JobAdditionPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('JobAdditionView', 'Card', UILayer.PopLayer);

  private readonly additions = this.rows('root/layout/Item', JobAdditionItemCom);

  static {
    ClassUtils.register('JobAdditionPanel', this);
  }

  protected override onShow(): void {
    const current = CardMrg.ins.getJobByMaxAmount();
    this.additions.fill(JobAdditionCfg.ins.list);
    // Comes after the fill, because a row compares the data it was given there.
    for (const item of this.additions.items) item.compare(current);
  }
}
