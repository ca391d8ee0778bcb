import { ClassUtils } from '#core/Utils/ClassUtils';
import { AbsGuideAction } from './AbsGuideAction';

/** After the first victory: the first hero of the line-up is raised by a level. */
export class Guide2 extends AbsGuideAction {
  protected override readonly steps = [this.G1, this.G2, this.G3, this.G4, this.G5, this.G6, this.G7];

  static {
    ClassUtils.register('Guide2', this);
  }

  private G1(): void {
    this.lead('MainPanel', ({ btnCard }) => btnCard.view, 'CardPanel');
  }

  private G2(): void {
    this.lead('CardPanel', panel => panel.getBattleCard(0)?.view ?? null, 'CardMenuPanel');
  }

  private G3(): void {
    this.lead('CardMenuPanel', panel => panel.getInfoBtn(), 'CardInfoPanel');
  }

  private G4(): void {
    this.pointAt('CardInfoPanel', panel => panel.getUpgradeBtn());
  }

  private G5(): void {
    this.pointAt('CardInfoPanel', panel => panel.getExitBtn());
  }

  private G6(): void {
    this.lead('MainPanel', ({ btnBattle }) => btnBattle.view, 'ChapterPanel');
  }

  private G7(): void {
    this.pointAt('ChapterPanel', panel => panel.getBattleButton().node);
  }
}
