import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIComponent } from '#core/UI/UIComponent';
import type { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';

export enum ClaimState {
  /** It can be had now. */
  Open,
  /** It is not the time yet. */
  Locked,
  /** It was taken, or is sold out. */
  Done,
}

/** A button by which something is claimed or bought. What is done looks done; a press does nothing unless it is open. */
export class ClaimCom extends UIComponent {
  private readonly button = this.part(Button);
  private readonly offer = this.getNode('Background/layout');
  private readonly received = this.getNode('Background/txtReceived');

  constructor(
    view: Node,
    private readonly take: () => void,
    /** Called by a press while it cannot be claimed. */
    private readonly refuse: (() => void) | null = null,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.view.on(TouchType.End, this.onTouchHandler, this);
  }

  get isOpen(): boolean {
    return this.button.interactable;
  }

  /** With `words` if the label depends on the state. */
  setState(state: ClaimState, words?: string): void {
    this.button.interactable = state === ClaimState.Open;
    if (this.offer) this.offer.active = state !== ClaimState.Done;
    if (this.received) this.received.active = state === ClaimState.Done;
    if (words !== undefined) this.part(Label, 'Background/txtLabel').text = words;
    this.setGray(state !== ClaimState.Open);
  }

  private onTouchHandler(): void {
    const act = this.isOpen ? this.take : this.refuse;
    if (!act) return;
    SoundMrg.click();
    act();
  }
}
