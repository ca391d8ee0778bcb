import { UIComponent } from '#core/UI/UIComponent';
import type { Node } from '#engine/Scene/Node';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { TaskMrg } from '../../../Manager/TaskMrg';
import { isWithinReach } from '../../../Manager/taskWays';
import { sortGoals } from './sortGoals';
import { TaskItemCom } from './TaskItemCom';
import { TaskTrackCom } from './TaskTrackCom';

/** One of the lists of tasks: of the day, the week or the guild. */
export class TaskListCom extends UIComponent {
  private readonly tasks = this.rows('scrollView/view/content/TaskItem', TaskItemCom);
  private track!: TaskTrackCom;

  constructor(
    view: Node,
    /** The list, as `TaskMrg` numbers it. */
    private readonly type: number,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.track = this.addCom(TaskTrackCom.create(this.node('progress'), this.type));
    this.follow(TaskMrg.ins, MrgEvent.TaskAwardChange, this.upTasks);
    // After a new login, and on a new day.
    this.follow(TaskMrg.ins, MrgEvent.TaskInfoChange, this.upTasks);
  }

  protected override onShow(): void {
    this.upTasks();
  }

  private upTasks(): void {
    // Tasks of features that are still closed are left out.
    const tasks = TaskMrg.ins.getTaskList(this.type).filter(isWithinReach);
    this.tasks.fill(sortGoals(tasks, -1));
    this.track.refresh();
    this.scrollToTop();
  }

  private scrollToTop(): void {
    this.part(ScrollView, 'scrollView').scrollToTop();
  }
}
