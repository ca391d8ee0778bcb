import { say } from '#core/Utils/say';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import type { ItemAmount } from '../../Info/ItemAmount';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { HeroMrg } from '../../Manager/HeroMrg';
import { AbsGrowthPanel } from '../Coms/Growth/AbsGrowthPanel';
import { StageGrowthCom } from '../Coms/Growth/StageGrowthCom';
import type { StageText } from '../Coms/Growth/StageItemCom';
import type { UpgradeType } from '../Coms/Growth/UpgradeType';

/** Room for the price and the button under the list of stages. */
const STEP_ROOM = 200;

interface Treasure {
  readonly level: { readonly level: number; readonly name: string };
  readonly nextLevel: object | null;
  readonly stage: { readonly stage: number } | null;
  readonly isMax: boolean;
  readonly price: ItemAmount | null;
  getUpgradeType(): UpgradeType;
  checkReddot(): boolean;
}

/** The king's weapons or star charts. It opens at the first one that can still be raised. */
export abstract class AbsTreasurePanel<Info extends Treasure> extends AbsGrowthPanel<Info, StageGrowthCom> {
  protected abstract stagesOf(info: Info): readonly StageText[];
  /** Which heroes it strengthens. */
  protected abstract audienceOf(info: Info): string;
  protected abstract showPicture(info: Info): void;

  protected override onInit(): void {
    super.onInit();
    // It follows every step, and every change of what the next one costs.
    this.follow(HeroMrg.ins, MrgEvent.RedDotStateChange, this.refresh);
  }

  protected override createGrowth(view: Node): StageGrowthCom {
    return StageGrowthCom.create(view, STEP_ROOM, 'New Label');
  }

  protected override onShow(): void {
    const first = this.list.findIndex(info => !info.isMax);
    this.showAt(Math.max(0, first));
  }

  protected override canGrow(info: Info): boolean {
    return info.checkReddot();
  }

  protected override drawGrowth(info: Info): void {
    const { level, nextLevel, stage, isMax, price } = info;
    this.showPicture(info);
    this.part(Label, 'dibantu/txtLabel').text =
      level.level > 0 ? say('{name} {n}级', { name: level.name, n: level.level }) : level.name;
    this.part(Label, 'dibantu/layout/txtType').text = say('强化{whose}英雄属性', {
      whose: this.audienceOf(info),
    });
    this.growth.setLevels(level, nextLevel);
    this.growth.setStep(
      isMax ? null : { type: info.getUpgradeType(), price: price ?? [], isDue: info.checkReddot() },
    );
    this.growth.setStages(this.stagesOf(info), stage?.stage ?? 0);
    this.drawArrows();
  }
}
