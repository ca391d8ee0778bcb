import type { Node } from '#engine/Scene/Node';
import { AbsBeamSkill } from './AbsBeamSkill';

/** Length of the model's line. */
const LENGTH = 100;

/** A beam from its caster to its target. */
export class AbsSkillKind18 extends AbsBeamSkill {
  protected override init(): void {
    this.placeAt(this.caster.getWeaponPoint());
  }

  protected override onInitModel(model: Node): void {
    super.onInitModel(model);
    const target = this.takeTarget();
    if (target) this.draw(model, target.getHitPoint(), LENGTH);
    else this.giveUp();
  }
}
