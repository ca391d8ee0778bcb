import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import type { CardDescData } from '../../../Config/Item/CardDescData';
import { outlined } from '../../../Utils/outlined';

/** The text's widths beside the lock and without it. */
const NARROW = 380;
const WIDE = 460;

/** What a card learns at a level, gray until then. */
export class SkillDetailItemCom extends UIComponent {
  private data: CardDescData | null = null;

  get level(): number {
    return this.data?.level ?? 0;
  }

  setData(data: CardDescData): void {
    if (data === this.data) return;
    this.data = data;
    this.part(Label, 'txtLevel').text = say('{n}级', { n: data.level });
    this.part(RichText, 'txtText').text = outlined(data.desc);
  }

  setLock(isLocked: boolean): void {
    this.node('lock').active = isLocked;
    this.part(RichText, 'txtText').maxWidth = isLocked ? NARROW : WIDE;
    this.setGray(isLocked);
  }
}
