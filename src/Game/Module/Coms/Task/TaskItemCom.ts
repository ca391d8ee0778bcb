/*
 * Fills in the title and the progress of a task's row; the base class calls for both on a refresh,
 * and for the count alone when only that changes.
 */
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import type { TaskInfo } from '../../../Info/TaskInfo';
import { AbsTaskCom } from './AbsTaskCom';

/** A row in a list of tasks. */
export class TaskItemCom extends AbsTaskCom {
  protected override showTitle({ name }: TaskInfo): void {
    this.part(Label, 'txtTitle').text = name;
  }

  protected override showCount({ count, total }: TaskInfo): void {
    // At 3 of 4 the bar stands at 0.75 and the text reads 3/4.
    this.part(ProgressBar, 'progressBar').progress = count / total;
    this.part(Label, 'progressBar/txtProgress').text = `${count}/${total}`;
  }
}
