import type { Node } from '#engine/Scene/Node';
import type { Point } from '../../../Scene/BattleWorld';
import { SkillHurters } from '../SkillHurters';
import { AbsBeamSkill } from './AbsBeamSkill';

/** Strikes its target and passes on to the nearest enemy that its chain has not struck yet. */
export class AbsSkillKind12 extends AbsBeamSkill {
  /** Shared by the whole chain: each link passes it on to the next. */
  override hurters: SkillHurters = new SkillHurters(this.row.targetNum);

  /** Where it strikes and the next link begins. */
  private end: Point | null = null;

  protected override onInitModel(model: Node): void {
    super.onInitModel(model);
    const { target } = this;
    if (!target) {
      this.giveUp();
      return;
    }
    this.placeAt(this.startLocation ?? this.caster.getWeaponPoint());
    this.end = target.getHitPoint();
    this.draw(model, this.end, model.find('end')?.y ?? model.height);
  }

  /** Whatever its ticks do, the target itself is hit. */
  protected override dealWith(): void {
    const { target, hurters } = this;
    if (!target || !this.isLive) return;
    super.dealWith();
    if (this.isAi && this.scene) this.hurt(target);
    hurters.count--;
    hurters.add(target.objId);
    this.toPool();
  }

  protected override doNext(): void {
    const { caster, end, hurters } = this;
    const next = this.isAi && end && hurters.count > 0 ? this.drawNext() : null;
    if (!next || !end) return;
    const target = caster.scene?.getNearTargetBySkill(caster, next, end, hurters);
    if (!target) return;
    caster.target = target;
    this.castNext(next, target, end);
  }
}
