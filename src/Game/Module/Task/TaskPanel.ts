/*
 * Shows two task lists behind tabs, with a title that follows the chosen tab and red dots for
 * both. The LISTS table ties everything together: its order gives the pages, the titles and the
 * indexes of the red dots. Choosing a tab or changing the language redraws the title, while
 * showing the panel or an event from TaskMrg redraws the dots.
 */
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { TaskMrg } from '../../Manager/TaskMrg';
import { TabsCom } from '../Coms/Button/TabsCom';
import { TaskListCom } from '../Coms/Task/TaskListCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    TaskPanel: TaskPanel;
  }
}

/**
 * A row's place in this table is its tab index, so rows can be moved or added without touching the
 * methods below, provided that the view has a matching tab.
 */
const LISTS = [
  { title: '每日任务', pane: 'root/panes/dayTask', type: TaskMrg.TYPE_DAILY },
  { title: '每周任务', pane: 'root/panes/weekTask', type: TaskMrg.TYPE_WEEK },
];

/** The tasks of the day and of the week. */
export class TaskPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('TaskView', 'Task', UILayer.PopLayer);

  private readonly tabs = this.addCom(
    TabsCom.create(this.node('root/bottom'), 'TaskPanel', {
      pages: LISTS.map(({ pane, type }) => this.addCom(TaskListCom.create(this.node(pane), type))),
    }),
  );

  static {
    ClassUtils.register('TaskPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.tabs.on(UIEvent.Selected, this.showTitle, this);
    this.follow(TaskMrg.ins, MrgEvent.RedDotStateChange, this.onRedDotStateChangeHandler);
  }

  protected override onLang(): void {
    this.showTitle();
  }

  protected override onShow(): void {
    this.onRedDotStateChangeHandler();
  }

  private showTitle(): void {
    // Reads the tab's current index instead of taking it from the event, so that onLang, which has
    // none, can use the same method.
    this.part(Label, 'root/title/txtTitle').text = say(LISTS[this.tabs.selected].title);
  }

  private onRedDotStateChangeHandler(): void {
    for (const [index, { type }] of LISTS.entries())
      this.tabs.setReddot(index, TaskMrg.ins.getRedDotState(type));
  }
}
