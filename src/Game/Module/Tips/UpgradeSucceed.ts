/*
 * Shows a short toast whose text depends on the kind of upgrade, then closes itself after 0.9
 * seconds. The static show() hands the kind to the manager as the panel's data, and onShow() turns
 * it into a text.
 */
import { UIMrg } from '#core/Manager/UIMrg';
import { UIGlancePanel } from '#core/UI/UIGlancePanel';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { UpgradeType } from '../Coms/Growth/UpgradeType';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    UpgradeSucceed: UpgradeSucceed;
  }
}

/**
 * The Record type demands a text for each UpgradeType, so a new kind doesn't compile until it has
 * one here.
 */
const TEXTS: Readonly<Record<UpgradeType, string>> = {
  [UpgradeType.ACTIVE]: '激活成功',
  [UpgradeType.LEVEL]: '升级成功',
  [UpgradeType.STAGE]: '升阶成功',
  [UpgradeType.STAR]: '升星成功',
  [UpgradeType.INTENSIFY]: '强化成功',
  [UpgradeType.REFINE]: '洗炼成功',
};

/** Seconds for which the toast stays. */
const SHOWN_TIME = 0.9;

/** Says that something of the player's has grown. */
export class UpgradeSucceed extends UIGlancePanel<UpgradeType> {
  static override readonly RES = new UIViewRes('UpgradeSucceedView', 'Tips', UILayer.EffectTipsLayer);

  static {
    ClassUtils.register('UpgradeSucceed', this);
  }

  static show(type = UpgradeType.LEVEL): void {
    UIMrg.show(UpgradeSucceed, type);
  }

  protected override onShow(): void {
    const label = this.part(Label, 'tips');
    // The fallback covers a panel that was shown without data. As ?? replaces just null and
    // undefined, a kind with the value 0 would still keep its own text.
    label.text = say(TEXTS[this.getData() ?? UpgradeType.LEVEL]);
    this.closeAfter(SHOWN_TIME);
  }
}
