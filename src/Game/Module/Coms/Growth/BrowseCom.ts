import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';

/**
 * The arrows that lead from one card, pet or weapon to its neighbours, each with a red dot while something can grow in
 * its direction. Tells by `Changed` the place that the player wants to see.
 */
export class BrowseCom extends UIComponent {
  private index = 0;

  protected override onInit(): void {
    this.onClick('btnLeft', this.onTouchLeftHandler);
    this.onClick('btnRight', this.onTouchRightHandler);
  }

  /** Shows the arrows for a place in a list. */
  setPlace<Info>(list: readonly Info[], index: number, canGrow: (info: Info) => boolean): void {
    this.index = index;
    this.showArrow('btnLeft', list.slice(0, Math.max(0, index)), canGrow);
    this.showArrow('btnRight', list.slice(index + 1), canGrow);
  }

  private showArrow<Info>(name: string, ahead: readonly Info[], canGrow: (info: Info) => boolean): void {
    this.node(name).active = ahead.length > 0;
    this.node(`${name}/Background/reddot`).active = ahead.some(canGrow);
  }

  private onTouchLeftHandler(): void {
    this.emit(UIEvent.Changed, this.index - 1);
  }

  private onTouchRightHandler(): void {
    this.emit(UIEvent.Changed, this.index + 1);
  }
}
