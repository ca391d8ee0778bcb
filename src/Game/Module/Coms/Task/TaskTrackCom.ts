import { UIComponent } from '#core/UI/UIComponent';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { TaskActiveCfg } from '../../../Config/TaskActiveCfg';
import { TaskMrg } from '../../../Manager/TaskMrg';
import { TaskActiveItemCom } from './TaskActiveItemCom';

/** The points that the tasks of one list have brought, on a bar with the chests for them. */
export class TaskTrackCom extends UIComponent {
  private readonly chests = this.rows('progressBar/items/ItemCom', TaskActiveItemCom);

  constructor(
    view: Node,
    /** The list, as `TaskMrg` numbers it. */
    private readonly type: number,
  ) {
    super(view);
  }

  /** The chests stand evenly, whatever the points between them. */
  protected override onInit(): void {
    const rows = TaskActiveCfg.ins.getDataByType(this.type);
    const step = this.node('progressBar/items').width / rows.length;
    this.chests.setCount(rows.length).forEach((chest, index) => {
      chest.taskActive = rows[index];
      chest.view.x = (index + 1) * step + 1;
    });
  }

  refresh(): void {
    const state = TaskMrg.ins.getActive(this.type);
    this.part(Label, 'progressBar/active/txtActive').text = String(state.active);
    this.part(ProgressBar, 'progressBar').progress =
      state.active / TaskActiveCfg.ins.getMaxActiveByType(this.type);
    for (const chest of this.chests.items) chest.setState(state);
  }
}
