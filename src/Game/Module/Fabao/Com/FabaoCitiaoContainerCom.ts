import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { stopTweens, tween } from '#engine/Motion/Tween';
import type { EntryLine } from './entryLines';
import { FabaoCitiaoCom } from './FabaoCitiaoCom';

/** Seconds in which a line springs up, and between two of them. */
const POP_TIME = 0.4;
const STEP_TIME = 0.06;

/** The entries of a piece. Tells by `Click` which of them is to be locked or unlocked. */
export class FabaoCitiaoContainerCom extends UIComponent {
  private readonly lines = this.rows('scrollView/view/content/Item', FabaoCitiaoCom);

  setLines(lines: readonly EntryLine[]): void {
    this.lines.fill(lines);
    for (const line of this.lines.items) line.on(UIEvent.Click, this.onTouchLockHandler, this);
  }

  /** The lines come one after the other, as what has just been drawn. */
  popIn(): void {
    for (const [index, { view }] of this.lines.items.entries()) {
      stopTweens(view);
      view.scale = 0;
      tween(view)
        .delay(index * STEP_TIME)
        .to(POP_TIME, { scale: 1 }, { easing: 'elasticOut' })
        .start();
    }
  }

  private onTouchLockHandler(line: UIComponent): void {
    this.emit(UIEvent.Click, line);
  }
}
