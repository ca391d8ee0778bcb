import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import type { QianghuaData } from '../../../Config/Item/QianghuaData';

/** The bonus that a place for equipment gets at a certain level. */
export class FabaoIntensifyStageItemCom extends UIComponent {
  /** Levels that bring nothing of their own are not shown. */
  setData(row: QianghuaData | null, isLocked: boolean): void {
    this.active = Boolean(row?.txt);
    if (!row?.txt) return;
    this.part(Label, 'txtName').text = isLocked ? `Lv.${row.level}` : say('突破');
    this.part(RichText, 'txtDesc').text = `<b>${row.txt}</b>`;
    this.node('imgLock').active = isLocked;
    this.setGray(isLocked);
  }
}
