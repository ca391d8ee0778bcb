import { MathUtils } from '#core/Utils/MathUtils';
import type { Label } from '#engine/Widgets/Label';
import type { ProgressBar } from '#engine/Widgets/ProgressBar';
import type { BattleHpBarCom } from '../Com/BattleHpBarCom';
import type { Strength } from './Forces';

/** Shows how strong the two camps are. */
export class HitPointBars {
  constructor(
    private readonly ownBar: ProgressBar,
    private readonly ownText: Label,
    private readonly enemyBar: BattleHpBarCom,
  ) {}

  showOwn({ hp, hpMax }: Strength): void {
    this.ownBar.progress = hp / hpMax;
    this.ownText.text = [hp, hpMax].map(value => MathUtils.convertToUnits(value, 1)).join('/');
  }

  showEnemy({ hp, hpMax }: Strength): void {
    this.enemyBar.setProgress(hp, hpMax);
  }
}
