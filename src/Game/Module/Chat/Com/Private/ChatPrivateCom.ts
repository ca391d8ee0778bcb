import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import type { Node } from '#engine/Scene/Node';
import { escapeMarkup } from '#engine/Text/markup';
import { Label } from '#engine/Widgets/Label';
import { ChatMrg } from '../../../../Manager/ChatMrg';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { FriendMrg } from '../../../../Manager/FriendMrg';
import type { ChatMessage, ChatRole } from '../../../../Protocol/Chat';
import { nameWithServer } from '../../../Coms/Person/nameWithServer';
import { ChatInputCom } from '../Talk/ChatInputCom';
import { type Bubbles, TalkCom } from '../Talk/TalkCom';

/** A private talk. It listens until the player goes back, whatever else he looks at meanwhile. */
export class ChatPrivateCom extends UIComponent {
  private talk!: TalkCom;
  private partner!: ChatRole;
  /** As it was when the talk was opened. */
  private isFriend = false;

  constructor(
    view: Node,
    private readonly bubbles: Bubbles,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.talk = this.addCom(TalkCom.create(this.node('scrollView'), this.bubbles));
    this.addCom(
      ChatInputCom.create(
        this.node('input'),
        text => ChatMrg.ins.sendToRole(text, this.partner.rid),
        () => (this.isFriend ? null : say('{name}不是你的好友', { name: escapeMarkup(this.partner.name) })),
      ),
    );
    this.onClick('btnBack', this.leave);
  }

  protected override onDestroy(): void {
    ChatMrg.ins.targetOff(this);
    super.onDestroy();
  }

  setRole(partner: ChatRole): void {
    this.partner = partner;
    this.isFriend = FriendMrg.ins.isFriend(partner.rid);
    this.part(Label, 'txtTitle').text = nameWithServer(partner);
    this.talk.fill(ChatMrg.ins.getMsgByRole(partner.rid) ?? []);
    ChatMrg.ins.on(MrgEvent.ChatPrivateChange, this.onMessage, this);
  }

  /** Without a message, the player's own message could not be delivered. */
  private onMessage(message?: ChatMessage): void {
    if (!message) GeneralTips.show(say('对方不在线'));
    else if (ChatMrg.ins.partnerOf(message)?.rid === this.partner.rid) this.talk.add(message);
  }

  private leave(): void {
    ChatMrg.ins.off(MrgEvent.ChatPrivateChange, this.onMessage, this);
    this.emit(UIEvent.Leave);
  }
}
