import { SoundMrg } from '#core/Manager/SoundMrg';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import type { TaskActiveData } from '../../../Config/Item/TaskActiveData';
import type { TaskActive } from '../../../Info/TaskActive';
import { TaskMrg } from '../../../Manager/TaskMrg';
import { ItemCom } from '../Item/ItemCom';

/** A chest for the points of tasks. It glows while it waits; before and after, a tap tells what is in it. */
export class TaskActiveItemCom extends ItemCom {
  private readonly effect = this.node('effect');
  private row: TaskActiveData | null = null;
  private canReceive = false;

  set taskActive(row: TaskActiveData) {
    this.row = row;
    this.part(Label, 'txtActive').text = String(row.active);
    this.setData(row.reward[0]);
  }

  /** The points of its list determine whether it can be taken. */
  setState({ active, awardIds }: TaskActive): void {
    const isReached = active >= this.row!.active;
    const isTaken = awardIds.includes(this.row!.id);
    this.canReceive = isReached && !isTaken;
    this.setLock(!isReached);
    this.setChecked(isReached && isTaken);
    this.effect.active = this.canReceive;
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (!this.canReceive || !this.enabled) {
      super.onTouchEvenHandler(event);
      return;
    }
    if (event.type !== TouchType.End) return;
    TaskMrg.ins.giveTaskActiveAward(this.row!.id);
    SoundMrg.click();
    event.stopPropagation();
  }
}
