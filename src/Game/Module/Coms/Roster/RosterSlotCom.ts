import { stopTweens } from '#engine/Motion/Tween';
import { throb } from '#engine/Motion/throb';
import { Button } from '#engine/Widgets/Button';
import { RosterCellCom } from './RosterCellCom';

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
    if (isInviting) throb(this.view, 1.06);
  }
}
