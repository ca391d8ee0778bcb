import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { type TaskInfo, TaskState } from '../../../Info/TaskInfo';
import { AbsTaskCom } from '../../Coms/Task/AbsTaskCom';

/** The count's colour while there is something to do, and while there is something to take. */
const COLORS: Partial<Record<TaskState, string>> = {
  [TaskState.Accept]: '#ee4848',
  [TaskState.Complete]: '#229e4a',
};

/** A goal of one of the first days. */
export class SevenDayItemCom extends AbsTaskCom {
  protected override showTitle({ name }: TaskInfo): void {
    this.part(Label, 'layout/txtTitle').text = name;
  }

  protected override showState(goal: TaskInfo): void {
    super.showState(goal);
    this.showCount(goal);
  }

  protected override showCount({ count, total, status }: TaskInfo): void {
    const color = COLORS[status];
    const done = color ? `<color=${color}>${count}</color>` : count;
    this.part(RichText, 'layout/txtProgress').text = `<b>(${done}/${total})</b>`;
  }
}
