import { GrowthCom } from './GrowthCom';
import { StageItemCom, type StageText } from './StageItemCom';

/** The growth of something that also has stages, which are its list. */
export class StageGrowthCom extends GrowthCom {
  private readonly stages = this.rows('scroll/view/content/StageItem', StageItemCom);

  setStages(stages: readonly StageText[], reached: number): void {
    this.stages.fill(stages);
    for (const line of this.stages.items) line.setReached(reached);
  }
}
