import { InfoEvent } from '#core/Info/InfoEvent';
import { UIComponent } from '#core/UI/UIComponent';
import type { GoalInfo } from '../../../Info/GoalInfo';
import { ItemCom } from '../Item/ItemCom';

/** A row for a goal with its rewards. While it shows the same one, only what changes is drawn anew. */
export abstract class AbsGoalCom<Goal extends GoalInfo<any>> extends UIComponent {
  protected readonly rewards = this.rows('items/ItemCom', ItemCom);
  private goal: Goal | null = null;

  /** Shows what only changes with the player's language. */
  protected abstract showTitle(goal: Goal): void;
  protected abstract showState(goal: Goal): void;
  protected abstract showCount(goal: Goal): void;

  protected override onLang(): void {
    if (this.goal) this.refresh();
  }

  protected override onDestroy(): void {
    this.stopFollowing();
    super.onDestroy();
  }

  /** The goal that is shown. */
  get info(): Goal {
    return this.goal!;
  }

  setData(goal: Goal): void {
    if (goal === this.goal) return;
    this.stopFollowing();
    this.goal = goal;
    goal.on(InfoEvent.StateChanged, this.onStateChangeHandler, this);
    goal.on(InfoEvent.CountChanged, this.onStateCountHandler, this);
    this.rewards.fill(goal.reward);
    this.refresh();
  }

  refresh(): void {
    this.showTitle(this.info);
    this.onStateChangeHandler();
    this.onStateCountHandler();
  }

  private stopFollowing(): void {
    this.goal?.off(InfoEvent.StateChanged, this.onStateChangeHandler, this);
    this.goal?.off(InfoEvent.CountChanged, this.onStateCountHandler, this);
  }

  private onStateChangeHandler(): void {
    this.showState(this.info);
  }

  private onStateCountHandler(): void {
    this.showCount(this.info);
  }
}
