import { AbsSkill } from '../AbsSkill';

/** Flies straight to where its target was at the cast, and strikes there. */
export class AbsSkillKind3 extends AbsSkill {
  protected override readonly ownModel: string = 'Prefab/mofaqiu';

  protected override init(): void {
    const aim = this.startLocation ?? this.target?.getHitPoint();
    if (!aim) {
      this.giveUp();
      return;
    }
    this.placeAt(this.caster.getWeaponPoint());
    this.aimAt(aim);
    this.face();
  }

  protected override onUpdate(dt: number): void {
    if (!this.isLive) return;
    const step = this.row.speed * dt;
    if (this.distance > step) this.fly(step);
    else this.strike();
  }
}
