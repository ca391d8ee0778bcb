/*
 * Slides a small notice in and out along x and keeps the number of invitations in its text. It
 * listens to TeamMrg from onInit until onDestroy, not just while shown, because the event itself
 * is what opens it.
 */
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { glide } from '#engine/Motion/glide';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { TeamMrg } from '../../../Manager/TeamMrg';
import { InvitationMode } from '../../Chat/Vo/InvitationMode';

/**
 * The notice travels 180 units to the left to come in, and back again to go.
 */
const SHOWN_X = 270;
const HIDDEN_X = 450;
const SLIDE_TIME = 0.1;

/** Slides in at the window's edge when somebody invites the player to a team. */
export class CooperationTipsCom extends UIComponent {
  protected override onInit(): void {
    this.view.x = HIDDEN_X;
    TeamMrg.ins.on(MrgEvent.InvitationChange, this.onInvitationChange, this);
  }

  protected override onShow(): void {
    glide(this.view, SLIDE_TIME, { x: SHOWN_X });
  }

  protected override onClose(): void {
    glide(this.view, SLIDE_TIME, { x: HIDDEN_X });
  }

  protected override onDestroy(): void {
    // TeamMrg outlives this component and would otherwise go on calling it.
    TeamMrg.ins.targetOff(this);
    super.onDestroy();
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type !== TouchType.End) return;
    // The invitations may be gone by the time of the touch; then it just closes the notice.
    if (TeamMrg.ins.invitations.length > 0) UIMrg.show('InvitationPanel', InvitationMode.Received);
    this.close();
    SoundMrg.click();
  }

  private onInvitationChange(): void {
    const { length } = TeamMrg.ins.invitations;
    this.part(Label, 'Background/txtLabel').text = say('合作邀请（{n}）', { n: length });
    if (length > 0) this.show();
  }
}
