import { SoundMrg } from '#core/Manager/SoundMrg';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { type CarnivalInfo, CarnivalState } from '../../../Info/CarnivalInfo';
import { CarnivalMrg } from '../../../Manager/CarnivalMrg';
import { AbsGoalCom } from '../../Coms/Task/AbsGoalCom';

const TAKEN = Color.fromHex('#42FF00');
const OPEN = Color.fromHex('#FFFFFF');

/** A goal of the carnival. Once it is reached, a tap anywhere on it takes the rewards of all that are. */
export class CarnivalItemCom extends AbsGoalCom<CarnivalInfo> {
  protected override showTitle({ total }: CarnivalInfo): void {
    this.part(Label, 'txtTitle').text = say('英雄招募达到{n}积分', { n: total });
  }

  protected override showState({ status }: CarnivalInfo): void {
    const isTaken = status === CarnivalState.Finish;
    for (const sign of ['due', 'reddot']) this.node(sign).active = status === CarnivalState.Complete;
    for (const reward of this.rewards.items) {
      reward.setChecked(isTaken);
      reward.enabled = status !== CarnivalState.Complete;
    }
    this.node('progressBar/bar').color = isTaken ? TAKEN : OPEN;
  }

  protected override showCount({ count, total }: CarnivalInfo): void {
    this.part(ProgressBar, 'progressBar').progress = count / total;
    this.part(Label, 'progressBar/txtProgress').text = `${count}/${total}`;
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type !== TouchType.End || this.info.status !== CarnivalState.Complete) return;
    CarnivalMrg.ins.receiveReward();
    SoundMrg.click();
  }
}
