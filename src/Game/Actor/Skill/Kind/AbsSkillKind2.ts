import { tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import { isForCaster } from '../../../Config/Item/skillTarget';
import { AbsSkill } from '../AbsSkill';

const FADE_IN = 0.5;
const OPACITY = 200;

/** Takes effect where its target stands: a fire, a strike of lightning. */
export class AbsSkillKind2 extends AbsSkill {
  protected override init(): void {
    const { row, caster, entity } = this;
    const unit = isForCaster(row) ? caster : (this.target ?? caster);
    this.placeAt(this.startLocation ?? unit.entity);
    if (!row.isOpacity) return;
    entity.opacity = 0;
    tween(entity).to(FADE_IN, { opacity: OPACITY }).start();
  }

  protected override onInitModel(model: Node): void {
    super.onInitModel(model);
    // Too late to be shown.
    if (!this.isLive) this.giveUp();
  }
}
