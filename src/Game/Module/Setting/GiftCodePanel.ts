/*
 * Sends the code typed by the player to the server and closes at once, without waiting for the
 * answer. The box is emptied at each showing, so a code is not carried over to the next visit.
 */
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { TouchType } from '#engine/Touch/SceneTouch';
import { EditBox } from '#engine/Widgets/EditBox';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GiftCodePanel: GiftCodePanel;
  }
}

/** Takes a code from outside the game. The server judges it, and sends what it is worth. */
export class GiftCodePanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('GiftCodeView', 'Setting', UILayer.TopLayer);

  private readonly txtEditBox = this.part(EditBox, 'root/txtEditBox');

  static {
    ClassUtils.register('GiftCodePanel', this);
  }

  protected override onInit(): void {
    this.node('root/btnSelect').on(TouchType.End, this.onTouchSelectHandler, this);
    this.closeBy('root/btnClose');
  }

  protected override onShow(): void {
    this.txtEditBox.text = '';
  }

  private onTouchSelectHandler(): void {
    // The text goes out just as it was typed, even when empty. It has to be read before the popup
    // closes.
    GameClient.ins.send(Command.GiftCodeReq, { code: this.txtEditBox.text });
    this.onTouchCloseHandler();
  }
}
