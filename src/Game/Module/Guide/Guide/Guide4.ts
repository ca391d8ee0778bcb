import { ClassUtils } from '#core/Utils/ClassUtils';
import { AbsGuideAction } from './AbsGuideAction';

/** The first skill of a pet that the player can cast himself. */
export class Guide4 extends AbsGuideAction {
  protected override readonly steps = [this.G1];

  static {
    ClassUtils.register('Guide4', this);
  }

  /** The skill is let go anywhere over the field. */
  private G1(): void {
    this.staging.to = this.shown('BattlePanel');
    this.pointAt('BattlePanel', ({ petSkillCom }) => petSkillCom?.view ?? null);
  }
}
