/*
 * Draws one bonus row; setData has to come before compare, which tests the stored data.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { JobAdditionData } from '../../../Config/Item/JobAdditionData';

const IDLE = Color.fromHex('#b9b6c9');

/** A bonus, in its colour while it is in force. */
export class JobAdditionItemCom extends UIComponent {
  private data!: JobAdditionData;

  setData(data: JobAdditionData): void {
    this.data = data;
    this.part(Label, 'txtDesc').text = say('{n}个：{desc}', { n: data.amount, desc: data.desc });
    ResMrg.loadSprite(this.part(Sprite, 'star/imgStar'), `Atlas/Cards/${data.icon}`);
  }

  compare(current: JobAdditionData | null): void {
    // The test is for the same object, not equal contents, so current must come from the same
    // config list as the row. With null the row turns to IDLE.
    this.part(Label, 'txtDesc').node.color = this.data === current ? this.data.color : IDLE;
  }
}
