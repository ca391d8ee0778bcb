import { stopTweens, tween } from '#engine/Motion/Tween';
import { Button } from '#engine/Widgets/Button';
import { RosterCellCom } from './RosterCellCom';

/** How large a slot grows, and the seconds for each way, while it waits for a swap. */
const PULSE_SIZE = 1.06;
const PULSE_TIME = 0.5;

/** A battle slot of a roster. Empty, it invites a tap that fills it; closed, it lets touches pass. */
export abstract class RosterSlotCom<Info> extends RosterCellCom<Info> {
  private isPulsing = false;

  /** Whether somebody can be put here. */
  protected get isOpen(): boolean {
    return true;
  }

  protected override get isAnswering(): boolean {
    return this.isOpen;
  }

  override setData(info: Info | null, index: number): void {
    super.setData(info, index);
    this.node('unused').active = info === null;
    this.part(Button).interactable = this.isAnswering;
  }

  /** Invites the player to put somebody else here. */
  swap(isInviting: boolean): void {
    if (isInviting === this.isPulsing) return;
    this.isPulsing = isInviting;
    stopTweens(this.view);
    this.view.scale = 1;
    if (!isInviting) return;
    tween(this.view).to(PULSE_TIME, { scale: PULSE_SIZE }).to(PULSE_TIME, { scale: 1 }).repeat().start();
  }
}
