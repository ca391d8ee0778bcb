import { engine } from '#engine/Engine';
import { tween } from '#engine/Motion/Tween';
import { Node } from '#engine/Scene/Node';
import { AbsSkill } from '../AbsSkill';

/** How far above the screen it begins. */
const ABOVE = 100;
const FADE_IN = 0.3;

/**
 * Falls from the sky onto its target. It hits nobody itself; the skill that follows does, where this one has landed.
 */
export class AbsSkillKind11 extends AbsSkill {
  protected override init(): void {
    const { target, entity } = this;
    if (!target) return;
    entity.zIndex = Node.MAX_Z;
    this.setPosition(target.entity.x, this.skyOver(target.entity));
    this.aimAt(target.entity);
    entity.opacity = 0;
    tween(entity).to(FADE_IN, { opacity: 255 }).start();
  }

  private skyOver({ parent }: Node): number {
    const { stage } = engine;
    const sky = stage.toWorld({ x: 0, y: stage.height / 2 + ABOVE });
    return parent ? parent.toLocal(sky).y : sky.y;
  }

  protected override onUpdate(dt: number): void {
    if (!this.isLive) return;
    const step = this.row.speed * dt;
    if (this.distance > step) this.fly(step);
    else this.toPool();
  }
}
