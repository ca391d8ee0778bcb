import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { type CarnivalInfo, CarnivalState } from '../../../Info/CarnivalInfo';
import { CarnivalMrg } from '../../../Manager/CarnivalMrg';
import { ItemCom } from '../../Coms/Item/ItemCom';

/** What the whole round brings, once the reward of each of its goals was taken. */
export class CarnivalRoundCom extends UIComponent {
  private readonly rewards = this.rows('items/ItemCom', ItemCom);
  private isDue = false;

  /** Takes the goals of the round, and whether its reward was taken, which can only be seen in the last round. */
  setRound(goals: readonly CarnivalInfo[], isTaken: boolean): void {
    const done = goals.filter(({ status }) => status === CarnivalState.Finish).length;
    this.isDue = goals.length > 0 && done === goals.length && !isTaken;
    this.part(Label, 'txtRound').text = `${done}/${goals.length}`;
    for (const sign of ['due', 'reddot']) this.node(sign).active = this.isDue;
    this.rewards.fill(goals.flatMap(({ roundReward }) => roundReward));
    for (const reward of this.rewards.items) reward.setChecked(isTaken);
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type !== TouchType.End || !this.isDue) return;
    CarnivalMrg.ins.receiveRoundReward();
    SoundMrg.click();
  }
}
