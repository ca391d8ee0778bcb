/*
 * Draws one row of the mailbox from a mail and keeps that mail, so that whoever handles a touch on
 * the row can read it back.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { type MailInfo, MailState } from '../../../Protocol/Mail';
import { letterOf } from '../letterOf';

/** A letter in the list: its title, and whether there is something in it. */
export class MailItemCom extends UIComponent {
  /**
   * Unset until the first setData, which the type does not tell.
   */
  private _info!: MailInfo;

  get info(): MailInfo {
    return this._info;
  }

  setData(mail: MailInfo): void {
    this._info = mail;
    const { time, st, ah } = mail;
    this.part(Label, 'txtTitle').text = letterOf(mail).title;
    this.part(Label, 'txtTime').text = DateTimeUtils.getYMD(time);
    const icon = st === MailState.Unread ? 'icon_weidu' : 'icon_yidu';
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), `Atlas/Mail/${icon}`);
    // An empty ah never lights the dot; otherwise it stays lit through reading and goes out at
    // Taken.
    this.node('imgIcon/redDot').active = ah.length > 0 && st !== MailState.Taken;
  }
}
