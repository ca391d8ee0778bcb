import { UIEvent } from '#core/UI/Event/UIEvent';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { TaskState } from '../../Info/TaskInfo';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { TaskMrg } from '../../Manager/TaskMrg';
import { TabsCom } from '../Coms/Button/TabsCom';
import { sortGoals } from '../Coms/Task/sortGoals';
import { TaskTrackCom } from '../Coms/Task/TaskTrackCom';
import { SevenDayItemCom } from './Com/SevenDayItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    SevenDayGoalPanel: SevenDayGoalPanel;
  }
}

/** The goals of a player's first seven days. Each day opens its own, and all count for the same chests. */
export class SevenDayGoalPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('SevenDayGoalView', 'Activity', UILayer.PopLayer);

  private readonly days = this.addCom(TabsCom.create(this.node('root/layout'), 'SevenDayGoalPanel'));
  private readonly track = this.addCom(TaskTrackCom.create(this.node('root/progress'), TaskMrg.TYPE_7Day));
  private readonly goals = this.rows('root/scrollView/view/content/DayItem', SevenDayItemCom);

  static {
    ClassUtils.register('SevenDayGoalPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.days.select(0);
    this.days.on(UIEvent.Selected, this.upTasks, this);
    this.follow(TaskMrg.ins, MrgEvent.TaskAwardChange, this.upTasks);
    // This is the last event after a login or on a new day.
    this.follow(TaskMrg.ins, MrgEvent.RedDotStateChange, this.onRedDotStateChangeHandler);
    this.follow(TaskMrg.ins, MrgEvent.TaskInfoChange, this.upTasks);
  }

  protected override onShow(): void {
    this.onRedDotStateChangeHandler();
    this.upTasks();
  }

  private onRedDotStateChangeHandler(): void {
    for (const [index, tab] of this.days.items.entries()) {
      const isOpen = index < PlayerMrg.ins.existDay;
      tab.setOpen(isOpen);
      tab.setReddot(isOpen && TaskMrg.ins.has7DayTask && hasReward(index + 1));
    }
  }

  private upTasks(): void {
    const day = this.days.selected + 1;
    this.goals.fill(sortGoals(TaskMrg.ins.getTaskListByTypeAndDay(TaskMrg.TYPE_7Day, day), -1));
    this.scrollToTop();
    this.track.refresh();
  }

  private scrollToTop(): void {
    this.part(ScrollView, 'root/scrollView').scrollToTop();
  }
}

function hasReward(day: number): boolean {
  return TaskMrg.ins
    .getTaskListByTypeAndDay(TaskMrg.TYPE_7Day, day)
    .some(({ status }) => status === TaskState.Complete);
}
