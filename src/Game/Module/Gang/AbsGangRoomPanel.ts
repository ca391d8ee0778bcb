import { UIMrg } from '#core/Manager/UIMrg';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { GangMrg } from '../../Manager/GangMrg';

/** A page of the guild, from where the way back leads into its hall. A player who has left the guild does not stay. */
export abstract class AbsGangRoomPanel extends UIPopupPanel {
  protected override onInit(): void {
    this.closeBy('bottom/btnExit');
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
  }

  override onTouchCloseHandler(): void {
    super.onTouchCloseHandler();
    UIMrg.show('GangPanel');
  }
}
