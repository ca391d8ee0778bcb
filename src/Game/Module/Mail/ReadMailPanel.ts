/*
 * Shows one mail with its words, the items in it and either a button to take them or a mark that
 * they are taken. The mail comes in as the panel's data, but each refresh prefers the entry with
 * the same id in MailMrg's list, so a MailChange reaches the open letter.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { ScrollView } from '#engine/Widgets/ScrollView';
import type { ItemEntry } from '../../Info/ItemAmount';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { MailMrg } from '../../Manager/MailMrg';
import { type MailInfo, MailState } from '../../Protocol/Mail';
import { ItemCom } from '../Coms/Item/ItemCom';
import { letterOf } from './letterOf';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ReadMailPanel: ReadMailPanel;
  }
}

/** A letter, and what is in it. */
export class ReadMailPanel extends UIPopupPanel<MailInfo> {
  static override readonly RES = new UIViewRes('ReadMailView', 'Mail', UILayer.PopLayer);

  private readonly items = this.rows('root/items/view/content/MailItem', ItemCom);

  static {
    ClassUtils.register('ReadMailPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    // The id is read at the click, so it belongs to the mail shown then, not to the first one
    // opened.
    this.onClick('root/btnReceive', () => MailMrg.ins.extract(this.getData()!.id));
    this.follow(MailMrg.ins, MrgEvent.MailChange, this.refresh);
  }

  protected override onShow(): void {
    // Done here and not in refresh, so that a MailChange does not move the text under the reader.
    this.part(ScrollView, 'root/scrollView').scrollToTop();
    this.refresh();
  }

  private refresh(): void {
    const opened = this.getData()!;
    // A login brings the mails anew.
    const mail = MailMrg.ins.list?.find(({ id }) => id === opened.id) ?? opened;
    const { title, text } = letterOf(mail);
    this.part(Label, 'root/title/txtTitle').text = title;
    this.part(RichText, 'root/scrollView/view/content/txtContent').text = `<b>${text}</b>`;
    this.showItems(mail);
  }

  private showItems({ ah, st }: MailInfo): void {
    const isTaken = st === MailState.Taken;
    // ah is flat, two numbers to an item: [5, 10, 7, 2] becomes [[5, 10], [7, 2]]. A half in the
    // length is cut off, so an unpaired last number is left out.
    const items = Array.from({ length: ah.length / 2 }, (_, i): ItemEntry => [ah[i * 2], ah[i * 2 + 1]]);
    this.items.fill(items);
    this.node('root/items').active = items.length > 0;
    this.node('root/btnReceive').active = items.length > 0 && !isTaken;
    this.node('root/ndReceived').active = items.length > 0 && isTaken;
  }
}
