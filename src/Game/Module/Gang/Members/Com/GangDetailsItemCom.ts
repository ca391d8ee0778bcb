import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import type { GangData } from '../../../../Config/Item/GangData';

/** A level of guilds, and how many members it has room for. */
export class GangDetailsItemCom extends UIComponent {
  setData({ level, member }: GangData): void {
    this.part(Label, 'level/txtLevel').text = `Lv.${level}`;
    const words = say('公会人数上限<color=#c77225>{n}</c>', { n: member });
    this.part(RichText, 'txtDesc').text = `<b>${words}</b>`;
  }
}
