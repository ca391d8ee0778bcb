import { stopTweens, tween } from '#engine/Motion/Tween';
import { AbsSkill } from '../AbsSkill';

const SEEN = 0.1;
const FADE_OUT = 0.2;

/** Rises from its caster and fades. It hits nobody itself; the skill that follows does. */
export class AbsSkillKind10 extends AbsSkill {
  protected override init(): void {
    const { entity, row } = this;
    this.placeAt(this.caster.getWeaponPoint());
    // Up to a height of the scene, and not from where it begins.
    this.aimAlong(90, entity.y + row.distance);
    tween(entity)
      .delay(SEEN)
      .to(FADE_OUT, { opacity: 0 })
      .call(() => this.toPool())
      .start();
  }

  protected override onUpdate(dt: number): void {
    if (!this.isLive) return;
    const step = this.row.speed * dt;
    if (this.distance > step) {
      this.fly(step);
      return;
    }
    stopTweens(this.entity);
    this.entity.opacity = 255;
    this.toPool();
  }
}
