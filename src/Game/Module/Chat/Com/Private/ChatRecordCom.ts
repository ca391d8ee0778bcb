import { ChatChannel } from '#core/Net/Command';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { ChatMrg } from '../../../../Manager/ChatMrg';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { ChatVo } from '../../Vo/ChatVo';
import { ChatRecordItemCom } from './ChatRecordItemCom';

/** Whom the player has talked to in private, the latest talk first. Tells by `Selected` which one he wants to go on with. */
export class ChatRecordCom extends UIComponent {
  private readonly talks = this.rows(
    'scrollView/view/content/ChatRecordItem',
    ChatRecordItemCom,
    this.onSelectHandler,
  );

  protected override onInit(): void {
    this.follow(ChatMrg.ins, MrgEvent.ChatPrivateChange, this.draw);
  }

  protected override onShow(): void {
    this.draw();
  }

  protected override onActive(): void {
    this.draw();
  }

  private draw(): void {
    if (!this.view.live) return;
    const messages = ChatMrg.ins.getPrivateChatRoles();
    this.talks.fill(messages);
    this.node('empty').active = messages.length === 0;
  }

  private onSelectHandler({ data }: ChatRecordItemCom): void {
    this.emit(UIEvent.Selected, new ChatVo(ChatChannel.Private, ChatMrg.ins.partnerOf(data)));
  }
}
