import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import type { Node } from '#engine/Scene/Node';
import type { ChatVo } from '../../Vo/ChatVo';
import type { Bubbles } from '../Talk/TalkCom';
import { ChatPrivateCom } from './ChatPrivateCom';
import { ChatRecordCom } from './ChatRecordCom';

/** The page of private talks: the list of them, or one. */
export class ChatPrivatePanel extends UIComponent {
  private record!: ChatRecordCom;
  private chat!: ChatPrivateCom;

  constructor(
    view: Node,
    private readonly bubbles: Bubbles,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.record = this.addCom(ChatRecordCom.create(this.node('record')));
    this.chat = this.addCom(ChatPrivateCom.create(this.node('chat'), this.bubbles));
    this.record.on(UIEvent.Selected, this.setData, this);
    this.chat.on(UIEvent.Leave, this.showRecord, this);
  }

  protected override onActive(isActive: boolean): void {
    if (isActive) this.showRecord();
  }

  setData(vo: ChatVo): void {
    if (!vo.role) return;
    this.record.active = false;
    this.chat.active = true;
    this.chat.setRole(vo.role);
  }

  private showRecord(): void {
    this.chat.active = false;
    this.record.active = true;
  }
}
