import { LangCfg } from '#core/Config/LangCfg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import type { Node } from '#engine/Scene/Node';
import { HeroCfg } from '../../../Config/HeroCfg';
import { BagMrg } from '../../../Manager/BagMrg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { HeroMrg } from '../../../Manager/HeroMrg';
import { GrowthCom } from '../../Coms/Growth/GrowthCom';
import { UpgradeType } from '../../Coms/Growth/UpgradeType';

const UPGRADE = 200402;

/** What the king's level gives, what the next one will, and the way there. */
export class HeroLevelCom extends GrowthCom {
  constructor(view: Node) {
    super(view, 0, 'New Label');
  }

  protected override onInit(): void {
    super.onInit();
    this.on(UIEvent.Click, this.onTouchUpgradeLevelHandler, this);
    this.followSettled(HeroMrg.ins, MrgEvent.RedDotStateChange, this.onLevelChangeHandler);
  }

  protected override onLang(): void {
    this.onLevelChangeHandler();
  }

  protected override onShow(): void {
    this.onLevelChangeHandler();
  }

  protected override labelOf(): string {
    return LangCfg.ins.getContent(UPGRADE);
  }

  private onLevelChangeHandler(): void {
    const { level } = HeroMrg.ins;
    const next = HeroCfg.ins.getData(level.id + 1);
    const price = level.costChip;
    this.setLevels(level, next);
    this.setStep(next && { type: UpgradeType.LEVEL, price, isDue: BagMrg.ins.checkUseItems(price, false) });
  }

  private onTouchUpgradeLevelHandler(): void {
    HeroMrg.ins.upgrade();
  }
}
