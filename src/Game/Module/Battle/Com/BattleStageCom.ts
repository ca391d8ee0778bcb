import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import type { BattleData } from '../../../Config/Item/BattleData';

/** What a tower can do from one of its battle levels on. */
export class BattleStageCom extends UIComponent {
  private readonly imgLock = this.node('imgLock');

  protected override onInit(): void {
    this.imgLock.active = false;
  }

  setData({ level, desc }: BattleData): void {
    this.part(Label, 'txtName').text = say('{n}阶', { n: level });
    this.part(RichText, 'txtDesc').text = `<b>${desc}</b>`;
  }

  /** The tower has not come that far. */
  setLock(isLocked: boolean): void {
    this.imgLock.active = isLocked;
    this.setGray(isLocked);
  }
}
