import { Skeleton } from '#engine/Motion/Skeleton';
import { tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import type { Point } from '../../../Scene/BattleWorld';
import { AbsSkill } from '../AbsSkill';

/** A beam that grows from the shot to a point and strikes when it is there. */
export abstract class AbsBeamSkill extends AbsSkill {
  protected override readonly needsModel = true;

  /** Draws the part "line" of the model, which has that length by nature. */
  protected draw(model: Node, end: Point, length: number): void {
    const line = model.find('line');
    if (!line) {
      this.giveUp();
      return;
    }
    this.initAnimator(line.getComponent(Skeleton));
    this.aimAt(end);
    this.face();
    line.scaleY = 0;
    tween(line)
      .to(this.row.speed / 1000, { scaleY: this.distance / length })
      .call(() => this.strike())
      .start();
  }
}
