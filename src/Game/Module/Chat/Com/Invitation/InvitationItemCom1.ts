import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { HeadCfg } from '../../../../Config/HeadCfg';
import { TeamMrg } from '../../../../Manager/TeamMrg';
import type { RoleBrief } from '../../../../Protocol/Friend';
import { RecruitType } from '../../../../Protocol/Team';

/** Somebody who could be a partner. Friends are online while `off` is 0, others say it with `on`. */
export type Invitable = RoleBrief & { on?: number; off: number };

const ONLINE = { label: '在线', color: Color.fromHex('#458616') };
const OFFLINE = { label: '不在线', color: Color.fromHex('#676767') };

/** A player whom the team can invite. */
export class InvitationItemCom1 extends UIComponent {
  private _data!: Invitable;
  private readonly btnInvitation = this.part(Button, 'btnInvitation');

  protected override onInit(): void {
    this.onClick('btnInvitation', this.onTouchInvitationHandler);
  }

  get data(): Invitable {
    return this._data;
  }

  get isOnline(): boolean {
    return Boolean(this._data.on) || this._data.off <= 0;
  }

  setData(entry: Invitable): void {
    this._data = entry;
    const { label, color } = this.isOnline ? ONLINE : OFFLINE;
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), HeadCfg.ins.getIcon(entry.head), true);
    this.part(Label, 'imgIcon/level/txtLevel').text = String(entry.chapter);
    this.part(Label, 'txtName').text = entry.name;
    this.part(Label, 'txtOnline').text = say(label);
    this.node('txtOnline').color = color;
    this.btnInvitation.interactable = this.isOnline;
    ComUtils.setGray(this.btnInvitation.node, !this.isOnline);
  }

  private onTouchInvitationHandler(): void {
    if (!this.btnInvitation.interactable) return;
    const team = TeamMrg.ins.data;
    if (team) TeamMrg.ins.recruit(team.id, RecruitType.Invitation, [this._data.rid]);
    UIMrg.close('InvitationPanel');
  }
}
