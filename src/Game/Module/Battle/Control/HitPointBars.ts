import { ResMrg } from '#core/Manager/ResMrg';
import { MathUtils } from '#core/Utils/MathUtils';
import { Color } from '#engine/Math/Color';
import { pulse } from '#engine/Motion/pulse';
import type { Label } from '#engine/Widgets/Label';
import type { ProgressBar } from '#engine/Widgets/ProgressBar';
import { Sprite } from '#engine/Widgets/Sprite';
import type { BattleHpBarCom } from '../Com/BattleHpBarCom';
import type { Strength } from './Forces';

/** The share of the king's hit points below which his bar warns: red, also where there is little left to be red. */
const DANGER = 0.35;
const SAFE = { fill: 'Atlas/Battle/hpBar3', text: Color.WHITE };
const IN_DANGER = { fill: 'Atlas/Battle/hpBar0', text: new Color(255, 160, 140) };

/** Shows how strong the two camps are. */
export class HitPointBars {
  private readonly ownFill: Sprite | null;

  constructor(
    private readonly ownBar: ProgressBar,
    private readonly ownText: Label,
    private readonly enemyBar: BattleHpBarCom,
  ) {
    this.ownFill = ownBar.node.find(ownBar.bar)!.getComponent(Sprite);
  }

  showOwn({ hp, hpMax }: Strength): void {
    const { ownBar, ownText } = this;
    const share = hp / hpMax;
    const isInDanger = share < DANGER;
    const look = isInDanger ? IN_DANGER : SAFE;
    if (isInDanger && share < ownBar.progress) pulse(ownBar.node, 1.15);
    ownBar.progress = share;
    ResMrg.loadSprite(this.ownFill, look.fill);
    ownText.node.color = look.text;
    ownText.text = [hp, hpMax].map(value => MathUtils.convertToUnits(value, 1)).join('/');
  }

  showEnemy({ hp, hpMax }: Strength): void {
    this.enemyBar.setProgress(hp, hpMax);
  }
}
