import { MaskWordCfg } from '#core/Config/MaskWordCfg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import type { Node } from '#engine/Scene/Node';
import { EditBox } from '#engine/Widgets/EditBox';

/** The field in which the player types a message. What may not be said stays there to be mended. */
export class ChatInputCom extends UIComponent {
  private readonly field = this.part(EditBox, 'txtEditBox');

  constructor(
    view: Node,
    private readonly send: (text: string) => void,
    /** Why nothing can be said to the other one, whatever it is. */
    private readonly refusal: () => string | null = () => null,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.onClick('btnSend', this.onSendHandler);
    this.field.node.on(EditBox.Return, this.onSendHandler, this);
    this.field.text = '';
  }

  private onSendHandler(): void {
    const { text } = this.field;
    if (!text) return;
    const refusal = this.refusal();
    if (!refusal && MaskWordCfg.ins.isExistMaskWord(text)) {
      GeneralTips.show(say('输入的内容包含敏感词，请重新输入。'));
      return;
    }
    if (refusal) GeneralTips.show(refusal);
    else this.send(text);
    this.field.text = '';
  }
}
