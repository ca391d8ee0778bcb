import { AbsSkill } from '../AbsSkill';

/**
 * Follows its target. With a time to live it chases one enemy after the other and strikes at its interval; without one
 * it strikes when it arrives.
 */
export class AbsSkillKind5 extends AbsSkill {
  protected override readonly needsModel = true;

  protected override init(): void {
    this.placeAt(this.startLocation ?? this.caster.getWeaponPoint());
    if (!this.hasLivingTarget && !this.findTarget()) this.giveUp();
    else this.aim();
  }

  private get isMissile(): boolean {
    return this.row.time <= 0;
  }

  private get hasLivingTarget(): boolean {
    return this.target !== null && !this.target.isDie;
  }

  private aim(): void {
    if (!this.target) return;
    this.aimAt(this.target.entity);
    if (this.isMissile) this.face();
  }

  protected override onUpdate(dt: number): void {
    if (this.isLive && this.collider) this.chase(this.row.speed * dt);
    super.onUpdate(dt);
  }

  private chase(step: number): void {
    if (!this.hasLivingTarget) {
      // A missile flies on to where it saw its target last.
      if (this.isMissile) this.target = null;
      else this.findTarget();
    }
    this.aim();
    this.fly(step);
    if (this.isMissile && this.distance < step) this.strike();
  }

  protected override doNext(): void {
    const next = this.isAi ? this.drawNext() : null;
    if (next) this.castNext(next, this.target, this.entity.position);
  }
}
