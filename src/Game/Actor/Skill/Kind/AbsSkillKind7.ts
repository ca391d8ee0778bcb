import { MathUtils } from '#core/Utils/MathUtils';
import { Skeleton } from '#engine/Motion/Skeleton';
import type { Node } from '#engine/Scene/Node';
import { AbsSkill } from '../AbsSkill';
import { SkillHurters } from '../SkillHurters';

/** Circles its caster and hits each enemy once in a round. */
export class AbsSkillKind7 extends AbsSkill {
  override hurters: SkillHurters = new SkillHurters();

  protected override init(): void {
    this.placeAt(this.caster.entity);
  }

  protected override onInitModel(model: Node): void {
    super.onInitModel(model);
    this.initAnimator(model.find('round')?.getComponent(Skeleton) ?? null);
  }

  protected override onUpdate(dt: number): void {
    if (!this.isLive) return;
    if (this.caster.isDie) {
      this.toPool();
      return;
    }
    if (this.collider) this.circle(dt);
    super.onUpdate(dt);
  }

  private circle(dt: number): void {
    const { caster, entity, row } = this;
    this.angle -= row.speed * dt;
    if (this.angle < -360) {
      this.angle += 360;
      this.hurters.clear();
    }
    const { x, y } = caster.entity;
    const radian = this.angle * MathUtils.Deg2Rad;
    this.setPosition(x + row.range * Math.cos(radian), y + row.range * Math.sin(radian));
    if (!this.animator) entity.rotation = this.angle;
  }
}
