import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { escapeMarkup } from '#engine/Text/markup';
import { RichText } from '#engine/Widgets/RichText';
import type { GangBossBox } from '../../../../Protocol/Gang';

/** Who has harmed the boss, and what that has brought to everybody. */
export class GangBossInjureItemCom extends UIComponent {
  setData({ rn, harm, box }: GangBossBox['records'][number]): void {
    const words = say(
      "<color=#f6af4e>{name}</c>造成了<color=#5ce142>{harm}</c>伤害，为成员们夺回了<img src='bossbox' /><color=#f6af4e>x{box}</c>",
      { name: escapeMarkup(rn), harm, box },
    );
    this.part(RichText).text = `<b><outline width=3 color=#000000>${words}</outline></b>`;
  }
}
