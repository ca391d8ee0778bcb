import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { MathUtils } from '#core/Utils/MathUtils';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { Sprite } from '#engine/Widgets/Sprite';

/** The enemies' hit points. Those of a great boss are several bars, one beneath the other. */
export class BattleHpBarCom extends UIComponent {
  static readonly MaxSegment = 8;

  private readonly bar = this.part(ProgressBar);
  private count = 1;
  /** The bar that shrinks now; 1 is the first. */
  private segment = 1;

  setSegment(count: number): void {
    this.count = Math.min(BattleHpBarCom.MaxSegment, Math.max(1, count));
    this.bar.progress = 1;
    this.showSegment(1);
  }

  setProgress(hp: number, hpMax: number): void {
    if (hpMax <= 0) return;
    const size = hpMax / this.count;
    this.bar.progress = hp === hpMax ? 1 : (hp % size) / size;
    const [left, full] = [hp, hpMax].map(value => MathUtils.convertToUnits(value, 1));
    this.part(Label, 'txtValue').text = `${left}/${full}`;
    const segment = Math.max(1, this.count - Math.floor(hp / size));
    if (segment !== this.segment) this.showSegment(segment);
  }

  private showSegment(segment: number): void {
    this.segment = segment;
    const next = this.part(Sprite, 'imgNextBar');
    ResMrg.loadSprite(this.part(Sprite, 'bar'), `Atlas/Battle/hpBar${segment - 1}`);
    next.node.active = segment < this.count;
    if (segment < this.count) ResMrg.loadSprite(next, `Atlas/Battle/hpBar${segment}`);
  }
}
