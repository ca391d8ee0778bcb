import type { Node } from '#engine/Scene/Node';
import { AbsSkill } from '../AbsSkill';

/** Streams from its caster towards its target: a jet of fire. */
export class AbsSkillKind20 extends AbsSkill {
  protected override init(): void {
    this.placeAt(this.caster.getWeaponPoint());
  }

  protected override onInitModel(model: Node): void {
    super.onInitModel(model);
    const target = this.takeTarget();
    if (!target) {
      this.giveUp();
      return;
    }
    this.aimAt(target.getHitPoint());
    this.face();
  }
}
