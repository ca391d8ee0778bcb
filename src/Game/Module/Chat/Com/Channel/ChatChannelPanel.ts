/*
 * Shows the talk of one channel and sends what the player types to the same channel. The history
 * is read from ChatMrg once, on the first show or the first message, whichever comes first; later
 * messages are appended singly.
 */
import type { ChatChannel } from '#core/Net/Command';
import { UIComponent } from '#core/UI/UIComponent';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { ChatMrg } from '../../../../Manager/ChatMrg';
import type { ChatMessage } from '../../../../Protocol/Chat';
import { ChatInputCom } from '../Talk/ChatInputCom';
import { type Bubbles, TalkCom } from '../Talk/TalkCom';

/** A page of the chat window on which everybody of a channel talks. */
export class ChatChannelPanel extends UIComponent {
  private talk!: TalkCom;
  /** Whether the talk holds what was said before. */
  private isLoaded = false;

  constructor(
    view: Node,
    readonly channel: ChatChannel,
    private readonly bubbles: Bubbles,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.talk = this.addCom(TalkCom.create(this.node('scrollView'), this.bubbles, true));
    this.addCom(
      ChatInputCom.create(this.node('input'), text => ChatMrg.ins.sendToChannel(text, this.channel)),
    );
  }

  protected override onShow(): void {
    if (!this.isLoaded) this.load();
  }

  protected override onActive(isActive: boolean): void {
    if (isActive) this.talk.scrollSoon();
  }

  setTitle(title: string): void {
    this.part(Label, 'title/txtTitle').text = title;
  }

  /**
   * On a page not yet loaded, load already brings this message along, so adding it as well would
   * show it twice.
   */
  addMessage(message: ChatMessage): void {
    // The manager has already stored it.
    if (this.isLoaded) this.talk.add(message);
    else this.load();
  }

  /**
   * isLoaded stays as it was: a page that had been loaded goes on empty with the next message and
   * does not read the history again.
   */
  clearAllData(): void {
    this.talk.fill([]);
  }

  private load(): void {
    this.isLoaded = true;
    this.talk.fill(ChatMrg.ins.getMsgByChannel(this.channel) ?? []);
  }
}
