/*
 * Fills a row with a member's contribution and office marks, and turns a tap on it into the member
 * menu once the row's owner has switched that on.
 */
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { GangMrg } from '../../../../Manager/GangMrg';
import { GangJob, type GangMember } from '../../../../Protocol/Gang';
import { GangMemberMenuVo } from '../../Vo/GangMemberMenuVo';
import { AbsGangPersonCom } from './AbsGangPersonCom';

/** A member with office and contribution. Where the player may do something with the member, a tap opens the menu. */
export class GangMemberItemCom extends AbsGangPersonCom<GangMember> {
  /**
   * Off until the owner of the row sets it; while it is false, taps are ignored by the handler
   * below.
   */
  hasMenu = false;

  protected override onInit(): void {
    this.view.on(TouchType.End, this.onTouchRowHandler, this);
  }

  override setData(member: GangMember): void {
    super.setData(member);
    this.part(Label, 'txtCount').text = String(member.wcb);
    this.node('imgChairman').active = member.job === GangJob.Chairman;
    this.node('imgViceChairman').active = member.job === GangJob.ViceChairman;
  }

  private onTouchRowHandler(touch: SceneTouch): void {
    if (!this.hasMenu || touch.target === this.head.view || !GangMrg.ins.canExpel(this.data)) return;
    SoundMrg.click();
    // The menu gets the row and not the member: it reads `com.data` itself when it is shown.
    UIMrg.show('GangMemberMenuPanel', new GangMemberMenuVo(this, touch.location));
  }
}
