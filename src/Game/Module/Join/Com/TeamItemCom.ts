import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { stopTweens, tween } from '#engine/Motion/Tween';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { HeadCfg } from '../../../Config/HeadCfg';
import { TeamMrg } from '../../../Manager/TeamMrg';
import type { RoleBrief } from '../../../Protocol/Friend';

const ARRIVAL = { scale: 0.7, seconds: 0.25 };

/** A member of a team, with a button for the captain to remove them. */
export class TeamItemCom extends UIComponent {
  private member: RoleBrief | null = null;

  protected override onInit(): void {
    if (this.getNode('btnLeave')) this.onClick('btnLeave', this.onTouchLeaveHandler);
  }

  /** Without a member the place is free. */
  setData(member: RoleBrief | null): void {
    const isNew = member !== null && member.rid !== this.member?.rid;
    this.member = member;
    this.active = member !== null;
    if (!member) return;
    if (isNew) this.arrive();
    this.part(Label, 'txtName').text = member.name;
    this.part(Label, 'txtServer').text = say('{n}服', { n: member.si });
    this.part(Label, 'imgIcon/level/txtLevel').text = String(member.chapter);
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), HeadCfg.ins.getIcon(member.head), true);
  }

  private arrive(): void {
    stopTweens(this.view);
    this.view.scale = ARRIVAL.scale;
    tween(this.view).to(ARRIVAL.seconds, { scale: 1 }, { easing: 'backOut' }).start();
  }

  /** Whether the player leads the team. */
  setCaptain(isCaptain: boolean): void {
    const btnLeave = this.getNode('btnLeave');
    if (btnLeave) btnLeave.active = isCaptain;
  }

  private onTouchLeaveHandler(): void {
    if (this.member) TeamMrg.ins.kickOut(this.member.rid);
    this.setData(null);
  }
}
