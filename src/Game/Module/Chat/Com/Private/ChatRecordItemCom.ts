import { ResMrg } from '#core/Manager/ResMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { say } from '#core/Utils/say';
import { splitCharacters } from '#engine/Text/lineBreaks';
import { escapeMarkup } from '#engine/Text/markup';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { Sprite } from '#engine/Widgets/Sprite';
import { HeadCfg } from '../../../../Config/HeadCfg';
import { ChatMrg } from '../../../../Manager/ChatMrg';
import type { ChatMessage } from '../../../../Protocol/Chat';
import { nameWithServer } from '../../../Coms/Person/nameWithServer';

/** Characters of a message that are shown of it. */
const PREVIEW = 14;

/** A private talk: with whom, its last words and when they were said. */
export class ChatRecordItemCom extends UIComponent {
  private _data!: ChatMessage;

  get data(): ChatMessage {
    return this._data;
  }

  setData(message: ChatMessage): void {
    this._data = message;
    const partner = ChatMrg.ins.partnerOf(message)!;
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), HeadCfg.ins.getIcon(partner.head), true);
    this.part(Label, 'txtName').text = nameWithServer(partner);
    this.part(Label, 'txtTime').text = ageOf(message);
    this.part(RichText, 'txtMsg').text = `<b>${escapeMarkup(previewOf(message))}</b>`;
  }
}

function ageOf({ time }: ChatMessage): string {
  const age = TimeMrg.serverTime - time;
  return age < DateTimeUtils.Minute2Millisecond ? say('刚刚') : DateTimeUtils.convert1(age);
}

function previewOf({ msg }: ChatMessage): string {
  const characters = splitCharacters(msg);
  return characters.length > PREVIEW ? `${characters.slice(0, PREVIEW).join('')}...` : msg;
}
