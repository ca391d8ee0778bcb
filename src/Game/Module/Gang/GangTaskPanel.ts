/*
 * Shows the task list narrowed to guild tasks. The panel only places TaskListCom and closes itself
 * when the player leaves the guild.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { GangMrg } from '../../Manager/GangMrg';
import { TaskMrg } from '../../Manager/TaskMrg';
import { TaskListCom } from '../Coms/Task/TaskListCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangTaskPanel: GangTaskPanel;
  }
}

/** What a member does for the guild today. */
export class GangTaskPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('GangTaskView', 'Gang', UILayer.TopLayer);

  static {
    ClassUtils.register('GangTaskPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    // The list and the close button share the node root, so renaming it in the view affects both
    // paths.
    this.addCom(TaskListCom.create(this.node('root'), TaskMrg.TYPE_GANG));
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
  }
}
