import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';

/** One or two words about a card, given as "word" or "word,word". */
export class CardTagCom extends UIComponent {
  setData(text: string | null): void {
    this.active = Boolean(text);
    if (!text) return;
    const [first, second, ...rest] = text.split(',');
    const isPair = second !== undefined && rest.length === 0;
    this.part(Label, 'tag1/txtTag').text = first;
    this.node('tag2').active = isPair;
    if (isPair) this.part(Label, 'tag2/txtTag').text = second;
  }
}
