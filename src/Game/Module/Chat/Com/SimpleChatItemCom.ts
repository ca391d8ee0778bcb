import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { ChatChannel } from '#core/Net/Command';
import { say } from '#core/Utils/say';
import { escapeMarkup } from '#engine/Text/markup';
import { TouchType } from '#engine/Touch/SceneTouch';
import { RichText } from '#engine/Widgets/RichText';
import { ChatMrg } from '../../../Manager/ChatMrg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { FriendMrg } from '../../../Manager/FriendMrg';
import type { ChatMessage } from '../../../Protocol/Chat';
import { outlined } from '../../../Utils/outlined';
import { ButtonCom } from '../../Coms/Button/ButtonCom';
import { ChatVo } from '../Vo/ChatVo';

/** The newest message of all channels in one line. A tap opens the chat where it was said. */
export class SimpleChatItemCom extends ButtonCom {
  static readonly ChannelNames: Record<ChatChannel, string> = {
    [ChatChannel.System]: '系统',
    [ChatChannel.World]: '世界',
    [ChatChannel.Gang]: '公会',
    [ChatChannel.Team]: '队伍',
    [ChatChannel.Private]: '私聊',
    [ChatChannel.CrossServer]: '跨服',
    [ChatChannel.Recruit]: '招募',
  };

  private readonly txtContent = this.part(RichText, 'mask/txtContent');
  private message: ChatMessage | null = null;

  protected override onInit(): void {
    super.onInit();
    this.txtContent.text = '';
    this.view.on(TouchType.End, this.onTouchItemHandler, this);
    ChatMrg.ins.on(MrgEvent.ChatMessageChange, this.showMessage, this);
    ChatMrg.ins.on(MrgEvent.ChatPrivateChange, this.showMessage, this);
    FriendMrg.ins.on(MrgEvent.RedDotStateChange, this.showRedDot, this);
  }

  protected override onShow(): void {
    if (!this.txtContent.text) this.showMessage(ChatMrg.ins.getRecentlyMsg());
    if (this.isOpen) this.setGray(false);
    this.showRedDot();
  }

  protected override onDestroy(): void {
    ChatMrg.ins.targetOff(this);
    FriendMrg.ins.targetOff(this);
    super.onDestroy();
  }

  private showRedDot(): void {
    this.setReddot(FriendMrg.ins.otherApplys.length > 0);
  }

  private showMessage(message?: ChatMessage | null): void {
    if (!message) return;
    this.message = message;
    const { ch, send, msg } = message;
    const channel = say('<color=#0fffff>【{name}】</color>', {
      name: say(SimpleChatItemCom.ChannelNames[ch]),
    });
    const speaker = send?.rid ? say('<color=#00ff00>{name}:</color>', { name: escapeMarkup(send.name) }) : '';
    this.txtContent.text = outlined(channel + speaker + escapeMarkup(msg), 3, '#000000');
  }

  private onTouchItemHandler(): void {
    SoundMrg.click();
    UIMrg.show('ChatPanel', this.message && placeOf(this.message));
  }
}

/** A private talk goes on with the other one of the two. */
function placeOf(message: ChatMessage): ChatVo {
  const { ch, send = null } = message;
  return new ChatVo(ch, ch === ChatChannel.Private ? ChatMrg.ins.partnerOf(message) : send);
}
