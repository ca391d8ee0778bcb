import { UIComponent } from '#core/UI/UIComponent';
import { escapeMarkup } from '#engine/Text/markup';
import { Label } from '#engine/Widgets/Label';
import { Layout } from '#engine/Widgets/Layout';
import { RichText } from '#engine/Widgets/RichText';
import type { ChatMessage } from '../../../../Protocol/Chat';
import { HeadCom } from '../../../Coms/Person/HeadCom';
import { nameWithServer } from '../../../Coms/Person/nameWithServer';

/** Longer lines are wrapped, in a bubble of one width. */
const LONGEST_LINE = 400;
const WIDE_BUBBLE = 450;

/** What somebody has said, in a bubble as large as the words, with the speaker's face. */
export class ChatMsgItemCom extends UIComponent {
  /** Where players of all servers talk. */
  isShowServer = false;

  private readonly head = this.addCom(HeadCom.create(this.node('head/imgIcon')));
  private readonly txtName = this.part(Label, 'head/txtName');
  private readonly bubble = this.part(Layout, 'msg');
  private readonly txtMsg = this.part(RichText, 'msg/txtMsg');
  private readonly least = this.view.height;

  setData({ send, msg }: ChatMessage): void {
    // The game's own messages have no sender.
    this.head.active = Boolean(send?.rid);
    if (send?.rid) this.head.setData({ si: 0, ...send });
    this.txtName.text = send ? (this.isShowServer ? nameWithServer(send) : send.name) : '';
    this.setText(msg);
  }

  /** The row takes the height of the words. */
  setText(msg: string): void {
    const { bubble, txtMsg } = this;
    txtMsg.maxWidth = 0;
    txtMsg.text = `<b>${escapeMarkup(msg)}</b>`;
    const isWide = txtMsg.node.width > LONGEST_LINE;
    if (isWide) txtMsg.maxWidth = LONGEST_LINE;
    bubble.direction = isWide ? 'vertical' : 'horizontal';
    bubble.node.width = WIDE_BUBBLE;
    bubble.node.height = txtMsg.node.height + bubble.paddingTop + bubble.paddingBottom;
    bubble.updateLayout();
    this.view.height = Math.max(this.least, bubble.node.height - bubble.node.y);
  }
}
